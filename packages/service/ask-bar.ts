import { widgetAPI } from './api'
import { readList } from './request'

/** The member's follows among these topics; `id` ends one. */
export const getAttentions = (params: { hotTopics: string }) =>
  readList<{ id: string; businessId: string }>(widgetAPI.topicFollows, params)
