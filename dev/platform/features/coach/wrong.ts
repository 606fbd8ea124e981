/*
 * Lets a member practise again what they last answered wrong. The book lists those mistakes; the
 * next route copies them into a run with a queue of answer ids and hands out one question per
 * call. A posted answer is stored under the question's copy id, and the result route later finds
 * it by that same id. Runs, queues and answers all live in `state.coach`, so a question has to
 * belong to a stored run before it can be answered.
 */
import { coachAPI } from '../../../../src/api/coach'
import type { WrongEntry, WrongResult } from '../../../../src/apis/coach'
import { memberOf, pageOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { mark } from './marking'
import { copyId } from './practice'
import { isRight, lastAnswers, projectFor, questionOf, type Given } from './state'

/** The book of a member's mistakes: what was answered wrong last. */
export function wrongRoutes(api: Router, { state }: Platform) {
  const mistakes = (request: Request) =>
    lastAnswers(state, memberOf(request), projectFor(state, request, request.query.projectId).id).filter(
      given => !isRight(given),
    )

  // `runId` is passed apart from the answer because the copy id belongs to the run being
  // practised: the book passes the run of the old answer, the next route its own new run.
  const entryOf = (runId: string, { id, questionId, answer }: Given): WrongEntry => {
    const question = questionOf(questionId)
    const { type, content, attrs, parsing } = question
    return {
      id,
      parsing: mark(question, answer).analysis,
      answer,
      questionCopy: { id: copyId(runId, questionId), originalQuestionId: questionId, type, content, attrs, parsing },
    }
  }

  api.get(`/${coachAPI.wrongBook}`, (request, response) => {
    response.json({
      items: pageOf(
        request,
        mistakes(request).map(given => entryOf(given.runId, given)),
      ).items,
    })
  })

  /** One after the other: `preCharged` begins anew. */
  api.get(`/${coachAPI.wrongNext}`, (request, response) => {
    const { projectId, preCharged } = request.query
    const memberId = memberOf(request)
    const { coach } = state
    let run = coach.runs
      .filter(one => one.memberId === memberId && one.projectId === projectId && one.type === 'wrong')
      .slice(-1)[0]
    // An existing run goes on even when its queue is used up; it takes the text 'true' or a
    // missing run to collect the mistakes afresh.
    if (preCharged === 'true' || !run) {
      const found = mistakes(request)
      coach.runs.push(
        (run = {
          id: `wrong${coach.runs.length + 1}`,
          memberId,
          projectId: String(projectId),
          type: 'wrong',
          questionIds: found.map(({ questionId }) => questionId),
        }),
      )
      // The queue holds answer ids, not question ids, since the old answer is needed to build the
      // entry.
      coach.wrongRuns[run.id] = found.map(({ id }) => id)
    }
    // Each call takes one id off the queue for good. On an empty queue `shift` gives undefined, no
    // answer matches, and the reply is an empty list.
    const nextId = coach.wrongRuns[run.id].shift()
    const next = coach.answers.find(({ id }) => id === nextId)
    const { answer: _answer, ...entry } = next ? entryOf(run.id, next) : ({} as WrongEntry)
    response.json({ items: next ? [entry] : [] })
  })

  const resultOf = (given: Given): WrongResult => {
    const question = questionOf(given.questionId)
    // Until marking is due the result counts as not passed and carries no analysis.
    const isMarked = given.markedAt <= Date.now()
    const { isRight, analysis } = mark(question, given.answer)
    return {
      isPass: isMarked && isRight,
      aiParsing: isMarked ? analysis : undefined,
      parsing: question.parsing,
      attrs: question.attrs,
    }
  }
  api.post(`/${coachAPI.wrongAnswer}`, async (request, response) => {
    const { questionId, oriQuestionId, answer, projectId } = request.body as Record<string, string>
    const memberId = memberOf(request)
    const run =
      state.coach.runs.find(({ id }) => questionId === copyId(id, oriQuestionId)) ?? refuse(404, 860354, 'no such run')
    if (run.memberId !== memberId || run.projectId !== projectId) refuse(400, 860156, 'a question of another run')
    // A question sent twice keeps its first answer; the second text is ignored and the first
    // result comes back.
    let given = state.coach.answers.find(({ id }) => id === questionId)
    const ms = questionOf(oriQuestionId).type === 5 ? state.coach.markingTime : 0
    if (!given)
      state.coach.answers.push(
        (given = {
          id: questionId,
          runId: run.id,
          memberId,
          projectId,
          questionId: oriQuestionId,
          answer,
          markedAt: Date.now() + ms,
        }),
      )
    // Holds the reply until marking is due, or `resultOf` would leave out the analysis. With a
    // marking time of 2000 ms, a repeat after 500 ms waits the other 1500; a moment already past
    // resolves at once.
    await new Promise(resolve => setTimeout(resolve, given.markedAt - Date.now()))
    response.json(resultOf(given))
  })
  api.get(`/${coachAPI.wrongResult}`, (request, response) => {
    const memberId = memberOf(request)
    const given =
      state.coach.answers.find(({ id }) => id === request.query.questionCopyId) ?? refuse(404, 860156, 'no such answer')
    response.json(given.memberId === memberId ? resultOf(given) : refuse(403, 860014, 'the answer of somebody else'))
  })
}
