import { computed, ref, watch } from 'vue'
import { storage } from '@/commons/storage'
import { payConfigIsOpen } from '@/commons/study/fees'
import { store } from '@/store'
import { noPaidChoice, type PaidChoice } from './choices'

const key = 'KNOWLEDGE_OPERATION_PAY_CONFIG'

/** Where the company sells content, its lists have orders of their own. `plain`: the order chosen elsewhere. */
export function usePaidContent(plain: () => number | string | undefined, reload: () => unknown) {
  const { sys } = store.state
  const isPaid = computed(() => sys.ruleConfigAll && payConfigIsOpen())
  const paid = ref(noPaidChoice())
  /** What the rows on show were asked with. */
  let asked: boolean | undefined

  /** By a link the list may come before the rules of the home. */
  async function loadRule() {
    if (sys.ruleConfigAll[key] ?? storage.json(key)) return
    const rules = await store.dispatch('getRuleForSocket', {
      keys: key,
      organizationId: sys.settingData.currentUser?.organization?.id,
    })
    store.commit('SET_RULE_CONFIG_ALL', { ...sys.ruleConfigAll, ...rules })
  }
  watch(isPaid, isPaid => {
    if (asked !== undefined && asked !== isPaid) void reload()
  })

  return {
    isPaid,
    paid,
    async query() {
      await loadRule().catch(() => {
        /* Then the list is that of a company which sells nothing. */
      })
      asked = isPaid.value
      const { orderBy, order, vipFlag } = asked ? paid.value : { orderBy: plain() || 0, order: 2, vipFlag: false }
      return { orderBy, order, payTypes: vipFlag ? '3' : '', knowledgePaymentEnable: asked }
    },
    choosePaid(choice: PaidChoice) {
      paid.value = choice
      void reload()
    },
  }
}
