/*
 * Works out how far a member has come from what the state holds on exams, homework, research and
 * courses, and writes nothing back to it. A single activity is reduced to a finishStatus of 0 or
 * 1, activities are counted into two groups of requirements, and the groups give a level from 0 to
 * 2. Stages and whole classes go through the same calculation and differ in the activities they
 * hand to it. A change to how an activity counts as finished therefore reaches medals, levels and
 * percentages alike.
 */
import type { ActivityProgress, AssessmentProgress, ClassStage, Requirement } from '../../../../src/apis/train'
import type { PlatformState } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { kinds, type StoredActivity, type StoredStage } from './content'

const finished = (isDone: boolean): ActivityProgress => ({ finishStatus: Number(isDone) })

/**
 * One attempt with a submitTime is enough, whatever its score; an attempt that was started but not
 * submitted does not count.
 */
const examProgress = ({ exam }: PlatformState, memberId: string, examId: string) =>
  finished(
    exam.attempts.some(attempt => attempt.memberId === memberId && attempt.examId === examId && attempt.submitTime),
  )

/** `status` 1: handed in, 2: reviewed. What was returned is open again. */
function workProgress({ homework }: PlatformState, memberId: string, taskId: string): ActivityProgress | undefined {
  // Without a work the result is undefined rather than an unfinished progress, which is why
  // callers compare with `?.finishStatus === 1`. A work at 3 gives finishStatus 1 and status 1;
  // one at 4 gives finishStatus 0 and status 2.
  const work = homework.works.find(work => work.taskId === taskId && work.memberId === memberId)
  return (
    work && {
      finishStatus: Number(work.finishStatus !== 4),
      status: work.finishStatus === 3 ? 1 : 2,
      activityScore: work.score,
    }
  )
}

/**
 * With a businessId the record must have been made for that place; without one, a submitted record
 * of the questionnaire counts wherever it was made. Sections pass their activityId here, whole
 * activities pass nothing.
 */
const researchProgress = (
  { research }: PlatformState,
  memberId: string,
  questionnaireId: string,
  businessId?: string,
) =>
  finished(
    research.records.some(
      record =>
        record.memberId === memberId &&
        record.questionnaireId === questionnaireId &&
        (!businessId || record.businessId === businessId) &&
        record.submitTime,
    ),
  )

type Section = NonNullable<StoredActivity['activitySections']>[number]

/**
 * Types other than 2 and 3 are looked up as exams, so a new type of section needs its own branch
 * here.
 */
export function sectionProgress(
  state: PlatformState,
  { businessType, businessId, activityId }: Section,
  memberId: string,
): ActivityProgress | undefined {
  if (businessType === 2) return workProgress(state, memberId, businessId)
  return businessType === 3
    ? researchProgress(state, memberId, businessId, activityId)
    : examProgress(state, memberId, businessId)
}

/** How an activity stands for a member, worked out from what the member has done at its own place. */
export function activityProgress(
  state: PlatformState,
  activity: StoredActivity,
  memberId: string,
): ActivityProgress | undefined {
  const { id, businessType, businessId = '', activitySections = [] } = activity
  // A mark in `done` goes before the records and skips them, so even homework then comes back
  // without status or score.
  if (state.classWork.done.has(`${memberId}/${id}`)) return finished(true)
  switch (businessType) {
    case kinds.course:
      return finished(courseFinish(state, findCourse(state, businessId), memberId) >= 2)
    case kinds.homework:
      return workProgress(state, memberId, businessId)
    case kinds.exam:
    case kinds.makeUp:
    case kinds.mockExam:
      return examProgress(state, memberId, businessId)
    case kinds.research:
    case kinds.evaluation:
      return researchProgress(state, memberId, businessId)
  }
  // Homework is what a composite activity is judged by; its other sections are offers.
  const works = activitySections
    .filter(section => section.businessType === 2)
    .map(section => workProgress(state, memberId, section.businessId))
  // Status and score come from the first homework, but finishStatus needs all of them, so
  // `finished` has to be spread last. With the first one done and the second missing, the result
  // is finishStatus 0 beside the score of the first.
  return works.length ? { ...works[0], ...finished(works.every(work => work?.finishStatus === 1)) } : finished(false)
}

export const activityFor = (state: PlatformState, activity: StoredActivity, memberId: string) => {
  // Taken out by name to keep them from the trainee's row. A section's activityId is needed for
  // its progress but is not sent either.
  const { classId: _classId, chapterId: _chapterId, newliveType: _kind, activitySections, ...row } = activity
  return {
    ...row,
    classStudentActivityProgress: activityProgress(state, activity, memberId),
    activitySections: activitySections?.map(({ id: _id, activityId, ...section }) => ({
      ...section,
      classStudentSectionProgress: sectionProgress(state, { ...section, activityId }, memberId),
    })),
  }
}

export const activitiesOf = ({ classWork }: PlatformState, classId: string) =>
  classWork.activities.filter(activity => activity.classId === classId)

function requirements(state: PlatformState, activities: StoredActivity[], memberId: string) {
  const isDone = (activity: StoredActivity) => activityProgress(state, activity, memberId)?.finishStatus === 1
  // Two of three done gives 0.67, and more than asked for is capped at 1. With nothing asked for,
  // percent is 0 instead of a division by zero.
  const rule = (type: string, of: StoredActivity[], requireNum: number): Requirement => ({
    type,
    requireNum,
    percent: requireNum ? Math.min(1, Math.round((of.filter(isDone).length / requireNum) * 100) / 100) : 0,
  })
  const required = activities.filter(activity => activity.required)
  const elective = activities.filter(activity => !activity.required)
  const courses = (of: StoredActivity[]) => of.filter(({ businessType }) => businessType === kinds.course)
  // Of the elective courses at most one is asked for: with three on offer requireNum is 1, and
  // without any it is 0.
  const standard = [
    rule('academicMustNum', required, required.length),
    rule('mustNum', courses(required), courses(required).length),
    rule('chooseNum', courses(elective), Math.min(1, courses(elective).length)),
  ]
  // The first group decides whether the required part is done, so its chooseNum is set to 0 and
  // cannot hold a trainee back. The second asks for the elective course and for the other
  // electives too. stageAssessment relies on this order.
  return [
    standard.map(entry => (entry.type === 'chooseNum' ? { ...entry, requireNum: 0 } : entry)),
    [...standard, rule('academicChooseNum', elective, elective.length)],
  ]
}

/**
 * A rule that asks for nothing has percent 0 and would block its group if it were not passed over.
 * A stage without activities thus meets both groups and gets level 2.
 */
const isMet = (group: Requirement[]) => group.every(({ requireNum, percent }) => !requireNum || percent >= 1)

/** 0 as long as something required is open, 1 when only elective activities are, 2 when nothing is. */
export const stageAssessment = (groups: Requirement[][]) => (!isMet(groups[0]) ? 0 : isMet(groups[1]) ? 2 : 1)

export function stageFor(
  state: PlatformState,
  { id, name, medalPath, classId }: StoredStage,
  memberId: string,
): ClassStage {
  const formatArr = requirements(
    state,
    activitiesOf(state, classId).filter(({ chapterId }) => chapterId === id),
    memberId,
  )
  // Level 0 gives isGet 1, levels 1 and 2 give 0.
  const level = stageAssessment(formatArr)
  // A medal that is still to be earned is grey.
  return { id, name, studentAssessment: level, medalPath, isGet: medalPath ? Number(!level) : undefined, formatArr }
}

export function assessmentFor(state: PlatformState, classId: string, memberId: string): AssessmentProgress {
  const formatArr = requirements(state, activitiesOf(state, classId), memberId)
  const level = stageAssessment(formatArr)
  // Level 0 is measured by the first group, levels 1 and 2 by the second, so percent can drop when
  // the required part is done and electives come into the count. Rules that ask for nothing are
  // left out, as their 0 would pull the average down: 0.5 and 1 give 75.
  const group = formatArr[Math.min(level, 1)].filter(({ requireNum }) => requireNum)
  const percent = group.length
    ? Math.round((group.reduce((sum, rule) => sum + rule.percent, 0) / group.length) * 100)
    : 0
  return { progressFlag: 1, formatArr, userLevel: { level, percent } }
}
