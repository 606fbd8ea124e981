import { startPlugin } from '../plugin/plugins'
import { openShared, readShareLink, readSharePayload } from './shareTarget'

export { checkConnectNetwork, listenAppStateToggle, removeListenAppStateToggle } from './appState'
export { listenCaptureHandle } from './captureShield'
export { jumpToUrl } from './jumpToUrl'

let homeIsReady: () => void
let starting = true

/** Settles when the home has shown for the first time. What opened the app waits for it: the start screens would lead away again. */
export const homeReady = new Promise<void>(resolve => { homeIsReady = resolve })

/** Opens what an iOS link names. Called once, at start-up. */
export function getSchemeURL(vm: unknown) {
  startPlugin('iosStartShareFunc', {
    async iosSuc(link: string) {
      const shared = readShareLink(link)
      await homeReady
      if (shared) openShared(shared, vm)
    },
  })
}

/** The home calls this when it is there. Only the first call registers. */
export function deepShare(vm: unknown) {
  if (!starting) return
  starting = false
  homeIsReady()
  const open = (text: string) => {
    const shared = readSharePayload(text)
    if (shared) openShared(shared, vm)
  }
  startPlugin('androidStartShareFunc', { androidSuc: open, iosSuc: open })
}
