/*
 * Mounts the real `App` with routers in memory and counts how often a view is built, which shows
 * whether it was kept or made anew. The first test records mounts and drives the cache through
 * `keepFlaggedViews` and the store; the second counts setups while the address changes under one
 * route.
 */
import { mount } from '@vue/test-utils'
import { defineComponent, h, onMounted } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { expect, test } from 'vitest'
import { store } from '@/store'
import { keepFlaggedViews } from '@/router/keepAlive'
import App from './App.vue'

test('nine views stay alive; a tenth drops the one that was left longest ago, and a name that is taken off the list goes too', async () => {
  const built: string[] = []
  const view = (name: string) =>
    defineComponent({
      name,
      setup() {
        // Runs at a fresh mount but not when a kept view comes back, so an empty `built` means
        // that the view was alive.
        onMounted(() => {
          built.push(name)
        })
        return () => h('p', name)
      },
    })
  const names = Array.from({ length: 10 }, (_, index) => `View${index}`)
  const router = createRouter({
    history: createMemoryHistory(),
    routes: names.map(name => ({ path: `/${name}`, component: view(name), meta: { keepAlive: true } })),
  })
  keepFlaggedViews(router)
  const visit = async (name: string) => {
    built.length = 0
    await router.push(`/${name}`)
    await new Promise(resolve => setTimeout(resolve))
    return [...built]
  }
  await router.push('/View0')
  const app = mount(App, { global: { plugins: [router] } })
  for (const name of names) await visit(name)

  // After the round View1 to View9 are alive. This visit makes View5 the latest, so the return of
  // View0 pushes out View1, and View5 is still there for the store to drop.
  expect(await visit('View5')).toEqual([])
  expect(await visit('View0')).toEqual(['View0'])
  store.commit('DEL_KEEP_ROUTE', 'View5')
  expect(await visit('View5')).toEqual(['View5'])
  app.unmount()
})

test('another record under the same route is another page; a query of its own leaves a page as it is', async () => {
  let built = 0
  const view = defineComponent({
    name: 'Homework',
    setup() {
      built++
      return () => h('p')
    },
  })
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/workEdit/:id', component: view }] })
  await router.push('/workEdit/a')
  const app = mount(App, { global: { plugins: [router] } })
  await router.push('/workEdit/a?tab=2')
  await app.vm.$nextTick()
  expect(built).toBe(1)
  await router.push('/workEdit/b')
  await app.vm.$nextTick()
  expect(built).toBe(2)
  app.unmount()
})
