import type { RouteLocationRaw } from 'vue-router'
import { isBrowser } from '@/commons/utils/env'

/** An entry of a fixed group: its text, its sign and where it leads. */
export interface LearningEntry { key: string, i18nKey: string, icon: string, to: RouteLocationRaw }

/** What every learner finds below the company's own layout. Features add the pages of a member's records here. */
export const myLearning: LearningEntry[] = [
  // A tap on this one is let through without a network: its key is what the guard knows.
  ...isBrowser ? [] : [{ key: 'myDownLoad', i18nKey: 'centreStrings.learning.downloads', icon: 'icon-com-download2', to: '/profile/myDownload' }],
]
