/*
 * Keeps the coach's state and the rules for reading it: who may practise a project, which answers
 * count and whether they are right. Answers are stored without a mark; it is worked out whenever
 * it is needed, and markedAt only says from when it may be seen. The seed fills in past practice
 * for the first members, so that lists, reports and the ranking have something to show.
 */
import type { PlatformState, Request } from '../../platform'
import { memberOf, refuse } from '../../platform'
import { questions, type BankQuestion } from './bank'
import { mark } from './marking'
import { largeProject, makeProjects, nodes, questionsOf, type StoredNode, type StoredProject } from './projects'

export interface Run {
  id: string
  memberId: string
  projectId: string
  type: string
  nodeId?: string
  /**
   * The order is fixed when the run begins, since clients ask for questions by their place in it.
   */
  questionIds: string[]
  isClosed?: boolean
}
export interface Given {
  id: string
  runId: string
  memberId: string
  projectId: string
  questionId: string
  /**
   * Option names joined by commas, such as "0,2", or the text of an essay.
   */
  answer: string
  /** An essay is marked from then on. */ markedAt: number
}
export interface StoredReport {
  text: string
  /**
   * May lie in the future, which means that the report is still being written.
   */
  createTime: number
}

export interface CoachState {
  isOn: boolean
  projects: StoredProject[]
  nodes: StoredNode[]
  runs: Run[]
  answers: Given[]
  /** Reports by "member/project". */
  reports: Record<string, StoredReport>
  /** Wrong answers that are still to be practised, by run. */
  wrongRuns: Record<string, string[]>
  /** Ms that the AI takes for an essay, and for a report. */
  markingTime: number
  writingTime: number
  feedback: {
    memberId: string
    questionId: string
    projectId: string
    bankId: string
    content: string
    sendKey?: string
  }[]
}

declare module '../../platform' {
  interface PlatformState {
    coach: CoachState
  }
}

export const questionOf = (id: string): BankQuestion =>
  questions.find(question => question.id === id) ?? refuse(404, 860156, 'no such question')

export const isRight = ({ questionId, answer }: Given) => mark(questionOf(questionId), answer).isRight

/** What a member has answered last to each question of a project. */
export function lastAnswers({ coach }: PlatformState, memberId: string, projectId: string, now = Date.now()) {
  // Answers are stored in the order given, so a later one replaces an earlier one to the same
  // question. An essay still being marked is skipped, and until then the earlier answer counts.
  const last = new Map<string, Given>()
  for (const given of coach.answers)
    if (given.memberId === memberId && given.projectId === projectId && given.markedAt <= now)
      last.set(given.questionId, given)
  return [...last.values()]
}

/** The project, for those who may practise it. */
export function projectFor(state: PlatformState, request: Request, id: unknown): StoredProject {
  const memberId = memberOf(request)
  // An unknown project gives 404, and one for other organisations 403.
  const project = state.coach.projects.find(one => one.id === String(id)) ?? refuse(404, 860022, 'no such project')
  return isFor(state, project, memberId) ? project : refuse(403, 860014, 'not for this member')
}

export function isFor(state: PlatformState, { audience }: StoredProject, memberId: string) {
  // The member has to be in the list; an unknown id throws here.
  const { organizationId } = state.members.members.find(({ id }) => id === memberId)!
  return !audience || audience.includes(organizationId)
}

/** Colleagues who have practised before: some much, some little, each with mistakes of their own. */
export function seedCoach({ members: { members } }: PlatformState): CoachState {
  const now = Date.now()
  const projects = makeProjects(now)
  const runs: Run[] = []
  const answers: Given[] = []
  members.forEach(({ id: memberId }, position) => {
    // The first member gets three projects. The next seven get from 20 down to 8 questions of the
    // large one and from 7 down to 1 of 7853; the rest have never practised. A count above the
    // number of questions, such as 99, takes them all.
    const wanted =
      position === 0
        ? ([
            [largeProject, 9],
            ['7853', 99],
            ['7880', 4],
          ] as const)
        : position < 8
          ? ([
              [largeProject, 22 - position * 2],
              ['7853', 8 - position],
            ] as const)
          : []
    for (const [projectId, count] of wanted) {
      const questionIds = questionsOf(projects.find(({ id }) => id === projectId)!)
        .slice(0, Math.max(1, count))
        .map(({ id }) => id)
      // Seeded runs are closed, so a member who starts practising gets a new run instead of
      // resuming one of these.
      const run = { id: `seeded-${position}-${projectId}`, memberId, projectId, type: '1', questionIds, isClosed: true }
      runs.push(run)
      questionIds.forEach((questionId, index) => {
        const { attrs, type, keywords = [] } = questionOf(questionId)
        const correct = attrs
          .filter(option => option.type === 0)
          .map(({ name }) => name)
          .join(',')
        // Every fourth answer is wrong, shifted by the member's position. The first member errs at
        // index 1 and 5 of nine questions, so 7 are right, or 78 percent.
        const isMistake = index % 4 === (position + 1) % 4
        // Each answer has to come out of mark as intended: a right essay names all the keywords
        // and is long enough, a wrong one names none, and a wrong choice picks the first wrong
        // option.
        const answer =
          type === 5
            ? isMistake
              ? '您慢走，欢迎下次再来。'
              : `我会先${keywords.join('，然后')}，并记录下来，第二天跟进。`
            : isMistake
              ? attrs.find(option => option.type !== 0)!.name
              : correct
        answers.push({
          id: `${run.id}-${index}`,
          runId: run.id,
          memberId,
          projectId,
          questionId,
          answer,
          markedAt: now - 86_400_000,
        })
      })
    }
  })
  // The markingTime is shorter than the five seconds a marking request waits, so by default an
  // essay's mark arrives in one request.
  return {
    isOn: true,
    projects,
    nodes,
    runs,
    answers,
    reports: {},
    wrongRuns: {},
    markingTime: 2000,
    writingTime: 8000,
    feedback: [],
  }
}
