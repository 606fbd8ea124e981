import { studyPlanAPI } from '@/api/studyPlans'
import { http } from '@/commons/network/http'
import type { RequiredCourse } from './jobs'

/** Why somebody studies together with others: for a position, a duty or in a group. */
export type PlanKind = 'position' | 'duty' | 'group'
export interface StudyPlan {
  name: string
  introduction?: string
  endTime?: number
  courses?: RequiredCourse[]
}
/** `status` 1 waits for the decision, 2 passed, 3 returned. */
export interface PlanAudit extends StudyPlan {
  memberName: string
  status: number
  submitTime?: number
  reason?: string
}

export const fetchStudyPlan = (params: { kind: PlanKind; id?: string; parentId?: string }) =>
  http.get<StudyPlan>(studyPlanAPI.plan, { params }).then(({ body }) => body)
export const fetchPlanAudit = (params: { parentId: string; positionId: string }) =>
  http.get<PlanAudit>(studyPlanAPI.audit, { params }).then(({ body }) => body)
export const decideOnPlan = (body: { parentId: string; positionId: string; status: 2 | 3; reason: string }) =>
  http.post<PlanAudit>(studyPlanAPI.audit, body).then(answer => answer.body)
