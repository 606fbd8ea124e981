/*
 * Carries out the knowledge actions: most hand a request to the API and return its answer without
 * touching the store. Opening an item or a protected attachment also navigates with the root
 * router, and the first categories and new tags are committed.
 */
import { addTag } from '@/apis/askWriting'
import { getProtectedAddress } from '@/apis/course-study/sections'
import * as service from '@/apis/knowledge'
import { rootVm } from '@/commons/root'
import { openingNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { Implemented } from '@/store/later'
import type { KnowledgeActions, KnowledgeState } from '.'

const computerOnly = 11

export const knowledgeActions: Implemented<KnowledgeActions, KnowledgeState> = {
  async validateKnowledgeInfo(_, { type, knowledgeId, homeConfigId, index }) {
    // Number lets both 11 and "11" match. Such an item gets a message instead of its page.
    if (Number(type) === computerOnly) return toast(`${$t('jux.250514382671450112')}！`)
    await rootVm.$router.push({
      name: 'knowledge-detail-index',
      params: { id: knowledgeId },
      query: { homeConfigId: homeConfigId || undefined, index },
    })
  },
  getKnowledgeInfo: (_, item) => service.getKnowledge(item),
  getKnowledgeScore: (_, id) => service.getScore(id),
  setKnowledgeScore: (_, rating) => service.setScore(rating),
  getJudgeDownload: (_, id) => service.hasDownloaded(id),
  setKnowledgeDownCount: (_, id) => service.countDownload(id),
  collectKnowledge: (_, change) => service.countFavourite(change),
  getM3U8FileInfo: (_, { id, params }) => service.getPlaylist(id, params),
  getDocEncryPtionUrl: (_, { id }) => service.getSafeDocument(id),
  // The check for being overtaken is set up before the request, as it has to know where the user
  // was when asking. Without fromZS nothing is opened here and the caller only gets the answer.
  async getDownEncodeAuthAction(_, { id, title, fromZS, knowledgeId, isKnowledge, needWaterMask }) {
    // Whoever opens the address on their own isn't overtaken by this.
    const here = fromZS && openingNow()
    const answer = await getProtectedAddress(id)
    // The address may hold the login: it travels in the history entry.
    if (here && answer.url && here()) {
      await rootVm.$router.push({
        name: 'CourseUrl',
        params: { url: answer.url },
        query: {
          name: title,
          knowledgeId,
          isKnowledge: isKnowledge ? 'true' : undefined,
          needWaterMask: needWaterMask ? 'true' : undefined,
        },
      })
    }
    // Returned whether or not the page was opened, so an answer without a url still reaches the
    // caller.
    return answer
  },
  async getKnowledgeFirstList({ commit }) {
    // An answer of null or undefined becomes an empty list, so the state gets no missing value.
    commit('SET_KNOWLEDGE_FIRST_LIST', (await service.getFirstCategories()) ?? [])
  },
  getKnowledgeChildren: (_, query) => service.getCategoriesBelow(query),
  async addKnowledgeArticleTag({ commit, getters }, tag) {
    const added = await addTag(tag)
    // Compares the name that came back, not the tag as passed in, and reads the set after the
    // request, so tags added meanwhile count. One that is already there isn't committed again but
    // is still returned.
    if (!getters.knowledgeTabelItemsSet.has(added.name)) commit('TOGGLE_NEW_KNOWLEDGE_TAG', added)
    return added
  },
}
