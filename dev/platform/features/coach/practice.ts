/*
 * Takes a member through the questions of a project or of a course's guide. A run fixes which
 * questions are asked and in what order; the client then fetches them by place, sends answers and
 * asks for the marks. Runs and answers are kept in the coach state, and a question counts as open
 * while its run has no answer to it. Each question is handed out under an id that includes the
 * run, and both answering and marking depend on that id.
 */
import { coachAPI } from '../../../../src/api/coach'
import type { CoachQuestion, GuideQuestion } from '../../../../src/apis/coach'
import { memberOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { mark } from './marking'
import { guideProject, nodesOf, questionsBelow, questionsOf } from './projects'
import { lastAnswers, projectFor, questionOf, type Run } from './state'

/** Longer than that a request doesn't wait for the AI. */
const patience = 5000
/**
 * Lets the marking route hold its response until an essay is due.
 */
const wait = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

/** Copies belong to a run, so that an answer tells where it was given. */
export const copyId = (runId: string, questionId: string) => `${runId}_${questionId}`

/** Runs through the questions of a project. */
export function practiceRoutes(api: Router, { state }: Platform) {
  const given = (runId: string) => state.coach.answers.filter(answer => answer.runId === runId)
  // An essay counts as answered once it is sent, even while its mark is pending, so it isn't asked
  // twice in a run.
  const openOf = ({ id, questionIds }: Run) =>
    questionIds.filter(questionId => !given(id).some(answer => answer.questionId === questionId))
  // An unknown run and somebody else's run are refused with different codes.
  const ownRun = (request: Request, id: unknown) => {
    const run = state.coach.runs.find(one => one.id === String(id)) ?? refuse(404, 860354, 'no such run')
    return run.memberId === memberOf(request) ? run : refuse(403, 860014, 'the run of somebody else')
  }

  /** What hasn't been practised yet comes first, then what was longest ago. */
  function begin(request: Request, projectId: string, type: string): Run {
    const memberId = memberOf(request)
    const project = projectFor(state, request, projectId)
    const { questionNumber, knowledgeMapId } = request.query
    // Type '3' practises a single point, which has to belong to the project; otherwise a member
    // could reach questions outside it.
    if (type === '3' && !nodesOf(project).some(({ id }) => id === knowledgeMapId)) refuse(422, 860106, 'no such point')
    const ids = (type === '3' ? questionsBelow(String(knowledgeMapId)) : questionsOf(project)).map(({ id }) => id)
    // Infinity lets in essays that are still being marked, so they don't pass for unpractised
    // questions.
    const answered = lastAnswers(state, memberId, projectId, Infinity).map(({ questionId }) => questionId)
    const inTurn = [...ids.filter(id => !answered.includes(id)), ...answered.filter(id => ids.includes(id))]
    // Type '2' cuts the list to questionNumber; for the others the end of the slice is undefined,
    // which keeps everything. Closed runs stay in the list, so the number in the id keeps growing.
    const run: Run = {
      id: `run${state.coach.runs.length + 1}`,
      memberId,
      projectId,
      type,
      nodeId: type === '3' ? String(knowledgeMapId) : undefined,
      questionIds: inTurn.slice(0, type === '2' ? Number(questionNumber) : undefined),
    }
    state.coach.runs.push(run)
    return run
  }

  api.get(`/${coachAPI.record}`, (request, response) => {
    const { projectId, type, recordId, questionNumber, knowledgeMapId } = request.query as Record<string, string>
    const project = projectFor(state, request, projectId)
    if (project.endTime < Date.now()) refuse(422, 860023, 'the project has ended')
    const memberId = memberOf(request)
    // Decides whether an earlier run can be taken up again. Point and length matter only for the
    // types that choose them.
    const isSame = (run: Run) =>
      run.memberId === memberId &&
      run.projectId === projectId &&
      run.type === type &&
      !run.isClosed &&
      (type !== '3' || run.nodeId === knowledgeMapId) &&
      (type !== '2' || run.questionIds.length === Number(questionNumber))
    // A given recordId continues that run, even a closed one. Otherwise the first matching run
    // with open questions is resumed, and only without one does a new run begin.
    const run = recordId
      ? ownRun(request, recordId)
      : (state.coach.runs.find(one => isSame(one) && openOf(one).length) ?? begin(request, projectId, type))
    // Places are counted from 1: with the first of three questions answered, the client gets the
    // number 2 and the sequence [2, 3].
    const open = openOf(run)
    response.json({
      recordId: run.id,
      unansweredQuestionNum: open.length,
      unansweredQuestionSequence: open.map(id => run.questionIds.indexOf(id) + 1),
      bankCopyId: `copy-${project.bankId}`,
      bankId: project.bankId,
    })
  })

  // For run1 and question 786101 the id is run1_786101, while questionId keeps the plain one.
  // Option ids add the option's name to the plain id, such as 7861010.
  const handOut = (runId: string, questionId: string): CoachQuestion => {
    const { id, type, content, attrs } = questionOf(questionId)
    return {
      id: copyId(runId, id),
      questionId: id,
      type,
      content,
      attrs: attrs.map(option => ({ id: `${id}${option.name}`, ...option })),
    }
  }
  api.get(`/${coachAPI.questions}`, (request, response) => {
    const run = ownRun(request, request.query.recordId)
    // Takes places counted from 1, as the record route gives them. A place outside the run, 0
    // included, is refused.
    response.json(
      String(request.query.questionSequences)
        .split(',')
        .filter(Boolean)
        .map(sequence =>
          handOut(run.id, run.questionIds[Number(sequence) - 1] ?? refuse(422, 860354, 'no such place')),
        ),
    )
  })

  api.post(`/${coachAPI.answer}`, (request, response) => {
    const { recordId, projectId, questionId, oriQuestionId, answer } = request.body as Record<string, string>
    const run = ownRun(request, recordId)
    // The run, the project and both question ids must fit together, because the copy id is about
    // to become the id of the stored answer.
    if (
      run.projectId !== projectId ||
      questionId !== copyId(run.id, oriQuestionId) ||
      !run.questionIds.includes(oriQuestionId)
    )
      refuse(400, 860156, 'a question of another run')
    // A client that lost the answer sends it again: the first one counts.
    let taken = given(run.id).find(one => one.questionId === oriQuestionId)
    // Only an essay gets a markedAt in the future; other types count in the figures at once.
    const question = questionOf(oriQuestionId)
    if (!taken)
      state.coach.answers.push(
        (taken = {
          id: questionId,
          runId: run.id,
          memberId: run.memberId,
          projectId,
          questionId: oriQuestionId,
          answer,
          markedAt: Date.now() + (question.type === 5 ? state.coach.markingTime : 0),
        }),
      )
    // Returns the stored answer, which on a repeated request may differ from the one just sent.
    response.json({ answer: taken.answer, parsing: question.parsing })
  })

  api.get(`/${coachAPI.marking}`, async (request, response) => {
    const memberId = memberOf(request)
    const taken =
      state.coach.answers.find(({ id }) => id === request.query.questionId) ?? refuse(404, 860156, 'no such answer')
    if (taken.memberId !== memberId) refuse(403, 860014, 'the answer of somebody else')
    // Negative or zero once the mark is due, which the wait below turns into no delay.
    const left = taken.markedAt - Date.now()
    // With more than five seconds left the client is told to come back. With a markingTime of
    // 2000, a request after 500 ms is held for the other 1500 and then gets its mark.
    if (left > patience) return void response.json({ aiStatus: 1 })
    await wait(Math.max(0, left))
    // The mark is worked out on each request by the same function that the figures use, so both
    // agree.
    const { isRight, analysis } = mark(questionOf(taken.questionId), taken.answer)
    response.json({ aiStatus: 0, aiParsingText: analysis, isRight: isRight ? 1 : 0 })
  })

  api.post(`/${coachAPI.close}`, (request, response) => {
    const memberId = memberOf(request)
    // Closed runs are no longer resumed, but their answers still count in the figures.
    for (const run of state.coach.runs)
      if (run.memberId === memberId && run.projectId === String(request.body.projectId)) run.isClosed = true
    response.json({ result: 1 })
  })

  /** The practice of a course's guide comes in one piece. */
  const guideRun = (request: Request, { guideStudyId, recordId }: Record<string, string>) => {
    const memberId = memberOf(request)
    const node = state.coach.nodes.find(({ id }) => id === guideStudyId) ?? refuse(404, 860106, 'no such point')
    // The client chooses the id of a guide run. The first request with it creates the run, and
    // later ones find it with its questions unchanged.
    let run = state.coach.runs.find(({ id }) => id === recordId)
    if (run && run.memberId !== memberId) refuse(403, 860014, 'the run of somebody else')
    if (!run)
      state.coach.runs.push(
        (run = {
          id: recordId,
          memberId,
          projectId: guideProject,
          type: 'guide',
          questionIds: questionsBelow(node.id).map(({ id }) => id),
        }),
      )
    return run
  }
  api.get(`/${coachAPI.guideQuestions}`, (request, response) => {
    const run = guideRun(request, request.query as Record<string, string>)
    response.json(
      run.questionIds.map(questionId => {
        // The guide's client expects the option's name as index, and the question's id on each
        // option.
        const { attrs, ...question } = handOut(run.id, questionId)
        return {
          ...question,
          attrs: attrs.map(({ name, ...option }) => ({ ...option, index: name, questionId })),
        } satisfies GuideQuestion
      }),
    )
  })
  api.post(`/${coachAPI.guideReset}`, (request, response) => {
    const run = guideRun(request, request.body)
    // Drops the answers but keeps the run, so the same questions can be answered again under the
    // same ids. The figures lose those answers as well.
    state.coach.answers = state.coach.answers.filter(({ runId }) => runId !== run.id)
    response.json({ result: 1 })
  })
}
