import { getWechatAuth } from '@/apis/security-center'
import { config } from '../config'
import { messengerObject } from './messenger'

export interface ShareCard {
  title: string
  desc: string
  link: string
  imgUrl: string
}

interface WeChat {
  config: (options: object) => void
  ready: (done: () => void) => void
  error: (failed: (error: unknown) => void) => void
  scanQRCode: (options: {
    needResult: 1
    scanType: string[]
    success: (result: { resultStr: string }) => void
    fail: (error: unknown) => void
  }) => void
  updateAppMessageShareData: (card: ShareCard) => void
  updateTimelineShareData: (card: ShareCard) => void
}

let signed: Promise<WeChat> | undefined

async function sign() {
  const wx = await messengerObject<WeChat>('wx', config.weChatScript)
  const { appId, timestamp, noncestr, signature } = await getWechatAuth({
    requestUrl: location.href.split('#')[0],
    clientType: 2,
    companyId: window.companyId,
  })
  await new Promise<void>((resolve, reject) => {
    wx.error(reject)
    wx.config({
      debug: false,
      beta: true,
      appId,
      timestamp,
      nonceStr: noncestr,
      signature,
      jsApiList: ['scanQRCode', 'updateAppMessageShareData', 'updateTimelineShareData'],
    })
    wx.ready(resolve)
  })
  return wx
}

const signedWechat = () =>
  (signed ??= sign().catch(error => {
    signed = undefined
    throw error
  }))

export async function shareCard(card: ShareCard) {
  const wx = await signedWechat()
  wx.updateAppMessageShareData(card)
  wx.updateTimelineShareData(card)
}

export const operations = {
  async scanCode() {
    const wx = await signedWechat()
    return new Promise((resolve, reject) =>
      wx.scanQRCode({
        needResult: 1,
        scanType: ['qrCode'],
        success: ({ resultStr }) => resolve({ text: resultStr }),
        fail: reject,
      }),
    )
  },
}
