import { beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter, type RouteRecordRaw } from 'vue-router'
import { store } from '@/store'
import { eventually } from '../../tests/eventually'
import { carryParams } from './carriedParams'
import { installGuard, scanRoute } from './guard'

const server = vi.hoisted(() => ({ settings: async (): Promise<object> => ({ currentUser: { id: '1' } }) }))
vi.mock('@/apis/login', () => ({ settings: () => server.settings(), logout: async () => {} }))

const page = { render: () => null }
const routes: RouteRecordRaw[] = [
  ...['/', '/home', '/login', '/resetPass', '/closed'].map(path => ({ path, component: page })),
  ...['/prestart', '/qrScan'].map(path => ({ path, meta: { auth: false }, component: page })),
  { path: '/open/:id', name: 'open', meta: { auth: false }, component: page },
  { path: '/book', meta: { auth: false, content: 'pdf' }, component: page },
]
const start = () => {
  const router = createRouter({ history: createMemoryHistory(), routes })
  carryParams(router)
  installGuard(router)
  const go = async (path: string) => {
    await router.push(path)
    return router.currentRoute.value.fullPath
  }
  return { router, go }
}

beforeEach(() => {
  sessionStorage.clear()
  store.commit('USER_SIGNOUT')
})

test('the first address of a launch waits behind the start screens; guests are asked to log in with the whole address', async () => {
  const { go } = start()
  expect(await go('/closed?a=1')).toBe('/prestart')
  expect(sessionStorage.getItem('launchTarget')).toBe('/closed?a=1')
  expect(await go('/home')).toBe('/home')
  expect(await go('/open/1')).toBe('/open/1')
  expect(await go('/closed?a=1&b=2')).toBe('/login?redirect=/closed?a=1%26b=2')
  expect(await go('/resetPass')).toBe('/login')
})

test('a member stays away from the login page, and is never left on an empty one', async () => {
  sessionStorage.setItem('prestart', 'true')
  store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken: 'x' })
  const { go } = start()
  expect(await go('/login')).toBe('/')
  expect(await go('/closed')).toBe('/closed')
  expect(store.state.sys.settingData.currentUser).toEqual({ id: '1' })
  expect(await go('/login')).toBe('/closed')
})

test('settings that don’t come hold up the first page only, and not at all once the login is over', async () => {
  sessionStorage.setItem('prestart', 'true')
  store.commit('SET_SETTING_DATA', {})
  store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken: 'slow' })
  const answer = server.settings
  const asked: (() => void)[] = []
  server.settings = () =>
    new Promise((_, reject) => {
      asked.push(() => reject(new Error('timeout')))
    })
  const { go } = start()
  const first = go('/closed')
  await eventually(() => expect(asked).toHaveLength(1))
  asked[0]()
  expect([await first, await go('/home')]).toEqual(['/closed', '/home'])
  store.commit('USER_SIGNIN', { tokenType: 'Bearer', accessToken: 'dead' })
  const waiting = go('/closed')
  await eventually(() => expect(asked).toHaveLength(3))
  store.commit('USER_SIGNOUT')
  expect(await waiting).toBe('/login?redirect=/closed')
  server.settings = answer
})

test('only documents may be zoomed', async () => {
  document.head.innerHTML = '<meta name="viewport">'
  sessionStorage.setItem('prestart', 'true')
  const { go } = start()
  const zoom = async (path: string) => {
    await go(path)
    return document.querySelector('meta')!.content.includes('user-scalable=yes')
  }
  expect([await zoom('/book'), await zoom('/home')]).toEqual([true, false])
})

test('a scanned address that names its target leads to the scan page, once', async () => {
  const cases = [
    ['routerPath=/x&organization=7', '/qrScan?path1=/x&organization=7'],
    ['routerPath=/x&company_id=8', '/qrScan?path1=/x&organization=8'],
    ['routerPath=/x?id=a b&organization=7', '/qrScan?path1=routerPath%3D%2Fx&path2=a%20b&organization=7'],
    ['path1=routerPath%3D%2Fx&path2=5', undefined],
    ['redirect=/home?routerPath=/x', undefined],
    ['', undefined],
  ] as const
  for (const [query, expected] of cases) expect(scanRoute(query), query).toBe(expected)

  sessionStorage.setItem('prestart', 'true')
  const { go } = start()
  expect(await go('/home?routerPath=/x?id=5')).toBe('/qrScan?path1=routerPath=/x&path2=5')
})

test('params without a place in the path and queries written twice both arrive', async () => {
  sessionStorage.setItem('prestart', 'true')
  const { router } = start()
  await router.push({ name: 'open', params: { id: '1', title: '课程' } })
  expect(router.currentRoute.value.params).toEqual({ id: '1', title: '课程' })
  await router.push({ path: '/open/2?a=1', query: { b: '2' } })
  expect(router.currentRoute.value).toMatchObject({ fullPath: '/open/2?a=1&b=2', params: { id: '2' } })
})
