import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { getSubjectPrice, type Subject } from '@/apis/course-study'
import type { PriceInfo } from '@/apis/course-study/types'
import { toast } from '@/commons/screen/toast'
import { needPay as mustPay, payConfigIsOpen } from '@/commons/study/fees'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** What the learner must pay for a subject. As long as that isn't known, nothing of it opens. */
export function useSubjectPrice(subject: () => Partial<Subject> | undefined) {
  const { login } = store.state
  const priceInfo = ref<PriceInfo>()
  const showFeeModal = ref(false)
  const isPaidContent = computed(() => Number(subject()?.payFlag) === 1 && payConfigIsOpen())
  const needPay = computed(() => mustPay(isPaidContent.value, priceInfo.value))
  let checks = 0

  async function checkPrice() {
    const id = subject()?.id
    if (!id || !isPaidContent.value || !login.isLogin) return
    const check = ++checks
    const price = await getSubjectPrice(id).catch(() => undefined)
    if (check !== checks || !price) return
    priceInfo.value = price
    if (price.tipStatus === 1) showFeeModal.value = false
  }
  watch(() => subject()?.id, checkPrice, { immediate: true })

  /** Payments are made elsewhere. */
  const refreshPrice = () => { if (document.visibilityState === 'visible' && needPay.value) void checkPrice() }
  document.addEventListener('visibilitychange', refreshPrice)
  onScopeDispose(() => document.removeEventListener('visibilitychange', refreshPrice))

  function askToPay() {
    showFeeModal.value = Boolean(priceInfo.value)
    if (showFeeModal.value) return
    toast($t('studyStrings.priceUnknown'))
    void checkPrice()
  }

  return reactive({ priceInfo, showFeeModal, needPay, checkPrice, askToPay })
}
