/*
 * Works out how far a member has got with exams, tasks, surveys and assessments, whose results
 * live in other parts of the state. Each kind is reduced to the same finishStatus scale, and exams
 * add their score and number of submissions. Nothing is written here.
 */
import { SectionType, type Section } from '../../../../src/apis/course-study/types'
import type { PlatformState } from '../../platform'
import { totalOf } from '../exam/attempts'
import { ownAttempts } from '../exam/records'

/**
 * 0 is not begun, 1 begun but not submitted, 2 passed or done, 5 waiting for marking or review, 6
 * failed or sent back.
 */
type Standing = Pick<Section, 'topScore' | 'showAnswerRule' | 'examTimes'> & { finishStatus: 0 | 1 | 2 | 5 | 6 }

function examStanding(state: PlatformState, examId: string, memberId: string): Standing {
  const exam = state.exam.exams.find(({ id }) => id === examId)
  const attempts = exam ? ownAttempts(state, exam, memberId) : []
  const submitted = attempts.filter(({ submitTime }) => submitTime)
  // An unknown exam has no attempts and gives 0; attempts that were never submitted give 1.
  if (!exam || !submitted.length) return { finishStatus: attempts.length ? 1 : 0 }
  // An attempt without a total counts as -1, so a single marked one outranks it. With totals of
  // none and 55 and a pass score of 60, top is 55 and the status 6; status 5 needs all submitted
  // attempts to be unmarked.
  const top = Math.max(...submitted.map(attempt => totalOf(exam, attempt) ?? -1))
  return {
    finishStatus: top < 0 ? 5 : top >= exam.passScore ? 2 : 6,
    examTimes: submitted.length,
    topScore: top < 0 ? undefined : top,
    showAnswerRule: exam.showAnswerRule,
  }
}

/** A work passed, waits for its review, or came back. */
const works: Record<number, Standing['finishStatus'] | undefined> = { 1: 2, 3: 5, 4: 6 }

/** How a member stands with what isn't studied in a course, but answered or handed in elsewhere. Nothing for all other kinds. */
export function standingElsewhere(
  state: PlatformState,
  { sectionType, resourceId }: Pick<Section, 'sectionType' | 'resourceId'>,
  memberId: string,
): Standing | undefined {
  switch (sectionType) {
    case SectionType.exam:
      return examStanding(state, resourceId, memberId)
    case SectionType.task:
      // A missing work is looked up as 0, which `works` doesn't hold, so it ends as 0, like a work
      // in a status that isn't listed.
      return {
        finishStatus:
          works[
            state.homework.works.find(work => work.taskId === resourceId && work.memberId === memberId)?.finishStatus ??
              0
          ] ?? 0,
      }
    case SectionType.survey:
    case SectionType.assessment:
      return {
        finishStatus: state.research.records.some(
          record => record.questionnaireId === resourceId && record.memberId === memberId && record.submitTime,
        )
          ? 2
          : 0,
      }
  }
}
