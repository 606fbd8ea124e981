/*
 * Lets a marker claim a submitted paper, park unfinished marks, hand in marks and let go again.
 * The claim is `attempt.marker`: opening a paper sets it, handing in or removing clears it.
 * Parking and handing in share `read`, which checks the marker, the paper and the marks before
 * either route writes to the attempt.
 */
import { activityAPI } from '../../../../src/api/activity'
import { memberOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { leaves, totalOf } from './attempts'
import { findExam } from '.'
import { paperOf } from './records'

const markers = ['chenjing', 'zhaoming', 'sunli']

/** Marking: one marker at a time has a paper. */
export function markingRoutes(api: Router, { state }: Platform) {
  const markerOf = (request: Request) => {
    const id = memberOf(request)
    if (!state.members.members.some(member => member.id === id && markers.includes(member.account)))
      refuse(422, 30208, 'no marker')
    return id
  }
  // An attempt without `submitTime` counts as missing, so a running exam cannot be marked.
  const paper = (id: unknown) =>
    state.exam.attempts.find(attempt => attempt.id === String(id) && attempt.submitTime) ??
    refuse(422, 30126, 'no such paper')

  // A lost claim is reported through `isMine` rather than refused, so each route words its own
  // answer.
  function read(request: Request) {
    const marker = markerOf(request)
    const attempt = paper(request.body.examRecordId)
    const exam = findExam(state, attempt.examId)
    const marks = JSON.parse(String(request.body.answerRecords || '[]')) as { questionId: string; score: string }[]
    for (const { questionId, score } of marks) {
      const question =
        leaves(exam.questions).find(({ id }) => id === questionId) ?? refuse(422, 30204, 'no such question')
      // Negated so that NaN fails too. Scores are hundredths: of a 20 point question, 2000 passes
      // and 2001 does not.
      if (!(Number(score) >= 0 && Number(score) <= question.score)) refuse(422, 30205, 'mark out of range')
    }
    return { attempt, exam, marks, isMine: !attempt.isMarked && attempt.marker === marker }
  }

  api.get(`/${activityAPI.exam_mark_paper}`, (request, response) => {
    const marker = markerOf(request)
    const attempt = paper(request.query.examRecordId)
    if (attempt.isMarked) refuse(422, 30207, 'marked already')
    if (attempt.marker && attempt.marker !== marker) refuse(422, 30210, 'another marker has it')
    attempt.marker = marker
    response.json({
      ...paperOf(findExam(state, attempt.examId), attempt, 'marking', state.exam.now()),
      markPaperRecord: attempt.keptMarks && { answerRecords: attempt.keptMarks },
    })
  })
  api.post(`/${activityAPI.mark_paper_record}`, (request, response) => {
    const { attempt, isMine } = read(request)
    // Stays the raw string, since opening the paper hands it back unparsed.
    if (isMine) attempt.keptMarks = request.body.answerRecords
    // Kept marks are taken without a word.
    response.json(isMine ? {} : { msg: 0 })
  })
  api.post(`/${activityAPI.submitMark}`, (request, response) => {
    const { attempt, exam, marks, isMine } = read(request)
    if (isMine) {
      for (const { questionId, score } of marks) attempt.marks[questionId] = Number(score)
      // While `totalOf` gives null the paper stays unmarked, and with the claim cleared another
      // marker can open it.
      attempt.isMarked = totalOf(exam, attempt) !== null
      attempt.marker = undefined
    }
    response.json({ msg: Number(isMine) })
  })
  api.post(`/${activityAPI.removeMark}`, (request, response) => {
    const marker = markerOf(request)
    const attempt = paper(request.body.examRecordId)
    // Somebody else's claim stays untouched, though the answer is the same.
    if (attempt.marker === marker) attempt.marker = undefined
    response.json({ result: 1 })
  })
}
