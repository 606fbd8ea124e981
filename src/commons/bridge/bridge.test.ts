import { beforeEach, expect, test, vi } from 'vitest'
import { VIDEO_CONST } from '../device/videoConst'

const requests: unknown[][] = []

/** A page of its own in a browser or in the Android shell: the host is chosen when the bridge loads. */
async function openPage(shell?: 'android') {
  vi.resetModules()
  Object.defineProperty(navigator, 'userAgent', { value: shell ? 'Android' : 'Linux', configurable: true })
  if (shell) {
    window.nativeShell = {
      ready: (done: () => void) => done(),
      request: (success: () => void, _failure: unknown, service: string, action: string, args: unknown[]) => {
        requests.push([service, action, args])
        success()
      },
    } as unknown as NativeShell
  } else delete window.nativeShell
  const { callHandler, checkHandler, getDevice } = await import('.')
  const { startPlugin } = await import('../plugin/plugins')
  const { rootVm } = await import('../root')
  return { callHandler, checkHandler, getDevice, startPlugin, rootVm }
}

beforeEach(() => {
  sessionStorage.clear()
  requests.length = 0
  document.body.innerHTML = ''
})

test('a plain browser has no host: nothing is offered, calls stay pending, and the full-screen loader goes away', async () => {
  const { callHandler, checkHandler, getDevice, startPlugin, rootVm } = await openPage()
  expect(await checkHandler('scanCode')).toBe(false)
  const settled = vi.fn()
  callHandler('scanCode').then(settled, settled)
  rootVm.loaded = true
  expect(startPlugin('getDeviceItem')).toBeUndefined()
  expect(rootVm.loaded).toBe(false)
  expect(getDevice()).toEqual({ version: navigator.platform, model: navigator.vendor })
  expect(settled).not.toHaveBeenCalled()
})

test('a company’s own scan script is loaded by one file name, and makes scanning possible everywhere', async () => {
  sessionStorage.setItem('freeAuthAppScan', JSON.stringify({ qrSwitch: '1', companyId: 'a/../b?c' }))
  const { checkHandler } = await openPage()
  expect(document.querySelector('script')?.getAttribute('src')).toMatch(
    /^\.\.\/bridge\/callScanBridge-a%2F\.\.%2Fb%3Fc\.js\?_r=\d+$/,
  )
  expect(await checkHandler('scanCode')).toBe(true)
})

test('Android’s player commands go to its video service', async () => {
  const { callHandler } = await openPage('android')
  const codes = VIDEO_CONST
  for (const code of [
    codes.LOAD_CODE,
    codes.VIDEO_DEACTIVE,
    codes.VIDEO_ACTIVE,
    codes.COURSE_TIME_TIP,
    codes.SET_SPEED,
    codes.RELEASE,
  ]) {
    await callHandler('m3u8VideoBusiness', ['a', code])
  }
  expect(requests).toEqual([
    ['VideoPlugin', 'startup', ['a']],
    ['VideoPlugin', 'display', [0]],
    ['VideoPlugin', 'display', [1]],
    ['VideoPlugin', 'courseTimeTip', []],
    ['VideoPlugin', 'release', ['a']],
  ])
})
