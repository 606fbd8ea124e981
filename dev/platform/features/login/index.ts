/*
 * Signs members in by password, SMS code or messenger, and answers the requests around that:
 * captcha pictures, settings, rules, logout and the first password change. The login routes end in
 * answerLogin, which opens a session or parks the member in state.login.pending under a random
 * mark. The client brings that mark to secondaryLogin, after asking dynamicPassword for a code if
 * the factor is an SMS. The maps in state.login carry what one request leaves for the next. The
 * checks rely on refuse not returning, since the code after it assumes that they passed.
 */
import { randomInt, randomUUID } from 'node:crypto'
import { loginAPI } from '../../../../src/api/login'
import { encryptText } from '../../../../src/commons/session/cipher'
import { memberOf, needSealed, refuse, type Feature, type Platform, type Request } from '../../platform'
import { company, type Organization } from '../members/organizations'
import { organizationOf, signIn } from '../members'
import type { Member } from '../members/accounts'
import { portraitOf } from '../personalInfo/portraits'
import { drawCaptcha } from './captcha'
import { sendCode, takeCode, type SentCode } from './codes'

export interface LoginState {
  /** Text of each captcha picture by its key; a text counts once. */
  captchas: Map<string, string>
  /** Last SMS code by phone number. */
  codes: Map<string, SentCode>
  /** Failed passwords in a row by account. */
  failures: Map<string, number>
  /** Logins that wait for their second factor. */
  pending: Map<string, { memberId: string; until: number }>
}

declare module '../../platform' {
  interface PlatformState {
    login: LoginState
  }
}

const factorLifetime = 5 * 60_000
/**
 * Three wrong passwords are free: with 0, 1 or 2 failures on record no captcha is asked for, and
 * from the fourth try on it is.
 */
const freeFailures = 3
/**
 * A password must match each pattern: 12 to 20 characters, a lower-case and an upper-case letter,
 * a digit, and something that is none of these. The last pattern knows ASCII letters only, so a
 * space or a Chinese character satisfies it.
 */
const strong = [/^.{12,20}$/, /[a-z]/, /[A-Z]/, /\d/, /[^a-zA-Z\d]/]
export const isStrong = (password: string) => strong.every(part => part.test(password))

/** Refuses unless the picture's text was typed. Every try uses the picture up. */
export function checkCaptcha({ state }: Pick<Platform, 'state'>, key: unknown, text: unknown) {
  const expected = state.login.captchas.get(String(key))
  // Deleted before the comparison, so that a wrong guess can't be repeated against the same
  // picture.
  state.login.captchas.delete(String(key))
  if (!expected || expected.toLowerCase() !== String(text).toLowerCase()) refuse(400, 90102, 'wrong captcha')
}

/**
 * Both the configured name and the seeded one are accepted, by exact match.
 */
export const knowsCompany = (platform: Platform, name: unknown) =>
  [platform.env.VITE_COMPANY_NAME, company.name].includes(String(name))

/**
 * Compares strictly and without conversion, so a phone number sent as a JSON number finds nobody.
 */
export const findByLogin = ({ state }: Pick<Platform, 'state'>, name: unknown): Member | undefined =>
  state.members.members.find(({ account, phoneNumber }) => account === name || phoneNumber === name)

function settingsOf(platform: Platform, member: Member) {
  const organization: Organization = organizationOf(platform, member.organizationId)
  const files = `${platform.origin}/files/`
  // BigInt throws on an id that isn't a whole number, so member ids must consist of digits. Plain
  // JSON.stringify can't write a BigInt either; the answer needs JSON handling that can.
  return {
    currentUser: {
      id: BigInt(member.id),
      name: member.account,
      fullName: member.name,
      initialPassword: Boolean(member.initialPassword),
      headPortraitPath: portraitOf(platform.state, member.id, member.name),
      rootOrganization: company,
      organization,
      companyOrganization: company,
    },
    organization,
    company,
    resourceConfigs: [
      {
        id: 'default',
        viewUrl: files.slice(0, -1),
        cdnViewUrl: files,
        courseScormWebUrl: files,
        courseScormFileUrl: `${files}scorm-file/`,
      },
    ],
    cdnPreviewAddress: encryptText(files, platform.env.VITE_CRYPTO_KEY),
    cloudCdnPreviewAddress: files,
    cloudFileWebUrl: platform.origin,
    cloudPaySite: platform.origin,
    domainValue: new URL(platform.origin).host,
    cloudFileOpen: platform.state.files.cloudFileOpen,
  }
}

/** Every way in ends here: with a session, or with the second factor that the account asks for. */
export function answerLogin(platform: Platform, { id, factorType }: Member) {
  // Factor types are strings: '0' is truthy and still leads to the second step, while an empty or
  // missing type signs the member in at once.
  if (!factorType) return signIn(platform, id)
  const factorMark = randomUUID()
  platform.state.login.pending.set(factorMark, { memberId: id, until: Date.now() + factorLifetime })
  return { factorMark, factorType }
}

export const login: Feature<'login'> = {
  key: 'login',
  seed: () => ({ captchas: new Map(), codes: new Map(), failures: new Map(), pending: new Map() }),
  site(site, { env }) {
    for (const [page, title] of [
      ['user-agreement', '用户协议'],
      ['user-privacy', '隐私政策'],
    ]) {
      // Registered on the site rather than on the API router, and without a session check, because
      // people read these pages before they have an account open.
      site.get(`${env.VITE_DOMAIN}/${page}.html`, (_request, response) => {
        response
          .type('html')
          .send(
            `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><body style="max-width:640px;margin:auto;padding:20px;font:16px/1.8 sans-serif"><h1>${title}</h1><p>${company.name}仅为提供学习服务使用您的账号与学习记录，不会向无关的第三方提供。</p>`,
          )
      })
    }
  },
  routes(api, platform) {
    const { state } = platform

    const captcha = (request: Request) => {
      // The alphabet holds 23 characters and randomInt(23) yields 0 to 22, so the two must change
      // together.
      const text = Array.from({ length: 4 }, () => 'ACDEFHJKMNPRTUVWXY34679'[randomInt(23)]).join('')
      // Asking again with the same key replaces the text, which makes the earlier picture
      // worthless.
      state.login.captchas.set(String(request.query.captchaKey ?? ''), text)
      return drawCaptcha(text)
    }
    // The same picture is served under two prefixes. It must not be cached, or a reload could show
    // a picture whose text has been replaced or used up.
    for (const path of [loginAPI.captchaUrl, loginAPI.captchaUrl.replace('/api/', '/oauth/api/')]) {
      api.get(path, (request, response) => {
        response.type('svg').set('Cache-Control', 'no-store').send(captcha(request))
      })
    }

    // Looks the mark up without removing it, so one mark serves both for requesting an SMS code
    // and for the login itself, and a mistyped code can be corrected until the five minutes are
    // over.
    const waiting = (factorMark: unknown) => {
      const pending = state.login.pending.get(String(factorMark))
      const member =
        pending && pending.until > Date.now()
          ? state.members.members.find(({ id }) => id === pending.memberId)
          : undefined
      return member ?? refuse(400, 90108, 'login has expired')
    }

    api.post(loginAPI.login, (request, response) => {
      needSealed(request)
      const { username, company_name: companyName, pword, dynamicPassword, captcha, captchaKey } = request.body
      if (!knowsCompany(platform, companyName)) refuse(400, 90123, 'unknown company')
      // Counted under the name as typed, whether or not such an account exists.
      const failures = state.login.failures.get(username) ?? 0
      // A request without pword is a login by SMS code and skips the captcha. For a password login
      // the rule can demand one from the first try.
      if (pword !== undefined && (state.rules.ACCOUNT_LOGIN_CAPTCHA?.value === '1' || failures >= freeFailures)) {
        if (!captcha) refuse(400, 90103, 'captcha needed')
        checkCaptcha(platform, captchaKey, captcha)
      }
      const member = findByLogin(platform, username)
      const byCode = pword === undefined
      // An unknown account and a wrong password get the same refusal. Without a password only the
      // unknown account can end up here, as the code itself is checked below.
      if (!member || (!byCode && member.password !== pword)) {
        state.login.failures.set(username, failures + 1)
        return byCode ? refuse(400, 90105, 'wrong code') : refuse(400, 90101, 'wrong account or password')
      }
      // Under this rule a password login needs the SMS code as well. The code is taken after the
      // password check, so a wrong password doesn't use it up.
      if (byCode || state.rules.DYNAMIC_PASSWORD_CONFIG?.value === '1')
        takeCode(platform, member.phoneNumber, dynamicPassword)
      // Reached once password and code have passed, so a wrong code leaves the count of failures
      // as it was.
      state.login.failures.delete(username)
      response.json(answerLogin(platform, member))
    })

    api.post(loginAPI.secondaryLogin, (request, response) => {
      needSealed(request)
      const { factorMark, dynamicPassword, pword } = request.body
      const member = waiting(factorMark)
      // Type '0' asks for an SMS code, any other type for the account's password.
      if (member.factorType === '0') takeCode(platform, member.phoneNumber, dynamicPassword)
      else if (member.password !== pword) refuse(400, 90101, 'wrong password')
      // Removed after the check has passed: a refusal above keeps the mark usable, a success ends
      // it.
      state.login.pending.delete(factorMark)
      response.json(signIn(platform, member.id))
    })

    api.post(loginAPI.wechatLogin, (request, response) => {
      const { messengerCodes } = state.signOn
      const member = state.members.members.find(({ id }) => id === messengerCodes.get(request.body.code))
      // Deleted whether or not a member was found, so a messenger code works once.
      messengerCodes.delete(request.body.code)
      if (!member) return refuse(400, 90140, 'no account is bound to this messenger')
      response.json(answerLogin(platform, member))
    })

    api.post(loginAPI.dynamicPassword, (request, response) => {
      const { username, company_name: companyName, factorMark, factorLogin } = request.body
      if (!factorLogin && !knowsCompany(platform, companyName)) refuse(400, 90123, 'unknown company')
      // In the second step the mark tells who is asking, so neither the company nor the user name
      // is needed. In a login by code they are.
      const member = factorLogin ? waiting(factorMark) : findByLogin(platform, username)
      if (!member) return refuse(400, 90130, 'no such account')
      response.json(sendCode(platform, member.phoneNumber))
    })

    api.post(loginAPI.logout, (request, response) => {
      memberOf(request)
      // The session's key is the part of the header after the first double underscore.
      state.members.sessions.delete(String(request.get('Authorization')).split('__')[1])
      response.json({ result: 1 })
    })

    // The address constant carries a query string, which a route pattern must not contain. An
    // unknown company gets an empty object, not an error.
    api.get(loginAPI.siteAddress.split('?')[0], (request, response) => {
      response.json(request.query.companyName === company.name ? { accessAddress: platform.origin, id: 'site-1' } : {})
    })
    for (const path of [loginAPI.websiteHost, loginAPI.configStart]) {
      api.get(path.split('?')[0], (request, response) => {
        // Of the two addresses this one needs a session; the other must answer before anybody has
        // signed in.
        if (path === loginAPI.configStart) memberOf(request)
        const rule = state.rules[String(request.query.key)]
        // An unknown key ends with an empty body, not with JSON.
        if (rule) response.json(rule)
        else response.end()
      })
    }

    const signedIn = (request: Request) => {
      const id = memberOf(request)
      return state.members.members.find(member => member.id === id)!
    }
    api.get(loginAPI.settings, (request, response) => {
      response.json(settingsOf(platform, signedIn(request)))
    })
    api.put(loginAPI.firstPassword, (request, response) => {
      const member = signedIn(request)
      needSealed(request)
      const { pword } = request.body
      if (!isStrong(pword)) refuse(400, 90109, 'password too weak')
      if (pword === member.password) refuse(400, 90131, 'password unchanged')
      // Changes the stored member in place, so the next login compares with the new password and
      // the settings stop reporting an initial one.
      Object.assign(member, { password: pword, initialPassword: false })
      response.json({ result: 1 })
    })
  },
}
