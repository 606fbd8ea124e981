import { useRouter } from 'vue-router'
import { store } from '@/store'
import { coinName, loadCoinName } from './coinName'

/** What is rewarded: a content of the community, or an expert. */
export interface Rewarded {
  businessId: string
  shareName?: string
  headPortrait?: string
  rewardnum?: number
  /** Who receives it. */ accountId?: string
}

/** Rewards with study coins, by the company's rules. */
export function useReward() {
  const router = useRouter()
  const { knowledgeOperation: state } = store.state
  const isMissing = (record: object) => !Object.keys(record).length
  // Without them there is nothing to reward with.
  if (isMissing(state.rewardConfig)) store.dispatch('knowledgeOperation/getRewardConfig').catch(() => {})
  loadCoinName()

  return {
    config: () => state.rewardConfig,
    openReward({ businessId, shareName, headPortrait, rewardnum, accountId }: Rewarded) {
      const { currencyRewardText, currencyReward1, currencyReward2, currencyReward3, currencyRewardCustom } =
        state.rewardConfig
      return router.push({
        name: 'reward-detail',
        query: {
          currencyRewardText,
          shareName,
          currencyConfig: [currencyReward1, currencyReward2, currencyReward3].filter(Boolean).map(String),
          currencyRewardCustom,
          rewardnum,
          headPortrait,
          businessId,
          currencyName: coinName(),
          accountId,
        },
      })
    },
  }
}
