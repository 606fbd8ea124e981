/*
 * Checks how the timeline slices, orders and groups its rows, with mocked page fetchers in place
 * of the server. The slicing functions keep no state, so each test passes the sources returned by
 * one slice into the next call.
 */
import { expect, test, vi } from 'vitest'
import type { ActivityRow } from '@/apis/activityCentre'
import { groupRows, lastEndedFirst, makeSource, nextSlice } from './timeline'

const row = (id: number, more: Partial<ActivityRow> = {}): ActivityRow => ({
  id: String(id),
  name: '',
  dataType: 2,
  startTime: 0,
  endTime: 0,
  dataGroup: 0,
  ...more,
})
const rows = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => row(from + index))
const source = (...pages: ActivityRow[][]) => {
  // Pages count from 1, and one beyond those given is empty.
  const fetchPage = vi.fn(async (page: number) => pages[page - 1] ?? [])
  return { fetchPage, source: makeSource(fetchPage) }
}

test('slices of twenty go on from one source to the next, and a row that slipped to the next page comes once', async () => {
  // The first page has exactly 50 rows and so counts as full, which makes a second request
  // necessary. Row 49 comes again there and must be dropped.
  const first = source(rows(0, 50), [row(49), row(50)])
  const second = source(rows(100, 110))
  const shown: string[] = []
  let isLast = false
  let sources = [first.source, second.source]
  const sizes: number[] = []
  while (!isLast) {
    const slice = await nextSlice(sources)
    sources = slice.sources
    shown.push(...slice.rows.map(({ id }) => id))
    sizes.push(slice.rows.length)
    isLast = slice.isLast
  }
  // 51 rows and 10 rows make 61. The third slice takes the last 11 of the first source and 9 of
  // the second, which leaves 1.
  expect(sizes).toEqual([20, 20, 20, 1])
  expect(shown).toEqual([...rows(0, 51), ...rows(100, 110)].map(({ id }) => id))
  expect(first.fetchPage.mock.calls).toEqual([[1], [2]])
})

test('what ended last comes first, however the server mixes the kinds', async () => {
  const ended = makeSource(async () => [3, 9, 5].map(endTime => row(endTime, { endTime })), lastEndedFirst)
  expect((await nextSlice([ended])).rows.map(({ id }) => id)).toEqual(['9', '5', '3'])
})

test('a page that failed is asked for again, and nothing is lost', async () => {
  const first = source(rows(0, 24))
  const second = source(rows(50, 60))
  const { sources: both } = await nextSlice([first.source, second.source])
  // The first rejection is met after four rows were already taken, so these are handed out. The
  // second is met with nothing in hand, so the slice throws.
  second.fetchPage.mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'))
  const { sources: left, ...slice } = await nextSlice(both)
  expect(slice).toEqual({ rows: rows(20, 24), isLast: false })
  await expect(nextSlice(left)).rejects.toThrow()
  // Asked for twice at once it is the same.
  expect(await Promise.all([nextSlice(left), nextSlice(left)])).toMatchObject(
    [1, 2].map(() => ({ rows: rows(50, 60), isLast: true })),
  )
})

test('today and tomorrow have a marker for each time, later days share one', () => {
  // Months count from 0, so this is 25 December, 10:00; the 26th is tomorrow.
  vi.useFakeTimers({ now: new Date(2026, 11, 25, 10) })
  const at = (day: number, hour: number) => new Date(2026, 11, day, hour).getTime()
  const coming = [at(25, 15), at(26, 9), at(26, 9), at(27, 9), at(30, 9)].map((startTime, id) =>
    row(id, { startTime, dataGroup: 1 }),
  )
  // Row 9 has `dataGroup` 0 and counts as in progress whatever its start time. The 27th and 30th
  // fall together.
  expect(groupRows([row(9), ...coming]).map(({ group, rows }) => [group, rows.length])).toEqual([
    ['inProgress', 1],
    [at(25, 15), 1],
    [at(26, 9), 2],
    ['comeUp', 2],
  ])
  vi.useRealTimers()
})
