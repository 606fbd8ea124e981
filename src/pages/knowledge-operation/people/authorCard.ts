/*
 * Maps a content record to the author card's shape, with the record's id as both `id` and
 * `businessId` and `isShowAttention` fixed to true.
 */
import type { ContentRecord } from '@/apis/knowledge-operation'
import type { AuthorCard } from './UserMessage.vue'

export const authorCard = (
  { id, headPortrait, shareName, topics, isAttention, enjoyType, shareId }: ContentRecord,
  style: 0 | 1 = 0,
): AuthorCard => ({
  id,
  headPortraitPath: headPortrait,
  shareName,
  shareTopic: topics,
  isAttention,
  enjoyType,
  isShowAttention: true,
  businessId: id,
  businessType: 0,
  sharerId: shareId,
  style,
})
