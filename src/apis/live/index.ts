import { liveAPI } from '@/api/live'
import { courseAPI } from '@/api/study'
import { http, type Answer } from '@/commons/network/http'
import type { ListPage, ListRequest } from '@/commons/paging'
import type { ExamStanding, LinkedBusiness, LiveDetail, LiveForm, LiveJoinAnswer, LiveReplay, LiveReview, NewLiveDetail, RoomKind, RoomMember } from './types'

export type * from './types'

const body = <T>(answer: Promise<Answer<T>>) => answer.then(({ body }) => body)
const get = <T>(url: string, params?: object) => body(http.get<T>(url, { params }))
const post = <T>(url: string, payload?: object) => body(http.post<T>(url, payload))

export const isLecturerOf = async (id: string) => Boolean((await get<{ result?: boolean } | undefined>(liveAPI.judgeLecture, { id }))?.result)

/** The own room has its chat and its whiteboard with the platform; the vendor's brings everything itself. */
export const roomKind = ({ roomType }: Pick<LiveDetail, 'roomType'>): RoomKind => (roomType === 1 ? 'own' : 'vendor')

export interface DetailQuery { id: string, branchId?: string, type?: string, businessId?: string }
export const fetchLive = ({ id, ...query }: DetailQuery) => get<LiveDetail>(`${liveAPI.genseeDetail}/${id}`, query)
export const fetchReplays = ({ id, ...page }: { id: string } & ListRequest) => get<{ items: LiveReplay[] }>(liveAPI.demand, { genseeId: id, ...page })
/** Status 0: all. */
export const fetchLives = (page: ListRequest & { status: number }) => get<ListPage<LiveDetail>>(liveAPI.genseeList, page)
/** Lets the member into the older vendor's room. */
export const enterVendorRoom = (genseeId: string) => get<{ pass: string }>(`${liveAPI.genseeEnter}/${genseeId}`)
/** Play records of lives that run outside. */
export const notePlay = (genseeId: string) => post<void>(liveAPI.genseeRecords, { genseeId, playTerminal: 1 })

export interface JoinRequest { id: string, userId: string, nickname: string, joinType: 2, portraitUri: string }
export const joinRoom = (request: JoinRequest) => post<LiveJoinAnswer>(liveAPI.joinGensee, request)
export const fetchRoomMembers = (liveId: string) => get<RoomMember[]>(liveAPI.userList, { liveId })
/** The server checks words and muting, and hands the text to the chat service. The token, which joining gave, says who writes. */
export const sendToRoom = ({ liveId, userId, rongcloudToken: token }: LiveJoinAnswer, text: string) => post<void>(liveAPI.sendChat, { liveId, userId, token, text })
export const fetchRoomStatus = (id: string) => get<{ subject: string, status: number, preStartTime?: number }>(liveAPI.liveStatus, { id })


export const fetchRelated = (id: string) => get<LiveDetail[]>(`${liveAPI.related}${id}`)
export const fetchReviews = (id: string) => get<LiveReview[]>(`${liveAPI.reviews}${id}`)
export const fetchBusinesses = (id: string) => http.get<LinkedBusiness[]>(`${liveAPI.studentBusiness}${id}`)
export const fetchExamStandings = (ids: string[]) => get<ExamStanding[]>(liveAPI.linkedExams, { ids: ids.join() })

/** 1: booked. */
export interface Booking { subStatus: 0 | 1 }
export const fetchBooking = (genseeId: string) => get<Booking>(liveAPI.subStatus, { genseeId })
export const book = (id: string) => http.post<Booking>(`${liveAPI.sub}?genseeId=${id}`)
export const cancelBooking = (id: string) => http.post<Booking>(`${liveAPI.cancelSub}?genseeId=${id}`)

export interface Favourite { businessId: string, businessType: number, collectName: string, cover?: string }
const favourites = () => courseAPI().systemCollectUrl
export const fetchFavourite = (businessId: string) => get<{ id?: string } | undefined>(favourites(), { businessId })
export const saveFavourite = (favourite: Favourite) => http.post<{ id: string }>(favourites(), favourite, { emulateJSON: true })
export const removeFavourite = (id: string) => http.delete(`${favourites()}/${id}`)

export const checkWords = ({ text }: { text: string }) => post<{ text: string }>(liveAPI.checkWords, { text }).then(({ text }) => text)

/** Those who teach. */
export const fetchTaught = (page: ListRequest) => get<ListPage<LiveDetail>>(liveAPI.taught, page)
export const createLive = (form: LiveForm) => post<{ id: string }>(liveAPI.establish, form)
export const saveLive = (form: LiveForm) => post<{ id: string }>(liveAPI.edit, form)
export const fetchJoinUrls = (genseeId: string) => get<{ insiderUrl: string, outsideUrl: string }>(liveAPI.joinUrl, { genseeId })
export const fetchVisitorKey = (genseeId: string) => get<{ attendeeToken: string, attendeeJoinUrl?: string }>(liveAPI.attendeeJoinUrl, { genseeId })

/** Who watches without an account. */
export interface Spectator { userId: string, nickeName: string }
export const checkVisitor = (visitor: { genseeId: string, name: string, attendeeToken: string }) => post<Spectator>(liveAPI.attendeeCheck, visitor)

/** The newer kind. */
export const getLiveDetialsApi = (id: string) => get<NewLiveDetail>(`${liveAPI.newDetail}${id}`)
export const bookLiveApi = (booking: { id: string }) => post<Booking>(liveAPI.newSub, booking)
export const cancelBookLiveApi = (booking: { id: string }) => post<Booking>(liveAPI.newCancelSub, booking)
export const getBookLiveStatusApi = (id: string) => get<Booking>(`${liveAPI.newSubStatus}${id}`)
/** Of 100; nothing before one has rated. */
export const getLiveScoreApi = (id: string) => get<{ score?: number, avgScore?: number }>(`${liveAPI.score}${id}`)
export const getLiveByIds = (params: { ids: string }) => get<NewLiveDetail[]>(liveAPI.newByIds, params)
export const rateLive = (id: string, score: number) => post<{ score: number, avgScore: number }>(`${liveAPI.score}${id}`, { score })
