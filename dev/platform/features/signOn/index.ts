/*
 * Signs members in by proofs from outside: messenger codes, sealed tickets, a partner's tokens,
 * and a phone that confirms a login on a computer. The routes check the company, turn the proof
 * into a member id and hand it to `answerFor`, which either signs the member in or refuses. Codes,
 * tokens and waiting logins live in maps in the state; the part for computers is in `pcSite`,
 * which shares the map of waiting logins.
 */
import { randomUUID } from 'node:crypto'
import { signOnAPI } from '../../../../src/api/sign-on'
import { openTicket } from '../../../../sso/ticketCipher'
import { refuse, type Feature, type Platform, type Request } from '../../platform'
import { signIn } from '../members'
import { confirmRoute, pcSite } from './pcSite'

interface SignOnState {
  /** Members by the code that a messenger has issued for them. A code counts once. */
  messengerCodes: Map<string, string>
  /** Members by the tokens of the practice partner. */
  partnerTokens: Map<string, string>
  /** Logins that wait on a computer for a phone, by the key in their code. */
  pcLogins: Map<string, { until: number; memberId?: string }>
  /** What the deployment's settings file says. */
  settings: Record<string, unknown>
}

declare module '../../platform' {
  interface PlatformState {
    signOn: SignOnState
  }
}

const ticketKey = 'standInTicketKey0123456789abcdef'
const settings = {
  ticketKey,
  allowPlainAccounts: false,
  partnerFolder: 'app',
  weChatAuthorizeHost: 'https://open.messenger.example',
}

/**
 * Reading and deleting go together, so a second use of the same code finds nothing.
 */
const take = (codes: Map<string, string>, code: string) => {
  const id = codes.get(code)
  codes.delete(code)
  return id
}

/**
 * An `undefined` member means that the proof led to nobody, and ends in a 401 here, so callers can
 * pass on a failed lookup as it is.
 */
const answerFor = (platform: Platform, memberId: string | undefined) => ({
  ...signIn(platform, memberId ?? refuse(401, 90134, 'unknown proof')),
  company_domain: '',
})

/** A ticket is "time&account&..."; a login code is the account alone. Both are sealed with the shared key. */
const memberOfTicket = ({ state }: Platform, sealed: string) => {
  // A ticket "time&account" gives the account as second part. A login code has no "&", so `second`
  // is undefined and the first part is the account.
  const [first, second] = openTicket(sealed, ticketKey).split('&')
  return state.members.members.find(({ account }) => account === (second ?? first))?.id
}

export const signOn: Feature<'signOn'> = {
  key: 'signOn',
  seed: () => ({
    messengerCodes: new Map(),
    pcLogins: new Map(),
    partnerTokens: new Map([['partner-token-lina', '7301958264017381201']]),
    settings,
  }),
  routes(api, platform) {
    const { env } = platform
    // Compares just the part before the first comma, so a value such as "company,more" passes when
    // "company" is the right one.
    const needCompany = ({ query }: Request, name = 'companyId') => {
      if (String(query[name]).split(',')[0] !== env.VITE_COMPANY_ID) refuse(400, 90123, 'unknown company')
    }
    // Issued codes are looked up first, as they aren't sealed; what is not among them is opened as
    // a ticket.
    const proven = (proof: unknown) =>
      take(platform.state.signOn.messengerCodes, String(proof)) ?? memberOfTicket(platform, String(proof))

    api.get(signOnAPI.ticket, (request, response) => {
      needCompany(request)
      response.json(answerFor(platform, proven(request.query.code)))
    })
    api.post(signOnAPI.ownQuery, (request, response) => {
      const { ticket, code, companyId } = request.query
      // Refusals are caught and told in the body as `errorCode` and `message`, in the same shape
      // as a success, which has the code 0.
      try {
        // Without a `companyId` the company is read from the start of `state`.
        needCompany(request, companyId ? 'companyId' : 'state')
        response.json({ errorCode: 0, message: '', data: answerFor(platform, proven(ticket ?? code)) })
      } catch (error) {
        response.json({ errorCode: (error as { errorCode: number }).errorCode, message: (error as Error).message })
      }
    })
    // Both routes take messenger codes alone; a sealed ticket is refused here.
    for (const path of [signOnAPI.weChat, signOnAPI.weChatPartner]) {
      api.get(path, (request, response) => {
        needCompany(request)
        response.json(answerFor(platform, take(platform.state.signOn.messengerCodes, String(request.query.code))))
      })
    }
    api.get(signOnAPI.practicePartner, (request, response) => {
      needCompany(request)
      // Read with `get` and not `take`: a partner's token stays valid after use.
      response.json(answerFor(platform, platform.state.signOn.partnerTokens.get(String(request.query.token))))
    })
    confirmRoute(api, platform)
    api.post(signOnAPI.weChatSignature, (_request, response) => {
      response.json({ appId: 'wx-oravel', timestamp: 1798070400, noncestr: 'stand-in', signature: randomUUID() })
    })
  },
  site(site, platform) {
    const { state, env } = platform
    pcSite(site, platform)
    // Builds the script at each request, so changed settings count from the next load. They are
    // spread last and may replace `partnerCompanyId`.
    site.get('/static/sso/settings.js', (_request, response) => {
      response
        .type('js')
        .send(
          `var signOnSettings = ${JSON.stringify({ partnerCompanyId: env.VITE_COMPANY_ID, ...state.signOn.settings })}`,
        )
    })
  },
  actions: {
    // The account has to belong to a member, or this throws. Issuing a code again moves it to the
    // new member.
    issueMessengerCode: ({ state }, { code, account }: { code: string; account: string }) => {
      state.signOn.messengerCodes.set(code, state.members.members.find(member => member.account === account)!.id)
    },
  },
}
