import { liveAPI } from '@/api/live'
import { courseAPI } from '@/api/study'
import { http, type Answer, type RequestOptions } from '@/commons/network/http'
import { withNumbers } from '@/commons/network/json'
import type { ListPage, ListRequest } from '@/commons/paging'
import { listOf } from '@packages/service/request'
import type {
  ExamStanding,
  LinkedBusiness,
  LiveDetail,
  LiveForm,
  LiveJoinAnswer,
  LiveReplay,
  LiveReview,
  NewLiveDetail,
  RoomKind,
  RoomMember,
} from './types'

export type * from './types'

/** Fields that are reckoned with or compared, whatever form they come in. */
const numbers = new Set([
  'status',
  'startTime',
  'endTime',
  'preStartTime',
  'createTime',
  'isRecord',
  'estimateDuration',
  'duration',
  'avgScore',
  'score',
  'roomType',
  'supplyType',
  'rule',
  'ruleTime',
  'newliveType',
  'viewPerson',
  'viewPersonExternal',
  'isDisplaySystem',
  'userBanned',
  'bannedTalk',
  'isOpenCamera',
  'businessType',
  'finishStatus',
  'topScore',
  'examTimes',
  'passStatus',
  'allowExamTimes',
  'isOverByPassExam',
  'showAnswerRule',
])
const settled = <T>(answer: Answer<T>): Answer<T> => {
  withNumbers(answer.body, numbers)
  return answer
}
const body = <T>(answer: Promise<Answer<T>>) => answer.then(settled).then(({ body }) => body)
const get = <T>(url: string, params?: object, options?: RequestOptions) =>
  body(http.get<T>(url, { ...options, params }))
/** Rows come alone, or as a page. */
const list = <T>(url: string, params?: object, options?: RequestOptions) =>
  get<unknown>(url, params, options).then(listOf<T>)
const post = <T>(url: string, payload?: object, options?: RequestOptions) => body(http.post<T>(url, payload, options))
/** Who watches as a visitor is nobody else, whoever is signed in. */
const as = (isVisitor = false): RequestOptions | undefined =>
  isVisitor ? { before: ({ headers }) => headers.delete('Authorization') } : undefined

export async function isLecturerOf(id: string) {
  const answer = await get<{ result?: boolean } | boolean | undefined>(liveAPI.judgeLecture, { id })
  return ['true', '1'].includes(String(typeof answer === 'object' ? answer.result : answer))
}

/** The own room has its chat and its whiteboard with the platform; the vendor's brings everything itself. */
export const roomKind = ({ roomType }: Pick<LiveDetail, 'roomType'>): RoomKind =>
  Number(roomType) === 1 ? 'own' : 'vendor'

export interface DetailQuery {
  id: string
  branchId?: string
  type?: string
  businessId?: string
}
/** A shell hands the same record over. A class that can be seen again may come with the state that lists give it. */
export function readLive(record: LiveDetail): LiveDetail {
  const { status, startTime, endTime, isRecord, roomType, webCastId, courseHour, credit } = record
  const isReplay = Number(status) === 4
  return {
    ...record,
    startTime: Number(startTime ?? 0),
    endTime: endTime && Number(endTime),
    status: isReplay ? 3 : (Number(status) as LiveDetail['status']),
    isRecord: isReplay || Number(isRecord) === 1 ? 1 : isRecord,
    roomType: roomType ?? (webCastId ? 1 : 2),
    ...(courseHour === undefined ? {} : { courseHour: Number(courseHour) }),
    ...(credit === undefined ? {} : { credit: Number(credit) }),
  }
}
export const fetchLive = async ({ id, ...query }: DetailQuery) => {
  const live = await get<LiveDetail | undefined>(`${liveAPI.genseeDetail}/${id}`, query)
  return live ? readLive(live) : live!
}
export const fetchReplays = ({ id, ...page }: { id: string } & ListRequest) =>
  get<{ items: LiveReplay[] }>(liveAPI.demand, { genseeId: id, ...page })
/** Status 0: all. */
export const fetchLives = (page: ListRequest & { status: number }) =>
  get<ListPage<LiveDetail>>(liveAPI.genseeList, page)
/** Lets the member into the older vendor's room. */
export const enterVendorRoom = (genseeId: string) => get<{ pass: string }>(`${liveAPI.genseeEnter}/${genseeId}`)
/** Play records of lives that run outside. */
export const notePlay = (genseeId: string) => post<void>(liveAPI.genseeRecords, { genseeId, playTerminal: 1 })

export interface JoinRequest {
  id: string
  userId: string
  nickname: string
  joinType: 2
  portraitUri: string
}
export const joinRoom = (request: JoinRequest, isVisitor?: boolean) =>
  post<LiveJoinAnswer>(liveAPI.joinGensee, request, as(isVisitor))
export const fetchRoomMembers = (liveId: string, isVisitor?: boolean) =>
  list<RoomMember>(liveAPI.userList, { liveId }, as(isVisitor))
/** The server checks words and muting, and hands the text to the chat service. The token, which joining gave, says who writes. */
export const sendToRoom = (
  { liveId, userId, rongcloudToken: token }: Partial<LiveJoinAnswer>,
  text: string,
  { isQuestion = false, isVisitor = false } = {},
) => post<void>(isQuestion ? liveAPI.sendQuestion : liveAPI.sendChat, { liveId, userId, token, text }, as(isVisitor))
export const fetchRoomStatus = (id: string, isVisitor?: boolean) =>
  get<{ subject: string; status: number; preStartTime?: number }>(liveAPI.liveStatus, { id }, as(isVisitor))

export const fetchRelated = (id: string) => list<LiveDetail>(`${liveAPI.related}${id}`)
export const fetchReviews = (id: string) => list<LiveReview>(`${liveAPI.reviews}${id}`)
export const fetchBusinesses = (id: string) =>
  http.get<LinkedBusiness[]>(`${liveAPI.studentBusiness}${id}`).then(settled)
export const fetchExamStandings = (ids: string[]) => list<ExamStanding>(liveAPI.linkedExams, { ids: ids.join() })

/** 1: booked. */
export interface Booking {
  subStatus: 0 | 1
}
/** No word of a booking: there is none. */
const readBooking = (answer?: Partial<Booking> | number): Booking => ({
  subStatus: Number(typeof answer === 'object' ? answer.subStatus : answer) === 1 ? 1 : 0,
})
export const fetchBooking = (genseeId: string) => get<Booking>(liveAPI.subStatus, { genseeId }).then(readBooking)
export const book = (id: string) => http.post<Booking>(`${liveAPI.sub}?genseeId=${id}`)
export const cancelBooking = (id: string) => http.post<Booking>(`${liveAPI.cancelSub}?genseeId=${id}`)

export interface Favourite {
  businessId: string
  businessType: number
  collectName: string
  cover?: string
}
const favourites = () => courseAPI().systemCollectUrl
export const fetchFavourite = (businessId: string) => get<{ id?: string } | undefined>(favourites(), { businessId })
export const saveFavourite = (favourite: Favourite) =>
  http.post<{ id: string }>(favourites(), favourite, { emulateJSON: true })
export const removeFavourite = (id: string) => http.delete(`${favourites()}/${id}`)

export const checkWords = ({ text }: { text: string }) =>
  post<{ text: string }>(liveAPI.checkWords, { text }).then(({ text }) => text)

/** Live classes that the member teaches. */
export const fetchTaught = (page: ListRequest) => get<ListPage<LiveDetail>>(liveAPI.taught, page)
export const createLive = (form: LiveForm) => post<{ id: string }>(liveAPI.establish, form)
export const saveLive = (form: LiveForm) => post<{ id: string }>(liveAPI.edit, form)
export const fetchJoinUrls = (genseeId: string) =>
  get<{ insiderUrl: string; outsideUrl: string }>(liveAPI.joinUrl, { genseeId })
export const fetchVisitorKey = (genseeId: string) =>
  get<{ attendeeToken: string; attendeeJoinUrl?: string }>(liveAPI.attendeeJoinUrl, { genseeId })

/** Who watches without an account. */
export interface Spectator {
  userId: string
  nickeName: string
}
export const checkVisitor = (visitor: { genseeId: string; name: string; attendeeToken: string }) =>
  post<Spectator>(liveAPI.attendeeCheck, visitor, as(true))

/** The newer kind. */
export const getLiveDetialsApi = async (id: string): Promise<NewLiveDetail> => {
  const live = await get<NewLiveDetail>(`${liveAPI.newDetail}${id}`)
  const { status, startTime, supplyType, isRecord, newLiveReplayRule: rule } = live
  return {
    ...live,
    status: Number(status ?? 0) as NewLiveDetail['status'],
    startTime: Number(startTime ?? 0),
    supplyType: supplyType && Number(supplyType),
    isRecord: isRecord && (Number(isRecord) as 0 | 1),
    newLiveReplayRule: rule && {
      rule: Number(rule.rule) as 1 | 2 | 3,
      ruleTime: rule.ruleTime && Number(rule.ruleTime),
    },
  }
}
export const bookLiveApi = (booking: { id: string }) => post<Booking>(liveAPI.newSub, booking)
export const cancelBookLiveApi = (booking: { id: string }) => post<Booking>(liveAPI.newCancelSub, booking)
export const getBookLiveStatusApi = (id: string) => get<Booking>(`${liveAPI.newSubStatus}${id}`).then(readBooking)
/** Ratings out of 100: one's own and that of all; nothing before one has rated. */
export const getLiveScoreApi = (id: string) => get<{ score?: number; avgScore?: number }>(`${liveAPI.score}${id}`)
/** Only for callers from outside. */
export const getLiveByIds = (params: { ids: string }) => list<NewLiveDetail>(liveAPI.newByIds, params)
export const rateLive = (id: string, score: number) =>
  post<{ score: number; avgScore: number }>(`${liveAPI.score}${id}`, { score })
