import { studyAPI } from '@/api/study'
import { http, type Answer } from '@/commons/network/http'
import { get, post } from './request'

const { subject, books, push } = studyAPI
type Row = Record<string, any>
type Page = { items: Row[], recordCount: number }

export const getSubjectKind = (id: string) => get<{ subjectType?: number, publishClient?: number }>(subject.type + encodeURIComponent(id))
export const getSubject = (id: string): Promise<Answer<Row>> => http.get(subject.detail + encodeURIComponent(id))
export const getSubjectChapters = (id: string) => get<Row[]>(subject.chapters + encodeURIComponent(id))
export const registerForSubject = (body: { subjectId: string, type?: unknown, isRequired?: unknown, sourceId?: string }) => post<{ result?: boolean }>(subject.register, body)
export const getSubjects = (params: object) => get<Page>(subject.list, params)
export const getHotSubjects = () => get<Row[]>(subject.hot)
export const getSubjectRank = (params: { businessId: string, page: number, pageSize: number }): Promise<Answer<Page>> => http.get(subject.rank, { params })
export const getTopics = (typeId: string) => get<{ id: string, name: string }[]>(subject.topics + encodeURIComponent(typeId))

/** Books of an outside e-book platform: `type` 1 recommended, 2 selected. */
export const getZhangyueList = (type: 1 | 2) => get<Row[]>(books.list, { type })
export const getZhangyueUrl = (params: { bookId: string, clientType: number }) => get<{ url: string }>(books.url, params)

export const getStudyPushUserApi = (id: string) => get<{ member: { fullName: string } }>(push.sender + encodeURIComponent(id))
export const learningPackageMembersApi = (params: object) => get<Page>(push.members, params)
export const myStudyPushApi = (params: object) => get<Page>(push.mine, params)
