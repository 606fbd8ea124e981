import type { Medal } from '@/apis/medal'

/** What each layout of the poster is given. */
export interface PosterProps {
  headPortraitPath?: string
  userInfo: { name?: string }
  medalItem: Medal
  textInfo: { getNameText: string; getCardDesc: string; getConditionText: string }
  imageInfo: { logoImage?: string }
  shareUrl: string
}
