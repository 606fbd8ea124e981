import type { ChatItem, Finds, KeyType } from '../conversation'
import { format } from './kinds'

/** How resources were found, by the code that was kept with them. */
const restoredKeys: Record<number, KeyType | undefined> = {
  2: 'AI_RECOMMEND_NO_RESOURCES',
  3: 'AI_RECOMMEND_NO_KEYWORDS',
  4: 'AI_RECOMMEND_NO_KEYWORDS_RESOURCES',
  5: 'AI_SYSTEM_SEARCH_KEY',
  6: 'AI_SYSTEM_SEARCH_NO_KEY',
  7: 'AI_SYSTEM_SEARCH_NOT',
}

/** A conversation from history shows what was found then, without a search. */
export const restoredFinds = ({ searchSource, extension }: Pick<ChatItem, 'searchSource' | 'extension'>): Finds => ({
  status: 'done',
  keyType: restoredKeys[Number(searchSource)] ?? '',
  allItem: format(extension?.studyExtension ?? []),
})
