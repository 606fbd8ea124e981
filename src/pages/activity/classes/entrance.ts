import type { RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import '@/locales/classes'
import { validateClass } from '@/apis/train'
import { homeReady } from '@/commons/instanceManager/homeReady'
import { isOutage } from '@/commons/network/http'
import { showLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'
import { store } from '@/store'

/** Whoever may not enter a class stays where they are, or comes to the home when it was the first page. Those who are no trainees yet may sign up. */
export async function checkEntrance({ params, query, fullPath }: RouteLocationNormalized, from: RouteLocationNormalized): Promise<RouteLocationRaw | boolean> {
  const here = hereNow()
  const id = String(params.id)
  const isLaunch = !from.matched.length || from.path === '/prestart'
  const hideLoader = showLoader()
  try {
    const { id: classStudentId, isLecturer = false, isTeacher = false } = await validateClass({ id, homeConfigId: query.branchId as string | undefined })
    if (!store.state.login.isLogin) return true
    store.commit('SET_CLASS_ROLE', { classId: id, role: { sIsLecturer: isLecturer, sIsTeacher: isTeacher, classStudentId } })
    // Only a class that stands in the history already (a launch, a step back) gives its place to the sign-up; else the page before would lose its own.
    return Boolean(classStudentId || isLecturer || isTeacher) || { name: 'signup', params: { id }, replace: history.state?.current === fullPath }
  } catch (failure) {
    // No refusal, only a bad moment: the page itself offers another try where there is nothing to go back to.
    if (isLaunch && isOutage(failure)) return true
    if (here()) void (isLaunch ? homeReady() : Promise.resolve()).then(() => toastError(failure))
    return isLaunch ? '/home' : false
  } finally {
    hideLoader()
  }
}
