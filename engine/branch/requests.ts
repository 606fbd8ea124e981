import { settled } from '@packages/utils/settled'
import { engineHostBinding, hostHttp } from '../common/host'
import type { ListPage, ListRequest } from './paging'
import { branchListAPI } from './api'

const read = async <T>(path: string, params: object): Promise<T> =>
  settled((await hostHttp().get(engineHostBinding.apiRoot + path, { params })).body)

/** An exam, class, live lesson, questionnaire or outside activity, as the lists show it. */
export interface Activity {
  id: string
  name: string
  coverPath?: string
  startTime?: number
  endTime?: number
  joinNumber?: number
  joinStatus?: number
  /** 1: training class of the first kind. */
  classTypeFlag?: number
  /** Key of the source that it came from; merged lists add it. */
  businessType?: string
  [field: string]: unknown
}

export type SourceKey = '1' | '2' | '3' | '4' | '5' | '6'
export const activitySource = (key: SourceKey) => (request: object) =>
  read<ListPage<Activity>>(branchListAPI.activities[key], request)
export const researchStatesApi = (ids: string) =>
  read<{ id: string; joinStatus: number }[]>(branchListAPI.researchStates, { ids })

export interface StudyRecord {
  id: string
  name: string
  /** "1" course, "2" subject. */
  resourceType: string
  coverPath?: string
  avgScore?: number
  credit?: number | string
  courseHour?: number | string
  visits?: number
  coin?: number
  discountCoin?: number
  payType?: number
  label?: number
  /** Where subjects of outside sites open. */
  url?: string
}
export const studyListApi = (request: ListRequest) => read<ListPage<StudyRecord>>(branchListAPI.study, request)
export const studyProgressApi = (ids: string) =>
  read<{ courseId: string; finishStatus: number | string }[]>(branchListAPI.studyProgress, { ids })
export const sectionCountApi = (ids: string) => read<Record<string, number>>(branchListAPI.sectionCounts, { ids })
export const companiesApi = (homeConfigId: string) =>
  read<{ id: string; name: string }[]>(branchListAPI.companies, { homeConfigId })

export interface KnowledgeRecord {
  id: string
  name: string
  /** 11 can't be opened on the phone. */
  type: number
  uploadMember?: { fullName?: string }
  /** 0 to 10. */
  avgScore?: number
  description?: string
  /** Points that a download costs. */
  integral?: number
  downloadMemberCount?: number
  browseCount?: number
}
export const knowledgeListApi = (request: ListRequest) =>
  read<ListPage<KnowledgeRecord>>(branchListAPI.knowledge, request)
