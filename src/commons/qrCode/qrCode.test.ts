/*
 * Tests `qrCode` with the toast, the link lookup and the host bridge replaced by mocks. The scans
 * start at `qrSign`, and the checks cover what the callback receives and what the user is told.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { eventually } from '../../../tests/eventually'

/**
 * Vitest moves `vi.mock` calls above the imports, so the mocks they use must come from
 * `vi.hoisted` to exist in time.
 */
const { toast, getLongUrl, callHandler } = vi.hoisted(() => ({
  toast: vi.fn(),
  getLongUrl: vi.fn(),
  callHandler: vi.fn(),
}))
vi.mock('../screen/toast', () => ({ toast }))
vi.mock('@/apis/cloud-file', () => ({ getLongUrl }))
vi.mock('../bridge', () => ({ callHandler }))

import { qrCode } from '.'

const short = 'https://s.example.com/short/ab1'

beforeEach(() => {
  // Removes implementations as well as recorded calls, so each test sets up the answers it needs.
  vi.resetAllMocks()
  // The settings of the company script live outside the mocks and have to be removed separately,
  // or the host tests could take the other path.
  sessionStorage.clear()
  delete window.juxAppScanQRCode
})

test.each([
  { name: 'a text goes on as it is, JSON too', text: '{"businessType":1}', handed: '{"businessType":1}' },
  {
    name: 'a short link is expanded',
    text: short,
    long: { longUrl: 'https://example.com/#/a' },
    handed: 'https://example.com/#/a',
  },
  { name: 'a short link without a long one stands for itself', text: short, long: { longUrl: '' }, handed: short },
  { name: 'a short link that can not be looked up stands for itself', text: short, handed: short },
  { name: 'a cancelled scan is silent', text: '' },
  { name: 'an object is no code', text: {}, tells: 'jux.1074059' },
])('$name', async ({ text, long, handed, tells }) => {
  // A row without `long` makes the lookup fail.
  getLongUrl.mockImplementation(() => (long ? Promise.resolve(long) : Promise.reject(new Error('offline'))))
  callHandler.mockImplementation(async (name: string) => (name === 'scanCode' ? { text } : undefined))
  const callback = vi.fn()
  qrCode.qrSign(callback)
  // The timer fires after the pending promise steps, so the scan and the lookup are over before
  // the checks that nothing was called.
  await new Promise(resolve => setTimeout(resolve))
  expect(callback.mock.calls).toEqual(handed ? [[handed]] : [])
  expect(toast.mock.calls).toEqual(tells ? [[tells]] : [])
})

test.each([
  { error: { code: 5 }, tells: 'jux.261700014131253248' },
  { error: undefined, tells: 'jux.213502285328814080' },
])('a failed scan with $error tells why', async ({ error, tells }) => {
  // Only the scan fails. The permission text must resolve, because nobody handles a rejection of
  // that call.
  callHandler.mockImplementation((name: string) => (name === 'scanCode' ? Promise.reject(error) : Promise.resolve()))
  qrCode.qrSign(vi.fn())
  await eventually(() => expect(toast).toHaveBeenCalledWith(tells))
})

test('a company’s own script scans in place of the host', async () => {
  sessionStorage.setItem('freeAuthAppScan', '{"qrSwitch":1,"companyId":"c1"}')
  const callback = vi.fn()
  qrCode.qrSign(callback)
  // The script isn't defined yet, so `qrSign` throws and catches within the call, and the toast
  // can be checked without waiting.
  expect(toast).toHaveBeenCalledWith(expect.stringMatching(/^qr: /))
  window.juxAppScanQRCode = async () => 'code'
  qrCode.qrSign(callback)
  await eventually(() => expect(callback).toHaveBeenCalledWith('code'))
  expect(callHandler).not.toHaveBeenCalled()
})
