import { messageApi } from '../../../../src/api/message'
import { memberOf, type Feature } from '../../platform'

interface UnreadCounts { todoCount?: number, innerCount?: number, atCount?: number }

declare module '../../platform' {
  /** Unread messages by member; everybody else has none. */
  interface PlatformState { messages: Record<string, UnreadCounts> }
}

export const messages: Feature<'messages'> = {
  key: 'messages',
  seed: ({ members: { members } }) => ({ [members[0].id]: { todoCount: 2, innerCount: 1, atCount: 4 }, [members[1].id]: { todoCount: 128 } }),
  routes(api, { state }) {
    api.get(`/${messageApi.unread}`, (request, response) => { response.json(state.messages[memberOf(request)] ?? {}) })
  },
}
