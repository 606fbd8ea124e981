import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { store } from '@/store'
import { visitId } from '../course/entrance'
import { loadStudyRules } from '../course/rules'
import { useFees } from '../course/useFees'
import { useRegistration } from '../course/useRegistration'

/** The course that a page belongs to. Its page has it in the store; after a reload, or by a link, it comes from the server. */
export function useOpenCourse(courseId: string, route: RouteLocationNormalizedLoaded) {
  const { study, login } = store.state
  const fees = useFees(() => false)
  const reports = () => login.isLogin && !fees.needPay

  async function ready() {
    if (String(study.courseInfo.id) !== courseId) {
      const settings = store.dispatch('promptlyConfig', ['preventConfig', 'chooseVideo', 'getOldCourseRule']).catch(() => { /* The last ones hold. */ })
      await Promise.all([store.dispatch('getCourseInfo', { courseId }), loadStudyRules(), settings])
      store.commit('SET_COURSE_UUID', visitId())
    }
    await fees.checkPrice()
  }

  return { fees, reports, register: useRegistration(route, reports), ready }
}
