import { computed, onScopeDispose, reactive, ref } from 'vue'
import type { PriceInfo, Section } from '@/apis/course-study/types'
import { isSold, needPay as mustPay } from '@/commons/study/fees'
import { store } from '@/store'

/** What the learner must pay for the open course. As long as that isn't known, nothing but trial sections plays. */
export function useFees(isPreviewed: () => boolean) {
  const { study, login } = store.state
  const checkVipCourse = ref<PriceInfo>()
  const showFeeModal = ref(false)
  let checks = 0
  let asking: Promise<void> | undefined

  const isPaidContent = computed(() => isSold(study.courseInfo))
  const needPay = computed(() => mustPay(isPaidContent.value, checkVipCourse.value))

  /** Asks anew when the learner comes back: payments are made elsewhere. The former answer holds until then. */
  function checkPrice() {
    const asked = askPrice().finally(() => { if (asking === asked) asking = undefined })
    asking = asked
    return asked
  }
  async function askPrice() {
    const { id } = study.courseInfo
    if (!isPaidContent.value || !login.isLogin || !id) return
    const check = ++checks
    const price = await store.dispatch('getPriceInfo', id).catch(() => undefined)
    if (check !== checks || !price || study.courseInfo.id !== id) return
    checkVipCourse.value = price
    store.commit('SET_TRIAL_WATCH_INFO', { businessId: id, isCanPreview: price.tipStatus !== 1 && isPreviewed() })
    if (price.tipStatus === 1) showFeeModal.value = false
  }

  const refreshPriceInfo = () => { if (document.visibilityState === 'visible' && needPay.value) void checkPrice() }
  document.addEventListener('visibilitychange', refreshPriceInfo)
  onScopeDispose(() => document.removeEventListener('visibilitychange', refreshPriceInfo))

  const mayPlay = ({ isTrialWatch }: Pick<Section, 'isTrialWatch'>) => !needPay.value || Boolean(isTrialWatch)

  /** The first answer, where it is still on its way. */
  const firstPrice = () => (checkVipCourse.value ? undefined : asking)

  return reactive({ checkVipCourse, showFeeModal, needPay, mayPlay, checkPrice, firstPrice })
}
