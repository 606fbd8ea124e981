import { config } from '@/commons/config'
import { loadLink, loadScript } from '@/commons/network/loadScript'

/** The members of the vendor's player that the client uses. */
export interface VendorPlayer {
  /** The media element. It carries its player, so that others can pause what they find on the page. */
  tag: HTMLVideoElement & { player?: VendorPlayer }
  play: () => void
  pause: () => void
  dispose: () => void
  on: (event: string, listener: () => void) => void
}

declare global { interface Window { Aliplayer?: new (options: object) => VendorPlayer } }

let loading: Promise<void> | undefined

const load = () => new Promise<void>((resolve, reject) => {
  const { webPlayerScript, webPlayerStyle } = config
  if (!webPlayerScript) return reject(new Error('This build has no web player: VITE_WEB_PLAYER_SCRIPT is not set.'))
  if (webPlayerStyle) loadLink({ id: 'aliplayer-style', src: webPlayerStyle })
  loadScript({ id: 'aliplayer-script', src: webPlayerScript, onload: loaded => (loaded ? resolve() : reject(new Error(`The web player at ${webPlayerScript} can't be loaded.`))) })
})

/** Loads the vendor's script once; a failed load is tried again at the next call. */
export async function loadVendorPlayer() {
  if (window.Aliplayer) return
  loading ??= load().finally(() => { loading = undefined })
  await loading
}
