import type { RouteLocationNormalized } from 'vue-router'
import type { GuestSwitches } from '@/apis/home'
import { store } from '@/store'

const kinds: Record<string, keyof GuestSwitches> = {
  'course-detail-index': 'course',
  'subject-detail-index': 'subject',
  classDetails: 'train',
}

/** No home has told yet what it opens to guests, and this may be among it. */
export const mayBePreview = ({ name }: Pick<RouteLocationNormalized, 'name'>) =>
  !store.state.login.isLogin && String(name) in kinds && !store.state.home.enableDetailBrowse

/** A guest may open the details of a kind that the home has opened to guests. */
export function checkPreview({ name }: Pick<RouteLocationNormalized, 'name'>): boolean {
  const kind = kinds[String(name)]
  return !store.state.login.isLogin && Boolean(kind && store.state.home.enableDetailBrowse?.[kind])
}
