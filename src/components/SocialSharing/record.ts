import { getCoverUrl } from '@/commons/files/defaultCovers'
import { pcDefaultCover } from '@/commons/globalMethods'
import { isAbsoluteUrl } from '@/commons/network/url'
import { plainText } from '@/commons/texts/plainText'
import { shareType } from '@/mapper'

/** What is shared. Without an address to share it there is nothing to send. */
export interface ShareMessage {
  id?: string
  title?: string
  /** May be rich text. */
  description?: string
  thumb?: string
  /** 1 course, 2 subject, 3 knowledge, 4 live, 6 questionnaire, 8 to 11 the Q&A, 12 live of the newer kind, 14 article. */
  businessType?: number
  url?: string
  media?: { type: unknown; webpageUrl: string }
  [field: string]: unknown
}

export const linkOf = ({ url, media }: ShareMessage) => url ?? media?.webpageUrl ?? ''

/** A picture that only members may load stays inside, whoever handed it over. */
const thumbOf = (thumb = '') =>
  !thumb || /[?&]access_token=/.test(thumb)
    ? getCoverUrl('', 'topic', true)!
    : isAbsoluteUrl(thumb)
      ? thumb
      : pcDefaultCover(thumb)

export const completed = (message: ShareMessage) => ({
  mediaTagName: '',
  messageExt: '',
  messageAction: '',
  ...message,
  id: message.id ?? '',
  businessType: message.businessType,
  media: message.media,
  title: `${shareType()[message.businessType ?? ''] ?? ''}${message.title ?? ''}`.slice(0, 30),
  description: plainText(message.description).slice(0, 100),
  thumb: thumbOf(message.thumb),
})
export type CompletedRecord = ReturnType<typeof completed>

/** Kinds that a post in the Q&A can lead to, by their code there. */
const sources: Record<number, number | undefined> = { 1: 1, 2: 8, 3: 3, 4: 9, 6: 5, 12: 10 }
export const sourceTypeOf = ({ businessType, isNewGensee }: ShareMessage & { isNewGensee?: boolean }) =>
  isNewGensee ? 10 : sources[Number(businessType)]

interface Channel {
  key: 'pengyouquan' | 'weixin' | 'qzone' | 'xinlang' | 'knowladge' | 'copy'
  /** Name of the company's switch that allows it. */
  switchName?: 'weChatFriend' | 'weChat' | 'qq' | 'blog' | 'ask'
  platform?: 'wechat' | 'qq' | 'weibo'
  /** 0 a friend, 1 everybody. */
  flag?: 0 | 1
  countCode?: number
  icon: string
}

export const shareItemList: Channel[] = [
  {
    key: 'pengyouquan',
    switchName: 'weChatFriend',
    platform: 'wechat',
    flag: 1,
    countCode: 3,
    icon: 'icon-com-pengyouquan',
  },
  { key: 'weixin', switchName: 'weChat', platform: 'wechat', flag: 0, countCode: 4, icon: 'icon-com-weixin' },
  { key: 'qzone', switchName: 'qq', platform: 'qq', countCode: 0, icon: 'icon-com-qqkongjian' },
  { key: 'xinlang', switchName: 'blog', platform: 'weibo', countCode: 1, icon: 'icon-com-weibo1' },
  { key: 'knowladge', switchName: 'ask', icon: 'icon-com-wenba' },
  { key: 'copy', icon: 'icon-com-link' },
]
export type { Channel }

/** What a shell sends to a channel. Weibo shows one text, to which the company may give the words. */
export function sentTo(
  channel: Channel,
  record: CompletedRecord,
  templates: Record<string, string | undefined>,
  isNewGensee: boolean,
) {
  const sent = { ...record, platform: channel.platform, flag: channel.flag, url: linkOf(record) }
  if (channel.key === 'qzone') return { ...sent, description: '' }
  if (channel.key !== 'xinlang') return sent
  if (isNewGensee) return { ...sent, description: sent.title }
  const text = templates.weibo
  return text ? { ...sent, title: text, description: text } : sent
}
