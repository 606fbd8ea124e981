/*
 * Serves a member's own profile and the requests that change it, along with the choices,
 * organizations and pictures around it. Name, account, contacts and password live in the member
 * list, the rest in the details kept here, and recordOf joins the two. A new phone number or
 * e-mail address takes several requests: a code is made and stored, an e-mail code is confirmed
 * separately, and the update then compares and clears the codes.
 */
import { indexApi } from '../../../../src/api/home'
import { personEditAPI } from '../../../../src/api/person-edit'
import { profileAPI } from '../../../../src/api/profile'
import { memberOf, needSealed, pageOf, refuse, type Feature, type Platform, type Request } from '../../platform'
import { findMember, organizationOf } from '../members'
import { company } from '../members/organizations'
import { levelOf } from '../points'
import { credentialTypes, jobs, politicalStatuses, positions } from './choices'
import { portraitOf } from './portraits'

/** What the member list doesn't hold of a person. */
interface Details {
  sex?: 0 | 1
  summary: string
  politicalizationId?: number
  credentialType?: number
  credentialValue?: string
  /**
   * This and the job are ids from the lists of choices. An id that isn't in them leaves the record
   * without a position or job.
   */
  majorPositionId?: string
  jobId?: string
  /**
   * Set when a member uploads a portrait. While it is missing, portraitOf decides between a drawn
   * picture and none.
   */
  headPortraitPath?: string
  /**
   * Set with the first change of the account, after which the update refuses another one.
   */
  accountChanged?: boolean
}

interface SentCode {
  /**
   * The number or address that the code was made for. The update compares it, so a code for one
   * target can't confirm another.
   */
  target: string
  code: string
  /**
   * Time in milliseconds from which the code no longer counts.
   */
  until: number
  /**
   * Used for e-mail only: its code is confirmed before the update, while a phone code comes along
   * with the update itself.
   */
  checked?: boolean
}

interface PersonalInfoState {
  /**
   * Keyed by member id, like the codes.
   */
  details: Record<string, Details>
  /** Last code of each member, by the field that it confirms. */
  codes: Record<string, { phone?: SentCode; email?: SentCode }>
}

declare module '../../platform' {
  interface PlatformState {
    personalInfo: PersonalInfoState
  }
}

/**
 * Two minutes, in milliseconds.
 */
const codeLifetime = 120_000
/**
 * A missing, an expired and a mistyped code get the same answer in the update.
 */
const wrongCode = () => refuse(422, 20201, 'wrong code')

/**
 * The id must belong to a known member, as the result of the lookup is used unchecked. In the
 * record, name holds the account and fullName the person's real name.
 */
export function recordOf(platform: Pick<Platform, 'state'>, id: string) {
  const member = findMember(platform, id)!
  // Reading a member without details also stores an empty entry, so later requests find an object
  // that they can change.
  const { summary, sex, majorPositionId, jobId, politicalizationId, credentialType, credentialValue } =
    (platform.state.personalInfo.details[id] ??= { summary: '' })
  const headPortraitPath = portraitOf(platform.state, id, member.name)
  const organization = organizationOf(platform, member.organizationId)
  return {
    id,
    name: member.account,
    fullName: member.name,
    phoneNumber: member.phoneNumber,
    email: member.email,
    sex,
    organizationId: organization.id,
    // Who is new must have a phone number.
    loginAccountType: member.initSetting === 0 ? '3' : '4',
    organization: { ...organization, shortName: organization.name },
    integralGrade: { gradeName: levelOf(platform.state, id).gradeName },
    compOrganization: company,
    majoyPosition: positions.find(position => position.id === majorPositionId),
    job: jobs.find(job => job.id === jobId),
    politicalizationId,
    politicalizationName: politicalStatuses.find(status => status.id === politicalizationId)?.value,
    memberDetail: {
      summary,
      headPortraitPath,
      thumbnailPath: headPortraitPath,
      credentialType,
      credentialTypeName: credentialTypes.find(type => type.id === credentialType)?.value,
      credentialValue,
    },
  }
}

export const personalInfo: Feature<'personalInfo'> = {
  key: 'personalInfo',
  // Members must be seeded before this feature. Each gets an entry, because the routes below write
  // to it without creating it.
  seed: ({ members }) => ({
    codes: {},
    details: Object.fromEntries(
      members.members.map(({ id, account }) => [
        id,
        account === 'lina'
          ? {
              sex: 1,
              summary: '每天进步一点点，把顾客放在心上。',
              politicalizationId: 2,
              credentialType: 1,
              credentialValue: '310101199203124021',
              majorPositionId: '5103',
              jobId: '5304',
            }
          : { summary: '' },
      ]),
    ),
  }),
  routes(api, platform) {
    const { state } = platform
    const member = (request: Request) => findMember(platform, memberOf(request))!

    // Takes the nested objects out of the full record and puts shortened ones back. Without a
    // position or job the field is undefined and is left out of the JSON.
    api.get(`/${indexApi().member}`, (request, response) => {
      const {
        organization: { shortName },
        compOrganization: _company,
        majoyPosition,
        job,
        ...record
      } = recordOf(platform, memberOf(request))
      // Of posts and organisations the service tells the names alone.
      response.json({
        ...record,
        organization: { shortName },
        compOrganization: {},
        majoyPosition: majoyPosition && { name: majoyPosition.name },
        job: job && { name: job.name },
      })
    })
    api.put(`/${indexApi().member}`, (request, response) => {
      const details = state.personalInfo.details[memberOf(request)]
      details.summary = String(request.body.summary ?? '')
      // Without an upload the present portrait stays, whereas a missing summary above empties the
      // stored one.
      if (request.body.headPortrait) details.headPortraitPath = `uploads/${request.body.headPortrait}`
      response.json({ result: 1 })
    })

    // Makes a code for either kind of contact and remembers it for the member. The refusals come
    // first, so a refused request leaves an earlier code valid. A new code replaces the last one
    // of the same kind and leaves the other kind alone.
    function send(request: Request, kind: 'phone' | 'email', target: string, taken: boolean) {
      if (Number(request.query.clientType) !== 2 || !target) refuse(400, 400)
      if (taken) refuse(422, kind === 'phone' ? 20202 : 20203, 'belongs to somebody else')
      // The random part runs from 0 to 8999, so the code lies between 1000 and 9999 and has four
      // digits without a leading zero.
      const code = String(1000 + Math.floor(Math.random() * 9000))
      const codes = (state.personalInfo.codes[memberOf(request)] ??= {})
      codes[kind] = { target, code, until: Date.now() + codeLifetime }
      // The response doesn't contain the code, so the console is where a developer reads it. Test
      // runs stay quiet.
      if (!process.env.VITEST) console.log(`Code for ${target}: ${code}`)
      return { key: 1 }
    }
    // Gives the member's code only while it is valid. Expired codes aren't deleted here, just
    // treated as absent.
    const sentTo = (request: Request, kind: 'phone' | 'email') => {
      const sent = state.personalInfo.codes[memberOf(request)]?.[kind]
      return sent && sent.until > Date.now() ? sent : undefined
    }
    api.get(`/${personEditAPI.phoneCode}`, (request, response) => {
      // A missing number becomes an empty string, which send refuses. The member's own present
      // number doesn't count as taken.
      const number = String(request.query.phoneNumber ?? '')
      response.json(
        send(
          request,
          'phone',
          number,
          state.members.members.some(({ id, phoneNumber }) => phoneNumber === number && id !== request.memberId),
        ),
      )
    })
    api.get(`/${personEditAPI.emailCode}`, (request, response) => {
      const address = String(request.query.email ?? '')
      response.json(
        send(
          request,
          'email',
          address,
          state.members.members.some(({ id, email }) => email === address && id !== request.memberId),
        ),
      )
    })
    api.get(`/${personEditAPI.validateEmailCode}`, (request, response) => {
      const sent = sentTo(request, 'email')
      if (sent?.code !== request.query.passCaptcha) return wrongCode()
      // The mark sits on the code itself, so asking for another code, which stores a new object,
      // means confirming again.
      sent!.checked = true
      response.json({ result: 1 })
    })

    api.put(`/${personEditAPI.update}`, (request, response) => {
      const person = member(request)
      const details = state.personalInfo.details[person.id]
      // Fields with rules of their own are picked out by name. What remains in plain is filtered
      // further down.
      const { sourceFrom, summary, name, phoneNumber, phoneCaptcha, newEmail, account, organizationId, ...plain } =
        request.body
      if (sourceFrom !== 1) refuse(400, 400)
      if (phoneNumber) {
        // The phone code is compared right here, together with the number that it was made for.
        // With no valid code, the target is undefined and differs from the number.
        const sent = sentTo(request, 'phone')
        if (sent?.target !== phoneNumber || sent?.code !== phoneCaptcha) wrongCode()
      }
      // A member whose initSetting is 0 can set an address without a code. Others must have
      // confirmed one for exactly this address within its lifetime.
      if (newEmail && person.initSetting !== 0) {
        const sent = sentTo(request, 'email')
        if (sent?.target !== newEmail || !sent?.checked) wrongCode()
      }
      if (account) {
        if (details.accountChanged) refuse(422, 20205, 'account was changed before')
        if (state.members.members.some(other => other.account === account)) refuse(422, 20204, 'account is taken')
        details.accountChanged = true
      }
      if (organizationId && !state.members.organizations.some(({ id }) => id === organizationId)) refuse(422, 20206)
      // Empty and missing values are filtered out, so they leave the member's present data as it
      // is. The new address is stored under email.
      Object.assign(
        person,
        Object.fromEntries(
          Object.entries({ name, phoneNumber, email: newEmail, account, organizationId }).filter(([, value]) => value),
        ),
      )
      // Only these keys are taken from the rest of the body, so accountChanged or headPortraitPath
      // sent along have no effect.
      const known = ['sex', 'politicalizationId', 'credentialType', 'credentialValue', 'majorPositionId', 'jobId']
      // The summary is written at each update and becomes empty if the body has none. Other
      // details change only if they were sent.
      Object.assign(
        details,
        { summary: String(summary ?? '') },
        Object.fromEntries(Object.entries(plain).filter(([key]) => known.includes(key))),
      )
      // A successful update uses up both codes, even if it changed neither phone nor e-mail.
      delete state.personalInfo.codes[person.id]
      response.json({ result: 1 })
    })

    api.get(`/${personEditAPI.memberConfig}`, (request, response) => {
      memberOf(request)
      // Keys other than 3 and 5 get an empty list.
      response.json({ 3: politicalStatuses, 5: credentialTypes }[String(request.query.key)] ?? [])
    })
    api.get(`/${personEditAPI.positions}`, (request, response) => {
      // The positions belong to the company as a whole: any other organization gets an empty page.
      response.json(pageOf(request, request.query.orgId === company.id ? positions : []))
    })
    api.get(`/${personEditAPI.jobs}`, (request, response) => {
      response.json(pageOf(request, request.query.orgId === company.id ? jobs : []))
    })
    api.get(`/${personEditAPI.parentOrganizations}`, (request, response) => {
      // Climbs from the requested organization to the top, so the chain runs from the lowest to
      // the highest. With three levels the depths are 3, 2 and 1. An unknown id gives an empty
      // list, and the loop ends only if the parents form no circle.
      const chain = []
      for (
        let at = state.members.organizations.find(({ id }) => id === request.query.organizationId);
        at;
        at = state.members.organizations.find(({ id }) => id === at!.parentId)
      )
        chain.push(at)
      response.json(chain.map(({ id, name }, index) => ({ id, name, depth: chain.length - index })))
    })
    api.get(`/${personEditAPI.childOrganizations}`, (request, response) => {
      // Finds direct children only. It is called again for each child, to tell whether that one
      // can be opened further.
      const below = (parent: unknown) => state.members.organizations.filter(({ parentId }) => parentId === parent)
      response.json(below(request.query.parentId).map(({ id, name }) => ({ id, name, isParent: below(id).length > 0 })))
    })

    api.put(`/${profileAPI.password}`, (request, response) => {
      needSealed(request)
      const person = member(request)
      if (request.body.oldPword !== person.password) refuse(422, 20207, 'wrong password')
      person.password = String(request.body.pword)
      response.json({ result: 1 })
    })
    api.get(`/${profileAPI.languages}`, (_request, response) => {
      response.json([
        { languageId: '1', languageCode: 'zh', comment: '中文简体' },
        { languageId: '2', languageCode: 'en', comment: 'English' },
      ])
    })
    // The first of three steps to the picture: type 3 gives place-3, the one place for which the
    // next route returns an image path, and that path leads to the SVG route.
    api.get(`/${profileAPI.advertisementConfig}`, (request, response) => {
      response.json({ id: `place-${Number(request.query.type)}` })
    })
    api.get(`/${profileAPI.advertisementPictures}`, (request, response) => {
      response.json(request.query.advertisementConfigId === 'place-3' ? [{ imagePath: 'files/about.svg' }] : [])
    })
    api.get('/files/about.svg', (_request, response) => {
      // The constant is declared further down, which works because the handler runs after the
      // whole module has been loaded.
      response.type('svg').send(aboutPicture)
    })
  },
}

const aboutPicture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 750 900" font-family="sans-serif" text-anchor="middle">
<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#2b6de5"/><stop offset="1" stop-color="#7fb0ff"/></linearGradient></defs>
<path fill="url(#sky)" d="M0 0h750v900H0z"/><circle cx="600" cy="170" r="80" fill="#fff" opacity=".2"/>
<path fill="#fff" opacity=".18" d="M0 640q190-120 380-20t370-50v330H0z"/><path fill="#fff" d="M0 740q220-90 400-10t350-40v210H0z"/>
<g transform="translate(375 300)"><path fill="#fff" d="M-130-70q65-30 130 10 65-40 130-10v150q-65-30-130 10-65-40-130-10z"/><path stroke="#2b6de5" stroke-width="6" d="M0-58v146"/></g>
<text x="375" y="500" font-size="52" font-weight="700" fill="#fff">奥瑞学堂</text><text x="375" y="560" font-size="28" fill="#fff">让每一次学习都有收获</text>
<text x="375" y="840" font-size="26" fill="#5b6675">奥瑞零售集团 培训中心</text></svg>`
