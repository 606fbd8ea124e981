/*
 * Checks when a "still here" question stops being answered with true: after a navigation, after a
 * later tap, or after the asking component has gone. Each test takes such a question first, then
 * moves a router that keeps its history in memory, and asks afterwards.
 */
import { mount } from '@vue/test-utils'
import { defineComponent, h } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { expect, test } from 'vitest'
import { followVisits, fromThisMoment, hereNow, openingNow } from '@/commons/screen/stillHere'
import { useStillHere } from './useStillHere'

const page = { render: () => h('p') }

async function clientAt(path: string) {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      { path: '/list', component: page },
      { path: '/form/:id', component: page },
      { path: '/refused', component: page, beforeEnter: () => false },
      { path: '/broken', component: () => Promise.reject(new Error('no script')) },
    ],
  })
  // The router is followed before its first push, so the opening navigation is already seen.
  followVisits(router)
  await router.push(path)
  return router
}

test('being here ends when the next page is asked for, and is not regained by coming back', async () => {
  const router = await clientAt('/form/1')
  const here = hereNow()
  const leaving = router.push('/form/2')
  await Promise.resolve()
  await leaving
  expect(here()).toBe(false)
  await router.push('/form/1')
  expect(here()).toBe(false)
  expect(hereNow()()).toBe(true)
})

test('a page that refuses, is on show already or cannot come leaves everybody where they are', async () => {
  const router = await clientAt('/list')
  const here = hereNow()
  // Three navigations that end nowhere: a guard that returns false, the address already on show,
  // and a component that fails to load. The last one rejects, hence the catch.
  await router.push('/refused')
  await router.push('/list')
  await router.push('/broken').catch(() => {})
  expect(here()).toBe(true)
})

test('while the next page is on its way, nothing of the former one acts', async () => {
  const router = await clientAt('/list')
  const here = hereNow()
  let arrive = () => {}
  router.addRoute({
    path: '/slow',
    component: page,
    // The guard's promise keeps the navigation pending until the test calls `arrive`.
    beforeEnter: () =>
      new Promise<void>(resolve => {
        arrive = resolve
      }),
  })
  const going = router.push('/slow')
  // One timer turn lets the router reach the guard. Before that `arrive` is still the empty
  // function, and `going` would never settle.
  await new Promise(resolve => setTimeout(resolve))
  expect(here()).toBe(false)
  const next = hereNow()
  arrive()
  await going
  expect(next()).toBe(true)
})

test('of two taps that open something, the later one counts', async () => {
  await clientAt('/list')
  const first = openingNow()
  const second = openingNow()
  expect([first(), second()]).toEqual([false, true])
})

test('what waits for its script counts from the tap: neither a later tap nor another page is overtaken', async () => {
  const router = await clientAt('/list')
  const [first, second] = [fromThisMoment(), fromThisMoment()]
  // The moments are used in reverse order on purpose: the second tap still wins, because the
  // moment counts and not the order of these calls.
  const later = second(openingNow)
  const earlier = first(openingNow)
  expect([earlier(), later()]).toEqual([false, true])
  await router.push('/form/1')
  // This moment lies before the push, so a question made from it now is already over, while a
  // fresh one holds.
  expect(second(hereNow)()).toBe(false)
  expect(openingNow()()).toBe(true)
})

test('a part of a screen that has gone no longer acts', async () => {
  const router = await clientAt('/list')
  let here = () => false
  const part = mount(
    defineComponent({
      setup() {
        here = useStillHere().hereNow()
        return () => h('p')
      },
    }),
    { global: { plugins: [router] } },
  )
  // No navigation follows, so the unmount alone turns the answer to false.
  expect(here()).toBe(true)
  part.unmount()
  expect(here()).toBe(false)
})
