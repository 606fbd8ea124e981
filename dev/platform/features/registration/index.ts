/*
 * Lets people open an account themselves and get back in after losing a password, under the rules
 * kept in `state.rules`. A registration passes checks of company, password strength and account
 * name and then a phone code before the new member lands in the member list or the waiting list.
 * Recovery goes by phone code or by mailed link; both ways end in a one-time key from `prove`,
 * which `resetPassword` trades for a new password. Keys, waiting members and mails are shared
 * through `state.registration`.
 */
import { randomInt, randomUUID } from 'node:crypto'
import { registerAPI } from '../../../../src/api/register'
import { maskMail, maskPhone } from '../../../../src/commons/texts/mask'
import { needSealed, refuse, type Feature, type Platform } from '../../platform'
import { checkCaptcha, isStrong, knowsCompany } from '../login'
import { sendCode, takeCode } from '../login/codes'
import { findMember } from '../members'
import type { Member } from '../members/accounts'
import { company } from '../members/organizations'

interface RegistrationState {
  /** Registrations that an administrator still has to look at. */
  waiting: Member[]
  /** Members who have proved who they are, by the one-time key for a new password. */
  proven: Map<string, string>
  /** Links that went out by mail. */
  mails: { to: string; link: string }[]
}

declare module '../../platform' {
  interface PlatformState {
    registration: RegistrationState
  }
}

/**
 * `register` compares these codes to find the organization again, so 'org-research' is matched by
 * 'ORG-RESEARCH' and not by the lower-case id.
 */
const codeOf = (organizationId: string) => organizationId.toUpperCase()

export const registration: Feature<'registration'> = {
  key: 'registration',
  seed(state) {
    // Merged into the existing rules, so other entries stay; `state.rules` has to exist by now, as
    // Object.assign throws on undefined. With these values registration is open and new members
    // skip the waiting list.
    Object.assign(state.rules, {
      REGISTER_CONFIG: { value: '{"user_register":1,"audit_register":0,"auditor":null}', organizationId: company.id },
      WEBSITE_HOST: { value: 'pc.oravel.example', organizationId: company.id },
    })
    return { waiting: [], proven: new Map(), mails: [] }
  },
  routes(api, platform) {
    const { state } = platform
    // Parsed anew on each call, so a changed rule counts from the next request. A missing rule
    // gives {}, which closes registration.
    const rule = () =>
      JSON.parse(state.rules.REGISTER_CONFIG?.value ?? '{}') as { user_register?: number; audit_register?: number }
    const needCompany = (name: unknown) => {
      if (!knowsCompany(platform, name)) refuse(400, 90123, 'unknown company')
    }
    const memberOrRefuse = (id: unknown) => findMember(platform, String(id)) ?? refuse(400, 90130, 'no such account')

    api.get(registerAPI.rootOrganization, ({ query: { name } }, response) => {
      // An unknown name gets an empty reply here, not the error that `needCompany` raises.
      if (knowsCompany(platform, name)) response.json({ id: company.id, code: codeOf(company.id) })
      else response.end()
    })
    api.get(registerAPI.organizations, (_request, response) => {
      response.json(
        state.members.organizations
          .filter(({ parentId }) => parentId)
          .map(({ id, name, parentId }) => ({ id, name, parentId, code: codeOf(id) })),
      )
    })
    api.post(registerAPI.code, (request, response) => {
      needSealed(request)
      const { phoneNumber, companyName, captcha, captchaKey } = request.body
      checkCaptcha(platform, captchaKey, captcha)
      needCompany(companyName)
      response.json(sendCode(platform, phoneNumber))
    })
    api.post(registerAPI.register, (request, response) => {
      needSealed(request)
      const { companyName, name, fullName, phoneNumber, captcha, pword, organizationCode } = request.body
      needCompany(companyName)
      const organization = state.members.organizations.find(({ id }) => codeOf(id) === organizationCode)
      if (!rule().user_register || !organization) return refuse(400, 90150, 'registration is closed')
      if (!isStrong(pword)) refuse(400, 90109, 'password too weak')
      // Waiting members count too, or two of them could end up with the same account name.
      if ([...state.members.members, ...state.registration.waiting].some(({ account }) => account === name))
        refuse(400, 90151, 'account name is taken')
      takeCode(platform, phoneNumber, captcha)
      // The id is 11 fixed digits and 8 random ones, 19 in all. randomInt leaves out its upper
      // bound, so the random part runs from 10000000 to 99999998 and keeps its length.
      const member: Member = {
        id: `73019582640${randomInt(10_000_000, 99_999_999)}`,
        account: name,
        password: pword,
        name: fullName,
        role: '自助注册',
        phoneNumber,
        email: '',
        organizationId: organization.id,
        initSetting: 1,
      }
      const list = rule().audit_register ? state.registration.waiting : state.members.members
      list.push(member)
      response.json({ result: 1 })
    })

    api.post(registerAPI.confirmMember, (request, response) => {
      const { companyName, name, captcha, captchaKey } = request.body
      checkCaptcha(platform, captchaKey, captcha)
      needCompany(companyName)
      const { id, phoneNumber, email, organizationId } =
        state.members.members.find(({ account }) => account === name) ?? refuse(400, 90130, 'no such account')
      // A number can't hold 19 digits exactly, hence BigInt. `response.json` has to be able to
      // write it, since plain JSON.stringify throws on a BigInt.
      response.json({
        id: BigInt(id),
        phoneNumber: phoneNumber && maskPhone(phoneNumber),
        email: maskMail(email),
        organizationId,
        tempField: phoneNumber ? 'phoneNumber' : 'email',
      })
    })
    api.post(registerAPI.recoveryCode, (request, response) => {
      response.json(sendCode(platform, memberOrRefuse(request.body.userid).phoneNumber))
    })
    api.post(registerAPI.checkRecoveryCode, (request, response) => {
      const { id, phoneNumber } = memberOrRefuse(request.body.userid)
      takeCode(platform, phoneNumber, request.body.verificationCode)
      response.json({ otp: prove(platform, id) })
    })
    api.post(registerAPI.recoveryLink, (request, response) => {
      const { id, email } = memberOrRefuse(request.body.userid)
      state.registration.mails.push({ to: email, link: `https://${request.body.key}/reset?otp=${prove(platform, id)}` })
      response.json({ result: 1 })
    })
    api.put(registerAPI.resetPassword, (request, response) => {
      needSealed(request)
      const { otp, newPword } = request.body
      // An unknown or used key gives undefined, which is looked up as the text 'undefined' and
      // refused as long as no member has that id.
      const member = memberOrRefuse(state.registration.proven.get(otp))
      if (!isStrong(newPword)) refuse(400, 90109, 'password too weak')
      // Dropped after the strength check, so a weak password doesn't cost the member the key, and
      // on success, so that the key works once.
      state.registration.proven.delete(otp)
      member.password = newPword
      response.json({ result: 1 })
    })
  },
}

function prove({ state }: Platform, memberId: string) {
  const otp = randomUUID()
  state.registration.proven.set(otp, memberId)
  return otp
}
