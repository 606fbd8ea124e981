import { computed, onActivated, onScopeDispose, ref, watch } from 'vue'
import type { PriceInfo } from '@/apis/course-study/types'
import { rootVm } from '@/commons/root'
import { openingNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { isSold } from '@/commons/study/fees'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

interface Priced {
  id: string
  /** The course or subject that lies in the store: this one, once it has come. */
  record: () => { id?: string | number; payFlag?: 0 | 1 }
  /** Members pay here for what is sold. */
  charges: () => boolean
  getPrice: (id: string) => Promise<PriceInfo>
}

/** What the learner must pay for a course or a subject: something (`needPay`), nothing (`mayStudy`), or neither as long as its price isn't known. */
export function usePrice({ id, record, charges, getPrice }: Priced) {
  const { login } = store.state
  const priceInfo = ref<PriceInfo>()
  const showFeeModal = ref(false)
  const failed = ref(false)
  let asking: Promise<void> | undefined

  /** Another record may lie in the store by now. */
  const payFlag = computed<0 | 1 | undefined>(former => (String(record().id) === id ? record().payFlag : former))
  const isPaidContent = computed(() => charges() && isSold(payFlag.value))
  /** Visitors have paid for nothing. */
  const isKnown = computed(() => !isPaidContent.value || !login.isLogin || Boolean(priceInfo.value))
  const needPay = computed(() => isPaidContent.value && isKnown.value && priceInfo.value?.tipStatus !== 1)
  const mayStudy = computed(() => isKnown.value && !needPay.value)
  const hasFailed = computed(() => failed.value && !isKnown.value)

  async function askPrice() {
    failed.value = false
    const price = await getPrice(id).catch(() => undefined)
    failed.value = !price
    priceInfo.value = price ?? priceInfo.value
    if (price?.tipStatus === 1) showFeeModal.value = false
  }
  const checkPrice = () =>
    (asking ??= askPrice().finally(() => {
      asking = undefined
    }))

  /** The first answer, where it is still missing. After a failure the learner decides. */
  const firstPrice = () => (isKnown.value || failed.value ? undefined : checkPrice())
  watch(isKnown, firstPrice, { immediate: true })

  /** Payments are made elsewhere. The former answer holds until the next one. */
  const refreshPrice = () => {
    if (document.visibilityState === 'visible' && login.isLogin && !mayStudy.value) void checkPrice()
  }
  document.addEventListener('visibilitychange', refreshPrice)
  onScopeDispose(() => document.removeEventListener('visibilitychange', refreshPrice))
  onActivated(refreshPrice)

  /** For a tap: whether it may go on, now that the price is known. Says so when it can't be had. */
  async function whenKnown(): Promise<boolean> {
    if (isKnown.value) return true
    const here = openingNow()
    const busy = (rootVm.opening = Symbol('price'))
    await checkPrice()
    if (rootVm.opening === busy) rootVm.opening = undefined
    if (!here()) return false
    if (!isKnown.value) toast($t('studyStrings.priceUnknown'))
    return isKnown.value
  }

  function askToPay() {
    if (login.isLogin) showFeeModal.value = true
    else toast($t('studyStrings.loginFirst'))
  }

  return { priceInfo, showFeeModal, isKnown, needPay, mayStudy, hasFailed, checkPrice, firstPrice, whenKnown, askToPay }
}
