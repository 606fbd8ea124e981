/*
 * Gives the first twelve people below one director an attempt at the same exam, so that a team has
 * mixed results to show. The subordinates and the exam must exist beforehand.
 */
import type { PlatformState } from '../../platform'
import { findExam } from '../exam'
import { leaves, newAttempt } from '../exam/attempts'

const day = 86_400_000

/** What colleagues in the branches have done with an exam: some passed, some failed, some sit over it. */
export function seedExams(state: PlatformState, now: number) {
  const director = state.members.members.find(({ account }) => account === 'wangqiang')!.id
  const exam = findExam(state, 'exam-food')
  state.subordinates[director].slice(0, 12).forEach(({ id }, index) => {
    // Indexes 5 and 11 stay open, begun a minute ago.
    const isOpen = index % 6 === 5
    const attempt = newAttempt(String(63_000 + index), exam, id, isOpen ? now - 60_000 : now - ((1 + index) * day) / 2)
    if (!isOpen) {
      // Indexes 2 and 8 get 40 percent of each question's score, the other finished ones 90.
      const share = index % 3 === 2 ? 0.4 : 0.9
      Object.assign(attempt, {
        submitTime: attempt.startTime + 15 * 60_000,
        submitDetailType: 1,
        isMarked: true,
        marks: Object.fromEntries(leaves(exam.questions).map(({ id, score }) => [id, score * share])),
      })
    }
    state.exam.attempts.push(attempt)
  })
}
