/*
 * Lets the staff of a class publish a vote and change it while nobody has answered. Both routes
 * check the caller through staffed and the content through written, then store the result in
 * state.classLife.votes. Changing is narrower than publishing: only the publisher may do it.
 */
import { classTeacherAPI } from '../../../../src/api/classTeacher'
import type { WrittenVote } from '../../../../src/apis/center/teacher'
import { memberOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { findClass } from '.'
import { needStaff } from './people'
import { once } from './once'

/** Votes are kept with what trainees do together; lecturers and teachers of a class run them. */
export function voteRoutes(api: Router, state: PlatformState) {
  function written(vote: WrittenVote) {
    const questions = vote.dimensions?.[0]?.questions ?? []
    // At least one question, each with text and two or more options, none blank. Only the first
    // dimension is read.
    const isWhole =
      vote.name?.trim() &&
      questions.length &&
      questions.every(
        ({ content, questionAttrs }) =>
          content.trim() && questionAttrs.length > 1 && questionAttrs.every(({ value }) => value.trim()),
      )
    // Negated so that a missing end time is refused too.
    if (!isWhole || !(vote.endTime > state.exam.now())) refuse(400, 400, 'incomplete')
    return {
      name: vote.name,
      endTime: vote.endTime,
      questions: questions.map((question, index) => ({ id: String(index + 1), ...question })),
    }
  }
  const staffed = (request: Request, classId: unknown) => {
    const found = findClass(state, classId)
    needStaff(state, request, found)
    return found
  }

  api.post(`/${classTeacherAPI.vote}`, (request, response) => {
    const { id: classId, status } = staffed(request, request.body.classId)
    if (status > 5) refuse(422, 30332, 'the class has ended')
    const { votes } = state.classLife
    response.json({
      id: once(state, request, () => {
        const id = String(Math.max(8770, ...votes.map(({ id }) => Number(id))) + 1)
        // written runs before unshift, so a refused vote is never stored. Newest stands first.
        votes.unshift({ id, classId, publisherId: memberOf(request), ...written(request.body), answers: new Map() })
        return id
      }),
    })
  })
  api.put(`/${classTeacherAPI.vote}:id`, (request, response) => {
    const vote = state.classLife.votes.find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such vote')
    staffed(request, vote.classId)
    if (vote.publisherId !== memberOf(request)) refuse(403, 30303, 'of somebody else')
    // Answers refer to the questions as they were, so these are fixed from the first one on.
    if (vote.answers.size) refuse(422, 30334, 'somebody has voted')
    Object.assign(vote, written(request.body))
    response.json({ id: vote.id })
  })
}
