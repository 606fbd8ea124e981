import { rootVm } from '@/commons/root'
import { store } from '@/store'

/** A course or subject as homes show it. */
export interface HomeResourceItem {
  id: string
  name: string
  coverPath?: string
  /** 0 course, 2 subject. */
  businessType: number
  /** 3: a subject of another organisation. */
  subjectType?: number | string
  visits?: number | string
}

/** Raises a count, also where the server sent text or nothing. */
export function countUp(row: Record<string, any>, field: string, by = 1) {
  row[field] = (Number(row[field]) || 0) + by
}

/** Opens a course or subject and counts the visit at once. */
export function openCourse(row: HomeResourceItem, entrance?: number) {
  const { id } = row
  rootVm.basePointNetRequest({ action_type: 'view', business_type: 'subject', itemid: id })
  countUp(row, 'visits')
  if (Number(row.businessType) !== 2) return store.dispatch('validateCourseInfo', { courseId: id, entrance })
  return Number(row.subjectType) === 3
    ? store.dispatch('gotoEexternalActivity', { ...row, subjectType: 3 })
    : rootVm.$router.push(`/study/subject/detail/${id}`)
}
