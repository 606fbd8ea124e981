import { studyAPI } from '@/api/study'
import { studyListAPI } from '@/api/studyLists'
import type { Page, PageRequest } from '@/commons/paging'
import { finishStatusOf, getRegistrations, type Progress } from './personCourses'
import { get } from './request'
import type { FinishStatus } from './types'

/** What a row of a list tells of a course or a subject. */
export interface ListedStudy {
  id: string
  name: string
  coverPath?: string
  courseHour?: number
  credit?: number
  visits?: number
  finishStatus?: FinishStatus
  /** From 0 to 100. */
  avgScore?: number
  /** 0 for members of the paid content only, 1 to be paid, 2 free. */
  label?: number
  /** In hundredths. */
  discountCoin?: number
  /** Subjects only: 0 ordinary, 1 personalised, 2 a learning map, 3 of another organisation. */
  subjectType?: number
}

/** `companyId` "other": the courses of all other companies, which have no category here. */
export type CourseCategory = {
  id: string
  name: string
  parentId?: string
  companyId?: string
  children?: CourseCategory[]
}
export type Named = { id: string; name: string }

/** What both lists are narrowed and ordered by. */
export interface ListQuery {
  /** 0 all, 1 the group, 2 the own company, 3 other companies. */
  companyType?: number | string
  topicTypeId?: string
  topicId?: string
  /** 0 newest, 1 hottest, 2 best rated, 3 price. */
  orderBy?: number | string
  /** 1 upwards, 2 downwards. */
  order?: number | string
  /** "3": for members of the paid content. */
  payTypes?: string
  knowledgePaymentEnable?: boolean
}
export interface CourseQuery extends ListQuery {
  type: 0
  companyId: string
  publishClient: 2
  categoryId?: string
}

export const getCourses = (params: CourseQuery & PageRequest) => get<Page<ListedStudy>>(studyListAPI.courses, params)
export const getGuestCourses = (params: CourseQuery & PageRequest) =>
  get<Page<ListedStudy>>(studyListAPI.guestCourses, params)
export const getGuestSubjects = (params: object) => get<Page<ListedStudy>>(studyListAPI.guestSubjects, params)
export const getCourseCategories = () => get<CourseCategory[]>(studyListAPI.categories)
/** Groups of tags, which `getTopics` lists. */
export const getChannels = () => get<Named[]>(studyListAPI.channels)

const kinds = { course: { businessType: 0, ids: 'versionIds' }, subject: { businessType: 2, ids: 'ids' } } as const
export type StudyKind = keyof typeof kinds

/** The rows with the member's progress. */
export async function getCourseListProgress<T extends ListedStudy>(kind: StudyKind, rows: T[]): Promise<T[]> {
  if (!rows.length) return rows
  const { businessType, ids } = kinds[kind]
  const all = rows.map(({ id }) => id).join(',')
  const [found, registrations] = await Promise.all([
    get<Progress[]>(studyAPI.person.progress, { businessType, [ids]: all }),
    getRegistrations(all),
  ])
  return rows.map(row => {
    const progress = found.find(({ id, versionId }) => String(id ?? versionId) === String(row.id))
    const finishStatus = finishStatusOf(
      progress,
      registrations.find(({ courseId }) => String(courseId) === String(row.id)),
    )
    return finishStatus === undefined ? row : { ...row, finishStatus }
  })
}

export interface SharedLibrary {
  id: string
  title: string
}
/** `resourceType` 0 a course, 2 a subject. */
export interface LibraryEntry {
  id: string
  name: string
  coverPath?: string
  resourceType: number
  organization?: { id: string; name?: string } | null
}

export const getSharedLibraries = (params: { moduleConfigId: string; homeConfigId?: string; clientType: 2 }) =>
  get<{ data: SharedLibrary[] } | SharedLibrary[]>(studyListAPI.libraries, params)
export const getLibraryEntries = (params: { id: string } & PageRequest) =>
  get<Page<LibraryEntry>>(studyListAPI.libraryEntries, params)
