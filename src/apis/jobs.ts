import { jobsAPI } from '@/api/jobs'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** `manualId`: of the file that describes the position. */
export interface Position {
  name?: string
  duty?: string
  organizationName?: string
  manualId?: string
  requireCompleteCount?: number
  requireTotalCount?: number
}
/** A course that the position asks for. `finishStatus` 0 not begun, 1 under way, 2 finished. */
export interface RequiredCourse {
  id: string
  name: string
  coverPath?: string
  finishStatus: number
}

export const fetchPosition = () => http.get<Position>(jobsAPI.position).then(({ body }) => body)
export const fetchRequirements = (params: PageRequest) =>
  http.get<Page<RequiredCourse>>(jobsAPI.requirements, { params }).then(({ body }) => body)
