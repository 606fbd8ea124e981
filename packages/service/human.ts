import type { Page } from '../../src/commons/paging'
import { widgetAPI } from './api'
import { read } from './request'

export interface StudyTaskRecord { id: string, businessId: string, businessName: string, /** The server's aggregation code. */ businessType: number, status: number }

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
}

export const getStudyTaskList = (params: object) => read<Page<StudyTaskRecord>>(widgetAPI.studyTasks, params)
export const getTodoTaskList = (params: object) => read<Page<TodoRecord>>(widgetAPI.todos, params)
