/*
 * Fetches one page of a lecturer's courses, narrowed and ordered by the given parameters, and
 * hands on the body as it came, without converting numbers or replacing an empty one.
 */
import { lecturerAPI } from '@/api/jobs'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** `avgScore` 0 to 100. */
export interface LecturerCourseRow {
  id: string
  name: string
  studyCount?: number
  collectionCount?: number
  avgScore?: number
  scoreMemberCount?: number
  shelveTime?: number
}

export const lecturerCourseOnlieApi = (
  params: PageRequest & { lecturerId: string; order?: number; orderField?: number; name: string },
) => http.get<Page<LecturerCourseRow>>(lecturerAPI.courses, { params }).then(({ body }) => body)
