import { store } from '@/store'

/** What the company calls its study coins; empty until that is known. */
export const coinName = () => store.state.knowledgeOperation.currencyNameConfig.currencyName ?? ''

export function loadCoinName() {
  if (!Object.keys(store.state.knowledgeOperation.currencyNameConfig).length)
    store.dispatch('knowledgeOperation/getCurrencyConfigName').catch(() => {
      /* prices stand without it */
    })
}
