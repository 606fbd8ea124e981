/*
 * Runs the real queue against a document, with the server's answers mocked and two pop-ups
 * replaced by buttons that emit "close" on a click. The queue keeps its state at module level
 * across tests, so each test logs in as a new member. `run` returns a spy that is called when the
 * queue's promise resolves, whether it reached the end or stopped early.
 */
import { createApp, defineComponent, h, markRaw } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { rootVm } from '@/commons/root'
import { router } from '@/router'
import { store } from '@/store'
import { eventually } from '../../../../tests/eventually'
import { popupRegistry, runHomePopups } from './homePopupQueue'

/**
 * Hoisted because `vi.mock` is moved above the imports, and its factories need these spies.
 */
const asked = vi.hoisted(() => ({ notices: vi.fn(), bill: vi.fn(), ai: vi.fn() }))
vi.mock('@/apis/profile', async original => ({ ...(await original<object>()), getNoticeApi: asked.notices }))
vi.mock('@/apis/studyBill', () => ({ getStudyBilling: asked.bill }))
vi.mock('@/apis/ai', async original => ({ ...(await original<object>()), getAigcAppConfig: asked.ai }))

const popup = (text: string) => async () => ({
  default: defineComponent({
    emits: ['close', 'destroy'],
    setup:
      (_props, { emit }) =>
      () =>
        h('button', { onClick: () => emit('close') }, text),
  }),
})
const shown = () => document.querySelector<HTMLElement>('[class*="fullscreen-popup-"]')

let members = 0
function run() {
  const done = vi.fn()
  void runHomePopups(createApp({})._context).then(done)
  return done
}

beforeEach(() => {
  // A repeated login would get the finished run back, and a repeated member would count as greeted
  // and see no picture.
  const id = String(++members)
  Object.assign(popupRegistry, { 'study-bill': popup('bill'), 'ai-pop': popup('ai') })
  Object.assign(store.state.login, { authorization: `Bearer__${id}`, isLogin: true })
  document.body.innerHTML = '<div id="app"></div>'
  Object.assign(rootVm, {
    $store: markRaw(store),
    $router: markRaw(router),
    global: { ...rootVm.global, currentUser: { id } },
  })
  // With `initSetting` 1 the first-login check passes on without a pop-up.
  store.commit('HOME_SET_USER_FIRST_DATAS', { currentUser: { id, initSetting: 1 } })
  asked.notices.mockResolvedValue([{ id: 'n', type: '3' }])
  asked.bill.mockResolvedValue({ id: 'b' })
  asked.ai.mockResolvedValue({ appImagePath: 'a.png' })
})

test('one pop-up follows the other, and each takes its own element away', async () => {
  const done = run()
  await eventually(() => expect(shown()?.textContent).toBe('bill'))
  shown()!.click()
  // The bill ends the entry list, so its closing lets the route list start, which holds the
  // picture.
  await eventually(() => expect(shown()?.textContent).toBe('ai'))
  expect(document.querySelectorAll('#app > *')).toHaveLength(1)
  shown()!.click()
  await eventually(() => expect(done).toHaveBeenCalled())
  expect(document.querySelectorAll('#app > *')).toHaveLength(0)
})

test.each([
  [
    'no bill, no picture: nothing shows',
    () => {
      asked.bill.mockResolvedValue({})
      asked.ai.mockResolvedValue(null)
    },
    true,
  ],
  [
    'another notice comes first: no bill is asked for',
    () => {
      asked.notices.mockResolvedValue([{ id: 'n', type: 1 }])
      asked.ai.mockResolvedValue({})
    },
    true,
  ],
  [
    'a check that fails ends the queue',
    () => {
      // The rejection ends the queue as not finished, so the route list never starts and the
      // picture isn't asked for.
      asked.notices.mockRejectedValue(new Error('500'))
    },
    false,
  ],
])('%s', async (_case, prepare, reachesTheEnd) => {
  // Calls recorded in earlier tests would otherwise count in the last expectation.
  asked.ai.mockClear()
  prepare()
  const done = run()
  await eventually(() => expect(done).toHaveBeenCalled())
  expect(shown()).toBeNull()
  expect(asked.ai.mock.calls.length > 0).toBe(reachesTheEnd)
})

test('another login takes the pop-ups of the former one away', async () => {
  run()
  await eventually(() => expect(shown()).not.toBeNull())
  // The queue watches the authorization; its change unmounts the open pop-up without a click.
  store.state.login.authorization = ''
  await eventually(() => expect(document.querySelectorAll('#app > *')).toHaveLength(0))
})
