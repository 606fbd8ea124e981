/*
 * Follows how the list asks for its pages: which number it requests, when it calls itself finished
 * and what it does after a failure. The stubbed observer reports the end of the rows as visible
 * after each `observe`, so loading goes on without any scrolling. The calls that `getList`
 * received then show the order of the pages.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { eventually } from '../../../tests/eventually'
import EListPage from './index.vue'

/** Nothing fills the screen: the end of the rows is always in view. */
beforeEach(() => {
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      run: (entries: object[]) => void
      constructor(run: (entries: object[]) => void) {
        this.run = run
      }
      timer?: ReturnType<typeof setTimeout>
      observe() {
        // Reports in a later task, as a browser does, and not while `observe` is still running.
        this.timer = setTimeout(() => this.run([{ isIntersecting: true }]))
      }
      disconnect() {
        // An observer that was let go must not ask for another page.
        clearTimeout(this.timer)
      }
    },
  )
  // Vitest runs a function returned from `beforeEach` as the clean-up after the test.
  return () => vi.unstubAllGlobals()
})

const page = (getList: (request: { page: number }) => Promise<any>, props = {}) =>
  mount(EListPage, {
    props: { getList, pageSize: 2, ...props },
    global: { mocks: { $t: (key: string) => key }, stubs: { StatusComponents: true } },
  })
/**
 * Two rows of five: after this page the list can't be at its end.
 */
const rows = { items: [{ id: 1 }, { id: 2 }], recordCount: 5 }

test('rows from a cache neither move the page on nor end the list', async () => {
  const getList = vi
    .fn()
    .mockResolvedValueOnce({ ...rows, cacheData: true })
    .mockResolvedValue({ items: [{ id: 3 }], recordCount: 2 })
  const { vm } = page(getList)
  await eventually(() => expect(vm.finished).toBe(true))
  // The cached answer was for page 1, and page 1 is asked for again, not page 2.
  expect(getList.mock.calls.map(([request]) => request.page)).toEqual([1, 1])
})

test('a page that fails keeps the rows and is asked for again by a tap only', async () => {
  const getList = vi
    .fn()
    .mockResolvedValueOnce(rows)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ items: [{ id: 3 }], recordCount: 3 })
  const list = page(getList)
  await eventually(() => expect(list.find('.load-again').exists()).toBe(true))
  // The end is in view all the time, so a list that retried by itself would have gone on to the
  // third answer by now.
  expect([list.vm.list.length, list.vm.finished]).toEqual([2, false])
  await list.find('.load-again').trigger('click')
  await flushPromises()
  expect([list.vm.list.length, list.vm.finished]).toEqual([3, true])
  // Page 2 appears twice: the failed request didn't move the page on.
  expect(getList.mock.calls.map(([request]) => request.page)).toEqual([1, 2, 2])
})

test('a preview ends after its first page and says that there is more', async () => {
  const list = page(async () => rows, { preview: true })
  await flushPromises()
  // `$t` is mocked to return its key, so the key is the text to expect.
  expect([list.vm.finished, list.find('.rows-end').text()]).toEqual([true, 'jux.258401016284844032'])
})
