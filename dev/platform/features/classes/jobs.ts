import { jobsAPI } from '../../../../src/api/jobs'
import { memberOf, pageOf, type PlatformState, type Router } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { sendIds } from '../courseStudy/sendIds'

/** What a store manager has to study. */
const requirementsOf = (state: PlatformState, memberId: string) => state.resources.courses.filter(({ subjectType }) => !subjectType).slice(0, 12)
  .map(({ id, name, coverPath }) => ({ id, name, coverPath, finishStatus: Math.min(2, courseFinish(state, findCourse(state, id), memberId)) }))

export function positionOf(state: PlatformState, memberId: string) {
  const required = requirementsOf(state, memberId)
  return { name: '门店店长', requireCompleteCount: required.filter(({ finishStatus }) => finishStatus === 2).length, requireTotalCount: required.length }
}

/** The member's position and the courses that it asks for. */
export function jobRoutes(api: Router, state: PlatformState) {
  api.get(`/${jobsAPI.position}`, (request, response) => {
    response.json({ ...positionOf(state, memberOf(request)), organizationName: '华东大区', duty: '带好一个班组，管好一家门店：排班、陈列、食品安全与顾客服务。', manualId: '8811' })
  })
  api.get(`/${jobsAPI.requirements}`, (request, response) => { response.json(sendIds(pageOf(request, requirementsOf(state, memberOf(request))))) })
}
