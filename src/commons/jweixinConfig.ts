import { isWechat } from './utils/env'

/** Sets what WeChat shows when the page is passed on. Callers hand over WeChat's script, which outside WeChat is missing. */
export async function wechatConfig(_wx: unknown, { imgUrl, title }: { imgUrl: string; title: string }) {
  if (!isWechat) return
  const { shareCard } = await import('./bridge/weixin-api')
  await shareCard({ title, desc: '', link: location.href, imgUrl }).catch(error => console.warn('wechat:', error))
}
