/*
 * Shapes stored exams and attempts into the answers that members and markers receive, without
 * changing either. `attemptRecord` sums up one attempt, `basicRecord` builds the detail page
 * around it, and `paperOf` sends a whole paper. For a paper, each question goes through
 * `paperQuestion`, which calls itself for sub-questions. The `View` handed down all the way
 * decides, together with the exam's `showAnswerRule`, whether right answers and scores are
 * included.
 */
import type { PlatformState } from '../../platform'
import { isAnswered, leaves, scoreOf, totalOf, type Attempt } from './attempts'
import type { Exam } from './exams'
import type { BankQuestion } from './questions'

/**
 * 1 is still running, 3 is submitted but not fully marked, 6 is marked.
 */
const statusOf = ({ submitTime, isMarked }: Attempt) => (!submitTime ? 1 : isMarked ? 6 : 3)

/**
 * Keeps the order of the stored attempts; `basicRecord` relies on it when it takes the last one as
 * the latest.
 */
export const ownAttempts = ({ exam: { attempts } }: PlatformState, { id }: Exam, memberId: string) =>
  attempts.filter(attempt => attempt.examId === id && attempt.memberId === memberId)

/** What a member hears of one attempt. */
export function attemptRecord(exam: Exam, attempt: Attempt) {
  const { id, startTime, endTime, submitTime } = attempt
  // The score is null while the attempt runs, and stays null after it under rule -1, whatever the
  // total is.
  return {
    id,
    startTime,
    endTime,
    submitTime,
    status: statusOf(attempt),
    isFinished: Boolean(submitTime),
    isReset: false,
    score: submitTime && exam.showAnswerRule !== -1 ? totalOf(exam, attempt) : null,
  }
}

/** What the detail page tells a member of an exam. */
export function basicRecord(state: PlatformState, exam: Exam, memberId: string, now: number) {
  const attempts = ownAttempts(state, exam, memberId)
  const last = attempts[attempts.length - 1]
  // Filtering first gives a new array, so sorting leaves the state in its order. An attempt
  // without a total counts as -1, below a real 0: totals of 5250, null and 8600 put 8600 first.
  // With nothing submitted this is undefined.
  const top = attempts
    .filter(({ submitTime }) => submitTime)
    .sort((one, other) => (totalOf(exam, other) ?? -1) - (totalOf(exam, one) ?? -1))[0]
  const signUp = state.exam.signUps.find(entry => entry.examId === exam.id && entry.memberId === memberId)
  const {
    id,
    name,
    coverIdPath,
    examNotes,
    startTime,
    endTime,
    duration,
    clientType,
    allowExamTimes,
    passScore,
    paperViewRule,
    showAnswerRule,
    unifiedSubmitTime,
    switchTimes,
    joinNumber,
    credit,
  } = exam
  // `face` is spread late and so overrides fields of the same name above it, but not the two
  // below. For `status`, being closed wins over the clock, and an exam whose `endTime` equals
  // `now` still gets 1.
  return {
    id,
    name,
    coverIdPath,
    startTime,
    endTime,
    clientType,
    allowExamTimes,
    paperViewRule,
    // Only some servers tell more than what the state of an exam follows from.
    ...(!exam.isTerse && {
      examNotes,
      duration,
      passScore,
      showAnswerRule,
      unifiedSubmitTime,
      switchTimes,
      joinNumber,
      credit,
      currentTime: now,
      totalScore: exam.questions.reduce((sum, { score }) => sum + score, 0),
      questionNum: exam.questions.length,
    }),
    status: exam.isClosed ? 3 : endTime < now ? 2 : 1,
    topic: exam.topics.map((_topic, index) => ({ topicId: `${id}-topic-${index}` })),
    isSetAccessSecret: Boolean(exam.accessSecret),
    isSetPersonalCode: Boolean(exam.personalCodes),
    needSignUp: Boolean(exam.signUp),
    needFillOutInfo: Boolean(exam.signUp?.needsForm),
    applicantNeedAudit: Boolean(exam.signUp?.needsAudit),
    // Without a sign-up there is no record, or an empty one.
    signUp: signUp
      ? { id: signUp.id, status: signUp.status }
      : exam.signUp && !exam.signUp.needsForm
        ? { id: null }
        : undefined,
    ...exam.face,
    examedTimes: attempts.length,
    examRecord: last && { ...attemptRecord(exam, last), topScoreRecordId: top?.id },
  }
}

/**
 * `marking` shows right answers and scores regardless of the exam's rule, `finished` follows the
 * rule, and `answering` shows neither.
 */
type View = 'answering' | 'finished' | 'marking'

/** Right options leave the server only when the exam's rule or the marker's task allows it. */
const showsRight = ({ showAnswerRule }: Exam, view: View, type: number) =>
  view === 'marking' ||
  (view === 'finished' && ([1, 2].includes(showAnswerRule) || (type === 3 && showAnswerRule === 10)))

/**
 * `name` is the position in the list as sent, counted from 0, not a text.
 */
function optionsOf(exam: Exam, { type, options, answer, id }: BankQuestion, view: View) {
  const shown = showsRight(exam, view, type)
  // The copy matters because `sort` works in place, and the stored order is the right one, from
  // which `rightSort` is built.
  if (type === 8) {
    // Never in the right order: that would be the answer.
    return [...options]
      .sort((one, other) => one.value.localeCompare(other.value))
      .map(({ id, value }, name) => ({ id, value, name }))
  }
  // Here `type` is 0 for right and 1 for wrong. When right answers are hidden the key is left out
  // altogether, so its absence tells nothing about the option.
  if (options.length)
    return options.map(({ id, value, isRight }, name) => ({ id, value, name, ...(shown && { type: isRight ? 0 : 1 }) }))
  // Questions without options carry their answer as one made-up right option. A false statement
  // has the string "0", which is truthy, so it is sent like the others.
  return shown && answer ? [{ id: `${id}-right`, value: answer, name: 0, type: 0 }] : []
}

/**
 * Gives undefined for an unanswered question, which makes `paperQuestion` leave out
 * `answerRecord`.
 */
export function answerOf(attempt: Attempt, question: BankQuestion) {
  const given = attempt.answers[question.id]
  if (!isAnswered(given)) return
  return { questionId: question.id, ...given, questionCopy: { type: question.type } }
}

/** Markers get the score that stands in the record: 0 as long as nobody has read an essay. */
const unread = (view: View, { type }: BankQuestion) => (view === 'marking' && type === 5 ? 0 : null)

/**
 * `index` starts again at 0 for the parts of a composite question, so their `order` runs from 1
 * within it.
 */
function paperQuestion(exam: Exam, attempt: Attempt, question: BankQuestion, index: number, view: View): object {
  const answer = answerOf(attempt, question)
  const score = scoreOf(attempt, question)
  const showsScore = view === 'marking' || (view === 'finished' && exam.showAnswerRule !== -1)
  // While answering, no `answerRecord` is sent even if answers are stored. `isRight` means more
  // than 0 points, so 1200 of 2000 gives 1. An unread essay reaches the marker with score 0 but
  // `isRight` null, which tells it apart from an essay marked 0.
  return {
    id: question.id,
    type: question.type,
    score: question.score,
    content: question.content,
    order: index + 1,
    keyIndex: index + 1,
    parsing: view === 'finished' && showsRight(exam, view, question.type) ? question.parsing : '',
    questionAttrCopys: optionsOf(exam, question, view),
    ...(question.type === 8 && showsRight(exam, view, 8) && { rightSort: question.options.map(({ id }) => id).join() }),
    ...(answer &&
      view !== 'answering' && {
        answerRecord: {
          id: `${attempt.id}-${question.id}`,
          ...answer,
          ...(showsScore && {
            score: score ?? unread(view, question),
            isRight: score === null ? null : Number(score > 0),
          }),
        },
      }),
    subs: question.subs.map((sub, at) => paperQuestion(exam, attempt, sub, at, view)),
  }
}

/**
 * Questions without a score yet add 0, so a marker sees a number even while the paper is
 * unfinished.
 */
const pointsSoFar = (exam: Exam, attempt: Attempt) =>
  leaves(exam.questions).reduce((sum, question) => sum + (scoreOf(attempt, question) ?? 0), 0)

/**
 * `now` is passed in and goes out as `currentTime` beside the attempt's `endTime`, so both come
 * from the server's side.
 */
export function paperOf(exam: Exam, attempt: Attempt, view: View, now: number) {
  const {
    id,
    name,
    duration,
    showAnswerRule,
    paperShowRule,
    paperSortRule,
    examNotes,
    unifiedSubmitTime,
    errorAnalysisOpen,
    face,
  } = exam
  return {
    id,
    name,
    duration,
    showAnswerRule,
    paperShowRule,
    paperSortRule,
    examNotes,
    errorAnalysisOpen: Boolean(errorAnalysisOpen),
    ...face,
    examDetail: { unifiedSubmitTime },
    examRecord: {
      id: attempt.id,
      endTime: attempt.endTime,
      score: view === 'marking' ? pointsSoFar(exam, attempt) : attemptRecord(exam, attempt).score,
      currentTime: now,
      switchTimes: exam.switchTimes,
      orderContent: attempt.order && JSON.stringify(attempt.order),
      ...(face && { examFaceStatistics: { count: attempt.faces.count, ...attempt.faces.told } }),
    },
    paper: {
      id: `${id}-paper`,
      questions: exam.questions.map((question, index) => paperQuestion(exam, attempt, question, index, view)),
    },
  }
}

/** Short ids leave as numbers. */
export const shortIds = (value: object): unknown =>
  JSON.parse(JSON.stringify(value), (key, field) =>
    /(^id|Id)$/.test(key) && typeof field === 'string' && /^[1-9]\d{0,14}$/.test(field) ? Number(field) : field,
  )
