import type { CommitAnswer } from '@/apis/course-study/types'
import { rootVm } from '../root'
import { serverNow } from '../utils/serverClock'

const ofSection = [1, 3]
const ofDay = [2, 4]

/** After these the study bar is no longer redrawn. */
export const stopsStudyBar = (type?: number) => ofDay.includes(Number(type))

/**
 * The tip that a commit's answer calls for: 1 once per member and section, 2 once a day. It counts as shown from here on,
 * so ask only where it can be shown.
 */
export function overflowTip({
  courseTimeOverflowType: type,
  courseId = '',
  resourceId = '',
}: CommitAnswer): 1 | 2 | undefined {
  const { $store, global } = rootVm
  const userId = String(global.currentUser?.id ?? '')
  const { tipsMessage } = $store.state.studyTips
  if (ofSection.includes(Number(type))) {
    const key = `${userId}${courseId}${resourceId}`
    if (tipsMessage[key]) return
    $store.commit('studyTips/SET_TIPS_MESSAGE', { [key]: 1 })
    return 1
  }
  if (ofDay.includes(Number(type))) {
    if ((tipsMessage[userId] ?? 0) >= new Date(serverNow()).setHours(0, 0, 0, 0)) return
    $store.commit('studyTips/SET_TIPS_MESSAGE', { [userId]: serverNow() })
    return 2
  }
}
