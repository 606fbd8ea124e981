/*
 * Checks that `$root` and `rootVm` are one reactive state, by writing through a component and
 * reading the rendered text and `rootVm`.
 */
import { createApp, defineComponent, nextTick } from 'vue'
import { expect, test } from 'vitest'
import { rootAround, rootVm } from './root'

test('what a component writes to `$root` is seen by everyone who reads `$root` or `rootVm`', async () => {
  const view = defineComponent({
    methods: {
      load() {
        this.$root.loaded = true
        // Replaced as a whole, with the old members spread in so that they survive.
        this.$root.global = { ...this.$root.global, skin: 4 }
      },
    },
    render() {
      return `${this.$root.loaded} ${rootVm.loaded} ${rootVm.global.skin}`
    },
  })
  const host = document.createElement('div')
  const app = createApp(rootAround(view))
  app.mount(host)
  expect(host.textContent).toBe('false false 1')
  ;(app._instance!.subTree.component!.proxy as unknown as { load: () => void }).load()
  // Vue batches rendering, so the new text appears only after the next tick.
  await nextTick()
  expect(host.textContent).toBe('true true 4')
  expect(rootVm.loaded).toBe(true)
  app.unmount()
  rootVm.loaded = false
})
