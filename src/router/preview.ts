import type { RouteLocationNormalized } from 'vue-router'
import type { GuestSwitches } from '@/apis/home'
import { store } from '@/store'

const kinds: Record<string, keyof GuestSwitches> = { 'course-detail-index': 'course', 'subject-detail-index': 'subject', classDetails: 'train' }

/** A guest may open the details of a kind that the home has opened to guests. */
export function checkPreview({ name }: Pick<RouteLocationNormalized, 'name'>): boolean {
  const kind = kinds[String(name)]
  return !store.state.login.isLogin && Boolean(kind && store.state.home.enableDetailBrowse?.[kind])
}
