import { studyAPI } from '@/api/study'
import { http, type Answer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { coded, get, getRows, post } from './request'
import { readPrice } from './course'
import type { FinishStatus, PriceInfo } from './types'

const { subject, books } = studyAPI
type Row = Record<string, any>

/** A linked course, an exam, a class or whatever else a subject holds. */
export interface SubjectItem {
  id: string
  name: string
  sectionType: number
  /** The course, exam, class … that it stands for. */
  resourceId: string
  url?: string
  required?: 0 | 1
  /** Absent for visitors. */
  progress?: { finishStatus: FinishStatus; sectionType: number } | null
  examTimes?: number
  /** In hundredths of a point. */
  topScore?: number
  showAnswerRule?: number
  /** Seconds. */
  courseTime?: number
}

export interface SubjectChapter {
  id: string
  name: string
  learnSequence?: 0 | 1
  courseChapterSections: SubjectItem[]
}
export interface SubjectAttachment {
  attachmentId: string
  attachmentType: number
  name: string
  isCloud?: number | string
}

/** `subjectType` 0 ordinary, 1 personalised, 2 a learning map, 3 of another organisation. */
export interface Subject {
  id: string
  name: string
  coverPath?: string
  cover?: string
  description?: string
  subjectType?: number
  /** The whole subject is a web address. */
  url?: string
  /** 1: not for phones. */
  publishClient?: number
  /** 1: the chapters are studied in order. */
  learnSequence?: 0 | 1
  /** Absent until the member studies the subject. */
  studyProgress?: { id: string } | null
  subjectChapters: SubjectChapter[]
  subjectAttachments?: SubjectAttachment[]
  subjectTopics?: { id: string; name: string; group?: number }[]
  photos?: { src: string; name?: string }[]
  totalTimeSecond?: number
  courseHour?: number | null
  credit?: number | null
  /** From 0 to 100: the average, and the member's own. */
  avgScore?: number
  courseScore?: number
  visits?: number
  payFlag?: 0 | 1
  /** 1: its videos ask the learner to prove who is there. */
  isSupervise?: 0 | 1
  /** The organisation that keeps it. */
  organizationId?: string
  releaseOrgName?: string
  releaseTime?: number
}

export interface SubjectQuery {
  type?: unknown
  isRequired?: unknown
  sourceId?: string
  resourcesPlat?: boolean
}
export interface RankedLearner {
  memberId: string
  memberName: string
  headPhoto?: string
  organizationName?: string
  progress: number
  rank: number
}

export const getSubjectKind = (id: string) =>
  get<{ subjectType?: number; publishClient?: number }>(subject.type + encodeURIComponent(id))
export const getSubject = (id: string, params?: SubjectQuery): Promise<Answer<Subject>> =>
  coded(http.get(subject.detail + encodeURIComponent(id), { params }))
export const getSubjectChapters = (id: string) => get<SubjectChapter[]>(subject.chapters + encodeURIComponent(id))
export const registerForSubject = (body: {
  subjectId: string
  type?: unknown
  isRequired?: unknown
  sourceId?: string
}) => post<{ result?: boolean }>(subject.register, body)
/** What the member must pay for the whole subject. */
export const getSubjectPrice = (id: string) =>
  get<PriceInfo | true>(subject.price + encodeURIComponent(id)).then(readPrice)
/** The member's rating from 0 to 100; gives the new average. */
export const scoreSubject = (body: { subjectId: string; score: number }) =>
  post<{ avgScore: number }>(subject.score, body)
export const getSubjects = (params: object) => get<Page>(subject.list, params)
export const getHotSubjects = () => get<Row[]>(subject.hot)
export const getSubjectRank = (params: PageRequest & { businessId: string }): Promise<Answer<Page<RankedLearner>>> =>
  coded(http.get(subject.rank, { params }))
export const getTopics = (typeId: string) =>
  get<{ id: string; name: string }[]>(subject.topics + encodeURIComponent(typeId))

/** Books of an outside e-book platform: `type` 1 recommended, 2 selected. */
export const getZhangyueList = (type: 1 | 2) => getRows<Row>(books.list, { type })
export const getZhangyueUrl = (params: { bookId: string; clientType: number }) =>
  get<{ url?: string }>(books.url, params)
