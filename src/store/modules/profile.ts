/*
 * Keeps the signed-in member's record and the state of the phone code form, and passes a few
 * member and advertisement queries on to the API. The record is loaded into the state by
 * getMySelfMessage, which guards against late answers with two counters and the login's
 * authorization, then commits it for the getter. The counters lie outside the state, so a new
 * state doesn't reset them.
 */
import type { Module } from 'vuex'
import type { RootState } from '@/store'
import {
  fetchAdvertisementConfig, fetchAdvertisementPictures, fetchApprovalMembers, fetchMySelf, fetchSubordinates,
  type PersonRecord,
} from '@/apis/profile'

export interface ProfileState {
  mySelfMessage?: PersonRecord
  profilePhoneMessageSended: boolean
  profilePhone: string
  /** Seconds until another code may be asked for. */
  profilePhoneMessageCountNumber: number
  profilePhoneMessageSenedOne: boolean
}

type PhoneState = Omit<ProfileState, 'mySelfMessage'>

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_MYSELF_MESSAGE: PersonRecord
    /** Every update carries the summary: the new one must be known before the record comes back. */
    SET_MYSELF_SUMMARY: string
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

/** Numbers of the record's loads: an older answer never replaces a newer one. */
let asked = 0
/**
 * Number of the newest load whose record was stored; it never falls.
 */
let arrived = 0

export const profile: Module<ProfileState, RootState> = {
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
    // Without a loaded record the summary has no place to go and is dropped.
    SET_MYSELF_SUMMARY({ mySelfMessage: record }, summary: string) { if (record) record.memberDetail = { ...record.memberDetail, summary } },
    SET_PROFILE_PHONE(state, change: Partial<PhoneState>) { Object.assign(state, change) },
  },
  actions: {
    async getMySelfMessage({ commit, rootState }) {
      // Read before the request, to be compared once the answer is in.
      const { authorization } = rootState.login
      const request = ++asked
      const record = await fetchMySelf()
      // If load 2 answers before load 1, arrived is 2 and load 1 is dropped, since 1 < 2. In the
      // other order both are stored in turn. A record asked for under another authorization is
      // dropped too, so it can't land in the next login's state.
      if (request < arrived || rootState.login.authorization !== authorization) return
      arrived = request
      commit('SET_MYSELF_MESSAGE', record)
    },
    getSubordinateList: (_, query: Parameters<typeof fetchSubordinates>[0]) => fetchSubordinates(query),
    getApprovalMembers: (_, { ids }: { ids: string }) => fetchApprovalMembers(ids),
    getImgId: (_, { type }: { type: number }) => fetchAdvertisementConfig(type),
    getImgPath: (_, { advertisementConfigId }: { advertisementConfigId: string }) => fetchAdvertisementPictures(advertisementConfigId),
  },
}
