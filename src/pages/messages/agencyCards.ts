/*
 * Turns the rows of the five lists of to-dos into cards of one shape. `cardsOf` holds one function
 * for each tab, found by position, so its order must match that of the tabs. The functions only
 * read their row and translate at once, so a card has to be built again after a change of
 * language. Rows for questionnaires and papers can lack the part they are about and then give no
 * card.
 */
import type { AuditWork, ClassReport, MarkPaperRow, SatisfiedResearch } from '@/apis/message'
import type { Approval } from '@/apis/profile'
import { $t, labelled } from '@/commons/texts/i18n'
import { date, dateMinute, type TimeValue } from '@/commons/utils/time'
import { workColours, type StateColour } from '@packages/app/components/state-label/colours'

/** A to-do as its card shows it. */
export interface Card {
  time: string
  title: string
  status: string
  colour: StateColour
  lines: string[]
  /** The last line; with an arrow where the work can be begun. */
  action?: string
  goesOn?: boolean
}
type State = [status: string, colour: StateColour]

const home = (key: string, params?: { count: number | string }) => $t(`homeStrings.${key}`, params) as string
/**
 * A missing value leaves the place after the label empty, while 0 is still shown.
 */
const line = (label: string, value: unknown) => labelled(label, String(value ?? ''))
const dated = (key: string, time: TimeValue) => line(home(key), dateMinute(time))

/**
 * Only 1 to 6 have a text here; other sources give an empty title.
 */
const filterSourceType = (type = 0) => (type >= 1 && type <= 6 ? home(`homeAgencyComeFrom${type}`) : '')
/**
 * Types 0 to 3 use the texts 7 to 10, so 1 reads number 8; other types share 11. A missing type
 * counts as 3.
 */
const filterBusinessType = (type = 3) => home(`homeAgencyComeFrom${[0, 1, 2, 3].includes(type) ? type + 7 : 11}`)

/**
 * Without its activity the row has nothing to show, so there is no card.
 */
function satisfiedResearch({ finishStatus = 0, classActivity }: SatisfiedResearch): Card | undefined {
  if (!classActivity) return undefined
  const { createTime, businessName, endTime, classInfo } = classActivity
  // 0 is not yet filled in, 1 is handed in; another status finds no entry and counts as expired.
  const [status, colour] = (
    [
      ['homeNotInvolved', 'red'],
      ['homeSubmission', 'green'],
    ] as State[]
  )[finishStatus] ?? ['homeExpired', 'gray']
  return {
    time: dateMinute(createTime),
    title: home('homeComeFrom') + (classInfo?.className ?? ''),
    status: home(status),
    colour,
    lines: [businessName, ...(endTime ? [dated('homeDeadline', endTime)] : [])],
    action: [home('homeEnterTheQuestionnaire'), home('homeLookDetails')][finishStatus],
    goesOn: finishStatus === 0,
  }
}

/**
 * `submitTime` of the row is when the paper was marked, that of `examRecord` when it was handed
 * in. The first one decides the status, the last date, the action and the arrow.
 */
function markPaper({ createTime, submitTime, qualificationTraining, examRecord }: MarkPaperRow): Card | undefined {
  if (!examRecord?.exam) return undefined
  const {
    exam: { name, sourceType, anonymityMark },
    member,
    score,
  } = examRecord
  // Scores come in hundredths: 8550 shows as 85.5. The checks are spelled out so that a score of 0
  // stays 0 and doesn't become a dash.
  const points = score === undefined || score === null || score === '' ? '-' : score / 100
  return {
    time: dateMinute(createTime),
    title: filterSourceType(sourceType),
    status: home(submitTime ? 'homeHaveReview' : 'homePendingReview'),
    colour: submitTime ? 'green' : 'orange',
    lines: [
      line(home('homeExamName'), name),
      ...(qualificationTraining === 0
        ? []
        : [
            ...(anonymityMark ? [] : [line(home('homeReference'), member?.fullName)]),
            line(home('homeDept'), member?.organization?.name),
          ]),
      submitTime ? dated('homeReviewTime', submitTime) : dated('homeSubmitTime', examRecord.submitTime),
    ],
    action: submitTime
      ? line(home('homeAchievement'), `${points} ${home('homeScoreText', { count: points })}`)
      : home('homeClickMarkPapers'),
    goesOn: !submitTime,
  }
}

/**
 * Two kinds of status meet here: `finishStatus` for work that is handed in and audited,
 * `approvalStutas` where that is 0 or missing.
 */
function auditWork({
  createTime,
  finishStatus,
  approvalStutas = '',
  studyTask,
  taskName,
  member,
  submitName,
  orgName,
  qualificationTraining,
  auditTime,
  commitTime,
  score,
}: AuditWork): Card {
  // No approval status means waiting, in orange. 0 is green, other codes are red, and the code
  // itself becomes the end of the text's key.
  const approval: State =
    approvalStutas === '' ? ['wait', 'orange'] : [String(approvalStutas), approvalStutas === 0 ? 'green' : 'red']
  // `finishStatus` goes first; the approval counts only without it.
  const [status, colour]: State = finishStatus
    ? [home(`homeWorkStatus.${finishStatus}`), workColours[finishStatus]!]
    : [home(`homeWorkApproval.${approval[0]}`), approval[1]]
  // Only 3 can be audited now: the card then shows when the work was handed in, and gets the
  // arrow.
  const waits = finishStatus === 3
  // These scores come in tenths, unlike those of papers: 85 shows as 8.5.
  return {
    time: dateMinute(createTime),
    title: filterBusinessType(studyTask?.businessType),
    status,
    colour,
    lines: [
      line(home('homeTaskName'), studyTask?.name ?? taskName),
      ...(qualificationTraining === 0
        ? []
        : [
            line(home('homeSubmitPerson'), member?.fullName ?? submitName),
            line(home('homeBelongingDepartment'), member?.organization?.name ?? orgName),
          ]),
      waits ? dated('homeSubmitTime', commitTime) : dated('homeReviewTime', auditTime),
    ],
    action: waits
      ? home('homeClickAudit')
      : score
        ? line(home('homeAchievement'), `${score / 10} ${home('homeScoreText', { count: score / 10 })}`)
        : home('homeNotText'),
    goesOn: waits,
  }
}

/**
 * 0 and 1 are still open, with an action and an arrow. Another status finds no entry, reads as
 * expired and has neither.
 */
function classReport({ createTime, status, classInfo, reportNum, reportNumFinish, endTime }: ClassReport): Card {
  const [text, colour] = (
    [
      ['homeNotReported', 'red'],
      ['homeInTheReport', 'green'],
    ] as State[]
  )[status] ?? ['homeExpired', 'gray']
  const isOpen = status === 0 || status === 1
  return {
    time: dateMinute(createTime),
    title: classInfo?.className ?? '',
    status: home(text),
    colour,
    lines: [
      line(home('homeAllocationQuotas'), reportNum),
      line(home('homeSubmittedReport'), reportNumFinish),
      line(home('homeDeadline'), date(endTime)),
    ],
    action: isOpen ? home('homeEnterReport') : undefined,
    goesOn: isOpen,
  }
}

function approval({
  createTime,
  startTime,
  approvalType,
  approvalContent,
  originator,
  organizationName,
}: Approval): Card {
  // These texts lie with the profile's approvals, not in `homeStrings`, so `home` can't fetch
  // them.
  const text = (key: string) => $t(`profileStrings.myApproval.${key}`) as string
  // The status is the same for each approval, and `goesOn` is left out, so the action stands
  // without an arrow.
  return {
    time: dateMinute(createTime ?? startTime),
    title: $t('homeStrings.homeFromApproval', { type: text(`approvalType.${approvalType}`) }),
    status: text('handle'),
    colour: 'theme',
    lines: [
      line(text('content'), approvalContent),
      line(text('submitter'), originator),
      line(text('departments'), organizationName),
      line(text('submitTime'), dateMinute(startTime)),
    ],
    action: home('homeLookDetails'),
  }
}

/** What draws a card, by tab. */
export const cardsOf = [satisfiedResearch, markPaper, auditWork, classReport, approval] as ((
  row: any,
) => Card | undefined)[]
