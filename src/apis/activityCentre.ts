import { activityListAPI } from '@/api/activityCentre'
import { http } from '@/commons/network/http'
import { withNumbers, withTextIds } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

/** `credit` in hundredths. */
export interface ExamRow {
  id: string
  name: string
  joinNumber?: number
  credit?: number
  startTime: number
  endTime: number
}

export interface ActivityRow {
  id: string
  name: string
  /** 0 and 7 live class, 1 training class, 2 exam, 3 questionnaire, 4 activity outside the platform. */
  dataType: number
  /** 1: a class outside the platform. */
  trainType?: number
  startTime: number
  endTime: number
  /** 0: in progress. */
  dataGroup: number
  coverPath?: string
  url?: string
}

/** An activity of the learner's own list. */
export interface MyActivity {
  /** Id of the activity in its own service. */
  businessId: string
  /** 1 exam, 2 activity outside the platform, 3 questionnaire, 4 training class, 5 live class, 7 newer live class. */
  type: number
  /** Which kind of live class the services call it. */
  businessType?: number
  name: string
  coverPath?: string
  url?: string
  startTime?: number
  endTime?: number
  /** The learner has taken part. */
  isDone?: boolean
  /** Papers handed in. */
  examedTimes?: number
}

export interface ActivityBanner {
  id: string
  type: number
  targetId: string
  path?: string
  name?: string
  url?: string
}

/** `currentTime` divides the lists: the same for all pages of one load, or rows change sides between them. */
export interface ActivityQuery extends PageRequest {
  currentTime: number
  clientType: number
  config: unknown
}
export interface ExamListQuery {
  size: number | string
  pageNum: number
  status: number
}

const numbers = new Set([
  'dataType',
  'trainType',
  'startTime',
  'endTime',
  'dataGroup',
  'type',
  'businessType',
  'isDone',
  'examedTimes',
  'joinNumber',
  'credit',
])
/** Whatever form ids and numbers come in, screens get one. */
const settled = <T>({ body }: { body: T }): T => withNumbers(withTextIds(body), numbers)

const withConfig = <T extends { config: unknown }>(query: T) => ({
  ...query,
  config: typeof query.config === 'object' ? JSON.stringify(query.config) : query.config,
})
const list = (address: string) => (query: ActivityQuery) =>
  http.get<ActivityRow[]>(address, { params: withConfig(query) }).then(settled)

export const getInProcessing = list(activityListAPI.inProcessing)
export const getComeUp = list(activityListAPI.comeUp)
export const getComplete = list(activityListAPI.complete)
export const getActivityBanners = (config: unknown) =>
  http.get<ActivityBanner[]>(activityListAPI.banners, { params: withConfig({ config }) }).then(settled)
export const getExamList = (params: ExamListQuery) =>
  http.get<ExamRow[]>(activityListAPI.exams, { params }).then(settled)
/** `type` and `state` empty: all. `state` 1: still to be done, 2: done. */
export const fetchMyActivities = (params: PageRequest & { type?: number | string; state?: number | string }) =>
  http.get<Page<MyActivity>>(activityListAPI.mine, { params }).then(settled)
