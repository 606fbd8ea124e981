import { widgetAPI } from './api'
import { readWhole } from './request'

/** The member's follows among these topics; `id` ends one. */
export const getAttentions = (params: { hotTopics: string }) => readWhole<{ id: string, businessId: string }[]>(widgetAPI.topicFollows, params)
