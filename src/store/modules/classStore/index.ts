import type { Module } from 'vuex'
import type * as life from '@/apis/classLife'
import type * as service from '@/apis/train'
import { later } from '@/store/later'

type Callback<Answer> = (failed: boolean, answer?: Answer) => void

/** What somebody is in one class; in another one they may be something else. */
export interface ClassRole {
  /** Acts as a lecturer of the class. */
  sIsLecturer: boolean
  sIsTeacher: boolean
  /** Id of the trainee record; staff has none. */
  classStudentId?: string
}

/** A stored photo as the album and its viewer show it. */
export interface ClassPhoto {
  w: number
  h: number
  src: string
  name: string
  createTime: number
  attachmentId: string
}

export interface ClassState {
  /** By class. */
  roles: Record<string, ClassRole | undefined>
  photoData: ClassPhoto[]
  /** Counts the sign-ins and arrivals: pages that show them load anew. */
  signRound: number
}

/** Lists of somebody's own teaching say as what they enter: the server may not. */
export interface ClassEntrance {
  key: { id: string; isLecturer?: boolean; isTeacher?: boolean }
  vm?: unknown
  branchId?: string
}

export interface ClassActions {
  before_goto_class: (payload: ClassEntrance) => void
  qrSign: (payload: service.ClassSignIn & { vm?: unknown; cb: Callback<{ id?: string }> }) => void
  qrReport: (payload: { classId: string; vm?: unknown; cb: Callback<number> }) => void

  classDetailsInitAction: typeof service.fetchClass
  getStepAssessment: typeof service.fetchStageAssessment
  getAssessment: typeof service.fetchAssessment
  getStepAssessmentList: typeof service.fetchStages
  getStepChapterActivitys: typeof service.fetchStageActivities
  courseDetails: typeof service.fetchCourseCovers
  genseeDetails: typeof service.fetchLiveCovers
  getClassCheck: typeof service.checkActivity
  getBusinessList: typeof service.fetchActivities
  getClassTimeByIdFn: typeof service.fetchActivityDays
  getSignListFn: typeof service.fetchSigns
  getClassTeacher: typeof service.fetchTeachers
  getTopicsAction: typeof service.fetchTopics
  getNoticeAction: typeof service.fetchNotices
  activityNoticeHintAction: typeof service.fetchHints
  afterReadAction: typeof service.readNotices
  getisShowMedal: typeof service.countMedals
  getNotFinishNum: typeof service.fetchUnfinished
  getMyTasks: typeof service.fetchTasks
  getMySectionTasks: typeof service.fetchSectionTasks
  classSignupBusinessListAction: typeof service.fetchToday
  activityForecast: typeof service.fetchForecast
  getNewClassRankList: typeof life.fetchRanking
  getClassPhotoData: typeof life.fetchPhotos
  getMedalList: typeof life.fetchMedals
  getOtherMedalList: typeof life.fetchOtherMedals
  getDebateInfoFn: typeof life.fetchDebate
  postDebateSide: typeof life.takeSide
  /** The member has spoken in a debate or a group: the activity is done. */
  postReSetAt: typeof life.noteSpoken
  getgroupDiscussClockIn: typeof life.fetchClockIns
  /** The server's word on the role in a class; it is kept for `classRole`. */
  student_plusCheck: typeof service.fetchMembership
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_CLASS_ROLE: { classId: string; role: Partial<ClassRole> }
    SET_IS_LECTURER: { classId: string; value: boolean }
    SET_IS_C_TEACHER: { classId: string; value: boolean }
    SET_PHOTO_DATA: ClassPhoto[]
    NOTE_CLASS_SIGN: void
  }
  interface Actions extends ClassActions {}
}

const noRole: ClassRole = { sIsLecturer: false, sIsTeacher: false }
/** What an answer doesn't say stays as it is known. */
function change({ roles }: ClassState, classId: string, role: Partial<ClassRole>) {
  roles[classId] = {
    ...noRole,
    ...roles[classId],
    ...Object.fromEntries(Object.entries(role).filter(([, value]) => value !== undefined)),
  }
}

export const class_store: Module<ClassState, unknown> = {
  state: () => ({ roles: {}, photoData: [], signRound: 0 }),
  mutations: {
    SET_CLASS_ROLE(state, { classId, role }: { classId: string; role: Partial<ClassRole> }) {
      change(state, classId, role)
    },
    SET_IS_LECTURER(state, { classId, value }: { classId: string; value: boolean }) {
      change(state, classId, { sIsLecturer: value })
    },
    SET_IS_C_TEACHER(state, { classId, value }: { classId: string; value: boolean }) {
      change(state, classId, { sIsTeacher: value })
    },
    SET_PHOTO_DATA(state, photos: ClassPhoto[]) {
      state.photoData = photos
    },
    NOTE_CLASS_SIGN(state) {
      state.signRound++
    },
  },
  actions: later<ClassActions>(
    {
      before_goto_class: 'opens',
      qrSign: 1,
      qrReport: 1,
      classDetailsInitAction: 1,
      getStepAssessment: 1,
      getAssessment: 1,
      getStepAssessmentList: 1,
      getStepChapterActivitys: 1,
      courseDetails: 1,
      genseeDetails: 1,
      getClassCheck: 1,
      getBusinessList: 1,
      getClassTimeByIdFn: 1,
      getSignListFn: 1,
      getClassTeacher: 1,
      getTopicsAction: 1,
      getNoticeAction: 1,
      activityNoticeHintAction: 1,
      afterReadAction: 1,
      getisShowMedal: 1,
      getNotFinishNum: 1,
      getMyTasks: 1,
      getMySectionTasks: 1,
      classSignupBusinessListAction: 1,
      activityForecast: 1,
      student_plusCheck: 1,
      getNewClassRankList: 1,
      getClassPhotoData: 1,
      getMedalList: 1,
      getOtherMedalList: 1,
      getDebateInfoFn: 1,
      postDebateSide: 1,
      postReSetAt: 1,
      getgroupDiscussClockIn: 1,
    },
    async () => (await import('./actions')).classActions,
  ),
}
