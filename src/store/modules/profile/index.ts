/*
 * Describes the profile's state and mutations and names its actions, whose code is imported from
 * ./actions through later. The member's record and the points allowance are fetched by actions,
 * committed here, and read from the state or the getter; the other actions give their answer to
 * the dispatcher. The period of the learning records is spread flat into the same state, so its
 * field names must not clash with the profile's own.
 */
import type { Module } from 'vuex'
import type * as teacher from '@/apis/center/teacher'
import type * as points from '@/apis/points'
import type * as service from '@/apis/profile'
import type * as records from '@/apis/learnRecords'
import type { PersonRecord } from '@/apis/profile'
import { later } from '@/store/later'
import { noPeriod, type LearnPeriodState } from './learnPeriod'

export interface ProfileState extends LearnPeriodState {
  /** Units that points may still be exchanged for, of the kind asked for last; unknown while the server is asked. */
  available?: number
  mySelfMessage?: PersonRecord
  profilePhoneMessageSended: boolean
  profilePhone: string
  /** Seconds until another code may be asked for. */
  profilePhoneMessageCountNumber: number
  profilePhoneMessageSenedOne: boolean
  /** The trainee whose card is opened. */
  traineesDetail?: teacher.Trainee
}

/**
 * What remains are the four profilePhone fields. A new field of ProfileState that has nothing to
 * do with the phone must be left out here too, or SET_PROFILE_PHONE would accept it.
 */
type PhoneState = Omit<ProfileState, 'available' | 'mySelfMessage' | 'traineesDetail' | keyof LearnPeriodState>

/** What a teacher does with the sign-ins, the trainees and the votes of a class. */
export interface ClassTeacherActions {
  getProfileSignList: typeof teacher.fetchTrainSigns
  getProfileSignCount: typeof teacher.fetchTrainSignCounts
  addProfileSign: typeof teacher.addSign
  editProfileSign: typeof teacher.editSign
  delProfileSign: typeof teacher.deleteSign
  signUpdate: typeof teacher.renewSignStamp
  getProfileStudentList: typeof teacher.fetchTrainees
  getPosition: typeof teacher.fetchPositions
  getProfileReportList: typeof teacher.fetchArrivals
  getProfileReportInfo: typeof teacher.fetchArrived
  createVote: typeof teacher.createVote
  updateVote: typeof teacher.updateVote
  getVoteDetail: typeof teacher.getVoteDetail
  /** A vote with its result. */
  getsummaryDetail: typeof teacher.getsummaryDetail
}

/** Time spent on study and on exams. */
export interface LearnRecordActions {
  profileGetLearnTimeAll: typeof records.fetchLearnTime
  getLearnCourseAjaxTimeSelect: typeof records.fetchLearnRecords
  getExamTime: typeof records.fetchExamTime
  getStudyExamTimeDetail: typeof records.fetchExamRecords
}

/** The points centre. */
export interface PointActions {
  getIntegralGrade: typeof points.fetchAspects
  getRatingRule: typeof points.fetchLevels
  exchangeRule: typeof points.fetchExchangeRules
  /**
   * Gives nothing back: the units are read from available once they have arrived.
   */
  exchangeAvailable: (kind: points.ExchangeKind) => void
  toChange: typeof points.exchangePoints
  getIntegralExchangeList: typeof points.fetchPointRecords
}

/**
 * The actions module is typed against this interface, and the store's Actions extend it. A new
 * action needs its name here and in the list given to later, and its code in ./actions.
 */
export interface ProfileActions extends ClassTeacherActions, LearnRecordActions, PointActions {
  getMySelfMessage: () => void
  getSubordinateList: typeof service.fetchSubordinates
  /**
   * Takes an object, while the API function takes the bare ids; hence just the return type is
   * borrowed.
   */
  getApprovalMembers: (query: { ids: string }) => ReturnType<typeof service.fetchApprovalMembers>
  getImgId: (query: { type: number }) => ReturnType<typeof service.fetchAdvertisementConfig>
  getImgPath: (query: { advertisementConfigId: string }) => ReturnType<typeof service.fetchAdvertisementPictures>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_LEARN_PERIOD: Partial<LearnPeriodState>
    SET_AVAILABLE: number | undefined
    SET_MYSELF_MESSAGE: PersonRecord
    /** Every update carries the summary: the new one must be known before the record comes back. */
    SET_MYSELF_SUMMARY: string
    SET_PROFILE_PHONE: Partial<PhoneState>
    SET_TRAINEES_DETAIL: teacher.Trainee
  }
  interface Getters {
    profileMySelfMessage: PersonRecord | undefined
  }
  interface Actions extends ProfileActions {}
}

export const profile: Module<ProfileState, unknown> = {
  // noPeriod() builds new bounds at each call, so two states never share one.
  state: () => ({
    ...noPeriod(),
    available: undefined,
    mySelfMessage: undefined,
    profilePhoneMessageSended: false,
    profilePhone: '',
    profilePhoneMessageCountNumber: 0,
    profilePhoneMessageSenedOne: false,
  }),
  getters: { profileMySelfMessage: state => state.mySelfMessage },
  mutations: {
    // Undefined means that the number isn't known yet, whereas 0 means that nothing is left.
    SET_AVAILABLE(state, available: number | undefined) {
      state.available = available
    },
    // Merges one level deep: { profileLearnSelected: 1 } leaves the rest alone, but a start or end
    // object replaces the former one whole and must bring its month, date and moment together.
    SET_LEARN_PERIOD(state, change: Partial<LearnPeriodState>) {
      Object.assign(state, change)
    },
    SET_MYSELF_MESSAGE(state, record: PersonRecord) {
      state.mySelfMessage = record
    },
    // The detail is copied with the new summary, and a record without a detail gets one that holds
    // just the summary. As long as no record is loaded the commit does nothing.
    SET_MYSELF_SUMMARY({ mySelfMessage: record }, summary: string) {
      if (record) record.memberDetail = { ...record.memberDetail, summary }
    },
    // Just the given fields change, so the seconds can be lowered without touching the phone
    // number.
    SET_PROFILE_PHONE(state, change: Partial<PhoneState>) {
      Object.assign(state, change)
    },
    SET_TRAINEES_DETAIL(state, trainee: teacher.Trainee) {
      state.traineesDetail = trainee
    },
  },
  actions: later<ProfileActions>(
    {
      getMySelfMessage: 1,
      getSubordinateList: 1,
      getApprovalMembers: 1,
      getImgId: 1,
      getImgPath: 1,
      getProfileSignList: 1,
      getProfileSignCount: 1,
      addProfileSign: 1,
      editProfileSign: 1,
      delProfileSign: 1,
      signUpdate: 1,
      getProfileStudentList: 1,
      getPosition: 1,
      getProfileReportList: 1,
      getProfileReportInfo: 1,
      createVote: 1,
      updateVote: 1,
      getVoteDetail: 1,
      getsummaryDetail: 1,
      profileGetLearnTimeAll: 1,
      getLearnCourseAjaxTimeSelect: 1,
      getExamTime: 1,
      getStudyExamTimeDetail: 1,
      getIntegralGrade: 1,
      getRatingRule: 1,
      exchangeRule: 1,
      exchangeAvailable: 1,
      toChange: 1,
      getIntegralExchangeList: 1,
    },
    async () => (await import('./actions')).profileActions,
  ),
}
