/*
 * Asks the server about a course: its detail, access, price, rules and progress, and what follows
 * it in a subject. It also registers the member, sends ratings and keeps the study log. Most calls
 * go through `get` and `post` of `./request`; the commits of the log go to `http` directly,
 * because they pass an option of their own. `startLog` opens a log and gives its id, and
 * `commitDocument` and `commitMedia` then report to addresses of the same group.
 */
import { studyAPI } from '@/api/study'
import { http } from '@/commons/network/http'
import type { Page } from '@/commons/paging'
import { soundRows } from '@packages/utils/rows'
import { get, post } from './request'
import type { CommitAnswer, Course, CourseRule, DocumentCommit, MediaCommit, PriceInfo, SectionProgress } from './types'

const { course, log } = studyAPI

/**
 * What goes along when one course is opened. The `CourseQuery` in `lists.ts` is another type,
 * which narrows a list.
 */
export interface CourseQuery {
  type?: number | string
  isRequired?: number | string
  sourceId?: string
  resourcesPlat?: boolean
  isPerview?: boolean
}
export interface Registration {
  courseId: string
  type?: number | string
  isRequired?: number | string
  sourceId?: string
  homeConfigId?: string
}

export const getCourse = (id: string, query: CourseQuery) =>
  get<Course>(course.detail + encodeURIComponent(id), query, { meantNulls: ['courseChapterSectionDetail'] })
/** Whether the member may open the course. `publishClient` 1: not on the phone; `trial`: unpaid, with sections to try. */
export const getCourseAccess = (id: string) =>
  get<{ publishClient?: number; permitted?: boolean; trial?: boolean }>(course.access + encodeURIComponent(id))
/** `true`, or a record without a state: nothing is to be paid. */
export const readPrice = (price: PriceInfo | true): PriceInfo => ({
  ...(price === true ? {} : price),
  tipStatus: Number(price === true ? 1 : (price.tipStatus ?? 1)) as PriceInfo['tipStatus'],
})
/**
 * `readPrice` brings both forms of the answer into one: `true` becomes `{ tipStatus: 1 }`, a
 * `tipStatus` of '2' becomes 2, and a record without one gets 1.
 */
export const getPriceInfo = (id: string) => get<PriceInfo | true>(course.price + encodeURIComponent(id)).then(readPrice)
/** Switches and limits may come as texts. */
export async function getRule(old: boolean): Promise<CourseRule> {
  // Both addresses answer in the same shape. Each value goes through `Number`, so '30' becomes 30,
  // while a text that isn't numeric becomes NaN. Without a `processRule` the result holds an empty
  // object, so callers can look up a rule without checking first.
  const { processRule } = await get<{ processRule?: Record<string, unknown> }>(old ? course.oldRule : course.rule)
  return {
    processRule: Object.fromEntries(Object.entries(processRule ?? {}).map(([name, value]) => [name, Number(value)])),
  }
}
/**
 * Asked by organization, not by course.
 */
export const getPlayerKind = (organizationId: string) =>
  get<{ aliVideo?: boolean }>(course.playerKind + encodeURIComponent(organizationId))
export const register = (registration: Registration) => post(course.register, registration)
/** How the course and its sections stand now. */
export async function getProgress(courseId: string, fromExam = false) {
  // The `?? {}` at the end is for an answer of null, which can't be destructured. `fromExam` is
  // sent only when it is true; otherwise the request has no query at all.
  const { finishStatus, sections } =
    (await get<{ finishStatus?: 0 | 1 | 2 | 4; sections?: SectionProgress[] }>(
      course.progress + encodeURIComponent(courseId),
      fromExam ? { fromExam } : undefined,
    )) ?? {}
  // `sections` is a list even when the server sends none, but `finishStatus` may be undefined, and
  // callers have to allow for that.
  return { finishStatus, sections: soundRows(sections) }
}
export const recompute = (body: { resourceId: string; resourceType: number; type: number }) =>
  post<{ finishStatus?: number }>(course.recompute, body)
export const hasFinished = (params: { resourceId: string; sectionType: string; courseId: string }) =>
  get<{ success: boolean }>(course.finishedInSubject, params)
export const getNextCourse = (params: { resourceId: string; courseId: string; knowledgePaymentEnable?: unknown }) =>
  get<{ resourceId: string }>(course.nextInSubject, params)
export const countOffline = (courseId: string) => post(course.offlineCount + encodeURIComponent(courseId))
export const getRelated = (params: { topicIds: string; courseId: string; pageSize: number; page: number }) =>
  get<Page<Course>>(course.related, params)
export const validatePassword = (body: { accessSecret: string; encrypt: true }) =>
  post<{ status: number }>(course.password, body)

/** The member's rating from 0 to 100; gives the new average. */
export const scoreCourse = (body: { courseId: string; score: number }) => post<{ avgScore: number }>(course.score, body)

/** Whether a section still takes progress. */
export const checkProgressApi = (params: { courseId: string; sectionId: string }) =>
  get<{ result?: boolean }>(course.checkProgress, params)
/**
 * Takes an object, yet the id goes into the path and not into the query.
 */
export const getDetail = ({ courseId }: { courseId: string }) =>
  get<{ content?: string }>(course.intro + encodeURIComponent(courseId))
/** Only for callers from outside. */
export const getStudyVideoList = (params: { ids: string }) => get(course.studyVideos, params)

export interface LogStart {
  sectionId: string
  courseId?: string
  courseUuid?: string
  entrance?: string | number
  accessWay: number
}
export const startLog = (body: LogStart) => post<{ id: string }>(log.start, body)

/**
 * `keepalive` lets the request outlive the page, so that progress sent on leaving isn't cut off.
 * The server may answer with an empty text; `|| {}` turns it into an empty record, whose fields
 * can be read without a check.
 */
const commit = (address: string, body: object) =>
  http.post<CommitAnswer | ''>(address, body, { keepalive: true }).then(answer => answer.body || {})
export const commitDocument = (body: DocumentCommit) => commit(log.document, body)
export const commitMedia = (body: MediaCommit) => commit(log.media, body)
