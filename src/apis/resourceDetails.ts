import { assistantAPI } from '@/api/assistant'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import { getExternalActivities, getExternalSubjects } from './home'
import { widgetAPI } from '@packages/service/api'
import { settled } from '@packages/utils/settled'

/** `ids` is a comma list. */
export type FindDetails = (params: { ids: string }) => Promise<Record<string, any>[]>

const at =
  (url: string): FindDetails =>
  params =>
    http.get<Record<string, any>[]>(url, { params }).then(({ body }) => body)
const { details } = assistantAPI

/** The same services as the home's widgets ask; some put their answer into a member `data`. */
const post =
  (url: string): FindDetails =>
  ids =>
    http
      .post(`api/v1/${url}`, ids, { emulateJSON: true })
      .then(({ body }) => payloadOf<Record<string, any>[]>(settled(body)) ?? [])

/** Look-ups of resources by their ids, a kind each. */
export const courseData = post(widgetAPI.courses)
export const genseeData = post(widgetAPI.gensee)
export const findLiveListApi = post(widgetAPI.lives)
export const competitionData = post(widgetAPI.competitions)
export const examData = post(widgetAPI.exams)
export const researchData = post(widgetAPI.research)
export const trainData = post(widgetAPI.classes)
export const externalActivity: FindDetails = getExternalActivities
export const externalsubjectClass: FindDetails = getExternalSubjects
export const knowledgeData = at(details.knowledge)
export const askData = at(details.questions)
export const studyBags = at(details.packages)
export const daGuanRecommendedListApi = at(details.articles)

/** What the company has pinned: the JSON text in `bodyText`. */
export const topRecommend = () => http.get(assistantAPI.pinned)
