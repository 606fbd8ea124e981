import type { RootVm } from '../root'
import { withShell } from '../plugin/exec'
import { isBrowser } from '../utils/env'

let listening: { resume: () => void; pause: () => void } | undefined

/** Tells when the app comes back to the foreground and when it leaves it. One pair listens at a time. */
export function listenAppStateToggle(resume: () => void, pause: () => void) {
  removeListenAppStateToggle()
  listening = { resume, pause }
  document.addEventListener('resume', resume)
  document.addEventListener('pause', pause)
}

export function removeListenAppStateToggle() {
  if (!listening) return
  document.removeEventListener('resume', listening.resume)
  document.removeEventListener('pause', listening.pause)
  listening = undefined
}

let watched = false

/** Keeps the root's network flags up to date from now on. A browser doesn't tell Wi-Fi from mobile data; it counts as Wi-Fi. */
export function checkConnectNetwork(root: Pick<RootVm, 'isConnectNetwork' | 'isWifiNetwork'>) {
  if (watched) return
  watched = true
  if (!isBrowser) {
    return withShell(({ network }) =>
      network.watch(type => {
        root.isConnectNetwork = type !== 'none'
        root.isWifiNetwork = type === 'wifi'
      }),
    )
  }
  const update = () => {
    root.isConnectNetwork = navigator.onLine
  }
  window.addEventListener('online', update)
  window.addEventListener('offline', update)
  update()
}
