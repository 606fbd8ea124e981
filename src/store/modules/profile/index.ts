import type { Module } from 'vuex'
import type * as service from '@/apis/profile'
import type { PersonRecord } from '@/apis/profile'
import { later } from '@/store/later'

export interface ProfileState {
  mySelfMessage?: PersonRecord
  profilePhoneMessageSended: boolean
  profilePhone: string
  /** Seconds until another code may be asked for. */
  profilePhoneMessageCountNumber: number
  profilePhoneMessageSenedOne: boolean
}

type PhoneState = Omit<ProfileState, 'mySelfMessage'>

export interface ProfileActions {
  getMySelfMessage: () => void
  getSubordinateList: typeof service.fetchSubordinates
  getApprovalMembers: (query: { ids: string }) => ReturnType<typeof service.fetchApprovalMembers>
  getImgId: (query: { type: number }) => ReturnType<typeof service.fetchAdvertisementConfig>
  getImgPath: (query: { advertisementConfigId: string }) => ReturnType<typeof service.fetchAdvertisementPictures>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_MYSELF_MESSAGE: PersonRecord
    /** Every update carries the summary: the new one must be known before the record comes back. */
    SET_MYSELF_SUMMARY: string
    SET_PROFILE_PHONE: Partial<PhoneState>
  }
  interface Getters { profileMySelfMessage: PersonRecord | undefined }
  interface Actions extends ProfileActions {}
}

export const profile: Module<ProfileState, unknown> = {
  state: () => ({
    mySelfMessage: undefined,
    profilePhoneMessageSended: false,
    profilePhone: '',
    profilePhoneMessageCountNumber: 0,
    profilePhoneMessageSenedOne: false,
  }),
  getters: { profileMySelfMessage: state => state.mySelfMessage },
  mutations: {
    SET_MYSELF_MESSAGE(state, record: PersonRecord) { state.mySelfMessage = record },
    SET_MYSELF_SUMMARY({ mySelfMessage: record }, summary: string) { if (record) record.memberDetail = { ...record.memberDetail, summary } },
    SET_PROFILE_PHONE(state, change: Partial<PhoneState>) { Object.assign(state, change) },
  },
  actions: later<ProfileActions>(
    { getMySelfMessage: 1, getSubordinateList: 1, getApprovalMembers: 1, getImgId: 1, getImgPath: 1 },
    async () => (await import('./actions')).profileActions,
  ),
}
