import { callHandler, checkHandler } from '@/commons/bridge'
import { isAndroid, isBrowser, isWechat, isWXWork } from '@/commons/utils/env'
import { localforageKeys } from '@/commons/localforageKeys'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { getLocalBackendUrl } from '@/commons/settings'
import { storage, tabStorage } from '@/commons/storage'
import { store } from '@/store'

const wakeUpSet = 'is_voice_wake_up'

function setVoiceWakeUp() {
  if (tabStorage.get(wakeUpSet)) return
  tabStorage.set(wakeUpSet, 'true')
  const id = rootVm.global.currentUser?.id
  if (!id) return
  const isOn = storage.json(`${id}_${localforageKeys.settings.S_AllOW_VOICE_AWAKEN}`) === true
  return store.dispatch('voiceAsBusiness', { params: isOn ? 'startWakeup' : 'stopWakeup', resolve() {} })
}

async function showWaitingPush(vm: unknown) {
  const { pushCacheMsg } = store.state.system
  if (!pushCacheMsg) return
  const { pushMsghander } = await import('@/commons/plugin/plugins')
  return pushMsghander(vm, pushCacheMsg)
}

/** A browser keeps a few requests on the way at a time: those of the home go first. */
async function instanceManager() {
  await new Promise(resolve => setTimeout(resolve, 300))
  return import('@/commons/instanceManager')
}

/** What was studied offline. Its upload brings the scripts of the courses, and nobody waits for it: the first cards have the network to themselves. */
async function uploadOfflineStudy(vm: unknown) {
  await new Promise(resolve => setTimeout(resolve, 4000))
  if (!store.state.login.isLogin) return
  void import('@/composables/practiceEnds').then(
    ({ endLeftPractices }) => endLeftPractices(),
    () => {
      /* With the next launch. */
    },
  )
  await store.dispatch('uploadOfflineInfo', vm)
}

/** What needs a live page, once per mount. Each step stands alone: one that fails leaves the others to their work. */
export async function prepareHost(vm: unknown, offerScan: (offered: boolean) => void) {
  const steps: (() => unknown)[] = [
    () => rootVm.initPointUtisInfo(),
    () => startPlugin('androidInput', { androidParams: ['0'] }),
    () => {
      if (store.state.login.isLogin) return store.dispatch('sysSaveStartImg', { vm })
    },
    async () => {
      if (!isWechat && !isWXWork) offerScan(await checkHandler('scanCode'))
    },
    () => startPlugin('resizeActivity'),
    () => startPlugin('androidEndUrl', { androidParams: [getLocalBackendUrl()] }),
    () => {
      if (isAndroid) void callHandler('setStatusBarShowHide', false)
    },
    setVoiceWakeUp,
    async () => (await instanceManager()).checkConnectNetwork(rootVm),
    async () => {
      if (!isBrowser) (await import('@/commons/downloadManager')).getDBDownloadInfo(vm)
    },
    () => {
      const { currentUser } = store.state.sys.settingData
      if (currentUser) rootVm.global.currentUser = currentUser
    },
    () => uploadOfflineStudy(vm),
    async () => {
      const { deepShare } = await instanceManager()
      const shared = deepShare(vm)
      // From here on messages show as they come; one that came before waits.
      await showWaitingPush(vm)
      return shared
    },
  ]
  for (const step of steps) {
    try {
      Promise.resolve(step()).catch(error => console.error('home:', error))
    } catch (error) {
      console.error('home:', error)
    }
  }
}
