import '@/locales/classes'
import type { ActivityProgress, ClassActivity, ClassRecord, ClassTask } from '@/apis/train'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import type { StillHere } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { $t, listed } from '@/commons/texts/i18n'
import { heardNow, serverNow } from '@/commons/utils/serverClock'
import { dateMinute, diffBeforeByDate } from '@/commons/utils/time'
import { store } from '@/store'
import { activityKinds, isComposite, isExam, sectionKinds } from './activityKinds'
import { classRole } from './classRole'
import { showPayPrompt } from './pay'
import { spanText } from '@packages/utils/dates'

/** An activity of a class, or one of its sections: those have a `name`. */
export interface ClassItem extends ClassTask {
  isImport?: number
}

/** What the place of a tap knows. */
export interface ActivityHost {
  record: ClassRecord
  unpaidMode: () => Promise<number>
  here: StillHere
  /** Attempts at an exam, with the way to take it. */
  showExam: (item: ClassItem) => void
}

interface Rules {
  /** Among the stages: whether its own is locked. */
  isLocked?: boolean
  /** Elsewhere the server is asked: about the day, and about the order of the stages. */
  asksServer?: boolean
  /** The activity that a section belongs to. */
  activity?: Pick<ClassActivity, 'id' | 'startTime'>
}

const isSection = (item: ClassItem) => Boolean(item.name)
const progressOf = (item: ClassItem): ActivityProgress | undefined =>
  item.classStudentSectionProgress ?? item.classStudentActivityProgress
const homeworkPath = (id: string) => `/workDetails/null/${id}?memberId=${rootVm.global.currentUser?.id ?? ''}`

/** Says how long it takes until a start. True when that has passed. */
export function checkStartTime(startTime?: number): boolean {
  if (!startTime || serverNow() >= startTime) return true
  const [days, hours, minutes] = diffBeforeByDate(startTime)
  const { currentActivity, activityStart, minute, hour, day } = $t('trainStrings.classTodo')
  const left = days
    ? `${days}${day}${hours}${hour}`
    : hours
      ? `${hours}${hour}${minutes}${minute}`
      : `${Math.max(1, minutes)}${minute}`
  toast(`${currentActivity}${left}${activityStart}`)
  return false
}

/** What is finished stays readable after the class has ended; homework also once it was handed in. */
export function checkClassStatus(item: ClassItem, { status }: Pick<ClassRecord, 'status'>): boolean {
  const progress = progressOf(item)
  const homework = isSection(item) ? sectionKinds.homework : activityKinds.homework
  return (
    progress?.finishStatus === 1 ||
    (item.businessType === homework && [1, 2].includes(progress?.status ?? 0)) ||
    status !== 7
  )
}

/** Whether work may be begun now; else it says why not. */
function isInTime({ startTime = 0, endTime = Infinity }: ClassItem, early: string, late: string) {
  const now = serverNow()
  const refusal = now < startTime ? early : now > endTime ? late : ''
  if (refusal) toast($t(`trainStrings.classCalendar.msgs.${refusal}`))
  return !refusal
}

function showAssignment(item: ClassItem) {
  const finishStatus = progressOf(item)?.finishStatus ?? 0
  if (finishStatus > 1) return
  if (finishStatus === 1 || isInTime(item, 'jobNotStart', 'jobFinished'))
    return rootVm.$router.push(homeworkPath(item.businessId!))
}

function showSatisfactionAssessment(item: ClassItem, { id: businessId }: ClassRecord) {
  if (progressOf(item)?.finishStatus === 1 || isInTime(item, 'evalutionNoStart', 'evalutionFinished')) {
    return store.dispatch('before_research', {
      id: item.businessId!,
      businessId,
      start: item.startTime,
      end: item.endTime,
    })
  }
}

async function showPlace({ businessName = '', startTime, endTime, classroomAddress, activityLectures }: ClassItem) {
  const { showDialog } = await loadDialog()
  const { time, classroom, lecturer } = $t('trainStrings.classCalendar')
  const lines = [
    [time, spanText(dateMinute(startTime), dateMinute(endTime))],
    [classroom, classroomAddress],
    [lecturer, listed(activityLectures?.map(({ lecturerName }) => lecturerName) ?? [])],
  ]
    .filter(([, value]) => value)
    .map(([label, value]) => `${label}${value}`)
  void showDialog({ title: businessName, message: lines.join('\n'), messageAlign: 'left' }).catch(() => {})
}

type Open = (item: ClassItem, record: ClassRecord) => unknown

/** Where an activity is done, by its kind. */
const activityTargets: Record<number, Open | undefined> = {
  [activityKinds.faceToFace]: showPlace,
  [activityKinds.practice]: showPlace,
  [activityKinds.groupDiscussion]: ({ id }, record) => rootVm.$router.push(`/class/groupDiscuss/${record.id}/${id}`),
  [activityKinds.debate]: ({ id, businessName }, record) =>
    rootVm.$router.push({ name: 'classDebate', params: { classId: record.id, id, title: businessName } }),
  [activityKinds.evaluation]: showSatisfactionAssessment,
  [activityKinds.live]: ({ businessId, newliveType }) =>
    store.dispatch('goGenseeInspect', { id: businessId!, newliveType: newliveType ?? '' }),
  [activityKinds.homework]: showAssignment,
  [activityKinds.course]: ({ businessId }) => store.dispatch('validateCourseInfo', { courseId: businessId! }),
  [activityKinds.research]: ({ businessId }) =>
    store.dispatch('research_activity_access', { researchQuestionaryId: businessId! }),
}

const unknownKind = () => toast($t('trainStrings.common.unknownKind'))
export const gotoTask: Open = (item, record) => (activityTargets[item.businessType] ?? unknownKind)(item, record)

export const gotoSessionTask: Open = (
  { businessType, businessId, activityId, startTime, endTime },
  { status, startTime: classStartTime },
) => {
  if (businessType === sectionKinds.homework) return rootVm.$router.push(homeworkPath(businessId!))
  if (businessType === sectionKinds.evaluation) {
    return store.dispatch('before_research', {
      id: businessId!,
      businessId: activityId ?? '',
      start: startTime,
      end: endTime,
      type: 3,
      status,
      classStartTime,
    })
  }
  return unknownKind()
}

const opensRecords = (item: ClassItem) =>
  isSection(item)
    ? item.businessType === sectionKinds.exam || item.businessType === sectionKinds.mockExam
    : isExam(item.businessType)
/** They have words or a page of their own for whoever comes early. */
const tellsStart = (item: ClassItem) =>
  !isSection(item) &&
  (isComposite(item.businessType) ||
    ([activityKinds.evaluation, activityKinds.homework, activityKinds.live] as number[]).includes(item.businessType))
const needsResource = (item: ClassItem) =>
  isSection(item) ||
  !(
    isComposite(item.businessType) ||
    item.businessType === activityKinds.groupDiscussion ||
    item.businessType === activityKinds.debate
  )

/**
 * Opens an activity of a class, or one of its sections, from wherever it is listed. The rules of a class are asked in
 * one order: payment, day and order, start, the end of the class.
 */
export async function openActivity(
  item: ClassItem,
  { record, unpaidMode, here, showExam }: ActivityHost,
  { isLocked, asksServer, activity }: Rules = {},
) {
  if (!item.businessId && needsResource(item)) return toast($t('trainStrings.common.noResource'))
  try {
    const [payMode] = await Promise.all([unpaidMode(), heardNow()])
    if (!here()) return
    if (payMode) return await showPayPrompt(payMode)
    if (asksServer) {
      const { body } = await store.dispatch('getClassCheck', {
        classId: record.id,
        activityId: activity?.id ?? item.activityId ?? item.id ?? '',
      })
      if (!here()) return
      // Only a plain no keeps anybody out.
      if (body?.success !== undefined && !body.success) return toast($t('trainStrings.activityNoInToday'))
    }
  } catch (failure) {
    if (here()) toastError(failure)
    return
  }
  const isLecturer = classRole(record.id).sIsLecturer
  if (isLocked !== undefined && isLecturer) return
  if (isLocked) return toast($t('trainStrings.activityNoInStage'))
  if (item.isImport || (!tellsStart(item) && !checkStartTime(item.startTime ?? activity?.startTime))) return
  if (isLecturer) return
  if (opensRecords(item)) return showExam(item)
  if (!checkClassStatus(item, record)) return toast($t('trainStrings.classCalendar.msgs.classFinished'))
  await (isSection(item)
    ? gotoSessionTask({ ...item, activityId: activity?.id ?? item.activityId }, record)
    : gotoTask(item, record))
}
