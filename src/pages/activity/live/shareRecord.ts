import type { LiveDetail } from '@/apis/live/types'
import { liveAPI } from '@/api/live'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { convertShareUrlURL } from '@/commons/globalMethods'
import { wechatCard } from '@/components/SocialSharing/wechatCard'

/** What is shared of a live class: a message of its own kind, and a link that opens it. */
export function liveShare(
  { id, subject, genseeDesc, coverPath }: Pick<LiveDetail, 'id' | 'subject' | 'genseeDesc' | 'coverPath'>,
  isNewer: boolean,
) {
  const url = convertShareUrlURL(
    isNewer ? `${liveAPI.shareLiveDetailUrl}id=${id}&type=12` : `${liveAPI.shareGenseeDetailUrl}id=${id}&type=4`,
  )
  return {
    title: subject,
    id,
    description: genseeDesc ?? '',
    thumb: getModuleCoverUrl(coverPath, isNewer ? 'newLive' : 'gensee', true),
    businessType: isNewer ? 7 : 4,
    ...(isNewer ? { isNewGensee: true } : {}),
    url,
    ...wechatCard(url),
  }
}
