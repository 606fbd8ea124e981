/*
 * Turns a class from its teacher's list into the short texts and the colour that go with it. The
 * status drives most of this: it picks the colour, the kind of time tip and the statistics to try.
 * getClassMessageView walks through those statistics, each of which returns the params of its text
 * or something falsy to be skipped. Time tips and backlog are worked out separately, from the
 * clock and from the waiting counts. Nothing is kept between calls, and wording comes from the
 * function that the caller passes in.
 */
import { clockNow } from '@packages/utils/clock'
import { dateFormat, daysFromNow, percentText } from './figures'
import type { StateColour } from '@packages/app/components/state-label/colours'

type Figure = number | undefined
/** A training class as its teacher's list has it. Times are milliseconds. */
export interface ManagedClass {
  id: string
  className?: string
  coverPath?: string
  classType?: number
  /**
   * 2 to 7 have a name, a colour and statistics. For other values the lookups give undefined, and
   * no figures or time tip are told.
   */
  status: number
  startTime: number
  endTime: number
  /**
   * Only 1 lets the sign-up dates be told.
   */
  isRegister?: number
  /**
   * Only 2 lets the arrivals be told, and only if there are trainees.
   */
  isReport?: number
  viewNumber?: Figure
  registerStartTime?: Figure
  registerEndTime?: Figure
  reportCount?: Figure
  totalClassSignNum?: Figure
  totalNeedSignNum?: Figure
  totalSubmitReportNum?: Figure
  totalNeedSubmitReportNum?: Figure
  studentTotalNum?: Figure
  /**
   * Missing counts like 0: the class is said to have no activities.
   */
  totalActivityNum?: Figure
  /**
   * Told even when it is 0 or missing, as a count of 0.
   */
  processActivityNum?: Figure
  /**
   * Only decides whether the completion rate is told. The rate itself is
   * studentFinishStartActivityNum over startActivityNum times studentTotalNum: 15 completions with
   * 2 activities and 10 trainees are 15 of 20.
   */
  finishActivityNum?: Figure
  startActivityNum?: Figure
  studentFinishStartActivityNum?: Figure
  assessmentStudentNum?: Figure
  excellentStudentNum?: Figure
  studentGraduationNum?: Figure
  /** In hundredths. */
  actualMoney?: Figure
  /** 10000 is 100 %. */
  satisfaction?: Figure
  /**
   * The cost needs it too: without a closing time actualMoney isn't told.
   */
  closeItemTime?: Figure
  waitAuditStudentNum?: Figure
  processAttendanceNum?: Figure
}

export const classStatus: Record<number, string | undefined> = {
  2: 'jux.train.practice.state1',
  3: 'jux.train.practice.state2',
  4: 'jux.train.practice.state3',
  5: 'jux.train.practice.state4',
  6: 'jux.train.practice.state5',
  7: 'jux.train.practice.state6',
}
export const classType: Record<number, string | undefined> = { 1: 'jux.course.from.02', 2: 'jux.train.type1.online' }
const colours: Record<number, StateColour | undefined> = {
  2: 'green',
  3: 'green',
  5: 'green',
  4: 'orange',
  6: 'orange',
  7: 'grey',
}
export const getColor = (status: number) => colours[status]

const date = (time: Figure) => dateFormat(time, 'Y.m.d')
/** The host's texts: those of a class stand under "centreStrings.classes". */
export type Texts = (key: string, params?: Record<string, string | number>) => string
type Params = Record<string, string | number | undefined>
/**
 * A part or whole that is 0 or missing gives undefined, so the text is left out instead of showing
 * 0 % or dividing by zero. 8 of 10 gives 80 %.
 */
const shareOf = (part: Figure, whole: Figure): Params | undefined =>
  part && whole ? { share: percentText(part, whole) } : undefined

/** Each gives the figures of its text, or none where there is nothing to tell. */
const statistics: Record<number, [text: string, figures: (row: ManagedClass) => Params | false | undefined | 0]> = {
  1: ['views', ({ viewNumber }) => viewNumber && { count: viewNumber }],
  2: ['signUpFrom', ({ isRegister, registerStartTime }) => isRegister === 1 && { date: date(registerStartTime) }],
  3: ['signUpUntil', ({ isRegister, registerEndTime }) => isRegister === 1 && { date: date(registerEndTime) }],
  4: [
    'arrived',
    ({ isReport, reportCount = 0, studentTotalNum }) =>
      isReport === 2 && studentTotalNum && { count: reportCount, all: studentTotalNum },
  ],
  5: [
    'signedIn',
    ({ totalClassSignNum = 0, totalNeedSignNum }) =>
      totalNeedSignNum && { count: totalClassSignNum, all: totalNeedSignNum },
  ],
  6: [
    'named',
    ({ totalSubmitReportNum = 0, totalNeedSubmitReportNum }) =>
      totalNeedSubmitReportNum && { count: totalSubmitReportNum, all: totalNeedSubmitReportNum },
  ],
  7: ['trainees', ({ studentTotalNum }) => studentTotalNum && { count: studentTotalNum }],
  8: ['noActivities', ({ totalActivityNum }) => !totalActivityNum && {}],
  9: ['running', ({ processActivityNum = 0 }) => ({ count: processActivityNum })],
  10: [
    'finished',
    ({ finishActivityNum, studentFinishStartActivityNum = 0, startActivityNum = 0, studentTotalNum = 0 }) =>
      finishActivityNum && { share: percentText(studentFinishStartActivityNum, startActivityNum * studentTotalNum) },
  ],
  11: ['passed', ({ assessmentStudentNum, studentTotalNum }) => shareOf(assessmentStudentNum, studentTotalNum)],
  12: ['excellent', ({ excellentStudentNum, studentTotalNum }) => shareOf(excellentStudentNum, studentTotalNum)],
  13: ['graduated', ({ studentGraduationNum, studentTotalNum }) => shareOf(studentGraduationNum, studentTotalNum)],
  14: ['cost', ({ closeItemTime, actualMoney }) => closeItemTime && actualMoney && { money: actualMoney / 100 }],
  15: ['satisfaction', ({ satisfaction }) => satisfaction && { share: percentText(satisfaction, 10_000, 1) }],
  16: ['closed', ({ closeItemTime }) => closeItemTime && { date: date(closeItemTime) }],
}

/** What matters first in each state. */
const classStatisticsByStatus: Record<number, number[] | undefined> = {
  2: [8, 2, 1, 6, 4, 7],
  3: [3, 6, 7, 4, 5, 8],
  4: [4, 6, 7, 5, 8],
  5: [11, 12, 9, 10, 13, 5, 4, 6, 7],
  6: [13, 11, 12, 15, 10],
  7: [16, 13, 14, 15, 11, 12],
}

/**
 * Gives at most max texts, in the order of the state's list. A statistic with nothing to tell
 * takes no place, so later ones move up.
 */
export function getClassMessageView(row: ManagedClass, $t: Texts, max = 2): string[] {
  const texts: string[] = []
  for (const number of classStatisticsByStatus[row.status] ?? []) {
    if (texts.length >= max) break
    // Every number in the state lists needs an entry in statistics, or this destructuring throws.
    const [text, figures] = statistics[number]
    const params = figures(row)
    // An empty object is truthy: that is how "noActivities", which has no figures, still gets its
    // text, while 0, false and undefined are skipped.
    if (params) texts.push($t(`centreStrings.classes.${text}`, params as Record<string, string | number>))
  }
  return texts
}

/** How far a class is from its start or its end. What is overdue has no such tip. */
export function getClassTimeTips({ status, startTime, endTime }: ManagedClass, $t: Texts): string {
  const now = clockNow()
  const tip = (text: string, time: number) => $t(`centreStrings.classes.${text}`, { count: daysFromNow(time) })
  // A class still in one of these states after its start time gets no tip. A start 0.4 days ahead
  // counts as 0 days and takes the text for tomorrow.
  if ([2, 3, 4].includes(status))
    return startTime <= now ? '' : tip(daysFromNow(startTime) > 0 ? 'startsIn' : 'startsTomorrow', startTime)
  // A half that doesn't apply is false and is filtered out before joining, so the comma appears
  // only between two. Begun 5.5 days ago and ending in 2.5 gives both halves; once the end has
  // passed, only the first is left.
  if (status === 5)
    return [startTime <= now && tip('begun', startTime), endTime > now && tip('endsIn', endTime)]
      .filter(Boolean)
      .join($t('centreStrings.classes.comma'))
  return status === 6 && endTime <= now ? tip('ended', endTime) : ''
}

export interface Backlog {
  type: 'enlists' | 'sign'
  value: string
}
export function getClassBacklogEntery(
  { waitAuditStudentNum = 0, processAttendanceNum = 0 }: ManagedClass,
  $t: Texts,
): Backlog[] {
  const entries: Backlog[] = []
  // Sign-ups are pushed first, so they lead the list. The comparison also passes over null, which
  // the default of 0 doesn't replace.
  if (waitAuditStudentNum > 0)
    entries.push({ type: 'enlists', value: $t('centreStrings.classes.waiting', { count: waitAuditStudentNum }) })
  if (processAttendanceNum > 0)
    entries.push({ type: 'sign', value: $t('centreStrings.classes.signingIn', { count: processAttendanceNum }) })
  return entries
}
