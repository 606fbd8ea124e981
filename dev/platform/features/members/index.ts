import { randomUUID } from 'node:crypto'
import type { Feature, Platform } from '../../platform'
import { accounts, type Member } from './accounts'
import { company, organizations, type Organization } from './organizations'

interface MembersState {
  members: Member[]
  organizations: Organization[]
  /** Signed-in members by access token. */
  sessions: Map<string, string>
  /** Who has logged in since the start. */
  signIns: { memberId: string; at: number }[]
}

declare module '../../platform' {
  interface PlatformState {
    members: MembersState
  }
}

export const tokenLifetime = 7200

/** Opens a session, in the form that every login answers. */
export function signIn({ state }: Pick<Platform, 'state'>, memberId: string) {
  // Some tokens are Base64 text, which may end so.
  const accessToken = `${randomUUID()}=`
  state.members.sessions.set(accessToken, memberId)
  state.members.signIns.push({ memberId, at: Date.now() })
  return { access_token: accessToken, token_type: 'Bearer', expires_in: tokenLifetime, userid: memberId }
}

export const findMember = ({ state }: Pick<Platform, 'state'>, id: string | undefined) =>
  state.members.members.find(member => member.id === id)

export const organizationOf = ({ state }: Pick<Platform, 'state'>, id: string) =>
  state.members.organizations.find(organization => organization.id === id) ?? company

export const members: Feature<'members'> = {
  key: 'members',
  seed: () => ({
    members: structuredClone(accounts),
    organizations: structuredClone(organizations),
    sessions: new Map(),
    signIns: [],
  }),
  routes(api, platform) {
    api.use((request, response, next) => {
      const header = request.get('Authorization') ?? ''
      const token = header.includes('__')
        ? header.slice(header.indexOf('__') + 2)
        : String(request.query.access_token ?? '')
      request.memberId = platform.state.members.sessions.get(token)
      // A token that no longer counts is refused everywhere, not taken for a guest. Guests' playback tokens stand in its place.
      if (token && !request.memberId && !platform.state.media.grants.has(token))
        return void response.status(401).json({ errorCode: 401, message: 'session ended' })
      next()
    })
  },
  actions: {
    endSessions: platform => {
      platform.state.members.sessions.clear()
    },
  },
}
