import { widgetAPI } from './api'
import type { Satisfaction } from './training'
import { readPage } from './request'

export interface StudyTaskRecord {
  id: string
  businessId: string
  businessName: string
  /** The server's aggregation code. */ businessType: number
  status: number
  /** Whose task it is. */
  memberId?: string | number
  /** How it reached them. */
  registerType?: number | string
  subjectType?: number
  url?: string
  /** Some services send the class of a rating along. */
  classActivity?: Satisfaction['classActivity']
}

export interface TodoRecord {
  id?: string
  /** Kind of the to-do. */
  businessType: number
  name: string
  createTime: number
  businessId?: string | number
  /** What the to-do comes from: an exam, a member, a class. */
  fromBusinessId?: string | number
  fromType?: number
  submitMemberName?: string
  /** What the services tell beside, each of its own kind. */
  endTime?: number
  startTime?: number
  commitTime?: number
  title?: string
  approvalName?: string
  businessName?: string
  className?: string
  classInfo?: { className?: string }
  member?: { fullName?: string }
  studyTask?: { name?: string }
  examRecord?: {
    submitTime?: number
    lastSubmitTime?: number
    exam?: { name?: string; anonymityMark?: number | boolean }
    member?: { fullName?: string }
  }
  competitionInfo?: { name: string }
  competitionProcess?: { worksJuryBegin?: number }
}

export const getStudyTaskList = (params: object) => readPage<StudyTaskRecord>(widgetAPI.studyTasks, params)
export const getTodoTaskList = (params: object) => readPage<TodoRecord>(widgetAPI.todos, params)
