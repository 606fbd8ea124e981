import { studyAPI } from '@/api/study'
import type { PageRequest } from '@/commons/paging'
import { get, post } from './request'
import type { FinishStatus } from './types'

const { person } = studyAPI
const subjectKind = 2

export interface PersonCourse {
  courseId: string
  courseVersionId: string
  /** 1: chosen by the learner, 2: set by the company. */
  type?: number
  finishStatus?: number
  /** 0 course, 2 subject. */
  courseInfo: { businessType: number; name?: string; coverPath?: string }
  process?: { finishNum: number; allNumber?: number }
  registerDetail?: Partial<RegisterDetail>
}
export interface PersonCourses {
  items: PersonCourse[]
  recordCount?: number
  [field: string]: unknown
}
/** Empty: all of them. `finishStatus` may be several, joined with commas. */
export interface PersonCourseQuery extends PageRequest {
  businessType?: number | string
  finishStatus?: string
}

export interface Progress {
  id?: string
  versionId?: string
  finishNum?: number
  allNumber?: number
  allNum?: number
  finishStatus?: FinishStatus
}

interface RegisterDetail {
  courseId: string
  finishStatus?: FinishStatus
  [field: string]: unknown
}

/** How far one is, as the registration tells it. The parts alone only tell that all are done: electives may be left, and one may have begun. */
export function finishStatusOf(
  { finishStatus, finishNum = 0, allNumber, allNum = 0 }: Progress = {},
  registration?: Partial<RegisterDetail>,
): FinishStatus | undefined {
  return (
    registration?.finishStatus ??
    finishStatus ??
    (finishNum > 0 && Number(finishNum) >= Number(allNumber || allNum) ? 2 : undefined)
  )
}

const isSubject = ({ courseInfo }: PersonCourse) => courseInfo?.businessType === subjectKind
const idsOf = (items: PersonCourse[], field: 'courseId' | 'courseVersionId') => items.map(item => item[field]).join(',')
const orNothing = <T>(request: Promise<T[]>): Promise<T[]> =>
  request.then(
    rows => rows ?? [],
    () => [],
  )

export const getRegistrations = (courseIds: string) =>
  orNothing(get<RegisterDetail[]>(person.registrations, { courseIds }))

/** A learner's courses and subjects, each with its progress and registration where there is one. */
export async function getStudyListApi(params: Partial<PersonCourseQuery>): Promise<PersonCourses> {
  const answer = await get<PersonCourses>(person.courses, params)
  const items = answer.items ?? []
  if (!items.length) return answer
  const subjects = items.filter(isSubject)
  const courses = items.filter(item => !isSubject(item))
  const progressOf = (businessType: number, ids: object) =>
    orNothing(get<Progress[]>(person.progress, { businessType, ...ids }))
  const [ofCourses, ofSubjects, registrations] = await Promise.all([
    courses.length ? progressOf(0, { versionIds: idsOf(courses, 'courseVersionId') }) : [],
    subjects.length ? progressOf(subjectKind, { ids: idsOf(subjects, 'courseId') }) : [],
    getRegistrations(idsOf(items, 'courseId')),
  ])
  for (const item of items) {
    const found = isSubject(item)
      ? ofSubjects.find(({ id }) => String(id) === String(item.courseId))
      : ofCourses.find(({ versionId }) => String(versionId) === String(item.courseVersionId))
    if (found) item.process = { finishNum: found.finishNum ?? 0, allNumber: found.allNumber || found.allNum }
    item.registerDetail = registrations.find(({ courseId }) => String(courseId) === String(item.courseId))
    item.finishStatus ??= finishStatusOf(found, item.registerDetail)
  }
  return answer
}

/** A member's courses from the archive, which tells of a registration only its type. */
export async function getStudyListApiHistory(params: object): Promise<PersonCourses> {
  const answer = await get<PersonCourses>(person.archived, params)
  const items = answer.items ?? []
  if (!items.length) return answer
  try {
    await get(person.registrations, { courseIds: idsOf(items, 'courseId') })
    for (const item of items) item.registerDetail = { type: item.type }
  } catch {
    /* The list stands for itself. */
  }
  return answer
}

/** The course or subject leaves the learner's list. What was studied stays counted. */
export const giveUpStudyApi = (courseId: string) => post(person.giveUp, { courseId })
