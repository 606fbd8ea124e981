import { fetchCurrencyName, fetchRewardConfig, getContentDetail } from '@/apis/knowledge-operation'
import type { Implemented } from '@/store/later'
import type { CommunityActions, KnowledgeOperationState } from '.'

/** Who opens a second content doesn't get the first one's late answer. */
let wanted = ''

export const communityActions: Implemented<CommunityActions, KnowledgeOperationState> = {
  async getArticleDetailData({ commit, state, rootState }, { id }) {
    // A guest goes on to the article's page, which asks for the login.
    if (!rootState.login.isLogin) return
    wanted = String(id)
    if (String(state.articalDetail.id) !== wanted) commit('SET_ARTICAL_DETAIL', {})
    const record = await getContentDetail(wanted)
    commit('KEEP_CONTENTS', [record])
    if (wanted === String(id)) commit('SET_ARTICAL_DETAIL', state.contents[record.id])
  },
  async getRewardConfig({ commit }) {
    commit('SET_REWARD_CONFIG', await fetchRewardConfig())
  },
  async getCurrencyConfigName({ commit }) {
    commit('SET_CURRENCY_NAME_CONFIG', await fetchCurrencyName())
  },
}
