import { shallowReactive } from 'vue'
import { rootVm } from '@/commons/root'

const sent = shallowReactive(new Set<string>())
const keyOf = (questionId: string) => `${rootVm.global.currentUser?.id ?? ''}/${questionId}`

/** Questions of which the member has reported a problem since the client started. */
export const hasFeedback = (questionId: string) => sent.has(keyOf(questionId))
export const markFeedback = (questionId: string) => {
  sent.add(keyOf(questionId))
}
