import { isIOS } from '../utils/env'

/** 1: landscape, 2: landscape the other way round, 3: portrait. */
export type Turn = 1 | 2 | 3

let listening: ((event: DeviceMotionEvent) => void) | undefined

export function removeAccLitener() {
  if (listening) window.removeEventListener('devicemotion', listening)
  listening = undefined
}

/** Tells how the phone is held: its turn, or the angle in degrees. One listener at a time. */
export function addAccLitener(tell: (turn: Turn) => void, form?: 'turn'): void
export function addAccLitener(tell: (angle: number) => void, form: 'angle'): void
export function addAccLitener(tell: (value: any) => void, form: 'turn' | 'angle' = 'turn') {
  removeAccLitener()
  // Gravity points the other way on iOS.
  const sign = isIOS ? -1 : 1
  let last: number | undefined
  listening = ({ accelerationIncludingGravity }) => {
    const [x, y] = [sign * (accelerationIncludingGravity?.x ?? 0), sign * (accelerationIncludingGravity?.y ?? 0)]
    if (Math.hypot(x, y) < 4) return // lies flat
    const angle = (Math.round((Math.atan2(x, y) * 180) / Math.PI) + 360) % 360
    const value = form === 'angle' ? angle : Math.abs(x) <= Math.abs(y) ? 3 : x > 0 ? 1 : 2
    if (value !== last) tell(value)
    last = value
  }
  window.addEventListener('devicemotion', listening)
}

let awake = false
let lock: WakeLockSentinel | undefined

/** The system lets go of the screen whenever the page is hidden. */
async function hold() {
  if (!awake || document.hidden || (lock && !lock.released)) return
  const taken = await navigator.wakeLock?.request('screen').catch(() => undefined)
  if (awake) lock = taken
  else void taken?.release()
}
document.addEventListener('visibilitychange', () => {
  void hold()
})

/** Keeps the screen on while something plays. */
export function controlDeviceAwake(on: boolean) {
  awake = on
  if (on) return void hold()
  void lock?.release()
  lock = undefined
}
