import { courseAPI } from '@/api/study'
import { trainAPI } from '@/api/train'
import type { Answer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { listOf } from '@packages/service/request'
import { classHttp } from './classAnswers'

/** A training class as those who belong to it see it. Times in ms. */
export interface ClassRecord {
  id: string
  className: string
  coverPath?: string
  /** The wide one. */
  bannerPath?: string
  classNotice?: string
  trainContentText?: string
  /** 7: ended. */
  status: number
  /** 4: nobody signs in. */
  signType: number
  /** 1: its activities are listed, too. */
  classType: number
  /** 2 by stages, 3 of the whole class; anything else: none. */
  assessmentType: number
  /** 1: stages are studied in order. */
  chapterSortStudy?: number
  showRanking?: number
  rankingRule?: number
  listType?: number
  listDataIndex?: number
  startTime: number
  /** A class without an end goes on. */
  endTime?: number
  topics?: { topicId: string }[]
  /** 1: held outside the company. */
  trainType?: number
  classroomAddress?: string
  /** In hundredths. */
  activityCourseHour?: number
  activityCredit?: number
  organization?: { id: string; name: string }
  isRegister?: number
  registerStartTime?: number
  registerEndTime?: number
  /** Seats; none: as many as come. */
  limitNum?: number
  studentTotalNum?: number
}

/** `id`: of the member's trainee record. Who has none may be staff; the answer needn't say so. */
export interface ClassEntrance {
  id?: string
  isLecturer?: boolean
  isTeacher?: boolean
}
/** Code of the refusal for those who may sign up. */
export const notYetTrainee = '30314'
/** Trainee `status` 1: waits for the teacher's approval, 2: admitted, 3: refused, with its reason. */
export interface Membership {
  classStudent?: { id?: string; status: number; reason?: string }
  isLecturer?: boolean
  isTeacher?: boolean
}
/** `payMode` 1: paid by each trainee, 2: by the organisation, 0: free. */
export interface ClassPrice {
  payMode: number
  /** In hundredths. */ price?: number
}

/** `finishStatus` 1: finished. */
export interface ActivityProgress {
  finishStatus?: number
  status?: number
  activityScore?: number
}

/** `businessType` 1 exam, 2 homework, 3 evaluation, 4 mock exam. */
export interface ActivitySection {
  id?: string
  activityId?: string
  businessType: number
  businessId: string
  name: string
  startTime?: number
  endTime?: number
  /** 1: its result is entered by the teacher. */
  isImport?: number
  classStudentSectionProgress?: ActivityProgress
}

export interface ClassAttachment {
  attachmentId: string
  name: string
  attachName?: string
}

/** One activity of a class. `businessType` is one of `activityKinds` (composables/classes). */
export interface ClassActivity {
  id: string
  chapterId?: string
  businessType: number
  businessId?: string
  businessName: string
  startTime?: number
  endTime?: number
  required?: boolean | number
  coverPath?: string
  /** Kind of a live class: 7 is the newer one. */
  newliveType?: number
  classroomAddress?: string
  activityLectures?: { lecturerName: string }[]
  businessAttachments?: ClassAttachment[]
  activitySections?: ActivitySection[]
  classStudentActivityProgress?: ActivityProgress
}

/** A to-do is an activity or, with a `name`, one of its sections. */
export interface ClassTask extends Partial<Omit<ClassActivity, 'id' | 'businessType'>> {
  id?: string
  businessType: number
  activityId?: string
  name?: string
  classStudentSectionProgress?: ActivityProgress
}

/** `requireNum` 0: not asked for. `percent` 1: met. */
export interface Requirement {
  type: string
  requireNum: number
  percent: number
}
/** What a level asks for: the standard one, then the excellent one. */
export interface AssessmentProgress {
  progressFlag?: number
  formatArr?: Requirement[][]
  userLevel?: { level: number; percent: number }
}

/** `studentAssessment` 0: not yet assessed, 1: standard, above: excellent. */
export interface ClassStage {
  id: string
  name: string
  studentAssessment: number
  medalPath?: string
  isGet?: number
  formatArr?: Requirement[][]
}

export interface ClassNotice {
  id: string
  title: string
  /** Rich text. */ content?: string
  memberName?: string
  createTime: number
}
export interface ClassTeacher {
  id: string
  fullName: string
  phoneNumber?: string
  headPortraitPath?: string
  role?: string
}
export interface ClassTopic {
  id: string
  name: string
}
export interface Classmate {
  id: string
  memberId: string
  fullName: string
  orgName?: string
  headPortraitPath?: string
  phoneNumber?: string
  groupName?: string
}
export interface Mention {
  id: string
  memberName: string
  content: string
  createTime: number
  activityName?: string
}

/** `signStatus` 1 signed in, 2 late, 3 on leave, 4 asked for leave, 0 nothing yet. */
export interface ClassSign {
  id?: string
  name?: string
  place?: string
  startTime: number
  endTime: number
  signStatus?: number
  signTime?: number
  reason?: string
  classInfo?: { signType?: number }
}

export interface ClassListRow {
  id: string
  className: string
  coverPath?: string
  status: number
  startTime: number
  endTime?: number
  isStudent?: boolean
  isRegister?: number
  registerStartTime?: number
  registerEndTime?: number
  trainType?: number
}

type Answered<T> = Promise<Answer<T>>
const { get } = classHttp
const post = <T>(address: string, body: object): Answered<T> => classHttp.post<T>(address, body, true)
const bodyOf = <T>({ body }: Answer<T>) => body

export const fetchClass = (id: string) => get<ClassRecord>(trainAPI.record + encodeURIComponent(id))
/** Refuses who may not enter. `homeConfigId`: the branch home from which the class is opened. */
export const validateClass = (params: { id: string; homeConfigId?: string }) =>
  get<ClassEntrance>(trainAPI.validate, params).then(bodyOf)
export const getGoodsPriceInfo = (params: { id: string }) => get<ClassPrice>(trainAPI.price, params).then(bodyOf)
export const gePayInfo = (params: { id: string }) => get<{ result?: boolean }>(trainAPI.payment, params).then(bodyOf)
export const fetchMembership = (params: { classId: string }) => get<Membership>(trainAPI.membership, params)
export const signUpToClass = (body: { classId: string; reason: string }) =>
  post<Membership>(trainAPI.signUp, body).then(bodyOf)
export const fetchClassList = (params: PageRequest & { status?: number; ftwofId?: string }) =>
  get<Page<ClassListRow>>(trainAPI.list, params).then(bodyOf)

export const fetchStageAssessment = (params: { classId: string }) =>
  get<AssessmentProgress>(trainAPI.stageAssessment, params)
export const fetchAssessment = (params: { classId: string }) => get<AssessmentProgress>(trainAPI.assessment, params)
export const fetchStages = (params: { classId: string; memberId: string }) => get<ClassStage[]>(trainAPI.stages, params)
export const fetchStageActivities = (params: PageRequest & { classId: string; chapterId: string }) =>
  get<Page<ClassActivity>>(trainAPI.stageActivities, params)
export const checkActivity = (params: { classId: string; activityId: string }) =>
  get<{ success: number }>(trainAPI.check, params)
export const fetchActivities = (params: { memberId: string; appCourses: 1; classId: string; time?: string }) =>
  get<ClassActivity[]>(trainAPI.activities, params)
export const fetchActivityDays = (params: { id: string; startTime: string; endTime: string }) =>
  get<string[]>(trainAPI.days, params)
export const fetchToday = (params: { id: string; uid: string; time: string }) =>
  get<ClassActivity[]>(trainAPI.today, params)
export const fetchForecast = (params: { id: string; uid: string }) => get<ClassActivity[]>(trainAPI.forecast, params)

interface Covered {
  id: string
  coverPath?: string
}
/** Bare rows, whether the service wraps them or not. */
async function getCovers(address: string, params: { ids: string }) {
  const answer = await get<Covered[]>(address, params)
  const rows = listOf<Covered>(answer.body)
  return { ...answer, body: rows, data: rows }
}
export const fetchCourseCovers = (params: { ids: string }) => getCovers(courseAPI().courses, params)
/** Covers of live classes of both kinds. */
export async function fetchLiveCovers(params: { ids: string }) {
  const { lives, vendorLives } = courseAPI()
  const answers = await Promise.all([lives, vendorLives].map(address => getCovers(address, params)))
  return { ...answers[0], data: answers.flatMap(({ data }) => data) }
}

export const fetchUnfinished = (id: string) => get<Record<string, number>>(trainAPI.unfinished, { id })
export const fetchTasks = (params: PageRequest & { id: string; isExpired: 1; activityStatus: 2 }) =>
  get<Page<ClassTask>>(trainAPI.tasks, params)
export const fetchSectionTasks = (params: PageRequest & { id: string }) =>
  get<Page<ClassTask>>(trainAPI.sectionTasks, params)

export const fetchTeachers = (id: string) => get<Page<ClassTeacher>>(trainAPI.teachers, { id })
export const fetchTopics = (ids: string[]) => get<ClassTopic[]>(trainAPI.topics, { ids: ids.join() }).then(bodyOf)
export const fetchNotices = (id: string) => get<Page<ClassNotice>>(trainAPI.notices, { id })
/** By their places, which the server names or counts. Any mark is at least one. */
export async function fetchHints(id: string): Promise<Answer<Record<number, number>>> {
  const answer = await get<Record<number, number>>(trainAPI.hints, { id })
  answer.body = Object.fromEntries(Object.entries(answer.body ?? {}).map(([place, mark]) => [place, Number(mark) || 0]))
  return answer
}
export const readNotices = (body: { classId: string; noticeIds: string }) => post<unknown>(trainAPI.readNotices, body)
export const countMedals = (params: { classId: string }) => get<number>(trainAPI.medalCount, params)
export const fetchMentions = (params: PageRequest & { classId: string }) =>
  get<Page<Mention>>(trainAPI.mentions, params).then(bodyOf)
export const fetchClassmates = (params: PageRequest & { classId: string; keyword?: string }) =>
  get<Page<Classmate>>(trainAPI.addressBook, params).then(bodyOf)

export interface ClassSignIn {
  signId: string
  classId: string
  timeStamp: string
}
export const fetchSigns = (params: PageRequest & { classId: string; status: number | '' }) =>
  get<Page<ClassSign>>(trainAPI.signs, params)
/** By the state tabs of the sign-in list. */
export const fetchSignCounts = (params: { classId: string }) => get<number[]>(trainAPI.signCounts, params).then(bodyOf)
export const askForLeave = (body: { signId: string; reason: string }) => post<unknown>(trainAPI.leave, body)
/** The record has no id when the member had signed in before. */
export const signInToClass = (signIn: ClassSignIn) => post<{ id?: string }>(trainAPI.signIn, signIn).then(bodyOf)
/** 1: the member's arrival is recorded. */
export const reportToClass = (classId: string) =>
  post<number>(trainAPI.report, { classId }).then(({ body }) => Number(body))
