import { shallowRef } from 'vue'
import { systemAPI } from '@/api/system'
import { setClock } from '@packages/utils/clock'
import { http } from '../network/http'
import { noteSleep } from './runningTime'

/** An answer that takes longer says too little, and who waits for it has to go on. */
const patience = 8000

/** Server time when the page's own time was 0. Unknown until the server has told it. */
export const clockZero = shallowRef<number>()
let readAt = -Infinity
/** The most by which the clock can be wrong, in ms. */
let doubt = Infinity

/** Moments that are compared with the server's own to the second need this. */
export const isExact = () => doubt < 1000

/**
 * The server's time: what it said last, and what has passed on the page since. The phone's clock has no say
 * in it, except before the first answer. Whole milliseconds, as servers read them.
 */
export const serverNow = () =>
  clockZero.value === undefined ? Date.now() : Math.round(clockZero.value + performance.now())

/** Takes the server's time out of an answer that was `took` ms on its way: it was read somewhere in between. */
export function learnServerTime(time: number, took = 0) {
  if (!(time > 0)) return
  readAt = performance.now()
  const isKnown = clockZero.value !== undefined && serverNow() >= time && serverNow() <= time + took
  const unsure = doubt + took
  doubt = isKnown ? Math.min(doubt, took) : took
  if (isKnown) return
  // A phone's clock that may be right is more exact than the middle of a slow answer.
  const phone = Date.now()
  const zero = (phone >= time && phone <= time + took ? phone : time + took / 2) - readAt
  // Only a page that has slept falls behind by more than both readings can be wrong.
  const behind = zero - (clockZero.value ?? zero)
  if (behind > unsure) noteSleep(behind)
  clockZero.value = zero
}

let latest = 0

/** Asks the server for its time and sets the clock by it. Fails without an answer. */
export async function askServerTime(): Promise<number> {
  const request = ++latest
  const asked = performance.now()
  const { body } = await http.get<{ time: number }>(systemAPI.serverTime, {
    params: { _: Date.now() },
    timeout: patience,
    anyLogin: true,
  })
  if (!(Number(body?.time) > 0)) throw new Error('The server told no time.')
  // The page may have slept since an older question.
  if (request === latest) learnServerTime(Number(body.time), performance.now() - asked)
  return serverNow()
}

/** When somebody last waited in vain: for a minute nobody is made to wait again, though the question goes out. */
let waitedInVain = -Infinity

let asking: Promise<unknown> | undefined
const ask = () => {
  const asked = performance.now()
  const own: Promise<unknown> = askServerTime()
    .then(
      () => {
        waitedInVain = -Infinity
      },
      () => {
        // What fails at once keeps nobody.
        if (performance.now() - asked > 1000) waitedInVain = performance.now()
      },
    )
    .finally(() => {
      if (asking === own) asking = undefined
    })
  return (asking = own)
}

/** Asks only when the last reading is older than `age` ms. Without an answer the clock goes on as it was. */
export async function checkServerTime(age = 60_000) {
  if (clockZero.value !== undefined && performance.now() - readAt <= age) return
  const answer = asking ?? ask()
  if (performance.now() - waitedInVain > 60_000) await answer
}

/** The server's time for what only shows a moment and awaits nothing: whoever reads it first has it asked for. */
export function clockNow() {
  void checkServerTime(Infinity)
  return serverNow()
}
/** The server's time for what is decided only once: waits until the server has told it. */
export async function heardNow(): Promise<number> {
  await checkServerTime(Infinity)
  return serverNow()
}
setClock(clockNow, heardNow)

/** The page's own time may stand still while the phone sleeps. */
function onReturn() {
  if (document.hidden || clockZero.value === undefined) return
  readAt = -Infinity
  void ask()
}
document.addEventListener('visibilitychange', onReturn)
document.addEventListener('resume', onReturn)
window.addEventListener('online', onReturn)
