import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import type { Place } from '../course/catalog/catalog'
import { visitId } from '../course/entrance'
import { loadStudyRules } from '../course/rules'
import { useFees } from '../course/useFees'
import { useOrder } from '../course/useOrder'
import { useRegistration } from '../course/useRegistration'

/** The course that a page belongs to. Its page has it in the store; after a reload, or by a link, it comes from the server. */
export function useOpenCourse(courseId: string, route: RouteLocationNormalizedLoaded) {
  const { study, login } = store.state
  const fees = useFees(courseId, true, () => false)
  /** Whoever only previews the course listens without a trace, in any order. */
  const isPreview = Boolean(route.query.preview)
  const studies = () => login.isLogin && !isPreview
  const order = useOrder(studies)
  const reports = () => studies() && fees.mayStudy

  /** Whoever comes by an address, or by the end of a section, is asked the same as a tap in the catalog. Says why not. */
  function mayOpen({ chapter, section }: Place): boolean {
    if (fees.mayPlay(section)) return order.isInOrder(chapter, section)
    toast($t('studyStrings.fee.payText'))
    return false
  }

  async function ready() {
    if (String(study.courseInfo.id) !== courseId) {
      const settings = store
        .dispatch('promptlyConfig', ['preventConfig', 'chooseVideo', 'getOldCourseRule'])
        .catch(() => {
          /* The last ones hold. */
        })
      await Promise.all([store.dispatch('getCourseInfo', { courseId }), loadStudyRules(), settings])
      store.commit('SET_COURSE_UUID', visitId())
    }
    if (!fees.isKnown) await fees.checkPrice()
    if (!fees.isKnown) throw new Error('no price')
  }

  return { fees, mayOpen, reports, register: useRegistration(route, reports), ready }
}
