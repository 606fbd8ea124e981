import { reactive, watch } from 'vue'
import type { Section } from '@/apis/course-study/types'
import { usePrice } from '@/composables/study/usePrice'
import { store } from '@/store'

/** What the learner must pay for a course. As long as that isn't known, nothing but trial sections plays. */
export function useFees(id: string, charges: boolean, isPreviewed: () => boolean) {
  const { study } = store.state
  const { priceInfo: checkVipCourse, ...price } = usePrice({
    id,
    record: () => study.courseInfo,
    charges: () => charges,
    getPrice: courseId => store.dispatch('getPriceInfo', courseId),
  })

  /** Other course pages may be kept beside this one. */
  watch(
    () => (String(study.courseInfo.id) === id ? checkVipCourse.value : undefined),
    price => {
      if (price)
        store.commit('SET_TRIAL_WATCH_INFO', { businessId: id, isCanPreview: price.tipStatus !== 1 && isPreviewed() })
    },
  )

  const mayPlay = ({ isTrialWatch }: Pick<Section, 'isTrialWatch'>) => price.mayStudy.value || Boolean(isTrialWatch)
  const mustPay = ({ isTrialWatch }: Pick<Section, 'isTrialWatch'>) => price.needPay.value && !isTrialWatch

  return reactive({ ...price, checkVipCourse, mayPlay, mustPay })
}
