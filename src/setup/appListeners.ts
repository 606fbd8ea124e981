import type { HomeFirstData } from '@/apis/home'
import { getSchemeURL, listenCaptureHandle } from '@/commons/instanceManager'
import { listenToPush } from '@/commons/plugin/pushManager'
import { rootVm } from '@/commons/root'
import { storage, storageKeys } from '@/commons/storage'

/** Offline study and downloads belong to the member also when no server can tell who that is. */
function recallMember() {
  const { global, $store } = rootVm
  if ($store.state.login.isLogin && !global.currentUser)
    Object.assign(global, storage.json<HomeFirstData>(storageKeys.userData))
}

/** Somebody has called the client by its name: the search page listens to what comes next. */
function openVoiceSearch() {
  const { currentRoute, push } = rootVm.$router
  const { name, path } = currentRoute.value
  void push({ path: name === 'fullSearch' ? path : '/fullSearch/all', query: { id: '2', isAwaken: '1' } })
}

/** What the native shells raise outside any screen. */
export function startAppListeners() {
  recallMember()
  listenCaptureHandle()
  getSchemeURL(rootVm)
  listenToPush()
  document.addEventListener('voicewakeup', openVoiceSearch)
}
