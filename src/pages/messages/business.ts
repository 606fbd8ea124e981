import type { Router } from 'vue-router'
import type { MessageDetail } from '@/apis/message'
import { webAddress } from '@/commons/network/url'
import { store } from '@/store'

/** What a message is about, by its kind. */
const targets: Record<number, ((id: string, router: Router) => unknown) | undefined> = {
  1: id => store.dispatch('validateCourseInfo', { courseId: id }),
  2: (id, router) => router.push({ name: 'subject-detail-index', params: { id } }),
  3: (id, router) => router.push({ name: 'knowledge-detail-index', params: { id, auditStatus: 1 } }),
  4: id => store.dispatch('goGenseeInspect', { id }),
  5: id => store.dispatch('before_exam', { id }),
  6: id => store.dispatch('research_activity_access', { researchQuestionaryId: id }),
  7: id => store.dispatch('before_goto_class', { key: { id } }),
  9: (id, router) => router.push({ name: 'qDetails', params: { id, type: 9 } }),
  10: (id, router) => router.push({ name: 'dDetails', params: { id, type: 10 } }),
  13: (id, router) => router.push({ name: 'match-detail', params: { id } }),
}

/** Opens what a message points to; a kind without a page of its own has at most a web address. */
export async function openBusiness({ businessId = '', businessType = 0, link }: MessageDetail, router: Router) {
  const open = targets[businessType]
  if (open) return open(String(businessId), router)
  return router.push(`/jumpOut/${encodeURIComponent(webAddress(link) ?? link ?? '')}`)
}
