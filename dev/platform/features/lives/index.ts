import { refuse, type Feature, type PlatformState } from '../../platform'
import { readingRoutes } from './reading'
import { LiveKind, makeLives, type StoredLive } from './seed'
import { streamRoutes } from './stream'
import { teachingRoutes } from './teaching'

declare module '../../platform' {
  interface PlatformState {
    lives: StoredLive[]
  }
}

export const findLive = ({ lives }: PlatformState, id: unknown) =>
  lives.find(live => live.id === String(id)) ?? refuse(404, 40901, 'no such live class')
/** Lists and layouts number the newer kind apart from the two others. */
export const isNewer = ({ kind }: StoredLive) => kind === LiveKind.newer
/** 1 not started, 2 running, 3 ended. */
export const liveStatus = ({ startTime, endTime }: StoredLive, now = Date.now()) =>
  now < startTime ? 1 : now < endTime ? 2 : 3

/** Live classes of every kind: who may see them, and what members and lecturers do with them. Their rooms are in `ownRooms` and `vendorRooms`. */
export const lives: Feature<'lives'> = {
  key: 'lives',
  seed: state => makeLives(state, Date.now()),
  routes(api, platform) {
    readingRoutes(api, platform)
    teachingRoutes(api, platform)
    streamRoutes(api, platform)
  },
  actions: {
    /** Moves a live class: minutes from now until it starts, and how long it runs. */
    moveLive(
      { state },
      { live: id, startsIn = 0, minutes = 60 }: { live: string; startsIn?: number; minutes?: number },
    ) {
      const live = findLive(state, id)
      live.startTime = Date.now() + startsIn * 60_000
      live.endTime = live.startTime + minutes * 60_000
    },
  },
}

/** What members did with live classes. */
export const liveVisits: Feature<'liveVisits'> = {
  key: 'liveVisits',
  seed: () => ({ booked: new Set(), scores: new Map(), plays: [] }),
}
