/*
 * Mounts the product list as the layout editor does, with a stubbed request client, event bus and
 * list page, and follows one widget from placement to unmounting. The handler map shows when the
 * widget subscribes and unsubscribes, and the `onLoad` spy shows when it asks for its first page
 * again.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { createApp, defineComponent, reactive } from 'vue'
import { expect, test, vi } from 'vitest'
import { eventually } from '../../../../tests/eventually'
import { initPaasFunction, type RequestClient } from '../../../utils/paas-functions'
import ProductList from './index.vue'

vi.mock('vue-router', () => ({ useRoute: () => ({ params: {}, query: {} }), useRouter: () => ({}) }))

test('a widget that was just placed follows the editor, from its first tag on', async () => {
  const client = {
    get: async () => ({ items: [], recordCount: 0 }),
    // The event awaited below ends in this id.
    post: async () => ({ id: 'm1' }),
  } as unknown as RequestClient
  initPaasFunction(createApp({}), {
    requestAdapter: client,
    paasRouter: {} as never,
    saasData: { branch: { id: 'home' } } as never,
  })
  const handlers: Record<string, ((payload: unknown) => void) | undefined> = {}
  const eventBus = {
    $on: (event: string, run: (payload: unknown) => void) => {
      handlers[event] = run
    },
    $off: (event: string) => {
      handlers[event] = undefined
    },
  }
  const onLoad = vi.fn(async () => {})
  const EListPage = defineComponent({
    setup: (_props, { expose, slots }) => {
      // The widget reaches `onLoad` through its ref to the list page, so the stub must expose it;
      // the tabs stand in the bar slot.
      expose({ onLoad })
      return () => slots.bar?.()
    },
  })
  const compData = reactive({
    name: 'AppProductList',
    client: '2',
    compAttr: { dataSource: '2', showTag: true } as Record<string, unknown>,
  })
  const widget = mount(ProductList, {
    props: { compData, preview: true, eventBus },
    global: {
      mocks: { $t: (key: string) => key },
      components: { EListPage },
      stubs: { CardTabs: { props: ['tabs'], template: '<i>{{ tabs.map(({ name }) => name).join() }}</i>' } },
    },
  })
  // The subscription comes only after asynchronous work, so mounting alone is not enough.
  await eventually(() => expect(handlers.UPDATE_RENDERm1).toBeDefined())

  handlers.UPDATE_RENDERm1!([])
  compData.compAttr.tagList = [{ id: 't1', name: '新品' }]
  await flushPromises()
  expect(widget.text()).toBe('新品')
  // Forgets earlier loads, so that the next check sees only the one that this push sets off.
  onLoad.mockClear()
  handlers.UPDATE_RENDERm1!(undefined)
  expect(onLoad).toHaveBeenCalledWith(1)
  widget.unmount()
  expect(handlers.UPDATE_RENDERm1).toBeUndefined()
})
