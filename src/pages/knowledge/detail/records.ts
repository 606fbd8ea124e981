/*
 * Gathers what is needed to share, keep and rate an item outside the page. `nativeRecords` builds
 * on `shareMessage` and adds the favourite and score records, with their addresses on the backend.
 */
import { knowledgeApi } from '@/api/knowledge'
import type { KnowledgeRecord } from '@/apis/knowledge'
import { packageShareInfo } from '@/commons/session/shareInfo'
import { settings } from '@/commons/settings'
import { shareLink, shareRecord } from '@/components/knowledge/shareRecord'
import { favouriteRecord } from '@/components/knowledge/useFavourite'
import type { ShareMessage } from '@/components/SocialSharing/record'
import { wechatCard } from '@/components/SocialSharing/wechatCard'

/** Empty where there is no channel to share it through. */
export function shareMessage(item: KnowledgeRecord): ShareMessage {
  const card = wechatCard(shareLink(item))
  // The card is spread last, so its fields replace those of the same name in the share record.
  return card ? { ...shareRecord(item), ...card } : {}
}

/** With this the shell's own viewers share, keep and rate the item. */
export function nativeRecords(item: KnowledgeRecord, collectId: string, templates: object) {
  const { backendUrl } = settings().global
  // The slash is added here and the paths are appended as they are, so a path that began with a
  // slash would get two.
  const root = `${backendUrl}/`
  return packageShareInfo(
    shareMessage(item),
    templates,
    { ...favouriteRecord(item), collectUrl: root + knowledgeApi.systemCollectUrl, collectId },
    {
      id: item.id,
      type: 0,
      getScoreUrl: root + knowledgeApi.scoreUrl,
      postScoreUrl: root + knowledgeApi.knowledgeScoreUrl,
      businessType: 0,
    },
  )
}
