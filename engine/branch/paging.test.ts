// @vitest-environment node
import { expect, test } from 'vitest'
import { getAllList, type ListRequest } from './paging'

interface Row {
  id: string
  at: number
}

/** A sorted source on a server, with the log of its pages. */
function source(name: string, count: number, at: (index: number) => number) {
  // Sorted latest first, as the merged list expects of each source; the index in the id stays that
  // of creation.
  const rows = Array.from({ length: count }, (_, index): Row => ({ id: `${name}${index}`, at: at(index) })).sort(
    (first, second) => second.at - first.at,
  )
  // Each page number in the order of asking, so that a test can see repeated or skipped pages.
  const asked: number[] = []
  const ask = async ({ page, pageSize }: ListRequest) => {
    asked.push(page)
    return { items: rows.slice((page - 1) * pageSize, page * pageSize), recordCount: rows.length }
  }
  return { ask, asked }
}
const latestFirst = (first: Row, second: Row) => second.at - first.at

/** Loads as the paged list does, until it would stop. */
async function readAll(sources: ReturnType<typeof source>[], pageSize: number) {
  const list: Row[] = []
  let kept: unknown
  // The page moves on only when a load brings no cacheData, so one page may take several loads.
  // The count of loads is a guard: a list that never reports its end fails after 200 instead of
  // hanging.
  for (let page = 1, load = 0; load < 200; load++) {
    const {
      items,
      recordCount = 0,
      cacheData,
      rest,
    } = await getAllList(
      sources.map(({ ask }) => ask),
      { page, pageSize, rest: kept },
      latestFirst,
    )
    // What one load leaves over has to go into the next one.
    kept = rest
    list.push(...(items ?? []))
    if (cacheData) continue
    // With 115 rows and pages of 10 the list ends at page 12.
    if (page >= Math.ceil(recordCount / pageSize)) return list
    page++
  }
  throw new Error('the list never ends')
}

// Each shape is a row count and a function that gives the time of a row from its index. The cases
// vary how the sources overlap: mixed, fully apart in time, with ties, empty, or ending just at a
// page border.
test.each([
  [
    'of unequal length',
    10,
    [
      [15, (i: number) => i * 7],
      [100, (i: number) => i],
    ],
  ],
  ['alone, with a page of its own size', 20, [[100, (i: number) => i]]],
  [
    'one after the other',
    10,
    [
      [200, (i: number) => i],
      [200, (i: number) => 1000 + i],
      [200, (i: number) => 500 + i],
    ],
  ],
  [
    'with equal times and an empty one',
    20,
    [
      [100, () => 1],
      [100, (i: number) => i % 3],
      [0, () => 1],
    ],
  ],
  [
    'that fit on one page together',
    10,
    [
      [3, (i: number) => i],
      [4, (i: number) => i],
    ],
  ],
  [
    'that end with the page',
    10,
    [
      [10, (i: number) => i],
      [10, (i: number) => i],
    ],
  ],
] as const)('sources %s are shown whole, in order, each page asked for once', async (_, pageSize, shapes) => {
  const sources = shapes.map(([count, at], index) => source(`s${index}-`, count, at))
  const list = await readAll(sources, pageSize)
  // Counting distinct ids shows that no row is missing.
  expect(new Set(list.map(({ id }) => id)).size).toBe(shapes.reduce((sum, [count]) => sum + count, 0))
  // The second map makes a new array, so sorting it leaves the list under test alone.
  expect(list.map(({ at }) => at)).toEqual(list.map(({ at }) => at).sort((a, b) => b - a))
  shapes.forEach(([count], index) => {
    // 15 rows in pages of 10 mean pages 1 and 2. An empty source is still asked once, since only
    // the answer shows that it is empty.
    expect(sources[index].asked).toEqual(
      Array.from({ length: Math.max(1, Math.ceil(count / pageSize)) }, (_, page) => page + 1),
    )
  })
})

test('a source that fails is left out and makes the list partial; all down is a failure that another try mends', async () => {
  const { ask } = source('a', 3, index => index)
  let isDown = true
  // The flag is read at each request, so the same source recovers when the test clears it.
  const shaky = (request: ListRequest) =>
    isDown ? Promise.reject(new Error('down')) : source('b', 1, () => 9).ask(request)
  const first = async (sources: Parameters<typeof getAllList<Row>>[0], pageSize = 2) => {
    const { items, isPartial, rest } = await getAllList(sources, { page: 1, pageSize }, latestFirst)
    return { ids: items?.map(({ id }) => id), isPartial, rest }
  }
  const partial = await first([ask, shaky])
  // Times equal the index here, so the three rows come as a2, a1, a0 and the first page of two
  // leaves a0 for the next.
  expect(partial).toMatchObject({ ids: ['a2', 'a1'], isPartial: true })
  // It stays so to the end.
  expect(await getAllList([ask, shaky], { page: 2, pageSize: 2, rest: partial.rest }, latestFirst)).toMatchObject({
    items: [{ id: 'a0' }],
    isPartial: true,
  })
  await expect(first([shaky])).rejects.toThrow('down')
  isDown = false
  // The recovered row has time 9 and goes before a2 with time 2. This call passes no rest, so the
  // earlier failure does not carry over.
  expect(await first([ask, shaky])).toMatchObject({ ids: ['b0', 'a2'], isPartial: false })
})
