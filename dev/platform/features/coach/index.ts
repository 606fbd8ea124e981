/*
 * Serves the practice coach: lists and details of projects, guidance, reports, the ranking and
 * feedback. Runs and wrong answers have their own route modules, hooked in with the same router
 * and platform. Handlers that name a project go through projectFor, which turns away members
 * outside its audience, and the figures are then computed from the stored answers. Reports are the
 * exception: their text is kept and only rewritten on request.
 */
import { aiAPI } from '../../../../src/api/ai'
import { coachAPI } from '../../../../src/api/coach'
import { guideSteps } from '../courseStudy/guide'
import { portraitOf } from '../personalInfo/portraits'
import { isNew, memberOf, refuse, type Feature, type Platform, type Request } from '../../platform'
import { infoOf, listed, masteryOf, progressOf, writeReport } from './figures'
import { practiceRoutes } from './practice'
import { isFor, isRight, projectFor, seedCoach, type CoachState } from './state'
import { wrongRoutes } from './wrong'

/**
 * A missing, zero or unreadable page or size falls back to 1 and 10. Page 2 of 10 takes rows 10 to
 * 19, and a page past the end is empty.
 */
const numberedPage = <T>(request: Request, rows: T[]) => {
  const [page, pageSize] = [Number(request.query.page) || 1, Number(request.query.pageSize) || 10]
  return { items: rows.slice((page - 1) * pageSize, page * pageSize) }
}

/** The practice coach: projects of questions, marked at once or by the AI. */
export const coach: Feature<'coach'> = {
  key: 'coach',
  seed: seedCoach,
  routes(api, platform) {
    const { state } = platform
    const project = (request: Request) => projectFor(state, request, request.query.projectId)

    // Only AI_COACH can be switched off through isOn; for other apps the result is true.
    api.get(`/${aiAPI.appValid}`, (request, response) => {
      memberOf(request)
      response.json({ result: request.query.app !== 'AI_COACH' || state.coach.isOn })
    })

    // Rows are limited to the member's audience before status and order apply, so paging
    // afterwards works on what the member may see.
    function projects(request: Request) {
      const memberId = memberOf(request)
      const { status, endTimeOrder } = request.query
      const rows = state.coach.projects
        .filter(one => isFor(state, one, memberId))
        .map(one => listed(state, one, memberId))
        .filter(row => !status || row.status === Number(status))
      // An order of '1' puts the earliest end first, and any other given value the latest. The
      // sort works in place, but on an array made by the filters above, so the stored projects
      // keep their order.
      return endTimeOrder
        ? rows.sort((one, other) => (one.endTime - other.endTime) * (endTimeOrder === '1' ? 1 : -1))
        : rows
    }
    api.get(`/${coachAPI.projects}`, (request, response) => {
      response.json(numberedPage(request, projects(request)))
    })
    api.get(`/${coachAPI.ownProjects}`, (request, response) => {
      response.json(
        numberedPage(
          request,
          projects(request).filter(({ isMe }) => isMe === 1),
        ),
      )
    })
    // Rows from listed don't carry isRecommended, so the ids are taken from the stored projects
    // and matched.
    api.get(`/${coachAPI.recommended}`, (request, response) => {
      const ids = state.coach.projects.filter(({ isRecommended }) => isRecommended).map(({ id }) => id)
      response.json(projects(request).filter(({ id }) => ids.includes(id)))
    })
    api.get(`/${coachAPI.project}`, (request, response) => {
      response.json(infoOf(state, project(request), memberOf(request)))
    })
    api.get(`/${coachAPI.mastery}`, (request, response) => {
      response.json(masteryOf(state, project(request), memberOf(request)))
    })
    api.get(`/${coachAPI.guidance}:id`, (request, response) => {
      memberOf(request)
      // The id may be that of a guide step or of a point. Steps are looked up first, and a point
      // without guidance is refused like an unknown id.
      const { id } = request.params
      response.json({
        content:
          guideSteps.find(step => step.id === id)?.content ??
          state.coach.nodes.find(node => node.id === id)?.guidance ??
          refuse(404, 404, 'no guidance'),
      })
    })

    practiceRoutes(api, platform)
    wrongRoutes(api, platform)

    api.get(`/${coachAPI.report}`, (request, response) => {
      const found = project(request)
      const memberId = memberOf(request)
      const key = `${memberId}/${found.id}`
      const { reports, writingTime } = state.coach
      // Without a marked answer there is nothing to report on, and no report is stored either.
      if (!progressOf(state, found, memberId).answered.length) return void response.json({ status: 0 })
      // The text is written at once but dated ahead. With a writingTime of 8000 the client gets
      // status 1 for eight seconds, then status 2 with the text. Answers given in the meantime
      // don't enter it.
      if (request.query.retry)
        reports[key] = { text: writeReport(state, found, memberId), createTime: Date.now() + writingTime }
      // The first one was written overnight.
      const { text, createTime } = (reports[key] ??= {
        text: writeReport(state, found, memberId),
        createTime: Date.now() - 3_600_000,
      })
      response.json(createTime > Date.now() ? { status: 1 } : { status: 2, report: text, createTime })
    })
    api.get(`/${coachAPI.ranking}`, (request, response) => {
      const found = project(request)
      const memberId = memberOf(request)
      if (request.query.memberId !== memberId) refuse(403, 403, 'the place of somebody else')
      // Counts questions whose last marked answer is right, and leaves out members with none.
      // Members with equal counts stay in the order of the member list.
      const ranked = state.members.members
        .map(({ id, name }) => ({
          id,
          memberName: name,
          headPortrait: portraitOf(state, id, name),
          rightCount: progressOf(state, found, id).answered.filter(isRight).length,
        }))
        .filter(({ rightCount }) => rightCount)
        .sort((one, other) => other.rightCount - one.rightCount)
      // The place is found before the list is cut to the limit, so a member in place 12 still
      // learns it from a top ten. For a member who isn't ranked the sum is 0, which becomes
      // undefined and drops out of the JSON.
      const place = ranked.findIndex(({ id }) => id === memberId) + 1
      response.json({
        items: ranked.slice(0, Number(request.query.limit)).map(({ id: _, ...row }) => row),
        current: { rankNo: place || undefined },
      })
    })
    api.post(`/${coachAPI.feedback}`, (request, response) => {
      const { questionId, bankId, projectId, content, sendKey } = request.body
      // Called only for its refusals; the project itself isn't needed.
      projectFor(state, request, projectId)
      // A repeated sendKey is answered like the first one, but isn't stored again.
      if (isNew(state.coach.feedback, sendKey))
        state.coach.feedback.push({ memberId: memberOf(request), questionId, bankId, projectId, content, sendKey })
      response.json({ result: 1 })
    })
  },
  actions: {
    /** `markingTime`, `writingTime`, `isOn`. */
    setCoach: ({ state }: Platform, change: Partial<CoachState>) => {
      // Replaces whole fields of the live state, so handlers see the change at their next request.
      Object.assign(state.coach, change)
    },
  },
}
