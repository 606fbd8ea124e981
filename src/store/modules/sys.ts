/*
 * Holds what screens share across the application: organisation settings and rules, the chosen
 * organisation, the views to keep alive and a mask flag. The module isn't namespaced, so its
 * mutations, action and getter go by bare names that no other flat module may use. Except for the
 * keep-alive list, mutations replace a value whole and merge nothing. The server's time is passed
 * on to the caller and not stored.
 */
import type { Module } from 'vuex'
import type { TenantSettings } from '@/commons/tenant'
import { askServerTime } from '@/commons/utils/serverClock'

/** Per-organisation rules by key; each value is a JSON text. */
export type RuleConfigMap = Record<string, { value: string; organizationId?: string } | undefined>

export interface OrganizationSelect {
  id: string
  name: string
  type: number | string
}

export interface SysState {
  settingData: TenantSettings
  /**
   * Partial because it starts as an empty object: each field can be undefined until a selection is
   * committed.
   */
  organizationSelect: Partial<OrganizationSelect>
  ruleConfigAll: RuleConfigMap
  keepAliveList: string[]
  branchMark: boolean
  appSetingConfig: { androidSchema?: string; iosSchema?: string }
  moduleSimplificationSwitch: Record<string, boolean>
  /**
   * A flag and not a count: after two `MASK` commits, a single `UNMASK` clears it.
   */
  masked: boolean
}

/**
 * Merged into the shared interfaces, so the names here have to match those in the module below.
 */
declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_SETTING_DATA: TenantSettings
    SET_RULE_CONFIG_ALL: RuleConfigMap
    ADD_KEEP_ROUTE: string
    DEL_KEEP_ROUTE: string
    SET_MODULE_SIMPLIFICATION_SWITCH: Record<string, boolean>
    SET_BRANCH_MARK: boolean
    SYSTEM_SET_ORGANIZATION_ID_SELECT: Partial<OrganizationSelect>
    MASK: void
    UNMASK: void
  }
  interface Actions {
    /** The server's time in milliseconds: a phone's own clock may be wrong. */
    getServiceTime: () => Promise<number>
  }
  interface Getters {
    /**
     * The number 1 and the text "1" both give true; a missing setting gives false.
     */
    cloudFileOpenFlag: boolean
  }
}

export const sys: Module<SysState, unknown> = {
  state: () => ({
    settingData: {},
    organizationSelect: {},
    ruleConfigAll: {},
    /** The home shell; views whose routes ask for it follow when they open. */
    keepAliveList: ['homeView', 'MoreListPage'],
    branchMark: false,
    appSetingConfig: {},
    moduleSimplificationSwitch: {},
    masked: false,
  }),
  getters: { cloudFileOpenFlag: state => String(state.settingData.cloudFileOpen) === '1' },
  mutations: {
    SET_SETTING_DATA(state, data: TenantSettings) {
      state.settingData = data
    },
    SET_RULE_CONFIG_ALL(state, rules: RuleConfigMap) {
      state.ruleConfigAll = rules
    },
    ADD_KEEP_ROUTE(state, name: string) {
      // A name is kept once however often its view opens, so the list doesn't grow with repeated
      // visits.
      if (!state.keepAliveList.includes(name)) state.keepAliveList.push(name)
    },
    DEL_KEEP_ROUTE(state, name: string) {
      // Builds a new array without the name; an unknown name leaves the same entries, and the
      // initial two can be removed like others.
      state.keepAliveList = state.keepAliveList.filter(kept => kept !== name)
    },
    SET_MODULE_SIMPLIFICATION_SWITCH(state, switches: Record<string, boolean>) {
      state.moduleSimplificationSwitch = switches
    },
    SET_BRANCH_MARK(state, mark: boolean) {
      state.branchMark = mark
    },
    SYSTEM_SET_ORGANIZATION_ID_SELECT(state, selected: Partial<OrganizationSelect>) {
      state.organizationSelect = selected
    },
    MASK(state) {
      state.masked = true
    },
    UNMASK(state) {
      state.masked = false
    },
  },
  actions: { getServiceTime: () => askServerTime() },
}
