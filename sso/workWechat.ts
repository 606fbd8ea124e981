import { signOnAPI } from '../src/api/sign-on'
import type { WechatSignature } from '../src/apis/security-center'
import { messengerObject } from '../src/commons/bridge/messenger'
import { config } from '../src/commons/config'
import { hideSpinner, messageOf, request, showNotice, type Refusal } from './bridge'
import { openedOutside } from './messenger'

interface WeChatSdk {
  config: (options: object) => void
  ready: (done: () => void) => void
  error: (failed: () => void) => void
  invoke: (name: string, options: object, done: (result: { err_msg: string }) => void) => void
}

/** Asks WeChat Work to open the site in the system's browser. */
async function openOutside(site: string, fields: Record<string, string>) {
  if (!signOnSettings.weChatAuthorizeHost) throw new Error('no authorisation host')
  const form = new URLSearchParams({ requestUrl: location.href.split('#')[0], clientType: '2', ...fields })
  const { appId, timestamp, noncestr, signature } = await request<WechatSignature>(
    'POST',
    signOnAPI.weChatSignature,
    form,
  )
  const wx = await messengerObject<WeChatSdk>('wx', config.weChatScript)
  await new Promise<void>((resolve, reject) => {
    wx.error(() => reject(new Error('not signed')))
    wx.config({
      debug: false,
      beta: true,
      appId,
      timestamp,
      nonceStr: noncestr,
      signature,
      jsApiList: ['openDefaultBrowser'],
    })
    wx.ready(resolve)
  })
  const url = `${signOnSettings.weChatAuthorizeHost}/connect/oauth2/authorize?appid=${appId}&redirect_uri=${encodeURIComponent(site)}#wechat_redirect`
  const { err_msg } = await new Promise<{ err_msg: string }>(resolve =>
    wx.invoke('openDefaultBrowser', { url }, resolve),
  )
  if (err_msg !== 'openDefaultBrowser:ok') throw new Error(err_msg)
}

export async function openDefaultBrowser(site: string, fields: Record<string, string>) {
  try {
    await openOutside(site, fields)
  } catch {
    return location.replace(site)
  }
  hideSpinner()
  document.title = openedOutside
  showNotice(openedOutside)
}

export function pcLoginFailed(refusal: Refusal) {
  alert(refusal.code ? JSON.stringify(refusal.body) : messageOf(refusal))
  location.replace(location.origin)
}
