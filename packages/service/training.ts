import { getRequestClient } from '../utils/paas-functions'
import { widgetAPI } from './api'
import { findByIds, findInQuery, read, readList } from './request'

export const getTrainingSourceByIds = findByIds(widgetAPI.classes)
export const getActivitySourceByIds = findByIds(widgetAPI.activities)

export interface LecturerRow {
  id: string
  lecturerId?: string
  lectureId?: string
  lecturerName: string
  appImagePath?: string
  lecturer?: {
    memberId?: string
    headPortraitPath?: string
    levelName?: string
    content?: string
    /** 1: from outside. */
    lecturerType?: number
    company?: string
    organizationName?: string
    organizationLevel?: number
    rootOrgShortName?: string
    rootOrgName?: string
  }
}
export const homeLecturers = (params: object) => readList<LecturerRow>(widgetAPI.lecturers, params)
/** For the layout editor. */
export const homeConfigLecturers = (params: object) => readList<LecturerRow>(widgetAPI.lecturersConfigured, params)

/** A questionnaire that rates a class. */
export interface Satisfaction {
  /** 1: answered. */
  finishStatus?: number
  classActivity: {
    /** The questionnaire, and the class that it rates. */
    businessId: string
    ownerId: string
    startTime?: number
    endTime?: number
    finishStatus?: number
    /** The class of the activity; status 7 is ended. */
    classInfo?: { status?: number }
  }
}
export const getEvaluateSatisfactionByIds = findInQuery<Satisfaction>(widgetAPI.satisfaction)
export const getClassReportInfoByIds = findInQuery<{ id: string }>(widgetAPI.classReports)
export const getOjtInfoByIds = findInQuery<{ ojtId: string; ojtType?: number | string; ojtName?: string }>(
  widgetAPI.ojtTasks,
)
/** Whether the company trains on the job with the newer kind of plans. */
export async function getUsingTrainOjt2() {
  const answer = await read<unknown>(widgetAPI.usesNewOjt)
  // An empty `data` leaves an empty record.
  return Boolean(answer && (typeof answer !== 'object' || Object.keys(answer).length))
}

/** The process centre stands behind the platform's gateway, which asks for the client's version. */
const askProcessCentre = <T>(what: string, body: object) =>
  getRequestClient().post<T>(`gwapi/v1/saas-stu/app/${window._version_}/flow/api/training/app/${what}`, body, {
    emulateJSON: false,
    headers: { permitEnable: 'false' },
  })
export const myProcessTaskCountApi = () => askProcessCentre<{ count?: number }>('myProcessTaskCount', { status: 0 })
export const myProcessTaskListApi = (body: { current: number; size: number; status: number }) =>
  askProcessCentre<{ data?: { records?: { busName: string; createTime: number }[] } }>('myProcessTaskList', body)
