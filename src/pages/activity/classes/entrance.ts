import type { RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import '@/locales/classes'
import { notYetTrainee, validateClass } from '@/apis/train'
import { homeReady } from '@/commons/instanceManager/homeReady'
import { errorCodeOf, isOutage } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'
import { hasPlace, isWayBack } from '@/commons/screen/wayBack'
import { store } from '@/store'

/** Asks whether the member may enter, and keeps what the answer says of their part in the class. */
async function ask({ params, query }: RouteLocationNormalized) {
  const id = String(params.id)
  const {
    id: classStudentId,
    isLecturer,
    isTeacher,
  } = (await validateClass({ id, homeConfigId: query.branchId as string | undefined })) ?? {}
  if (store.state.login.isLogin)
    store.commit('SET_CLASS_ROLE', {
      classId: id,
      role: { sIsLecturer: isLecturer, sIsTeacher: isTeacher, classStudentId },
    })
}

/** Where a refusal leads those who may still get in. */
const signUp = (failure: unknown, { params: { id } }: RouteLocationNormalized) =>
  errorCodeOf(failure) === notYetTrainee && store.state.login.isLogin ? { name: 'signup', params: { id } } : undefined

/** The class was entered before: nobody is kept on the page above it. A refusal says why, and leads on. */
async function checkAgain(to: RouteLocationNormalized) {
  const here = hereNow()
  try {
    await ask(to)
  } catch (failure) {
    if (isOutage(failure) || !here()) return
    const target = signUp(failure, to)
    if (!target) toastError(failure)
    void rootVm.$router.replace(target ?? '/home')
  }
}

/** Whoever may not enter a class stays where they are, or comes to the home when it was the first page. Those who are no trainees yet may sign up. */
export async function checkEntrance(
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
): Promise<RouteLocationRaw | boolean> {
  const here = hereNow()
  const isLaunch = !from.matched.length || from.path === '/prestart'
  if (isWayBack(to) && !isLaunch) {
    void checkAgain(to)
    return true
  }
  const hideLoader = showLoader()
  try {
    await ask(to)
    return true
  } catch (failure) {
    const target = signUp(failure, to)
    // Only an entry of its own gives its place to the sign-up; else the page before would lose its own.
    if (target) return { ...target, replace: hasPlace(to) }
    // No refusal, only a bad moment: the page itself offers another try where there is nothing to go back to.
    if (isLaunch && isOutage(failure)) return true
    if (here()) void (isLaunch ? homeReady() : Promise.resolve()).then(() => toastError(failure))
    return isLaunch ? '/home' : false
  } finally {
    hideLoader()
  }
}
