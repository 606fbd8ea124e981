/*
 * Serves sign-up and password recovery: codes, forms and links go to the API and the answer
 * returns to the page. The organisation list is the exception, as it is kept twice, in the state
 * and in the tab's storage. Here register is the Vuex module, while service.register sends the
 * form.
 */
import type { Module } from 'vuex'
import * as service from '@/apis/register'
import type { OpenOrganization } from '@/apis/register'
import { tabStorage } from '@/commons/storage'

export interface RegisterState {
  /** Organisations that a new member may choose from. */
  organizationList: OpenOrganization[]
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_ORGANIZATION_LIST: OpenOrganization[]
  }
  interface Actions {
    registerCodeAction: typeof service.sendRegisterCode
    registerAction: typeof service.register
    getRootIdByName: (payload: { name: string }) => ReturnType<typeof service.findRoot>
    /** Loads the organisations below a root, keeps them for this launch and gives their number. */
    orgFindChildsByOrgId: (payload: { orgId: string; rootName: string }) => Promise<number>
    confirmMemberAction: typeof service.confirmMember
    getMsgCodeAction: typeof service.sendRecoveryCode
    validPhoneCodeAction: typeof service.checkRecoveryCode
    validEmailLinkAction: typeof service.sendRecoveryLink
    resetPasswordAction: typeof service.resetPassword
  }
}

const ROG_LIST = 'registerOrganizations'

/** The organisations of the company that was looked at last. */
export const organizationCache = {
  // The root's name comes with the list, so a reader can tell whether it belongs to the company at
  // hand.
  get: () => tabStorage.json<{ rootName: string; list: OpenOrganization[] }>(ROG_LIST),
  // One key serves all companies: a new list overwrites the former one.
  set: (rootName: string, list: OpenOrganization[]) => tabStorage.set(ROG_LIST, JSON.stringify({ rootName, list })),
  // Removes the stored copy; organizationList in the state stays.
  clear: () => tabStorage.remove(ROG_LIST),
}

export const register: Module<RegisterState, unknown> = {
  state: () => ({ organizationList: [] }),
  mutations: {
    SET_ORGANIZATION_LIST(state, list: OpenOrganization[]) {
      state.organizationList = list
    },
  },
  actions: {
    registerCodeAction: (_, request) => service.sendRegisterCode(request),
    registerAction: (_, form) => service.register(form),
    getRootIdByName: (_, { name }: { name: string }) => service.findRoot(name),
    async orgFindChildsByOrgId({ commit }, { orgId, rootName }: { orgId: string; rootName: string }) {
      // A failed request leaves both the state and the stored copy as they were, since they are
      // written after the answer.
      const list = await service.findOrganizations(orgId)
      commit('SET_ORGANIZATION_LIST', list)
      organizationCache.set(rootName, list)
      // The caller gets the count, 0 for a root without organisations, and can read the list
      // itself from the state.
      return list.length
    },
    confirmMemberAction: (_, form) => service.confirmMember(form),
    getMsgCodeAction: (_, request) => service.sendRecoveryCode(request),
    validPhoneCodeAction: (_, request) => service.checkRecoveryCode(request),
    validEmailLinkAction: (_, request) => service.sendRecoveryLink(request),
    resetPasswordAction: (_, request) => service.resetPassword(request),
  },
}
