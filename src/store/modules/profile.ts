import type { Module } from 'vuex'
import type { RootState } from '@/store'
import {
  fetchAdvertisementConfig, fetchAdvertisementPictures, fetchApprovalMembers, fetchMySelf, fetchSubordinates,
  type PersonRecord,
} from '@/apis/profile'

export interface ProfileState {
  /** The record belongs to the login under which it was read. */
  mySelf?: { authorization: string, record: PersonRecord }
  profilePhoneMessageSended: boolean
  profilePhone: string
  /** Seconds until another code may be asked for. */
  profilePhoneMessageCountNumber: number
  profilePhoneMessageSenedOne: boolean
}

type PhoneState = Omit<ProfileState, 'mySelf'>

declare module '@/store/types' {
  interface Mutations {
    SET_MYSELF_MESSAGE: NonNullable<ProfileState['mySelf']>
    SET_PROFILE_PHONE: Partial<PhoneState>
  }
  interface Getters { profileMySelfMessage: PersonRecord | undefined }
  interface Actions {
    getMySelfMessage: () => void
    getSubordinateList: typeof fetchSubordinates
    getApprovalMembers: (query: { ids: string }) => ReturnType<typeof fetchApprovalMembers>
    getImgId: (query: { type: number }) => ReturnType<typeof fetchAdvertisementConfig>
    getImgPath: (query: { advertisementConfigId: string }) => ReturnType<typeof fetchAdvertisementPictures>
  }
}

export const profile: Module<ProfileState, RootState> = {
  state: () => ({
    mySelf: undefined,
    profilePhoneMessageSended: false,
    profilePhone: '',
    profilePhoneMessageCountNumber: 0,
    profilePhoneMessageSenedOne: false,
  }),
  getters: {
    profileMySelfMessage: ({ mySelf }, _getters, { login }) => mySelf?.authorization === login.authorization ? mySelf.record : undefined,
  },
  mutations: {
    SET_MYSELF_MESSAGE(state, mySelf: ProfileState['mySelf']) { state.mySelf = mySelf },
    SET_PROFILE_PHONE(state, change: Partial<PhoneState>) { Object.assign(state, change) },
  },
  actions: {
    async getMySelfMessage({ commit, rootState }) {
      const { authorization } = rootState.login
      commit('SET_MYSELF_MESSAGE', { authorization, record: await fetchMySelf() })
    },
    getSubordinateList: (_, query: Parameters<typeof fetchSubordinates>[0]) => fetchSubordinates(query),
    getApprovalMembers: (_, { ids }: { ids: string }) => fetchApprovalMembers(ids),
    getImgId: (_, { type }: { type: number }) => fetchAdvertisementConfig(type),
    getImgPath: (_, { advertisementConfigId }: { advertisementConfigId: string }) => fetchAdvertisementPictures(advertisementConfigId),
  },
}
