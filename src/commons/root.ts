import { h, reactive, type Component } from 'vue'
import type { Router } from 'vue-router'
import { isWechat } from './utils/env'
import { http } from './network/http'
import { hereNow, openingNow } from './screen/stillHere'
import type { RootState, TypedStore } from './storeTypes'
import { $t } from './texts/i18n'

export interface CurrentUser {
  id: string
  fullName?: string
  name?: string
  rootOrganization?: { id: string; name?: string }
  organization?: { id: string; name?: string }
  companyOrganization?: { id: string; name?: string }
  lecturerId?: string
  headPortraitPath?: string
  initSetting?: number
  /** The password is still the one that the organisation gave out. */
  initialPassword?: boolean
}

/** What every component reaches as `$root`, and code outside components as `rootVm`. Core modules add their methods. */
export interface RootVm {
  global: {
    currentUser?: CurrentUser
    organization?: { id: string; name?: string }
    /** Saved list positions, by `listScrollKey()`. */
    listPageScrollTop: Record<string, number | string | null | undefined>
    cdnPreviewAddress: string
    backendUrl: string
    skin: number
    client_id: string
    cloudFileConfig: { cloudFileOpen?: string }
  }
  /** Shows the full-screen loader. */
  loaded: boolean
  /** A tap is on its way to what it opens; a busy sign says so and blocks nothing. */
  opening?: symbol
  isWechat: boolean
  isWifiNetwork: boolean
  isConnectNetwork: boolean
  /** Taken in a widget, at a request or at a tap: whether late steps are still wanted. */
  hereNow: typeof hereNow
  openingNow: typeof openingNow
  $t: typeof $t
  $http: typeof http
  $store: TypedStore<RootState>
  $router: Router
  $qOne: (selector: string) => Element | null
  $qAll: (selector: string) => NodeListOf<Element>
  xssFilter: typeof import('./globalMethods').xssFilter
  getResourceUrl: typeof import('./globalMethods').getResourceUrl
  convertShareUrlURL: typeof import('./globalMethods').convertShareUrlURL
  convertFileURL: typeof import('./globalMethods').convertFileURL
  basePointNetRequest: typeof import('./session/usagePoints').basePointNetRequest
  initPointUtisInfo: typeof import('./session/usagePoints').initPointUtisInfo
}

export const rootVm = reactive({
  global: { listPageScrollTop: {}, cdnPreviewAddress: '', backendUrl: '', skin: 1, client_id: '', cloudFileConfig: {} },
  loaded: false,
  opening: undefined,
  isWechat,
  isWifiNetwork: true,
  isConnectNetwork: navigator.onLine,
  hereNow,
  openingNow,
  $t,
  $http: http,
  $qOne: (selector: string) => document.querySelector(selector),
  $qAll: (selector: string) => document.querySelectorAll(selector),
}) as unknown as RootVm

/** Hands members over to the root; start-up gives it the store and the router. */
export const setVm = (members: Partial<RootVm>) => {
  Object.assign(rootVm, members)
}

/** The root component around a view. Its state are the root's own members, so that `$root` is read and written like `rootVm`. */
export const rootAround = (view: Component): Component => ({ setup: () => rootVm, render: () => h(view) })

declare module 'vue' {
  interface ComponentCustomProperties {
    $root: RootVm
    $t: typeof $t
  }
}
