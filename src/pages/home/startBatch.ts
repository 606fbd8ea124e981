import { branchPoint, type HomeConfigRecord } from '@/apis/home'
import { rootVm } from '@/commons/root'
import { storage, storageKeys } from '@/commons/storage'
import { saveNativeCache } from '@/commons/session/token'
import type { HomeShell } from '@/composables/homeShell'
import { store } from '@/store'
import { loadNavigation } from './navigation'

export type HomeCallback = (home: HomeConfigRecord) => void

const report = (error: unknown) => {
  console.error('home:', error)
}

function showFailed() {
  store.commit('HOME_LOAD_END', false)
  store.commit('HOME_LOAD_STATUE', 'loadError')
}

let latest = 0

/**
 * Everything that a home needs before it can show: rules, the member's first data, the home's own record, unread counts.
 * Runs again whenever a home page loads; what a newer run or another login has overtaken changes nothing.
 */
export async function runStartBatch(shell: HomeShell, homeConfigId = '', callback: HomeCallback = () => {}) {
  const run = ++latest
  const { login } = store.state
  const { authorization } = login
  const isSameLogin = () => authorization === login.authorization
  const isCurrent = () => run === latest && isSameLogin()

  // All is asked for at once, and takes effect in the order in which screens rely on it.
  const rules = store.dispatch('getCompanyRules').catch(report)
  const first = store.dispatch('getHomeFirst')
  const record = homeConfigId ? store.dispatch('getHomeId', { id: homeConfigId, vm: rootVm }) : undefined
  for (const request of [first, record])
    request?.catch(() => {
      /* told below */
    })

  async function loadHome() {
    const home = (await record)!
    if (isCurrent()) {
      store.commit('HOME_SET_SELECT_HOME', home)
      store.commit('HOME_SET_SELECT_HOME_ORGANIZATION_TYPE', home.organizationType)
    }
    callback(home)
  }

  void loadNavigation(homeConfigId, isCurrent)
  // Screens read the rules as they show, but rules that don't come hold no home up.
  await Promise.race([rules, new Promise(resolve => setTimeout(resolve, 3000))])

  if (login.isLogin) store.dispatch('messageAllMessageNumber').catch(report)
  try {
    const data = await first
    if (!isSameLogin()) return
    storage.set(storageKeys.userData, JSON.stringify(data))
    saveNativeCache()
    if (homeConfigId) {
      loadHome().catch(error => {
        report(error)
        if (isCurrent()) showFailed()
      })
    }
    store.commit('HOME_SET_USER_FIRST_DATAS', data)
    if (!rootVm.global.currentUser) Object.assign(rootVm.global, data)

    // A browser keeps a few requests on the way at a time: the rows of the home go first.
    await new Promise(resolve => setTimeout(resolve))
    if (!isSameLogin()) return
    const organizationId = data.currentUser?.rootOrganization?.id ?? data.organization?.id
    if (organizationId) store.dispatch('getSettingConfig', { id: organizationId }).catch(report)
    const skipWindow = shell.noGetPswUpdateWindow
    shell.noGetPswUpdateWindow = false
    if (!skipWindow && data.currentUser?.initSetting === 1) store.dispatch('getPswUpdateWindow').catch(report)
    if (homeConfigId) branchPoint(homeConfigId).catch(report)
  } catch (error) {
    report(error)
    if (isCurrent()) showFailed()
  }
}
