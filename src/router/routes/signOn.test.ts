/*
 * Sends addresses in the sign-on form through a router in memory and compares the path reached and
 * the redirect query with what each row expects.
 */
import { createMemoryHistory, createRouter } from 'vue-router'
import { expect, test } from 'vitest'
import { setVm } from '@/commons/root'
import { readLoginPath, signOnRoutes } from './signOn'

/**
 * Nothing is mounted, so an empty object is enough.
 */
const component = {}

// A query parser would end loginPath at the "&" in the second row; taking the rest of the full
// address keeps tab=1.
test.each([
  ['/home/login?loginPath=/home', '/login', '/home'],
  ['/login?loginPath=/news/1?from=mail&tab=1', '/login', '/news/1?from=mail&tab=1'],
  ['/login?loginPath=/search?key=100%', '/login', '/search?key=100%'],
  ['/home&state=/message/details/77', '/message/details/77', undefined],
  ['/home&state=/jumpOut/https%3A%2F%2Fevil.example', '/home', undefined],
])('%s, as sign-on pages write it, leads to %s', async (written, path, redirect) => {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      ...signOnRoutes,
      { path: '/jumpOut/:address(.*)', component, meta: { showsAddress: true } },
      { path: '/login', component, beforeEnter: readLoginPath },
      { path: '/message/details/:id', component },
      { path: '/home', component },
    ],
  })
  // Comes before the push, because the redirects run during it.
  setVm({ $router: router })
  await router.push(written)
  const { path: reached, query } = router.currentRoute.value
  expect([reached, query.redirect]).toEqual([path, redirect])
})
