import type { CommitAnswer, DocumentCommit, MediaCommit } from '@/apis/course-study/types'
import { errorCodeOf, type Answer } from '../network/http'
import { rootVm } from '../root'
import { accessWay } from './accessWay'
import { placeToReport, type Batch } from './ledger'
import { keepPlace } from './tails'

/** The server's own word on a commit, unlike a network or a server that failed. */
export function isRefusal(failure: unknown) {
  const { status = 0 } = (failure ?? {}) as Partial<Answer>
  return status >= 400 && status < 500 && ![401, 408, 429].includes(status) && errorCodeOf(failure) !== ''
}

/** Study goes on at another client. */
export const takenOver = '40920'
/** It says nothing about the study that was reported. */
export const logIsGone = '40921'

export interface MediaPosition {
  lessonLocation: number
  resourceTotalTime: number
  completedLocation?: string
}

/** `isTimed`: the server knows since when this was studied. `flush`: its log ends. */
export async function sendCommit(
  batch: Batch,
  logId: string,
  isTimed: boolean,
  flush?: boolean,
): Promise<CommitAnswer> {
  const { $store } = rootVm
  const { section, seconds, position, createTime, useNewRule } = batch
  if (!isTimed && seconds) $store.commit('SET_LOCAL_CREATE_TIME', Math.round(createTime))
  const common = { encrypt: true, logId, accessWay: accessWay(), useNewRule } as const
  if (position) {
    const { resourceTotalTime, completedLocation } = position
    const lessonLocation = placeToReport(batch)
    const payload: MediaCommit = {
      ...common,
      studyTime: seconds,
      lessonLocation,
      resourceTotalTime,
      completedLocation: useNewRule ? completedLocation : undefined,
    }
    keepPlace(batch, lessonLocation)
    const answer = await $store.dispatch('commitVideoProgress', payload)
    keepPlace(batch, lessonLocation, true)
    return answer
  }
  // Reading is timed by the server, as long as it can.
  const payload: DocumentCommit = {
    ...common,
    isCloud: section.isCloud,
    flush,
    studyTime: isTimed ? undefined : seconds,
  }
  return $store.dispatch('commitDocProgress', payload)
}
