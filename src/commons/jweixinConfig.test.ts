/*
 * Calls `wechatConfig` twice against a stubbed `wx`: the first signature request rejects and only
 * warns, the second resolves, so the checks after it prove that a failure leaves nothing behind
 * that blocks the next try.
 */
import { expect, test, vi } from 'vitest'
import { wechatConfig } from './jweixinConfig'

vi.mock('./utils/env', async original => ({ ...(await original<object>()), isWechat: true }))
/**
 * `vi.mock` is lifted above the imports, so what its factory uses has to be lifted with it.
 */
const sign = vi.hoisted(() => vi.fn())
vi.mock('@/apis/security-center', () => ({ getWechatAuth: sign }))

test('the page that is passed on in WeChat shows its title and cover, also after a signature that failed', async () => {
  const wx = {
    config: vi.fn(),
    error: vi.fn(),
    ready: (done: () => void) => done(),
    updateAppMessageShareData: vi.fn(),
    updateTimelineShareData: vi.fn(),
  }
  vi.stubGlobal('wx', wx)
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {})
  location.hash = '#/study/subject/detail/7'
  sign
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ appId: 'a', timestamp: 1, noncestr: 'n', signature: 's' })
  const card = { title: '店长成长营', imgUrl: 'https://files.example.com/a.png' }
  await wechatConfig(wx, card)
  expect(warned).toHaveBeenCalled()
  await wechatConfig(wx, card)
  // The signature covers the address without its fragment, while the shared link below keeps the
  // route.
  expect(sign.mock.lastCall![0].requestUrl).toBe(location.href.split('#')[0])
  expect(wx.config).toHaveBeenCalledWith(expect.objectContaining({ nonceStr: 'n', signature: 's' }))
  for (const update of [wx.updateAppMessageShareData, wx.updateTimelineShareData])
    expect(update).toHaveBeenCalledWith({ ...card, desc: '', link: location.href })
})
