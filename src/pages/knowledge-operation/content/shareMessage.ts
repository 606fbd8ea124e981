/*
 * Turns a content into what the sharing component takes, around a card made for the content's
 * share link.
 */
import type { ContentRecord } from '@/apis/knowledge-operation'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { convertShareUrlURL } from '@/commons/globalMethods'
import type { ShareMessage } from '@/components/SocialSharing/record'
import { wechatCard } from '@/components/SocialSharing/wechatCard'

/** Empty where there is no channel to share through. */
export function shareMessage({ id, title, introduction = '', coverPath }: ContentRecord): ShareMessage {
  const card = wechatCard(convertShareUrlURL(`#/knowledge-operation-share?id=${id}&type=14`))
  // The card is spread last, so a field it brings wins over one of the same name set here.
  return card
    ? {
        id,
        title,
        description: introduction,
        thumb: getModuleCoverUrl(coverPath, 'topic', true),
        businessType: 14,
        ...card,
      }
    : {}
}
