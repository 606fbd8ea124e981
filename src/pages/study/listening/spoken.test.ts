/*
 * Checks how lines get their start times and which line counts as read at a given second.
 */
import { expect, test } from 'vitest'
import { spokenCueAt, toSpokenCues } from './spoken'

test('the lines of a document begin where the one before ends; the end of a line belongs to the next', () => {
  const cues = toSpokenCues(
    [
      { text: '一', end: 5000 },
      { text: '二', end: 9000 },
    ],
    true,
  )
  expect(cues.map(({ start }) => start)).toEqual([0, 5000])
  // Seconds become milliseconds: 5 is 5000, no longer below the first end, so index 1 is found. At
  // 9 no line matches and the passed index 1 stays.
  expect([0, 4, 5, 8, 9].map(second => spokenCueAt(cues, second, 1))).toEqual([0, 0, 1, 1, 1])
})

test('between two lines of a recording the last one stays marked', () => {
  const cues = toSpokenCues(
    [
      { text: '一', start: 1000, end: 3000 },
      { text: '二', start: 6000, end: 8000 },
    ],
    false,
  )
  expect([spokenCueAt(cues, 4, 0), spokenCueAt(cues, 6, 0)]).toEqual([0, 1])
  expect(toSpokenCues(undefined, false)).toEqual([])
})
