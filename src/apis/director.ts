import { directorAPI } from '@/api/director'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'
import { get, post } from './course-study/request'

const { detail } = directorAPI
const read = async <T>(address: string, params?: object) => settled(await get<T>(address, params))

export interface Department {
  organizationId: string
  organizationName: string
  memberNum: number
}
export interface TeamMember {
  memberFullName: string
  headPortraitPath?: string
}

export const getTeamOrgTreeApi = () => read<Department[]>(directorAPI.orgTree)
export const memberListApi = (params: PageRequest & { orgId: string; sort: 1 }) =>
  read<Page<TeamMember>>(directorAPI.members, params)

export interface MemberProgress {
  id: string
  member: { fullName?: string; majoyPosition?: { name?: string } }
  organizationName?: string
  complete?: number
  total?: number
}
/** `state` 1: has something left to learn, 2: is through. */
export const memberOverviewApi = (params: PageRequest & { name: string; orgId?: string; state?: number }) =>
  read<Page<MemberProgress>>(directorAPI.overview, params)

export interface Completion {
  completeTime: number
  memberName: string
  businessType: number
  name: string
}
/** `totalSize`: how many there may be in all. */
export const studentFinishStatusApi = (params: PageRequest & { totalSize: number; sourceScope?: string }) =>
  read<Page<Completion>>(directorAPI.finishStatus, params)

/** A task as one member stands with it. For the whole team it counts its members, and names those who may be reminded. */
export interface TaskRecord {
  id: string
  businessType: number
  businessId: string
  name: string
  startTime?: number
  endTime?: number
  /** The state of the task itself: see `taskStates`. */
  taskStatus?: number
  memberId?: string
  memberName?: string
  /** The member's state, in the field of its kind. */
  finishStatus?: number
  showStatus?: number
  status?: number
  outerStatus?: number
  ifJoin?: number
  lastStudyTime?: number
  /** Credits and scores in hundredths, but for `passScore`. */
  credit?: number
  passScore?: number
  examRegist?: { credit?: number; topScore?: number }
  paperClass?: { totalScore?: number }
  memberNum?: number
  finishNum?: number
  openMemberIds?: string[]
}
export interface TaskQuestion {
  memberId?: string
  businessId?: string
  businessType?: number
  name?: string
  state?: number
}
export const teamTasksApi = (params: PageRequest & TaskQuestion) => read<Page<TaskRecord>>(directorAPI.tasks, params)

/** The server chooses who of a task's members is reminded. The same words under the same key go out once. */
export const studyReminderApi = (body: { businessId: string; content: string; sendKey: string }) =>
  post(directorAPI.reminder, body)
export const oneCxApi = (body: {
  memberId: string
  taskId: string
  content: string
  textContent: string
  sendKey: string
}) => post(directorAPI.oneReminder, body)

/** `finishStatus`: 0 not begun, 1 begun, 2 done, 3 given up, 4 marked as done. */
export interface ProgressItem {
  id: string
  name: string
  finishStatus?: number
  completedRate?: number
}
export interface ProgressChapter {
  id: string
  name?: string
  courseChapterSections?: ProgressItem[]
}
interface OfCourse {
  courseId: string
  memberId: string
}

export const taskCourseDetailApi = (params: OfCourse) =>
  read<{ name: string; courseChapters: ProgressChapter[] }>(detail.course, params)
export const taskSectionsDetailApi = (params: OfCourse) => read<ProgressItem[]>(detail.sections, params)
export const taskSubjectDetailApi = (params: OfCourse) => read<ProgressChapter[]>(detail.subject, params)
export const taskSubjectReleaseOrgApi = (params: { id: string }) =>
  read<{ releaseOrg?: { name?: string } }>(detail.subjectOrganization, params)
export const taskPackageDetailApi = (params: PageRequest & { pushId: string; memberId: string }) =>
  read<Page<{ id: string; businessName: string; finishStatus: number }>>(detail.package, params)
export const classInfoByIdApi = (params: { id: string; memberId: string }) =>
  read<{ className: string }>(detail.class, params)
export const classInfoStaffListByIdApi = (params: PageRequest & { id: string; memberId: string }) =>
  read<Page<ProgressItem>>(detail.classProgress, params)

/** Rows of all seven kinds; each panel reads its own fields. */
export interface IndicatorRow {
  id?: string
  businessName?: string
  businessType?: number
  className?: string
  courseName?: string
  name?: string
  /** In minutes. */
  teachingTime?: number
  startTime?: number
  endTime?: number
  shelveTime?: number
  attendNumber?: number
  joinNum?: number
  cost?: number
  satisfaction?: number
  studyCount?: number
  collectionCount?: number
  avgScore?: number
  scoreMemberCount?: number
}
export const indicatorRowsApi = (params: PageRequest & { kind: number; range: string; name: string }) =>
  read<Page<IndicatorRow>>(directorAPI.indicators, params)
