import { computed, ref, watch } from 'vue'
import { payConfigIsOpen } from '@/commons/study/fees'
import { store } from '@/store'
import { noPaidChoice, type PaidChoice } from './choices'

const key = 'KNOWLEDGE_OPERATION_PAY_CONFIG'

/** Where the company sells content, its lists have orders of their own. `plain`: the order chosen elsewhere. */
export function usePaidContent(plain: () => number | string | undefined, reload: () => unknown) {
  const { sys } = store.state
  const isPaid = computed(() => sys.ruleConfigAll && payConfigIsOpen())
  const paid = ref(noPaidChoice())

  /** By a link the list may come before the rules of the home. */
  async function loadRule() {
    const rules = await store.dispatch('getRuleForSocket', { keys: key, organizationId: sys.settingData.currentUser?.organization?.id })
    store.commit('SET_RULE_CONFIG_ALL', { ...sys.ruleConfigAll, ...rules })
  }
  if (!sys.ruleConfigAll[key]) loadRule().catch(() => { /* Without it the list is that of a company which sells nothing. */ })
  watch(isPaid, reload)

  return {
    isPaid, paid,
    query: () => {
      const { orderBy, order, vipFlag } = isPaid.value ? paid.value : { orderBy: plain() || 0, order: 2, vipFlag: false }
      return { orderBy, order, payTypes: vipFlag ? '3' : '', knowledgePaymentEnable: isPaid.value }
    },
    choosePaid(choice: PaidChoice) {
      paid.value = choice
      void reload()
    },
  }
}
