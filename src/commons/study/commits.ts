import type { CommitAnswer, DocumentCommit, MediaCommit } from '@/apis/course-study/types'
import { errorCodeOf, type Answer } from '../network/http'
import { rootVm } from '../root'
import { accessWay } from './accessWay'

/** The server's own word on a commit, unlike a network or a server that failed. */
export function isRefusal(failure: unknown) {
  const { status = 0 } = (failure ?? {}) as Partial<Answer>
  return status >= 400 && status < 500 && ![401, 408, 429].includes(status) && errorCodeOf(failure) !== ''
}

/** Study goes on at another client. */
export const takenOver = '40920'

export interface MediaPosition { lessonLocation: number, resourceTotalTime: number, completedLocation?: string }

interface Commit {
  logId: string
  /** Seconds that the server has not counted yet. */
  studyTime: number
  /** Without one it is a document that was studied. */
  position?: MediaPosition
  flush?: boolean
  isCloud?: number | string
  /** Since when `studyTime` was studied, where the server may know some of it already. */
  createTime?: number
}

export function sendCommit({ logId, studyTime, position, flush, isCloud, createTime }: Commit): Promise<CommitAnswer> {
  const { $store } = rootVm
  const useNewRule = $store.state.persistence.courseRule.processRule?.ruleSwitch === 1 || undefined
  if (createTime) $store.commit('SET_LOCAL_CREATE_TIME', createTime)
  const common = { encrypt: true, logId, accessWay: accessWay(), useNewRule } as const
  if (position) {
    const { completedLocation, ...place } = position
    const payload: MediaCommit = { ...common, studyTime, ...place, completedLocation: useNewRule && completedLocation }
    return $store.dispatch('commitVideoProgress', payload)
  }
  const payload: DocumentCommit = { ...common, isCloud, flush, studyTime: studyTime > 0 ? studyTime : undefined }
  return $store.dispatch('commitDocProgress', payload)
}
