import { beforeEach, expect, test } from 'vitest'
import { loadFeatures, router } from '@/router'
import { setVm } from '../root'
import { cacheStorage } from '../network/requestCache'
import { storage, storageKeys } from '../storage'
import { innerPath, type KeptNavigation } from './innerPath'

beforeEach(() => {
  storage.remove(storageKeys.homeNavigation)
  setVm({ $router: router })
})

const evil = 'https://evil.example'

test('return paths stay inside the client', () => {
  const inside = [
    ['/a?b=1', '/a?b=1'],
    ['home/x', '/home/x'],
    ['#/a', '/a'],
    [' /a', '/a'],
    ['/jumpOuts', '/jumpOuts'],
    ['/news?from=/jumpOut/x', '/news?from=/jumpOut/x'],
    ['/a%', '/a%'],
    ['/home/exam', '/home/exam'],
  ]
  for (const [text, path] of inside) expect(innerPath(text)).toBe(path)
  for (const text of [
    '',
    undefined,
    `//evil.example`,
    '/\\evil.example',
    '\\\\evil',
    evil,
    'javascript:alert(1)',
    ' \t//evil',
    '/\t/evil.example',
    '#//evil',
  ])
    expect(innerPath(text), String(text)).toBeUndefined()
})

test('no return path leads to a route that shows a foreign address, however it is written', async () => {
  const address = encodeURIComponent(evil)
  const routes = [
    `/jumpOut/${address}`,
    `/home/jumpOut/${address}`,
    `/jumpOutPage?address=${address}`,
    `/home/discovery?address=${address}`,
    `/study/CourseUrl?url=${address}`,
  ]
  const spellings: ((path: string) => string)[] = [
    path => path,
    path => path.slice(1),
    path => `#${path}`,
    path => path.toUpperCase(),
    path => path.replace(/\/(\w)/, (_, letter: string) => `/%${letter.charCodeAt(0).toString(16)}`),
    encodeURIComponent,
    path => encodeURIComponent(encodeURIComponent(path)),
    path => path.replace('?', '/?'),
    path => `/${encodeURIComponent(path)}`,
  ]
  for (const route of routes)
    for (const spell of spellings) expect(innerPath(spell(route)), spell(route)).toBeUndefined()
  // A launch asks before the features have come.
  const early = new Set(router.getRoutes())
  await loadFeatures()
  const late = router.getRoutes().filter(route => !early.has(route) && route.meta.showsAddress)
  expect(late).toEqual([])
  expect(
    new Set(
      router
        .getRoutes()
        .filter(({ meta }) => meta.showsAddress)
        .map(({ path }) => path.replace('/:address(.*)', '')),
    ),
  ).toEqual(new Set(routes.map(route => route.replace(/(jumpOut)\/.*|\?.*/, '$1'))))
  // All features are read here for the first time.
}, 30_000)

test('a tab of the home that shows an address survives a launch, for its own login and address only', () => {
  const tab = (address: string) => `/home/discovery?address=${encodeURIComponent(address)}`
  const named = 'https://intranet.example/a?b=1&c=2'
  const keep = (owner: string) =>
    storage.set(
      storageKeys.homeNavigation,
      JSON.stringify({
        owner,
        navigation: {
          homeTopNavs: {},
          homeOrgNavConfig: {},
          homeBottomNavConfig: [{ id: '1', name: '发现', img: '', url: tab(named) }],
        },
      } satisfies KeptNavigation),
    )
  keep(cacheStorage.owner)
  expect(innerPath(`${tab(named)}&name=x`)).toBe(`${tab(named)}&name=x`)
  expect([
    innerPath(tab(evil)),
    innerPath(`/study/CourseUrl?address=${encodeURIComponent(named)}&url=${evil}`),
  ]).toEqual([undefined, undefined])
  keep('another')
  expect(innerPath(tab(named))).toBeUndefined()
})
