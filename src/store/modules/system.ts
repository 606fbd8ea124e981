import type { Module } from 'vuex'
import { getIdentityApi, getOrganizationPath, type Identity, type OrganizationPathEntry } from '@/apis/system'

export type { Identity }

export interface SystemState {
  /** The store-distribution mode, in which screens hide purchase and contest entries. */
  iosStore: boolean
  lang: string
  /** Empty until it has been asked for. */
  identity: Identity
  /** The home has scrolled away from under its header. */
  homeSticky: boolean
  /** True: the member may not see the branch home on show. */
  branchRight: boolean
  /** An opened push message that still waits to be shown. */
  pushCacheMsg: unknown
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    'system/PUSH_CACAHE_MSG': unknown
    'system/SET_IDENTITY': Identity
    'system/SET_HOME_STICKY': boolean
    'system/SET_BRANCH_RIGHT': boolean
  }
  interface Actions {
    'system/getIdentity': () => Promise<Identity>
    /** The organisation first, then those above it. */
    'system/getOrgPath': (id: string) => Promise<OrganizationPathEntry[]>
  }
}

export const system: Module<SystemState, unknown> = {
  namespaced: true,
  state: () => ({ iosStore: false, lang: '', identity: {}, homeSticky: false, branchRight: false, pushCacheMsg: '' }),
  mutations: {
    SET_IDENTITY(state, identity: Identity) {
      state.identity = identity
    },
    SET_HOME_STICKY(state, isSticky: boolean) {
      state.homeSticky = isSticky
    },
    SET_BRANCH_RIGHT(state, isRefused: boolean) {
      state.branchRight = isRefused
    },
    PUSH_CACAHE_MSG(state, message: unknown) {
      state.pushCacheMsg = message
    },
  },
  actions: {
    async getIdentity({ commit }) {
      const { classTeacher = false, supervisor = false, lecturer = false, expert = false } = await getIdentityApi()
      const identity = { classTeacher, supervisor, lecturer, expert }
      commit('SET_IDENTITY', identity)
      return identity
    },
    getOrgPath: (_, id: string) => getOrganizationPath(id),
  },
}
