import { config } from '@/commons/config'
import { loadLink, loadScript } from '@/commons/loadScript'

/** The members of the vendor's player that the client uses. */
export interface VendorPlayer {
  /** The media element. */
  tag: HTMLVideoElement
  play: () => void
  pause: () => void
  dispose: () => void
  on: (event: string, listener: () => void) => void
}

declare global { interface Window { Aliplayer?: new (options: object) => VendorPlayer } }

let loading: Promise<void> | undefined

/** Loads the vendor's script once; a failed load is tried again at the next call. */
export function loadVendorPlayer() {
  if (window.Aliplayer) return Promise.resolve()
  loading ??= new Promise<void>((resolve, reject) => {
    loadLink({ id: 'aliplayer-style', src: config.webPlayerStyle })
    loadScript({ id: 'aliplayer-script', src: config.webPlayerScript, onload: loaded => (loaded ? resolve() : reject(new Error('no web player'))) })
  }).catch(error => {
    loading = undefined
    throw error
  })
  return loading
}
