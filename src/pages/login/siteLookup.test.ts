/*
 * Tests the site lookup with a store whose answers are given by hand. The mocked `dispatch` puts
 * the resolver of each request into `answers` under the typed name, so a test chooses which answer
 * comes first, and the keys show what was asked. Fake timers step over the pause in typing; the
 * setup and teardown around each test reset the globals that the lookup writes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { store } from '@/store'
import { createSiteLookup } from './siteLookup'

const answers = new Map<string, (body: object) => void>()
const site = (name: string) => ({ accessAddress: `https://${name}.example`, id: name })

beforeEach(() => {
  vi.useFakeTimers()
  answers.clear()
  localStorage.clear()
  window._isOpenChangeSite_ = true
  vi.spyOn(store, 'dispatch').mockImplementation(
    ((_action: string, name: string) =>
      new Promise(resolve => answers.set(name, body => resolve({ ok: true, body })))) as never,
  )
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
  Object.assign(window, { _isOpenChangeSite_: false, _app_url_temp_root: '' })
})

test('typing asks once, a late answer to an older name loses, and the login waits for the last', async () => {
  const moved = vi.fn()
  const { siteAddress, settled } = createSiteLookup(moved)
  // The names come 300 ms apart, less than the pause of 1500 ms, so each one cancels the timer
  // before it and only `ora` is asked for.
  for (const name of ['o', 'or', 'ora']) {
    siteAddress(name)
    vi.advanceTimersByTime(300)
  }
  vi.advanceTimersByTime(1500)
  expect([...answers.keys()]).toEqual(['ora'])

  const login = vi.fn()
  // The wait begins while `ora` is still open. Typing `oravel` ends that first wait, and `settled`
  // must then go on to the new one.
  void settled().then(login)
  siteAddress('oravel')
  // The async variant also lets pending promises run, which the steps after an answer need.
  await vi.advanceTimersByTimeAsync(1500)
  answers.get('oravel')!(site('oravel'))
  await vi.advanceTimersByTimeAsync(0)
  expect(login).toHaveBeenCalledOnce()
  answers.get('ora')!(site('ora'))
  await vi.advanceTimersByTimeAsync(0)
  expect(moved).toHaveBeenCalledOnce()
  expect([
    window._app_url_temp_root,
    localStorage.getItem('_app_url_temp_root'),
    localStorage.getItem('app_siteId'),
  ]).toEqual(['https://oravel.example', 'https://oravel.example', 'oravel'])
})

test('a company without a site of its own uses the default one', async () => {
  localStorage.setItem('_app_url_temp_root', 'https://former.example')
  window._app_url_temp_root = 'https://former.example'
  createSiteLookup().siteAddress('x')
  vi.advanceTimersByTime(1500)
  // A body without an address empties the root in the window, yet the former one stays in storage;
  // only the flag '0' tells that it isn't in use.
  answers.get('x')!({})
  await vi.advanceTimersByTimeAsync(0)
  expect([
    window._app_url_temp_root,
    localStorage.getItem('_app_url_temp_changeCompanyName'),
    localStorage.getItem('_app_url_temp_root'),
  ]).toEqual(['', '0', 'https://former.example'])
  // With the switch off no timer starts, so even 5000 ms add no second request.
  window._isOpenChangeSite_ = false
  createSiteLookup().siteAddress('y')
  vi.advanceTimersByTime(5000)
  expect([...answers.keys()]).toEqual(['x'])
})
