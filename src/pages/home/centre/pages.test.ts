/*
 * Checks which pages of the personal centre a member gets, which text keys are collected from
 * them, and what the shop edition leaves out of the default page.
 */
import { expect, test } from 'vitest'
import { defaultLayout } from './defaultLayout'
import { defaultPage, forApp, getPageDynamicKeys, layoutOf, pagesFor, type CentrePage } from './pages'

/**
 * Lifts sort and hide out of extraParam to keep the cases short; client falls back to 2, the value
 * that forApp lets through.
 */
const page = (
  id: string,
  identity: string[] | undefined,
  more: Partial<CentrePage> & { pageSort?: number; hide?: boolean } = {},
): CentrePage => ({
  id,
  client: more.client ?? 2,
  layout: more.layout,
  extraParam: { identity, pageSort: more.pageSort, hide: more.hide, labelKey: more.extraParam?.labelKey },
})
const idsOf = (pages: CentrePage[]) => pages.map(({ id }) => id).join()

test('members see the pages of what they are, in their order', () => {
  const pages = [
    page('director', ['director'], { pageSort: 3 }),
    page('all', ['student'], { pageSort: 2 }),
    page('teaching', ['teacher', 'lecturer'], { pageSort: 1 }),
    page('hidden', ['student'], { hide: true }),
    page('pc', ['student'], { client: 1 }),
    page('broken', undefined),
  ]
  // The lecturer flag matches the second role of 'teaching', whose sort of 1 puts it before 'all'
  // with 2.
  expect(idsOf(pagesFor(pages, { lecturer: true }))).toBe('teaching,all')
  expect(idsOf(pagesFor(pages, {}))).toBe('all')
  // Roles and hide play no part in forApp. A missing sort counts as 0, and equal ones keep their
  // order, so 'hidden' and 'broken' come first.
  expect(idsOf(forApp(pages))).toBe('hidden,broken,teaching,all,director')
})

test('the keys of all texts are found; a damaged layout has none', () => {
  const layout = JSON.stringify({
    renderList: [{ AppA: { extraParam: { i18n: { 'd-name': 'jux.b', other: 'jux.c' } } } }, { AppB: {} }],
  })
  // The second layout breaks off in the middle; it must cost the first page none of its keys.
  expect(
    getPageDynamicKeys([
      page('1', [], { layout, extraParam: { labelKey: 'jux.a' } }),
      page('2', [], { layout: '{"render' }),
    ]),
  ).toBe('jux.a,jux.b,jux.c')
  expect(getPageDynamicKeys([page('1', [])])).toBe('')
})

test('the shop edition has no games, draws and orders in its default page', () => {
  const keys = (isShop: boolean) =>
    layoutOf(defaultPage(JSON.stringify(defaultLayout), isShop)).renderList!.flatMap(entry =>
      Object.values(entry).flatMap(
        ({ extraParam }) => extraParam!.applist?.map(({ key }: { key: string }) => key) ?? [],
      ),
    )
  // Lists exactly what the shop edition loses, in the order of the layout.
  expect(keys(false).filter(key => !keys(true).includes(key))).toEqual([
    'order',
    'lottery-record',
    'reward',
    'competition',
    'game-exam',
  ])
  expect(keys(true)).toContain('setting')
})
