/*
 * Serves the boards, their widgets and their statistics, and takes feedback on them. Requests for
 * a single board go through boardOf, which looks up the board and checks the reader; the
 * statistics are then worked out by statisticOf from the log that was seeded here.
 */
import { dashboardAPI, statisticAPI, type StatisticName } from '../../../../src/api/dashboard'
import type { BoardFeedback } from '../../../../src/apis/dashboard'
import { isNew, memberOf, refuse, type Feature, type Request } from '../../platform'
import { makeBoards, type StoredBoard } from './boards'
import { makeLog, type LoginEntry, type VisitEntry } from './log'
import { statisticOf } from './statistics'

interface Boards {
  boards: StoredBoard[]
  logins: LoginEntry[]
  visits: VisitEntry[]
  feedback: BoardFeedback[]
}

declare module '../../platform' {
  interface PlatformState {
    boards: Boards
  }
}

/** Boards of figures about the whole company or a department. */
export const boards: Feature<'boards'> = {
  key: 'boards',
  // makeLog draws on the members, their subordinates, the courses, exams and lives, so these have
  // to be in the state before this runs.
  seed: state => ({ boards: makeBoards(Date.now()), ...makeLog(state, Date.now()), feedback: [] }),
  routes(api, { state }) {
    const readable = (request: Request) => {
      // Boards list accounts while a request yields a member id, so the member is looked up first
      // and has to exist.
      const reader = state.members.members.find(({ id }) => id === memberOf(request))!
      return state.boards.boards.filter(({ readers }) => readers.includes(reader.account))
    }
    const boardOf = (request: Request, id: unknown) => {
      // An unknown board is answered with 404 before access is looked at; one that exists but is
      // closed to the member gets 403.
      if (!state.boards.boards.some(board => board.id === id)) refuse(404, 404, 'no such board')
      return readable(request).find(board => board.id === id) ?? refuse(403, 403, 'not for this member')
    }

    api.get(`/${dashboardAPI.ofMember}/:id`, (request, response) => {
      if (request.params.id !== memberOf(request)) refuse(403, 403, 'not your own')
      response.json(readable(request).map(({ id, name, orgName, releaseTime }) => ({ id, name, orgName, releaseTime })))
    })
    api.get(`/${dashboardAPI.widgets}/:id`, (request, response) => {
      // Settings are kept as they were typed in.
      response.json(
        boardOf(request, request.params.id).widgets.map(({ extraParam, ...widget }) => ({
          ...widget,
          extraParam: extraParam && {
            ...extraParam,
            type: extraParam.type === undefined ? undefined : String(extraParam.type),
          },
        })),
      )
    })

    // One pair of routes for each statistic, with or without a variant.
    for (const [name, address] of Object.entries(statisticAPI) as [StatisticName, string][]) {
      api.get([`/${address}/:first`, `/${address}/:first/:second`], (request, response) => {
        // For orgLoginRank `/0/board-2` means variant 0 of board-2, elsewhere the board comes
        // first. With a single part, that part is the board.
        const { first, second } = request.params as Record<string, string>
        // One ranking names its variant before the board.
        const [id, type] = name === 'orgLoginRank' && second ? [second, first] : [first, second]
        // A missing variant becomes NaN, which equals no type, so statisticOf falls to its default
        // branch.
        response.json({ payload: statisticOf(state, boardOf(request, id), name, Number(type)) })
      })
    }
    api.post(`/${dashboardAPI.feedback}`, (request, response) => {
      const { dashboardId, memberId, companyId, type, content, sendKey } = request.body
      // Called for its refusals alone; the board itself is not needed.
      boardOf(request, dashboardId)
      if (memberId !== memberOf(request) || String(content).length > 100) refuse(400, 400, 'not a feedback')
      // A feedback that is not new is left out, yet the answer is the same, so sending again does
      // no harm.
      if (isNew(state.boards.feedback, sendKey))
        state.boards.feedback.push({ dashboardId, memberId, companyId, type, content, sendKey })
      response.json({ result: 1 })
    })
  },
}
