import { getSchemeURL, listenCaptureHandle } from '@/commons/instanceManager'
import { listenToPush } from '@/commons/plugin/pushManager'
import { rootVm } from '@/commons/root'

/** What the native shells raise outside any screen. */
export function startAppListeners() {
  listenCaptureHandle()
  getSchemeURL(rootVm)
  listenToPush()
}
