/*
 * Reads the labels of courses and the rankings of courses, topics, files and questions. Every
 * ranking goes through readRanking, which asks the server or the cache and shapes the answer with
 * toPage; the topic, file and question rankings first turn their period code into a word at the
 * end of the path.
 */
import { dataRangeMap, widgetAPI } from './api'
import { getRequestClient } from '../utils/paas-functions'
import { readList, toPage } from './request'

export interface CourseLabel {
  id: string
  resourceLabel?: string
  resourceRequire?: unknown
}

export const getCourseList = (params: { homeConfigId?: string; ids: string }) =>
  readList<CourseLabel>(widgetAPI.courseLabels, params)

export interface Ranking<T> {
  items?: T[]
  recordCount?: number
}

/**
 * Code 3 gives "week". A missing or unknown code gives "total", so the path never ends in
 * "undefined".
 */
const period = (code: unknown) => dataRangeMap[Number(code)] ?? dataRangeMap[0]

/** Rankings may be five minutes old: a home that is opened again asks for none. */
const readRanking = async <T>(url: string, params: object): Promise<Ranking<T>> =>
  toPage<T>(
    await getRequestClient().get<unknown>(url, {
      params,
      cacheConfig: { isStorage: 'localStorage', isCache: true, isExpires: 300 },
    }),
  )

export interface RankedCourse {
  businessId: string
  /** 0 course, 2 subject. */
  businessType: number
  /** 3: hosted outside the platform. */
  subjectType?: number
  name: string
  coverPath?: string
  dataTotal?: number
  releaseTime?: number
}
export interface RankedTopic {
  id: string
  name: string
  attachmentIdPath?: string | null
  dataTotal?: number
}
export interface RankedFile {
  id: string
  name: string
  type: number
  downloadMemberCount?: number
  dataTotal?: number
}

/**
 * The course rankings put no period into the path; whatever narrows them has to be in params.
 */
export const getRankHotList = (params: object) => readRanking<RankedCourse>(widgetAPI.hotCourses, params)
export const getRankNewList = (params: object) => readRanking<RankedCourse>(widgetAPI.newCourses, params)
/**
 * The period goes into the path and the rest into the query: a dataRange of 2 asks for
 * .../watch/month.
 */
export const getHotTopicList = (dataRange: unknown, params: object) =>
  readRanking<RankedTopic>(widgetAPI.hotTopics + period(dataRange), params)
export const getHotKnowledgeList = (dataRange: unknown, params: object) =>
  readRanking<RankedFile>(widgetAPI.hotKnowledge + period(dataRange), params)
export const getHotQuestionList = (dataRange: unknown, params: object) =>
  readRanking<{ id: string; title: string }>(widgetAPI.hotQuestions + period(dataRange), params)
