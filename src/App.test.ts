import { mount } from '@vue/test-utils'
import { defineComponent, h, onMounted } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { expect, test } from 'vitest'
import { store } from '@/store'
import { keepFlaggedViews } from '@/router/keepAlive'
import App from './App.vue'

test('nine views stay alive; a tenth drops the one that was left longest ago, and a name that is taken off the list goes too', async () => {
  const built: string[] = []
  const view = (name: string) => defineComponent({ name, setup() { onMounted(() => { built.push(name) }); return () => h('p', name) } })
  const names = Array.from({ length: 10 }, (_, index) => `View${index}`)
  const router = createRouter({ history: createMemoryHistory(), routes: names.map(name => ({ path: `/${name}`, component: view(name), meta: { keepAlive: true } })) })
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

  expect(await visit('View5')).toEqual([])
  expect(await visit('View0')).toEqual(['View0'])
  store.commit('DEL_KEEP_ROUTE', 'View5')
  expect(await visit('View5')).toEqual(['View5'])
  app.unmount()
})
