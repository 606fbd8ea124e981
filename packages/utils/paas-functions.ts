import type { App } from 'vue'
import type { Router } from 'vue-router'
import { imageDirective } from './image'

export interface RequestOptions {
  params?: object
  headers?: Record<string, string>
  emulateJSON?: boolean
  /** Marks the look-ups of records by their ids. */
  encode?: boolean
  cacheConfig?: { isCache: boolean; isStorage: 'localStorage' | 'juxStore'; isExpires: number }
}

/** Each operation gives the answer's body and rejects with the failed answer. */
export interface RequestClient {
  get: <T>(url: string, options?: RequestOptions) => Promise<T>
  post: <T>(url: string, body?: unknown, options?: RequestOptions) => Promise<T>
  put: <T>(url: string, body?: unknown, options?: RequestOptions) => Promise<T>
  delete: <T>(url: string, options?: RequestOptions) => Promise<T>
}

/** What the host tells its widgets. The host's record has live values; the page that shows the widgets adds its own. */
export interface SaasData {
  /** Address of a stored picture; an empty path gives the default cover of the kind. */
  imgRedirect: (path: string, kind?: string) => string
  callHandler: (operation: string, argument?: unknown) => Promise<unknown>
  basePointNetRequest: (point: { action_type: string; business_type: string; itemid?: string }) => unknown
  getLocalBackendUrl: () => string
  getCloudFilePreUrl: (answer: any) => string
  jumpToUrl: (...address: any[]) => unknown
  /** Playlist of a course section that plays on a home. */
  homeClipUrl: (clip: { attachmentId: string; isCloud: number | string; homeModuleConfigId: string }) => string
  /** Foreign sites that the company works with. */
  partnerSites: {
    isLearningSite: (link: string) => boolean
    isCourseSite: (link: string) => boolean
    mayTakeToken: (link: string) => boolean
    openLearningSite: (link: string) => Promise<unknown>
  }
  /** Homes that only their own members may open. */
  membersOnlyHomes: string[]
  cloudFileOpen: boolean
  /** The home in use is a branch: what opens from it carries its id. */
  branchMark: boolean
  branchOrganizationId: string
  currentUser?: { id: string; rootOrganization?: { id: string } }
  /** The home on show. `type` 1: of a business, 2: of an organisation. */
  branch?: { id: string; organizationId?: string; type?: number; branchMark?: boolean }
  /** The root organisation. */
  organization?: { id: string }
  liveType?: number
  isStudent?: boolean
  /** The page is open to guests. */
  ifEnablePage?: () => boolean
}

export interface PaasInterface {
  requestAdapter: RequestClient
  paasRouter: Router
  /** Asked at every call, when given. */
  getRequestClient?: () => RequestClient
  saasData?: SaasData
}

let host: Partial<PaasInterface> = {}

/** Read it at the time of use: a later install replaces it. */
export const dataFromSaas = () => host.saasData

export function getRequestClient(): RequestClient {
  const client = host.getRequestClient?.() ?? host.requestAdapter
  if (!client) throw new Error('The widget library is not installed yet.')
  return client
}

export function initPaasFunction(framework: App, paasInterface: PaasInterface) {
  host = { ...paasInterface, saasData: paasInterface.saasData ?? host.saasData }
  if (paasInterface.saasData && framework.directive('img') !== imageDirective)
    framework.directive('img', imageDirective)
}
