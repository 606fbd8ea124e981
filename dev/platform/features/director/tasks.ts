/*
 * Turns what a director has assigned, together with the packages they have sent, into task records
 * for each team member and one summary per task. teamTasks is the way in: describe reads the
 * task's own name, times and status, isMeant picks the people, and memberState adds where each of
 * them stands. The kind of a task is its businessType, and the same number decides the branch in
 * each of these steps, so a new kind has to be handled in all of them. summary then uses isBehind
 * and isThrough to choose whose state stands for the team. Nothing is stored here: states are
 * worked out from the other features' data whenever tasks are asked for.
 */
import type { TaskRecord } from '../../../../src/apis/director'
import type { PlatformState } from '../../platform'
import { assessmentFor } from '../classes/progress'
import { findClass } from '../classes'
import { findCourse, sectionsOf } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { findExam } from '../exam'
import { totalOf } from '../exam/attempts'
import { ownAttempts } from '../exam/records'
import { packagesOf } from '../learningPackages'
import { peopleBelow, type Person } from '../learningPackages/people'
import { packageProgress } from '../learningPackages/progress'
import { findLive, isNewer, liveStatus } from '../lives'
import { subjectProgress } from '../subjects/progress'

/** What a director has given the team to learn. Without an end it stays open. */
export interface Assignment {
  id: string
  businessType: number
  businessId: string
  startTime: number
  endTime?: number
}
/**
 * The part of a record that depends on the member. Each kind of task fills only its own status
 * field, so a missing field means "not of this kind" and isBehind and isThrough put defaults in
 * its place.
 */
type State = Pick<
  TaskRecord,
  'finishStatus' | 'showStatus' | 'status' | 'outerStatus' | 'ifJoin' | 'examRegist' | 'lastStudyTime'
>

/**
 * Gives 2 once the end has passed and 1 before that. A task without an end stays at 1.
 */
const plainStatus = (endTime?: number) => (endTime && endTime < Date.now() ? 2 : 1)

/**
 * The latest moment of study, in ms: each piece counts up to its end, so one that began at
 * 1,000,000 and lasted 30 seconds yields 1,030,000. Current progress and former records are
 * weighed together.
 */
function lastStudy(state: PlatformState, courseId: string, memberId: string) {
  const course = findCourse(state, courseId)
  const pieces = sectionsOf(course)
    .flatMap(({ id }) => state.courseStudy.progress.get(`${memberId}/${id}`)?.counted ?? [])
    .map(({ from, seconds }) => from + seconds * 1000)
  const former = state.learningRecords
    .filter(record => record.memberId === memberId && record.courseId === courseId)
    .map(({ at, seconds }) => at + seconds * 1000)
  const all = [...pieces, ...former]
  // Math.max of an empty list is -Infinity, so a member who never studied gets undefined instead.
  return all.length ? Math.max(...all) : undefined
}

/**
 * Checks run from "not begun" to "judged", and the first that fits wins. Without an attempt, 1
 * means a sign-up that waits for its audit and 2 any other case; 3 is a running attempt, even when
 * earlier ones were finished.
 */
function examState(state: PlatformState, examId: string, memberId: string): State {
  const exam = findExam(state, examId)
  const attempts = ownAttempts(state, exam, memberId)
  if (!attempts.length)
    return {
      showStatus: state.exam.signUps.some(one => one.examId === examId && one.memberId === memberId && one.status === 1)
        ? 1
        : 2,
    }
  if (attempts.some(({ submitTime }) => !submitTime)) return { showStatus: 3 }
  const scores = attempts.map(attempt => totalOf(exam, attempt))
  // An attempt that is still to be read counts as 0 here, so the top score can only be too low. A
  // pass is therefore certain even while another attempt waits for its marker.
  const top = Math.max(...scores.map(score => score ?? 0))
  const isPassed = top >= exam.passScore
  // Must come before the final verdict: a member who hasn't passed may still do so through the
  // unread paper, so they get 4 and not 5.
  if (!isPassed && scores.includes(null)) return { showStatus: 4 }
  // Credit goes out in hundredths: an exam worth 2 gives 200 when passed and 0 otherwise.
  return { showStatus: isPassed ? 6 : 5, examRegist: { topScore: top, credit: isPassed ? exam.credit * 100 : 0 } }
}

/** How a member stands: counted where it is done. */
function memberState(state: PlatformState, { businessType, businessId }: Assignment, memberId: string): State {
  // Kinds without a case, such as the lives given as 6 and 12, leave the switch and are settled by
  // the visits below.
  switch (businessType) {
    case 1:
      return {
        finishStatus: courseFinish(state, findCourse(state, businessId), memberId),
        lastStudyTime: lastStudy(state, businessId, memberId),
      }
    case 2:
      return { finishStatus: subjectProgress(state, businessId, memberId).finishStatus }
    case 3:
    case 7:
      return examState(state, businessId, memberId)
    case 4:
      return {
        status: Number(
          state.research.records.some(
            record => record.memberId === memberId && record.questionnaireId === businessId && record.submitTime,
          ),
        ),
      }
    case 5:
      return { outerStatus: assessmentFor(state, businessId, memberId).userLevel?.level ? 3 : 1 }
    case 8:
      // Translates the package's finishStatus by position: 0 becomes 2, 1 stays 1 and 2 becomes 3,
      // the value that isThrough takes for done.
      return {
        outerStatus: [2, 1, 3][
          packageProgress(
            state,
            state.learningPackages.find(({ id }) => id === businessId)!,
            memberId,
          ).finishStatus
        ],
      }
  }
  const joined = state.liveVisits.plays.some(play => play.memberId === memberId && play.liveId === businessId)
  return { outerStatus: joined ? 3 : 1, ifJoin: Number(joined) }
}

type Described = Pick<
  TaskRecord,
  'name' | 'taskStatus' | 'startTime' | 'endTime' | 'credit' | 'passScore' | 'paperClass'
>
function describe(state: PlatformState, { businessType, businessId, startTime, endTime }: Assignment): Described {
  // Only courses and subjects use the assignment's own times. The other kinds bring theirs along,
  // which is why the inner names shadow the outer ones.
  const timed = { startTime, endTime, taskStatus: plainStatus(endTime) }
  const now = Date.now()
  switch (businessType) {
    case 1:
      return { name: findCourse(state, businessId).name, ...timed }
    case 2:
      return { name: state.subjects.subjects.find(({ id }) => id === businessId)!.name ?? '', ...timed }
    case 3:
    case 7: {
      const { name, startTime, endTime, isClosed, credit, passScore, questions } = findExam(state, businessId)
      // 6 is closed or over, 3 not begun, 5 running. Closing is tested first, so a closed exam is
      // 6 even within its time. isBehind relies on the 5.
      return {
        name,
        startTime,
        endTime,
        taskStatus: isClosed || endTime < now ? 6 : startTime > now ? 3 : 5,
        credit: credit * 100,
        passScore: passScore / 100,
        paperClass: { totalScore: questions.reduce((sum, { score }) => sum + score, 0) },
      }
    }
    case 4: {
      const { name, startTime, endTime } = state.research.questionnaires.find(({ id }) => id === businessId)!
      // Here 4 is over, 2 not begun and 3 running; the numbers differ from those of exams, so they
      // can't be compared across kinds.
      return { name, startTime, endTime, taskStatus: endTime < now ? 4 : startTime > now ? 2 : 3 }
    }
    case 5: {
      const { className: name, startTime, endTime, status: taskStatus } = findClass(state, businessId)
      return { name, startTime, endTime, taskStatus }
    }
    case 8: {
      const { name, publishTime, finishTime } = state.learningPackages.find(({ id }) => id === businessId)!
      return { name, startTime: publishTime, endTime: finishTime, taskStatus: plainStatus(finishTime) }
    }
  }
  const live = findLive(state, businessId)
  return { name: live.subject, startTime: live.startTime, endTime: live.endTime, taskStatus: liveStatus(live) - 1 }
}

/** Classes, packages and some exams are meant for a few; all else is for everybody. */
function isMeant(state: PlatformState, { businessType, businessId }: Assignment, memberId: string) {
  // Trainees count only with status 2; any other entry for the class leaves the member out.
  if (businessType === 5)
    return state.classWork.trainees.some(
      trainee => trainee.classId === businessId && trainee.memberId === memberId && trainee.status === 2,
    )
  return businessType !== 8 || packagesOf(state, memberId).some(({ id }) => id === businessId)
}

export function makeAssignments(state: PlatformState, now: number): Assignment[] {
  const day = 86_400_000
  const courses = state.resources.courses.filter(({ subjectType }) => subjectType === undefined)
  const live = (newer: boolean) => state.lives.find(live => isNewer(live) === newer && live.endTime > now)!.id
  // The third value is the number of days until the end, and a negative one lies in the past. The
  // exam ids must exist among the seeded exams, as findExam refuses an unknown one.
  const given: [kind: number, businessId: string, endsIn?: number][] = [
    [1, courses[0].id, 10],
    [1, courses[1].id],
    [1, courses[3].id, -2],
    [2, state.subjects.subjects.find(({ subjectType }) => !subjectType)!.id, 25],
    [3, 'exam-food'],
    [7, 'exam-personal'],
    [3, 'exam-early'],
    [3, 'exam-over'],
    [4, state.research.questionnaires[0].id],
    [5, state.classes[0].id],
    [5, state.classes[1].id],
    [6, live(false)],
    [12, live(true)],
  ]
  // Each entry starts a day earlier than the one before. The third one, at index 2, began 7 days
  // ago and with -2 ended 2 days ago. Without endsIn the end stays undefined.
  return given.map(([businessType, businessId, endsIn], index) => ({
    id: String(5400 + index),
    businessType,
    businessId,
    startTime: now - (5 + index) * day,
    endTime: endsIn && now + endsIn * day,
  }))
}

export interface TeamTask {
  task: TaskRecord
  members: TaskRecord[]
}

/** Who may still be reminded: the task is open, and the member isn't through. */
export function isBehind({
  businessType,
  endTime,
  taskStatus,
  finishStatus = 0,
  showStatus = 0,
  status,
  outerStatus = 0,
}: TaskRecord) {
  const isOpen = !endTime || endTime >= Date.now()
  switch (businessType) {
    case 1:
    case 2:
      return isOpen && finishStatus < 2
    case 8:
      return isOpen && [1, 2].includes(outerStatus)
    case 3:
    case 7:
      // An exam's own taskStatus decides, not the end time. Sign-ups waiting for their audit (1)
      // and papers waiting for a marker (4) are left out, since the member can do nothing about
      // them.
      return taskStatus === 5 && [2, 3].includes(showStatus)
    case 4:
      return taskStatus === 3 && !status
    case 5:
      return taskStatus === 5 && outerStatus < 3
  }
  // For lives, a missing taskStatus counts as 2 and so as no longer open.
  return (taskStatus ?? 2) < 2 && outerStatus !== 3
}

/** Done, whatever became of it. */
export const isThrough = ({ businessType, finishStatus = 0, showStatus = 0, status, outerStatus = 0 }: TaskRecord) =>
  businessType < 3
    ? finishStatus >= 2
    : businessType === 3 || businessType === 7
      ? showStatus >= 4
      : businessType === 4
        ? status === 1
        : outerStatus >= 3

/** All tasks of a director's team, with each member's state. */
export function teamTasks(
  state: PlatformState,
  directorId: string,
  people: Person[] = peopleBelow(state, directorId),
): TeamTask[] {
  // The prefix "p" keeps package ids apart from the plain numbers of the assignments.
  const packages = state.learningPackages
    .filter(({ senderId, status }) => senderId === directorId && status === 2)
    .map((one): Assignment => ({ id: `p${one.id}`, businessType: 8, businessId: one.id, startTime: one.publishTime! }))
  return [...packages, ...state.director.assignments].flatMap(assignment => {
    const { id, businessType, businessId } = assignment
    const task: TaskRecord = { id, businessType, businessId, ...describe(state, assignment) }
    // The member's state is spread after the task and would win over a field of the same name.
    const members = people
      .filter(person => isMeant(state, assignment, person.id))
      .map((person): TaskRecord => ({
        ...task,
        ...memberState(state, assignment, person.id),
        memberId: person.id,
        memberName: person.name,
      }))
    // flatMap drops the empty list, so a task that is meant for nobody in the team disappears.
    // summary depends on this when it falls back to the first member.
    return members.length ? { task, members } : []
  })
}

/** A task as the whole team stands with it: in the state of the first who is behind. */
export function summary({ task, members }: TeamTask): TaskRecord {
  const behind = members.filter(isBehind)
  // What belongs to one person is taken out, so that the team's record doesn't carry it. If nobody
  // is behind, the first who isn't through stands for the team, and after that simply the first.
  const {
    memberId: _id,
    memberName: _name,
    lastStudyTime: _time,
    examRegist: _result,
    ...state
  } = behind[0] ?? members.find(one => !isThrough(one)) ?? members[0]
  // finishNum and openMemberIds needn't add up to memberNum: a member who waits for an audit is in
  // neither.
  return {
    ...task,
    ...state,
    memberNum: members.length,
    finishNum: members.filter(isThrough).length,
    openMemberIds: behind.map(({ memberId }) => memberId!),
  }
}
