import { onActivated } from 'vue'
import type { NavigationGuard, RouteLocationNormalized } from 'vue-router'
import { store } from '@/store'

/** Behind these a list stays as it was left. What can't be opened here ends on the error page. */
const studied = [
  'course-detail-index',
  'previewCourseDetail',
  'subject-detail-index',
  'subject-detail-game',
  'previewSubjectDetail',
  'resources-course-index',
  'resources-subject-index',
  'errorPage',
]
let origin: Pick<RouteLocationNormalized, 'name' | 'path'> | undefined

/** Remembers where a list is entered from. */
export const noteArrival: NavigationGuard = (_to, from) => {
  origin = from
}
const isBack = () => studied.includes(String(origin?.name)) || origin?.path.startsWith('/jumpOut')

/** Loads a list that is entered anew; coming back from one of its rows, it is as the learner left it. So is a tab of the home. */
export const useFreshOnArrival = (isTab: boolean, isHeld: () => boolean, load: () => unknown) =>
  onActivated(() => {
    if (!isHeld() || (!isTab && !isBack())) void load()
  })

/** Who goes home is done with the list. */
export const forgetAtHome =
  (view: string, forget?: () => void): NavigationGuard =>
  ({ name }) => {
    if (name !== 'home-index' && name !== 'business-home') return
    store.commit('DEL_KEEP_ROUTE', view)
    forget?.()
  }
