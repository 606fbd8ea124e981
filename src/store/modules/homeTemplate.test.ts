// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { createStore } from 'vuex'
import type { TemplateModule } from '@/apis/home'
import { emptyTemplate, getHomeTemplate, rankingIndex, rowsOf, templateMutations } from './homeTemplate'

/**
 * Vitest lifts vi.mock above the imports, so the object its factory reads has to be hoisted too.
 * The test swaps these fields between loads to change what the mocked API answers.
 */
const server = vi.hoisted(() => ({ modules: [] as unknown[], failing: '' }))
vi.mock('@/apis/home', () => ({
  getTemplate: async () => server.modules,
  getTemplateRows: async ({ moduleHomeConfigId: id }: { moduleHomeConfigId: string }) => {
    if (id === server.failing) throw new Error('500')
    return [{ id: `row of ${id}` }]
  },
}))

const module = (id: string, moduleCode: string): TemplateModule => ({ id, moduleCode, regionCode: '', name: id })

test('sections of one kind keep their rows apart, also in another order and after a failure', async () => {
  const store = createStore({ state: emptyTemplate, mutations: templateMutations, actions: { getHomeTemplate } })
  const newest = module('newest', 'newest')
  const [hot, first, second] = [module('hot', 'hot'), module('first', 'rank'), module('second', 'rank')]
  const shown = () =>
    store.state.homeSortDatas.map(section =>
      rowsOf(store.state, section)
        .map(({ id }) => id)
        .join(),
    )

  // The unknown kind is dropped before any rows are asked for, so it neither shows up nor makes
  // the load partial. "newest" and "hot" share one list in the state, which is what puts their
  // separation to the test.
  server.modules = [newest, first, module('x', 'unknown kind'), hot, second]
  expect(await store.dispatch('getHomeTemplate', {})).toEqual({ isPartial: false })
  expect(shown()).toEqual(['row of newest', 'row of first', 'row of hot', 'row of second'])

  // The state isn't emptied in between: the failing section is expected to show its rows of the
  // first load.
  server.modules = [second, hot, first]
  server.failing = 'hot'
  expect(await store.dispatch('getHomeTemplate', {})).toEqual({ isPartial: true })
  expect(shown()).toEqual(['row of second', 'row of hot', 'row of first'])
  // A topic's page writes a follow back by the place of its ranking.
  expect(rankingIndex(store.state, first)).toBe(1)
  // Writing through itemArr shows in rowsOf because both hold the same array.
  store.state.itemArr[1][0].followId = '7'
  expect(rowsOf(store.state, first)[0].followId).toBe('7')
})
