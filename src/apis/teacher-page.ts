/*
 * Asks for a lecturer's details, lessons and courses: each exported call has its address bound
 * when the module loads, sends its params as the query and resolves to the answer's body alone.
 */
import { lecturerAPI } from '@/api/teacher-page'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** Many servers tell the introduction alone. */
export interface Lecturer {
  id?: string
  name?: string
  headPortraitPath?: string
  levelName?: string
  organizationName?: string
  /** Rich text, and the same in plain words. */
  contentRich?: string
  content?: string
}
export interface Lesson {
  id: string
  name: string
  startTime?: number
  endTime?: number
  address?: string
}
export interface LecturerCourse {
  id: string
  name: string
  coverPath?: string
  visits?: number
  startTime?: number
}

interface Pages extends PageRequest {
  lecturerId: string
}

/**
 * T is inferred from the declared type of each constant below, which also narrows the loose
 * `params`. The body itself isn't checked against it.
 */
const read =
  <T>(url: string) =>
  (params: object) =>
    http.get<T>(url, { params }).then(({ body }) => body)

/**
 * Asked by `memberId`, while the paged calls take `lecturerId`. The answer may be null.
 */
export const teacherInfo: (params: { memberId: string }) => Promise<Lecturer | null> = read(lecturerAPI.info)
export const teacherCalendar: (params: Pages) => Promise<Page<Lesson>> = read(lecturerAPI.calendar)
export const teacherOnlineCourses: (params: Pages) => Promise<Page<LecturerCourse>> = read(lecturerAPI.onlineCourses)
export const teacherFaceCourses: (params: Pages) => Promise<Page<LecturerCourse>> = read(lecturerAPI.faceCourses)
