/*
 * Checks the rules of `usePagedList` with made-up services whose answers, failures and order each
 * test controls. The lists are made outside a component, so no leave hooks are registered and the
 * tests call the methods directly. The mask belongs to the one store that all tests here share, so
 * a load has to take it down again.
 */
import { expect, test, vi } from 'vitest'
import { store } from '@/store'
import type { Page } from '@/commons/paging'
import { usePagedList } from './usePagedList'

/**
 * Two rows named after their page: page 2 gives `2a` and `2b`.
 */
const rows = (page: number) => [`${page}a`, `${page}b`]

test('a failed page is asked for again, and the mask is up only for the first load', async () => {
  const asked: number[] = []
  let down = false
  const masked: boolean[] = []
  const list = usePagedList(async ({ page }) => {
    asked.push(page)
    masked.push(store.state.sys.masked)
    if (down) throw new Error('offline')
    return { items: rows(page), recordCount: 5 }
  }, 2)
  expect(list.statusLoad.value).toBe('loading')
  await list.refresh()
  down = true
  // The failed page 2 leaves `page` at 2 and the rows of page 1 in place, so `retry` asks for 2
  // again.
  await list.loadMore()
  expect([list.failed.value, list.loadMoreNot.value, list.list.value]).toEqual([true, false, rows(1)])
  down = false
  await list.retry()
  await list.loadMore()
  // Page 3 reached 3 * 2 = 6 of 5 rows and ended the list, so this call asks for nothing.
  await list.loadMore()
  expect(asked).toEqual([1, 2, 2, 3])
  expect(masked).toEqual([true, false, false, false])
  expect(store.state.sys.masked).toBe(false)
})

test('after a failed reload under another filter the next pull brings its first page, in place of the old rows', async () => {
  let filter = 'a'
  let down = false
  const list = usePagedList(async ({ page }) => {
    if (down) throw new Error('offline')
    return { items: rows(page).map(row => filter + row), recordCount: 4 }
  }, 2)
  await list.refresh()
  await list.loadMore()
  filter = 'b'
  down = true
  await list.refresh()
  expect([list.failed.value, list.list.value]).toEqual([true, ['a1a', 'a1b', 'a2a', 'a2b']])
  down = false
  // Both pages of filter `a` had ended the list. The failed first page opens it again and leaves
  // `page` at 1, so this call asks for page 1 and replaces the old rows instead of adding to them.
  await list.loadMore()
  expect(list.list.value).toEqual(['b1a', 'b1b'])
  await list.loadMore()
  expect(list.list.value).toEqual(['b1a', 'b1b', 'b2a', 'b2b'])
})

test('a count of 0 ends the list even when rows came; an empty reload shows as empty', async () => {
  // The second answer has neither rows nor a count: it is taken as an empty page, not as a
  // failure.
  const answers: Partial<Page<string>>[] = [{ items: ['a'], recordCount: 0 }, {}]
  const list = usePagedList<string>(async () => answers.shift())
  await list.refresh()
  expect([list.list.value, list.loadMoreNot.value]).toEqual([['a'], true])
  await list.refresh()
  expect([list.list.value, list.statusLoad.value]).toEqual([[], 'notDatas'])
})

test('a reload overtakes the page that is still on its way', async () => {
  const answer: ((page: Page<string>) => void)[] = []
  const list = usePagedList<string>(() => new Promise(resolve => answer.push(resolve)), 1)
  const first = list.refresh()
  answer[0]({ items: ['old'], recordCount: 9 })
  await first
  const late = list.loadMore()
  const reload = list.restart()
  // The answers are numbered by request: 0 the first page, 1 the overtaken page 2, 2 the reload.
  // Page 2 comes last and is dropped, so `page` stays at the 2 that the reload set.
  answer[2]({ items: ['new'], recordCount: 9 })
  await reload
  answer[1]({ items: ['late'], recordCount: 9 })
  await late
  expect([list.list.value, list.page.value]).toEqual([['new'], 2])
})

test('rows that new ones have pushed onto the next page show once, and an empty row not at all', async () => {
  const all = [{ id: 'a' }, { id: 'b' }, { id: 'c' }, { id: 'd' }] as ({ id: string } | null)[]
  const list = usePagedList(
    async ({ page, pageSize }) => ({
      items: all.slice((page - 1) * pageSize, page * pageSize) as { id: string }[],
      recordCount: all.length,
    }),
    2,
  )
  await list.refresh()
  // The new row shifts the pages: page 2 is now `b`, `c`, and `b` is already shown. Page 3 is `d`
  // and the empty row. `new` itself lies on page 1 and would need a refresh.
  all.unshift({ id: 'new' })
  all.push(null)
  await list.loadMore()
  await list.loadMore()
  expect(list.list.value.map(({ id }) => id)).toEqual(['a', 'b', 'c', 'd'])
})

test('of two tries of a slow load the first answer counts, and only when both fail has it failed', async () => {
  vi.useFakeTimers()
  const calls: { resolve: (page: Partial<Page<string>>) => void; reject: (failure: Error) => void }[] = []
  const list = usePagedList<string>(() => new Promise((resolve, reject) => calls.push({ resolve, reject })), 1)
  void list.refresh()
  await vi.advanceTimersByTimeAsync(8100)
  expect([list.slow.value, store.state.sys.masked]).toEqual([true, false])
  // The first request is still open, so this is a second try of the same load and doesn't overtake
  // it. Its failure alone changes nothing, as the first may still answer.
  void list.retry()
  calls[1].reject(new Error('offline'))
  await vi.advanceTimersByTimeAsync(0)
  expect([list.failed.value, list.statusLoad.value]).toEqual([false, 'loading'])
  calls[0].resolve({ items: ['a'], recordCount: 1 })
  await vi.advanceTimersByTimeAsync(0)
  expect([list.list.value, list.loading.value, list.slow.value]).toEqual([['a'], false, false])
  vi.useRealTimers()
})

test('a list that misses one of its services says so, and another try puts the missing rows in their place', async () => {
  let isDown = true
  const all = ['a', 'b', 'c', 'd']
  const list = usePagedList(async ({ page, pageSize }) => {
    const rows = isDown ? all.filter(row => row !== 'b') : all
    return { items: rows.slice((page - 1) * pageSize, page * pageSize), recordCount: rows.length, isPartial: isDown }
  }, 2)
  await list.refresh()
  await list.loadMore()
  expect([list.list.value, list.isPartial.value]).toEqual([['a', 'c', 'd'], true])
  // Two pages are on show, so `retry` asks for them as one page of 4 rows. That answer is partial
  // again and is not taken over the rows already there.
  await list.retry()
  expect([list.list.value, list.isPartial.value]).toEqual([['a', 'c', 'd'], true])
  isDown = false
  // The whole answer replaces all rows, which puts `b` between `a` and `c` rather than at the end.
  await list.retry()
  expect([list.list.value, list.isPartial.value, list.loadMoreNot.value]).toEqual([all, false, true])
})

test('a refusal is no bad network, and ends once the rows are granted', async () => {
  let failure: unknown = { status: 403 }
  const list = usePagedList(async ({ page }) => {
    if (failure) throw failure
    return { items: rows(page), recordCount: 2 }
  }, 2)
  await list.refresh()
  expect(list.statusLoad.value).toBe('noPower')
  failure = { status: 500 }
  await list.retry()
  expect(list.statusLoad.value).toBe('loadError')
  failure = undefined
  await list.retry()
  expect([list.failed.value, list.list.value]).toEqual([false, rows(1)])
})

test('a first page whose rows have all been withdrawn leads on to the next one', async () => {
  // Pages 1 and 2 are empty but cover only 2 and 4 of the 6 counted rows, so a single `refresh`
  // goes on to page 3, where 6 of 6 ends the list.
  const list = usePagedList(async ({ page }) => ({ items: page === 3 ? rows(3) : [], recordCount: 6 }), 2)
  await list.refresh()
  expect([list.list.value, list.loadMoreNot.value]).toEqual([rows(3), true])
})
