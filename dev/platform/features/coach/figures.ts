/*
 * Works out a member's figures for a project: progress, list rows, details, mastery by point and
 * the written report. All of them start from the last marked answer to each question, and right or
 * wrong is judged anew on each call. Nothing is stored here, so the figures follow the answers at
 * once.
 */
import type { MasteryNode, ProjectInfo } from '../../../../src/apis/coach'
import type { PlatformState } from '../../platform'
import { nodesOf, questionsBelow, questionsOf, type StoredProject } from './projects'
import { isRight, lastAnswers } from './state'

/**
 * A whole of zero gives 0 instead of NaN; 2 of 3 gives 67.
 */
const percent = (part: number, whole: number) => (whole ? Math.round((100 * part) / whole) : 0)
/**
 * Without answers, or below 50, the degree is 1; from 50 to 79 it is 2, and from 80 it is 3.
 */
const degree = (accuracy: number, answered: number) => (!answered || accuracy < 50 ? 1 : accuracy < 80 ? 2 : 3)

/**
 * An essay still being marked is missing from answered, while total counts every question of the
 * project.
 */
export function progressOf(state: PlatformState, project: StoredProject, memberId: string) {
  const answered = lastAnswers(state, memberId, project.id)
  const right = answered.filter(isRight).length
  return { answered, right, total: questionsOf(project).length }
}

export const listed = (state: PlatformState, project: StoredProject, memberId: string) => {
  const { answered, total } = progressOf(state, project, memberId)
  const { id, name, coverPath, endTime } = project
  return {
    id,
    name,
    coverPath,
    endTime,
    status: endTime > Date.now() ? 1 : 2,
    isMe: answered.length ? 1 : 2,
    isFinish: answered.length === total ? 1 : 0,
  }
}

export function infoOf(state: PlatformState, project: StoredProject, memberId: string): ProjectInfo {
  const { answered, right, total } = progressOf(state, project, memberId)
  const accuracy = percent(right, answered.length)
  // With 8 answered and 6 right, errorCount is 2, the accuracy 75 and the degree 2.
  return {
    ...listed(state, project, memberId),
    bankId: project.bankId,
    questionNumber: total,
    answerCount: answered.length,
    answerRightCount: right,
    errorCount: answered.length - right,
    questionAccuracy: accuracy,
    masteryDegree: degree(accuracy, answered.length),
  }
}

export function masteryOf(state: PlatformState, project: StoredProject, memberId: string): MasteryNode[] {
  const { answered } = progressOf(state, project, memberId)
  return nodesOf(project).map(({ guidance, ...node }) => {
    // A parent counts the questions of its descendants too, so adding up the rows of all points
    // would count questions more than once.
    const ids = questionsBelow(node.id).map(({ id }) => id)
    const own = answered.filter(({ questionId }) => ids.includes(questionId))
    const accuracy = percent(own.filter(isRight).length, own.length)
    return {
      ...node,
      parentId: node.parentId ?? '',
      guidanceFlag: guidance ? 1 : 0,
      questionCount: ids.length,
      answerCount: own.length,
      accuracy,
      masteryDegree: degree(accuracy, own.length),
    }
  })
}

/** What the AI writes about a member's practice. */
export function writeReport(state: PlatformState, project: StoredProject, memberId: string) {
  // Only points of levelType 2 with marked answers are named. Points of levelType 1 are left out
  // even if they hold questions themselves, as 7874 does.
  const points = masteryOf(state, project, memberId).filter(
    ({ answerCount, levelType, questionCount }) => answerCount && questionCount && levelType === 2,
  )
  const { answered, right, total } = progressOf(state, project, memberId)
  const line = ({ name, accuracy, answerCount }: MasteryNode) =>
    `- **${name}**：答对率 ${accuracy}%（已答 ${answerCount} 题）`
  const strong = points.filter(({ masteryDegree }) => masteryDegree === 3)
  const weak = points.filter(({ masteryDegree }) => masteryDegree !== 3)
  // A section whose condition fails leaves 0 or false in the list, which the filter drops before
  // joining.
  return [
    `### 总体情况\n\n共 ${total} 题，已答 ${answered.length} 题，答对 ${right} 题，正确率 ${percent(right, answered.length)}%。`,
    strong.length && `### 掌握较好\n\n${strong.map(line).join('\n')}`,
    weak.length && `### 需要加强\n\n${weak.map(line).join('\n')}\n\n建议先重读知识要点，再从错题本开始练习。`,
    answered.length < total && `### 下一步\n\n还有 ${total - answered.length} 题没有练习，建议每天练习 10 题。`,
  ]
    .filter(Boolean)
    .join('\n\n')
}
