import { startPlugin } from '../plugin/plugins'
import { homeMounted, homeReady } from './homeReady'
import { openShared, readShareLink, readSharePayload, type SharedObject } from './shareTarget'

export { checkConnectNetwork, listenAppStateToggle, removeListenAppStateToggle } from './appState'
export { listenCaptureHandle } from './captureShield'
export { jumpToUrl } from './jumpToUrl'

const opener = (read: (text: string) => SharedObject | undefined, vm: unknown) => async (text: string) => {
  const shared = read(text)
  if (!shared) return
  await homeReady()
  openShared(shared, vm)
}

/** Opens what an iOS link names. Called once, at start-up. */
export function getSchemeURL(vm: unknown) {
  startPlugin('iosStartShareFunc', { iosSuc: opener(readShareLink, vm) })
}

/** The home calls this when it is there. Only the first call registers. */
export function deepShare(vm: unknown) {
  if (homeMounted.reached) return
  homeMounted.mark()
  const open = opener(readSharePayload, vm)
  startPlugin('androidStartShareFunc', { androidSuc: open, iosSuc: open })
}
