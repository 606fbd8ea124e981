import { config } from '@/commons/config'
import { loadLink, loadScript } from '@/commons/network/loadScript'
import { runningTime } from '@/commons/utils/runningTime'

/** The members of the vendor's player that the client uses, by their own names. */
export interface VendorPlayer {
  /** The media element. It carries its player, so that others can pause what they find on the page. */
  tag: HTMLVideoElement & { player?: WebPlayer }
  play: () => void
  pause: () => void
  paused: () => boolean
  seek: (seconds: number) => void
  getCurrentTime: () => number
  getDuration: () => number
  getSourceUrl: () => string
  loadByUrl: (url: string, seconds?: number) => void
  setSpeed: (rate: number) => void
  setPlayerSize: (width: string, height: string) => void
  dispose: () => void
  on: (event: string, listener: () => void) => void
}

/** A player as the client's screens speak to it. */
export interface WebPlayer extends Omit<VendorPlayer, 'seek' | 'dispose' | 'on'> {
  /** The position in seconds; with a number it goes there. */
  currentTime: (seconds?: number) => number
  duration: () => number
  setSrc: (url: string, seconds?: number) => void
  on: (event: string, listener: () => void) => void
}

declare global {
  interface Window {
    Aliplayer?: new (options: object) => VendorPlayer
  }
}

/** A player that has been disposed of throws; screens may still hold it for a moment. */
function attempt<T>(run: () => T, otherwise: T): T {
  try {
    return run() ?? otherwise
  } catch {
    return otherwise
  }
}

export function adaptPlayer(vendor: VendorPlayer): WebPlayer {
  const getCurrentTime = () => attempt(() => vendor.getCurrentTime(), 0) || 0
  const duration = () => attempt(() => vendor.getDuration(), 0) || 0
  const setSrc = (url: string, seconds = 0) => attempt(() => vendor.loadByUrl(url, seconds), undefined)
  return {
    get tag() {
      return vendor.tag
    },
    play: () => attempt(() => vendor.play(), undefined),
    pause: () => attempt(() => vendor.pause(), undefined),
    // Older versions of the vendor's player don't tell.
    paused: () => attempt(() => vendor.paused?.() ?? vendor.tag.paused, true),
    currentTime(seconds) {
      if (seconds !== undefined) attempt(() => vendor.seek(seconds), undefined)
      return seconds ?? getCurrentTime()
    },
    getCurrentTime,
    duration,
    getDuration: duration,
    getSourceUrl: () => attempt(() => vendor.getSourceUrl(), ''),
    setSrc,
    loadByUrl: setSrc,
    setSpeed: rate => attempt(() => vendor.setSpeed(rate), undefined),
    setPlayerSize: (width, height) => attempt(() => vendor.setPlayerSize(width, height), undefined),
    on: (event, listener) => {
      vendor.on(event, listener)
    },
  }
}

const scriptPatience = 10_000

/** The script may define the player some time after it has arrived. */
const defined = async () => {
  for (
    const end = runningTime() + scriptPatience;
    !window.Aliplayer;
    await new Promise(resolve => setTimeout(resolve, 300))
  ) {
    if (runningTime() > end) throw new Error('The script of the web player brings no player.')
  }
}

let loading: Promise<void> | undefined

const load = () =>
  new Promise<void>((resolve, reject) => {
    const { webPlayerScript, webPlayerStyle } = config
    if (!webPlayerScript) return reject(new Error('This build has no web player: VITE_WEB_PLAYER_SCRIPT is not set.'))
    if (webPlayerStyle) loadLink({ id: 'aliplayer-style', src: webPlayerStyle })
    loadScript({
      id: 'aliplayer-script',
      src: webPlayerScript,
      onload: loaded =>
        loaded ? resolve(defined()) : reject(new Error(`The web player at ${webPlayerScript} can't be loaded.`)),
    })
  })

/** Loads the vendor's script once; a failed load is tried again at the next call. */
export async function loadVendorPlayer() {
  if (window.Aliplayer) return
  loading ??= load().finally(() => {
    loading = undefined
  })
  await loading
}
