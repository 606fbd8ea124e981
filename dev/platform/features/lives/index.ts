import { liveAPI } from '../../../../src/api/live'
import { memberOf, refuse, type Feature, type PlatformState } from '../../platform'
import { LiveKind, makeLives, type StoredLive } from './seed'

declare module '../../platform' {
  interface PlatformState { lives: StoredLive[] }
}

export const findLive = ({ lives }: PlatformState, id: unknown) => lives.find(live => live.id === String(id)) ?? refuse(404, 40901, 'no such live class')
/** Lists and layouts number the newer kind apart from the two others. */
export const isNewer = ({ kind }: StoredLive) => kind === LiveKind.newer
/** 1 not started, 2 running, 3 ended. */
export const liveStatus = ({ startTime, endTime }: StoredLive, now = Date.now()) => (now < startTime ? 1 : now < endTime ? 2 : 3)

/** Live classes of every kind. */
export const lives: Feature<'lives'> = {
  key: 'lives',
  seed: state => makeLives(state, Date.now()),
  routes(api, { state }) {
    api.get(`/${liveAPI.judgeLecture}`, (request, response) => {
      const memberId = memberOf(request)
      response.json({ result: state.lives.some(({ id, lecturerIds }) => id === request.query.id && lecturerIds.includes(memberId)) })
    })
  },
}
