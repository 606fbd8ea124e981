/*
 * Gives the widget library its access to the app: one object of app functions and state, and one
 * client for requests. The getters and `ifEnablePage` look into the store or root at each use,
 * while plain members such as `membersOnlyHomes` are taken when `saasData()` runs. A request goes
 * from a verb method through `request` to `http`, and its body then passes through `settled`.
 */
import { callHandler } from '@/commons/bridge'
import { config } from '@/commons/config'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { storedPicture } from '@/commons/files/pictures'
import { http, type RequestOptions } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { getLocalBackendUrl } from '@/commons/settings'
import { homeClipUrl } from '@/commons/players/m3u8helper'
import { partnerSites } from '@/commons/session/partnerSites'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { store } from '@/store'
import { settled } from '@packages/utils/settled'
import type { RequestClient, SaasData } from '@packages/utils/paas-functions'

/** Every value is read when it is asked for: members come and go while the widgets stay. */
export const saasData = (): SaasData => ({
  getCloudFilePreUrl,
  imgRedirect: storedPicture,
  basePointNetRequest,
  getLocalBackendUrl,
  callHandler,
  homeClipUrl,
  partnerSites,
  membersOnlyHomes: config.membersOnlyHomes,
  // Loaded at the first jump, so the caller gets a promise even when the jump itself is
  // synchronous.
  jumpToUrl: async (...address: Parameters<typeof window.jumpToUrl>) =>
    (await import('@/commons/instanceManager')).jumpToUrl(...address),
  // A getter, as are the ones below: spreading or copying this object would freeze their values at
  // that moment.
  get cloudFileOpen() {
    return store.getters.cloudFileOpenFlag
  },
  // A function, so the widget has to call it; while `isLogin` is true it gives false.
  ifEnablePage: () => !store.state.login.isLogin,
  get branchMark() {
    return store.state.sys.branchMark
  },
  get currentUser() {
    return rootVm.global.currentUser
  },
  get branchOrganizationId() {
    return store.state.home.homeSelectCompony
  },
})

type Request = RequestOptions & { url: string; method?: string; body?: unknown }

export function requestAdapter(): RequestClient {
  const request = async <T>(options: Request) => {
    // 'course/list' becomes 'api/v1/course/list'; an address with 'gwapi/v1' anywhere in it stays
    // as it is. Writing to `options` is harmless to the caller, since each verb below passes a
    // fresh object.
    if (!options.url.includes('gwapi/v1')) options.url = `api/v1/${options.url}`
    return settled((await http<T>(options)).body)
  }
  return {
    // `url` and `method` stand after the spread, so the caller's options can't override them.
    get: (url, options) => request({ ...options, url, method: 'GET' }),
    post: (url, body, options) => request({ ...options, body, url, method: 'POST' }),
    put: (url, body, options) => request({ ...options, body, url, method: 'PUT' }),
    delete: (url, options) => request({ ...options, url, method: 'DELETE' }),
  }
}
