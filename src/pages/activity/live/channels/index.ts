import { roomKind, type LiveDetail, type RoomKind } from '@/apis/live'
import { isBrowser } from '@/commons/utils/env'
import type { ChannelKind } from '../channel'

/** Each kind of room in the web view, and inside a shell that plays it itself. A room's script comes when it is entered. */
const channels: Record<RoomKind, { web: () => Promise<ChannelKind>; app?: () => Promise<ChannelKind> }> = {
  own: { web: async () => (await import('./own')).own, app: async () => (await import('./ownApp')).ownApp },
  vendor: {
    web: async () => (await import('./gensee')).gensee,
    app: async () => (await import('./genseeApp')).genseeApp,
  },
  newer: { web: async () => (await import('./vhall')).vhall },
}

/** Shells play an own class for members only, and none of its recordings. */
export function loadChannel(live: Pick<LiveDetail, 'roomType'>, isNewer: boolean, needsWeb: boolean) {
  const kind = isNewer ? 'newer' : roomKind(live)
  const { web, app } = channels[kind]
  return !isBrowser && app && !(kind === 'own' && needsWeb) ? app() : web()
}
