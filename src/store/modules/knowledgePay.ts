import type { CoinRecord } from '@/apis/knowledge-pay'
import { register } from '../registry'

export interface KnowledgePayState {
  /** The record that the detail page shows. */ coinDetailInfo: Partial<CoinRecord>
}

declare module '@/commons/storeTypes' {
  interface RootState {
    knowledgePay: KnowledgePayState
  }
  interface Mutations {
    'knowledgePay/setCoinDetailInfo': Partial<CoinRecord>
  }
}

// It comes with the pages of the coin account: other screens do without it.
register('knowledgePay', {
  namespaced: true,
  state: (): KnowledgePayState => ({ coinDetailInfo: {} }),
  mutations: {
    setCoinDetailInfo(state: KnowledgePayState, record: Partial<CoinRecord>) {
      state.coinDetailInfo = record
    },
  },
})
