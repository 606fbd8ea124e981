// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createCountdown } from './countdown'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

function begin(time = 10) {
  const seen: number[] = []
  const told: unknown[][] = []
  const countdown = createCountdown(
    () => time,
    left => {
      seen.push(left)
    },
    (...what) => {
      told.push(what)
    },
  )
  // The start shows the full time at once, so `seen` already holds 10 before any second has
  // passed.
  countdown.start()
  return { ...countdown, seen, told }
}
const seconds = (count: number) => vi.advanceTimersByTime(count * 1000)
function away(countdown: ReturnType<typeof begin>, count: number) {
  countdown.pause()
  seconds(count)
  // The phone's clock is set meanwhile.
  vi.setSystemTime(Date.now() + 3_600_000)
  countdown.resume()
}

test('each second shows, and 400 ms after the last one the time is up, once', () => {
  const { seen, told } = begin()
  seconds(10)
  expect([seen, told]).toEqual([[10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0], []])
  vi.advanceTimersByTime(399)
  expect(told).toEqual([])
  seconds(60)
  expect(told).toEqual([['auto']])
})

test('an answer of the last moment takes back what was about to be told', () => {
  const countdown = begin()
  seconds(10)
  // The end is pending for 400 ms at this point. Starting again replaces that timer, so 900 ms
  // later nothing is told and the second step is still to come.
  countdown.start()
  vi.advanceTimersByTime(900)
  expect([countdown.told, countdown.seen.slice(-1)]).toEqual([[], [10]])
  // With the 900 ms above this makes 10.1 s: zero is on show and the end is pending again when
  // `stop` cancels it.
  seconds(9.2)
  countdown.stop()
  seconds(60)
  expect(countdown.told).toEqual([])
})

// The used seconds are taken off the absence, and whole questions of 10 s are counted: 33 - 3 = 30
// gives 3, 12 - 3 = 9 gives none. With 10 used and 2 gone nothing was missed, but no second is
// left, so the return tells `auto`.
test.each([
  [3, 5, undefined, 7],
  [3, 12, undefined, 7],
  [3, 20, ['commitAuto', 1], 7],
  [3, 33, ['commitAuto', 3], 7],
  [10, 2, ['auto'], 0],
  [10, 25, ['commitAuto', 1], 0],
])('%i s used, %i s in the background: %j', (used, gone, told, left) => {
  const countdown = begin()
  seconds(used)
  away(countdown, gone)
  expect(countdown.told).toEqual(told ? [told] : [])
  expect(countdown.seen.slice(-1)).toEqual([left])
  if (told) return
  seconds(1)
  expect(countdown.seen.slice(-1)).toEqual([left - 1])
})

test('a pause that two events tell of is one; what stands still stays so', () => {
  const countdown = begin()
  seconds(3)
  countdown.pause()
  seconds(15)
  // The pause inside is the second one and must not move the beginning: 15 + 5 - 3 = 17 gives one
  // missed question, while 5 s alone would give none.
  away(countdown, 5)
  countdown.resume()
  expect(countdown.told).toEqual([['commitAuto', 1]])
  away(countdown, 60)
  expect(countdown.told).toHaveLength(1)
})

test('a question that comes while nobody looks waits for the return', () => {
  const countdown = begin()
  countdown.pause()
  seconds(30)
  // Starting anew moves the beginning of the absence, so 4 s count and not 34, which would make
  // three missed questions.
  countdown.start()
  seconds(4)
  expect(countdown.seen).toEqual([10, 10])
  countdown.resume()
  seconds(1)
  expect([countdown.seen.slice(-1), countdown.told]).toEqual([[9], []])
})
