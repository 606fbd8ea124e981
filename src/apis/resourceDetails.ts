import { assistantAPI } from '@/api/assistant'
import { http } from '@/commons/network/http'
import { getExternalActivities, getExternalSubjects } from './home'
import { getCourseSubjectSourceByIds, getGenseeSourceByIds } from '../../packages/service/course-study'
import { getExamSourceByIds, getResearchSourceByIds } from '../../packages/service/exam'
import { getLiveSourceByIds } from '../../packages/service/live'
import { getAdminHomeMatchInfoById } from '../../packages/service/micro-class'
import { getTrainingSourceByIds } from '../../packages/service/training'

/** `ids` is a comma list. */
export type FindDetails = (params: { ids: string }) => Promise<Record<string, any>[]>

const at = (url: string): FindDetails => params => http.get<Record<string, any>[]>(url, { params }).then(({ body }) => body)
const { details } = assistantAPI

/** Look-ups of resources by their ids, a kind each. */
export const courseData: FindDetails = getCourseSubjectSourceByIds
export const genseeData: FindDetails = getGenseeSourceByIds
export const findLiveListApi: FindDetails = getLiveSourceByIds
export const competitionData: FindDetails = getAdminHomeMatchInfoById
export const examData: FindDetails = getExamSourceByIds
export const researchData: FindDetails = getResearchSourceByIds
export const trainData: FindDetails = getTrainingSourceByIds
export const externalActivity: FindDetails = getExternalActivities
export const externalsubjectClass: FindDetails = getExternalSubjects
export const knowledgeData = at(details.knowledge)
export const askData = at(details.questions)
export const studyBags = at(details.packages)
export const daGuanRecommendedListApi = at(details.articles)

/** What the company has pinned: the JSON text in `bodyText`. */
export const topRecommend = () => http.get(assistantAPI.pinned)
