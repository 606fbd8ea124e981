/*
 * Sends the requests behind a teacher's work with a class, from enlistments, sign-ins and leave to
 * notices, prize draws, votes, figures and reports, and types what goes out and comes back. Reads,
 * posts and puts pass through classHttp, which brings ids and numbers in the answers to one form;
 * deletes use plain http and skip that step. Calls that end in bodyOf resolve to the body alone,
 * while others hand over the whole answer, so a caller must check which one it gets. Nothing is
 * caught or kept between calls: a failed request rejects straight to the caller.
 */
import { classTeacherAPI } from '@/api/classTeacher'
import { http, type Answer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { classHttp } from '../classAnswers'
import { fetchVote } from '../classLife'
import { centreAPI } from '@engine/center/api'
import type { ManagedClass } from '@engine/center/classes'

/**
 * Both can be pulled off the object because they are arrow functions that don't use `this`.
 */
const { get, post } = classHttp
/**
 * Runs on success only; a rejected request passes it by unchanged.
 */
const bodyOf = <T>({ body }: Answer<T>) => body
/**
 * Nothing is put between the two parts, so any separator has to come with the address. Encoding
 * keeps an id within one path segment: `a/b` goes out as `a%2Fb`.
 */
const under = (address: string, id: string) => address + encodeURIComponent(id)

/** The classes that the teacher runs. */
export type TaughtClass = ManagedClass & { className: string }
/**
 * This path comes from the engine's table and gets its `api/v1/` prefix here; the classTeacherAPI
 * addresses are used as they stand.
 */
export const getClassListApi = (params: PageRequest) =>
  get<Page<TaughtClass>>(`api/v1/${centreAPI.myManageClass}`, params).then(bodyOf)
export const fetchTaughtClass = (id: string) => get<TaughtClass>(under(classTeacherAPI.managed, id)).then(bodyOf)

/** `status` 1 waits, 2 admitted, 3 refused. */
export interface Enlist {
  id: string
  fullName: string
  orgName?: string
  headPortraitPath?: string
  reason?: string
  signUpTime?: number
  /**
   * Listed in the number set of classAnswers.ts, as `signUpTime` is, so comparing it with 1, 2 or
   * 3 works whatever form the service sends. A new field that is compared or reckoned with has to
   * be added there too.
   */
  status: number
}
export const fetchEnlists = (params: PageRequest & { classId: string; status: number }) =>
  get<Page<Enlist>>(classTeacherAPI.enlists, params).then(bodyOf)
/**
 * The type leaves out 1, so a decision can't put somebody back to waiting. The answer is typed
 * `unknown`: a screen that needs the new state has to fetch it.
 */
export const decideEnlist = (body: { classId: string; id: string; status: 2 | 3; reason?: string }) =>
  post<unknown>(classTeacherAPI.decideEnlist, body)

/** A round of sign-ins. Times in ms. */
export interface TrainSign {
  id: string
  name: string
  place?: string
  startTime: number
  endTime: number
}
/**
 * Counts are fetched apart from the rounds and carry no name or times; `signId` ties a row to the
 * `id` of its TrainSign.
 */
export interface SignCount {
  signId: string
  studentNum: number
  signTotalNum: number
  signNum: number
  lateNum: number
  leaveNum: number
  signNotNum: number
  /** Leave granted, and still asked for. */ auditNum: number
  unAuditNum: number
}
/** Sent again under the same key, a round is stored once. */
export type WrittenSign = Omit<TrainSign, 'id'> & { classId: string; sendKey?: string }
export const fetchTrainSigns = (params: PageRequest & { classId: string }) =>
  get<Page<TrainSign>>(classTeacherAPI.signs, params)
/** `signIds`: a JSON array. */
export const fetchTrainSignCounts = (params: { signIds: string; classId: string }) =>
  get<SignCount[]>(classTeacherAPI.signCounts, params)
/**
 * Posts to the base address that editing and deleting extend with an id. `sendKey` is optional,
 * and without it nothing marks a repeated send as the same round.
 */
export const addSign = (body: WrittenSign) => post<unknown>(classTeacherAPI.sign, body)
/**
 * `id` is split off so that it goes into the path and not into the body; everything else,
 * `classId` included, is sent.
 */
export const editSign = ({ id, ...body }: WrittenSign & { id: string }) =>
  classHttp.put<unknown>(under(classTeacherAPI.sign, id), body)
export const deleteSign = ({ id }: { id: string }) => http.delete<unknown>(under(classTeacherAPI.sign, id))
/** A stamp makes a fresh code, and is of use for a short time. */
export const renewSignStamp = (body: { id: string }) => post<{ timeStamp: number }>(classTeacherAPI.signStamp, body)
export interface LeaveRequest {
  id: string
  memberId: string
  fullName: string
  headPortraitPath?: string
  reason?: string
  time: number
}
export const fetchLeaves = (params: PageRequest & { signId: string }) =>
  get<Page<LeaveRequest>>(classTeacherAPI.leaves, params).then(bodyOf)
/**
 * The request is named by its round and member, not by the `id` of LeaveRequest. Refusing is the
 * same call with `isGranted` false.
 */
export const decideLeave = (body: { signId: string; memberId: string; isGranted: boolean }) =>
  post<unknown>(classTeacherAPI.decideLeave, body)

export interface TraineePerson {
  fullName?: string
  /** The account. */ name?: string
  headPortraitPath?: string
  sex?: number
  phoneNumber?: string
  jobName?: string
}
export interface Trainee {
  id: string
  memberId: string
  member?: TraineePerson
  companyName?: string
  organizationName?: string
  sourceType?: number
}
/**
 * `type` can only be 2, and `fullName` has to be passed even when no name is searched for.
 */
export const fetchTrainees = (params: PageRequest & { type: 2; classId: string; fullName: string }) =>
  get<Page<Trainee>>(classTeacherAPI.students, params)
/**
 * The ids travel as one string, not as an array. The declared rows hold no member id, so the type
 * offers nothing but their order to match them by. `majoyPosition` is the key read from the answer
 * and must keep this spelling.
 */
export const fetchPositions = (params: { memberIds: string }) =>
  get<{ majoyPosition?: { name?: string } }[]>(classTeacherAPI.positions, params)
export interface TraineeGroup {
  id: string
  name: string
  items: Trainee[]
}
export const fetchTraineeGroups = (params: PageRequest & { classId: string }) =>
  get<Page<TraineeGroup>>(classTeacherAPI.groups, params).then(bodyOf)
export interface ArrivedTrainee {
  id: string
  member?: TraineePerson
  /** Who recorded the arrival. */ createMember?: { fullName?: string }
}
export interface ArrivalGroup {
  id: string
  organization?: { name?: string }
  /**
   * Either count may be absent, and arithmetic with `undefined` gives NaN, so reckoning with them
   * needs a default.
   */
  reportNumFinish?: number
  reportNum?: number
}
export const fetchArrivals = (params: PageRequest & { id: string }) =>
  get<Page<ArrivalGroup>>(classTeacherAPI.arrivals, params)
/**
 * Takes no paging parameters and yields a plain array, unlike fetchArrivals, whose rows sit in a
 * page.
 */
export const fetchArrived = (params: { classId: string; sourceId: string }) =>
  get<ArrivedTrainee[]>(classTeacherAPI.arrived, params)

export interface TeacherNotice {
  id: string
  title: string
  content?: string
  classId: string
  classInfo?: { className?: string }
  memberName?: string
  createTime: number
}
export interface WrittenNotice {
  classId: string
  title: string
  content: string
}
export const fetchTeacherNotices = (params: PageRequest & { keyword?: string; classId?: string }) =>
  get<Page<TeacherNotice>>(classTeacherAPI.notices, params).then(bodyOf)
export const fetchTeacherNotice = (id: string) => get<TeacherNotice>(under(classTeacherAPI.notice, id)).then(bodyOf)
/**
 * The key is a separate argument and joins the body here, which leaves WrittenNotice free of it
 * for updateNotice. A repeated send must reuse the same key to be recognisable as one.
 */
export const saveNotice = (notice: WrittenNotice, sendKey: string) =>
  post<unknown>(classTeacherAPI.notices, { ...notice, sendKey })
export const updateNotice = ({ id, ...notice }: WrittenNotice & { id: string }) =>
  classHttp.put<unknown>(under(classTeacherAPI.notice, id), notice)
export const deleteNotice = (id: string) => http.delete<unknown>(under(classTeacherAPI.notice, id))

/** `status` 0 draft, 1 published, 2 drawn from. */
export interface DrawRow {
  id: string
  name: string
  className?: string
  status: number
  beginTime: number
  endTime: number
  winnerNum?: number
}
export interface StoredPrize {
  name: string
  awardsName: string
  prizeNum?: number
  imgId?: string
  imgPath?: string
  /** Somebody has won it. */ isReceived?: boolean | number
}
/** What else a draw holds is sent back as it came. */
export interface Draw {
  id?: string
  name: string
  beginTime: number
  endTime: number
  descriptionText?: string
  isLotteryAgain: number
  status?: number
  lotteryActivityModuleList?: { businessId: string }[]
  prizes?: StoredPrize[]
  moduleType?: number
  type?: number
  accessType?: number
  skinId?: string
}
/**
 * The written form of a draw differs from the Draw that is read: prizes go as JSON text in
 * `prizeListJson`, `isLotteryAgain` is text instead of a number, and `businessId` stands at the
 * top level instead of inside `lotteryActivityModuleList`. Callers must convert before saving,
 * since the calls below send the record as it is.
 */
export interface DrawRecord {
  id?: string
  businessId: string
  newBusinessId?: string
  name: string
  beginTime: number
  endTime: number
  descriptionText: string
  isLotteryAgain: string
  /** A JSON array. */
  prizeListJson: string
  moduleType: number
  type: number
  accessType: number
  skinId: string
}
export interface Winner {
  memberId: string
  member?: { fullName?: string }
  organization?: { name?: string }
  prizeNum?: number
}
export interface WonPrize {
  id: string
  lotteryPrizeName: string
  lotteryTime: number
}
/** Fails once the class has ended. */
export const classIsEnd = (params: { businessId: string }) => get<unknown>(classTeacherAPI.running, params)
export const getDrawListApi = (params: PageRequest & { classId?: string }) =>
  get<Page<DrawRow>>(classTeacherAPI.draws, params).then(bodyOf)
export const getDrawDetailApi = (id: string) => get<Draw>(under(classTeacherAPI.draw, id)).then(bodyOf)
/**
 * Resolves to the body, so the caller gets the id that updateDrawApi and publishDrawApi work with.
 * Saving doesn't call publishDrawApi; that is a step of its own.
 */
export const saveDrawApi = (draw: DrawRecord, sendKey: string) =>
  post<{ id: string }>(classTeacherAPI.draws, { ...draw, sendKey }).then(bodyOf)
/**
 * Requires `draw.id`: the `!` only quiets the type checker, and `undefined` would be encoded into
 * the path as text. Unlike the other puts here, the id also stays in the body.
 */
export const updateDrawApi = (draw: DrawRecord) =>
  classHttp.put<{ id: string }>(under(classTeacherAPI.draw, draw.id!), draw).then(bodyOf)
export const publishDrawApi = (id: string) => post<unknown>(classTeacherAPI.publishDraw, { id })
export const getDrawDetailsApi = (params: PageRequest & { activityId: string }) =>
  get<Page<Winner>>(classTeacherAPI.winners, params).then(bodyOf)
/**
 * Needs a member besides the draw; the rows of getDrawDetailsApi carry a `memberId`.
 */
export const getPersonalDrawDetailsApi = (params: PageRequest & { activityId: string; memberId: string }) =>
  get<Page<WonPrize>>(classTeacherAPI.personalPrizes, params).then(bodyOf)

/** `type` 1 single choice, 2 multiple choice; `maxChoice` 0: no limit. An option's `name` is its number. */
export interface WrittenQuestion {
  content: string
  type: number
  maxChoice: number
  questionAttrs: { name: number; type: 1; value: string }[]
}
export interface WrittenVote {
  id?: string
  classId: string
  name: string
  endTime: number
  /**
   * fetchVote tidies the questions of the first dimension only, so questions that are to be read
   * back in that form belong there.
   */
  dimensions: { questions: WrittenQuestion[] }[]
  /** Sent again under the same key, it is stored once. */ sendKey?: string
}
export const createVote = (vote: WrittenVote) => post<unknown>(classTeacherAPI.vote, vote)
/**
 * The path uses the outer `id`. `options` is sent whole, so an `id` or `sendKey` inside it goes
 * along in the body.
 */
export const updateVote = ({ id, options }: { id: string; options: WrittenVote }) =>
  classHttp.put<unknown>(under(classTeacherAPI.vote, id), options)
/**
 * fetchVote also tidies what it reads: `chosen` becomes numbers, and an option without a `name`
 * gets its index, so a nameless third option becomes 2.
 */
export const getVoteDetail = ({ id }: { id: string }) => fetchVote(id)
/**
 * The same read as getVoteDetail, with the id under another parameter name.
 */
export const getsummaryDetail = ({ researchQuestionaryId }: { researchQuestionaryId: string }) =>
  fetchVote(researchQuestionaryId)

/** `states`: figures of the classes to come, running and ended, in this order. Money in hundredths; satisfaction 10000 is 100 %. */
export interface ClassFigures {
  states: { state: number; classNum: number; studentNum: number; graduationNum: number }[]
  viewNumber: number
  /**
   * 12345 stands for 123.45, so divide by 100 for display.
   */
  actualMoney?: number
  /**
   * 9550 is 95.5 %. Absent means no figure, which is not the same as 0.
   */
  satisfaction?: number
}
export interface FigureQuery {
  classId?: string
  period?: number
}
export const fetchClassFigures = (params: FigureQuery) =>
  get<ClassFigures>(classTeacherAPI.profile, params).then(bodyOf)
/** `level` 0 not yet passed, 1 passed, 2 excellent. */
export interface TraineeState {
  id: string
  fullName: string
  className: string
  percent: number
  level: number
}
export const fetchTraineeStates = (params: PageRequest & FigureQuery) =>
  get<Page<TraineeState>>(classTeacherAPI.traineeStates, params).then(bodyOf)
/**
 * `passedRate` is typed as text and isn't in the number set, so it is for showing and not for
 * reckoning.
 */
export const fetchTraineeSummary = (params: FigureQuery & { by: string }) =>
  get<{ name: string; studentNum: number; passedRate: string }[]>(classTeacherAPI.traineeSummary, params).then(bodyOf)

/** Whom a department sends to a class. `reportNum`: how many it may. Its members wait for the teacher: `status` 1, 2 admitted, 3 refused. */
export interface ClassReportDetail {
  id: string
  className: string
  status: number
  reportNum: number
  endTime?: number
  /** More may be named. */ isOpen: boolean
  members: { id: string; fullName: string; orgName?: string; status: number }[]
}
export interface ReportCandidate {
  id: string
  fullName: string
  orgName?: string
}
export const fetchClassReport = (id: string) => get<ClassReportDetail>(under(classTeacherAPI.report, id)).then(bodyOf)
/**
 * `id` is taken out for the path; paging and name remain as the query.
 */
export const fetchReportCandidates = ({ id, ...params }: PageRequest & { id: string; fullName: string }) =>
  get<Page<ReportCandidate>>(`${under(classTeacherAPI.report, id)}/candidates`, params).then(bodyOf)
/** `memberIds`: a JSON array. */
export const addToReport = ({ id, memberIds }: { id: string; memberIds: string }) =>
  post<unknown>(`${under(classTeacherAPI.report, id)}/members`, { memberIds })
/**
 * Each id is encoded by itself, so a slash in one can't shift the other. Removes one trainee per
 * call, whereas addToReport takes several.
 */
export const takeFromReport = ({ id, traineeId }: { id: string; traineeId: string }) =>
  http.delete<unknown>(`${under(classTeacherAPI.report, id)}/members/${encodeURIComponent(traineeId)}`)
