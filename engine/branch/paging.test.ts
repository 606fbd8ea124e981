import { expect, test } from 'vitest'
import { mergedPaging, type ListRequest } from './paging'

interface Row { id: string, at: number }

/** A sorted source on a server, with the log of its pages. */
function source(name: string, count: number, at: (index: number) => number) {
  const rows = Array.from({ length: count }, (_, index): Row => ({ id: `${name}${index}`, at: at(index) })).sort((first, second) => second.at - first.at)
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
  const getAllList = mergedPaging<Row>()
  const list: Row[] = []
  for (let page = 1, load = 0; load < 200; load++) {
    const { items, recordCount = 0, cacheData } = await getAllList(sources.map(({ ask }) => ask), { page, pageSize }, latestFirst)
    list.push(...items ?? [])
    if (cacheData) continue
    if (page >= Math.ceil(recordCount / pageSize)) return list
    page++
  }
  throw new Error('the list never ends')
}

test.each([
  ['of unequal length', 10, [[15, (i: number) => i * 7], [100, (i: number) => i]]],
  ['alone, with a page of its own size', 20, [[100, (i: number) => i]]],
  ['one after the other', 10, [[200, (i: number) => i], [200, (i: number) => 1000 + i], [200, (i: number) => 500 + i]]],
  ['with equal times and an empty one', 20, [[100, () => 1], [100, (i: number) => i % 3], [0, () => 1]]],
  ['that fit on one page together', 10, [[3, (i: number) => i], [4, (i: number) => i]]],
  ['that end with the page', 10, [[10, (i: number) => i], [10, (i: number) => i]]],
] as const)('sources %s are shown whole, in order, each page asked for once', async (_, pageSize, shapes) => {
  const sources = shapes.map(([count, at], index) => source(`s${index}-`, count, at))
  const list = await readAll(sources, pageSize)
  expect(new Set(list.map(({ id }) => id)).size).toBe(shapes.reduce((sum, [count]) => sum + count, 0))
  expect(list.map(({ at }) => at)).toEqual(list.map(({ at }) => at).sort((a, b) => b - a))
  shapes.forEach(([count], index) => { expect(sources[index].asked).toEqual(Array.from({ length: Math.max(1, Math.ceil(count / pageSize)) }, (_, page) => page + 1)) })
})

test('a load that a newer one has overtaken leaves the new rows alone', async () => {
  const getAllList = mergedPaging<Row>()
  let answer = (_page: object) => {}
  const slow = getAllList([() => new Promise(resolve => { answer = resolve })], { page: 1, pageSize: 2 }, latestFirst)
  const { ask } = source('new', 5, index => index)
  await getAllList([ask], { page: 1, pageSize: 2 }, latestFirst)
  answer({ items: [{ id: 'old1', at: 9 }, { id: 'old2', at: 8 }, { id: 'old3', at: 7 }], recordCount: 3 })
  await slow
  const { items } = await getAllList([ask], { page: 2, pageSize: 2 }, latestFirst)
  expect(items?.map(({ id }) => id)).toEqual(['new2', 'new1'])
})

test('one source down is left out until the next reload; all down is a failure', async () => {
  const getAllList = mergedPaging<Row>()
  const { ask } = source('a', 3, index => index)
  let isDown = true
  const shaky = (request: ListRequest) => isDown ? Promise.reject(new Error('down')) : source('b', 1, () => 9).ask(request)
  const ids = async (sources: Parameters<typeof getAllList>[0]) => (await getAllList(sources, { page: 1, pageSize: 10 }, latestFirst)).items?.map(({ id }) => id)
  expect(await ids([ask, shaky])).toEqual(['a2', 'a1', 'a0'])
  await expect(ids([shaky])).rejects.toThrow('down')
  isDown = false
  expect(await ids([ask, shaky])).toEqual(['b0', 'a2', 'a1', 'a0'])
})
