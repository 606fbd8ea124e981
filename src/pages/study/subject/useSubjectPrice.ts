import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { getSubjectPrice, type Subject } from '@/apis/course-study/subjects'
import type { PriceInfo } from '@/apis/course-study/types'
import { toast } from '@/commons/screen/toast'
import { isSold, needPay as mustPay } from '@/commons/study/fees'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** What the learner must pay for a subject. As long as that isn't known, nothing of it opens. */
export function useSubjectPrice(subject: () => Partial<Subject> | undefined) {
  const { login } = store.state
  const priceInfo = ref<PriceInfo>()
  const showFeeModal = ref(false)
  const isPaidContent = computed(() => { const sold = subject(); return Boolean(sold?.id) && isSold(sold!) })
  const needPay = computed(() => mustPay(isPaidContent.value, priceInfo.value))
  let checks = 0
  let asking: Promise<void> | undefined

  function checkPrice() {
    const asked = askPrice().finally(() => { if (asking === asked) asking = undefined })
    asking = asked
    return asked
  }
  async function askPrice() {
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

  /** The first answer, where it is still on its way. */
  const firstPrice = () => (priceInfo.value ? undefined : asking)

  return reactive({ priceInfo, showFeeModal, needPay, checkPrice, firstPrice, askToPay })
}
