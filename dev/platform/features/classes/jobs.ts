/*
 * Answers requests for a member's position, the courses it requires, study plans and the review of
 * one plan. Nearly all of it rests on one list, at most twelve courses with the asking member's
 * finish status, which is worked out anew for each request. Plans are slices of that list. The one
 * thing written here is the review decision in state.classLife.planReview, so that state must be
 * seeded before the audit routes are called.
 */
import { jobsAPI } from '../../../../src/api/jobs'
import { studyPlanAPI } from '../../../../src/api/studyPlans'
import type { PlanAudit } from '../../../../src/apis/studyPlans'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { sendIds } from '../courseStudy/sendIds'

/** What a store manager has to study. */
const requirementsOf = (state: PlatformState, memberId: string) =>
  state.resources.courses
    .filter(({ subjectType }) => !subjectType)
    .slice(0, 12)
    .map(({ id, name, coverPath }) => ({
      id,
      name,
      coverPath,
      finishStatus: Math.min(2, courseFinish(state, findCourse(state, id), memberId)),
    }))

/**
 * finishStatus is capped at 2, so comparing with exactly 2 counts each finished course. With 12
 * required and 5 of them at 2, the result is 5 of 12.
 */
export function positionOf(state: PlatformState, memberId: string) {
  const required = requirementsOf(state, memberId)
  return {
    name: '门店店长',
    requireCompleteCount: required.filter(({ finishStatus }) => finishStatus === 2).length,
    requireTotalCount: required.length,
  }
}

/**
 * The number is where a plan's four courses start in the requirements: 0 gives places 0 to 3, 4
 * gives 4 to 7, and 7 gives 7 to 10, so the last two share place 7.
 */
const plans: Record<string, [name: string, introduction: string, from: number]> = {
  position: ['门店店长岗位学习', '学完这些内容，就能独立带好一家门店。', 0],
  duty: ['安全生产履职学习', '每位在岗同事每年完成一次。', 4],
  group: ['华东区读书小组', '每两周读完一门，周五一起聊。', 7],
}
export type PlanReview = Pick<PlanAudit, 'status' | 'reason'>

/** Pages that other screens open by their ids. What the company's editors would have made of them stands in for it. */
export function addServerPages({ homePages: { pages } }: PlatformState) {
  // A page that already has the id is kept. The copy is shallow, so nested parts stay shared with
  // page 7121, which has to exist before this runs.
  for (const id of ['1570296840219344897', '1675683069762457602', '1729472029794189314', '1805122545039003649'])
    pages[id] ??= { ...pages[7121], id }
}

/** What is studied for a position, a duty or in a group, and its review. */
function planRoutes(api: Router, state: PlatformState) {
  const planFor = (kind: string, memberId: string) => {
    const [name, introduction, from] = plans[kind] ?? refuse(404, 404, 'no such plan')
    return {
      name,
      introduction,
      endTime: Date.now() + 20 * 86_400_000,
      courses: requirementsOf(state, memberId).slice(from, from + 4),
    }
  }
  api.get(`/${studyPlanAPI.plan}`, (request, response) => {
    response.json(sendIds(planFor(String(request.query.kind), memberOf(request))))
  })

  const reviewer = (request: Request) => {
    if (state.members.members.find(({ id }) => id === memberOf(request))?.account !== 'chenjing')
      refuse(403, 403, 'no reviewer')
  }
  // The order of the spreads matters: the plan's endTime is overridden with undefined, and the
  // stored review comes last to supply status and reason.
  const audit = () => {
    const { id, name: memberName } = state.members.members.find(({ account }) => account === 'lina')!
    return {
      ...planFor('position', id),
      endTime: undefined,
      memberName,
      submitTime: Date.now() - 10 * 3_600_000,
      ...state.classLife.planReview,
    }
  }
  api.get(`/${studyPlanAPI.audit}`, (request, response) => {
    reviewer(request)
    response.json(sendIds(audit()))
  })
  api.post(`/${studyPlanAPI.audit}`, (request, response) => {
    reviewer(request)
    // Status 1 means undecided. Once another status is stored, a second decision gets 422, so this
    // check has to come before the assignment.
    if (audit().status !== 1) refuse(422, 400, 'decided already')
    state.classLife.planReview = { status: Number(request.body.status), reason: request.body.reason }
    response.json(sendIds(audit()))
  })
}

/** The member's position and the courses that it asks for. */
export function jobRoutes(api: Router, state: PlatformState) {
  planRoutes(api, state)
  api.get(`/${jobsAPI.position}`, (request, response) => {
    response.json({
      ...positionOf(state, memberOf(request)),
      organizationName: '华东大区',
      duty: '带好一个班组，管好一家门店：排班、陈列、食品安全与顾客服务。',
      manualId: '8811',
    })
  })
  api.get(`/${jobsAPI.requirements}`, (request, response) => {
    response.json(sendIds(pageOf(request, requirementsOf(state, memberOf(request)))))
  })
}
