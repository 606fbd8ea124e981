import { startPlugin } from '@/commons/plugin/plugins'

/** Shells that know WeChat make a card of an address. */
export function wechatCard(webpageUrl: string) {
  const wechat = startPlugin('getSocialShareItem', {
    androidParams: ['WECHAT'],
    iosParams: ['WECHAT'],
  }) as NativeShell['wechat']
  return wechat && { media: { type: wechat.Type.WEBPAGE, webpageUrl } }
}
