import { getSearchList, searchRelatedChat } from '@/apis/assistant'
import { indexSearchApi } from '@/apis/search'
import type { ChatItem, Finds, HeldResource } from '../conversation'
import { format } from './kinds'
import { recommendResources } from './recommend'

/** The code that is kept with a turn's resources, by the way they were found. */
const SearchSource = {
  search: 1,
  recommendedForNothing: 2,
  recommendedWithoutKeyword: 3,
  nothingRecommended: 4,
  fullSearch: 5,
  fullSearchWithoutKeyword: 6,
  nothingFound: 7,
}

const allTypes = '0,1,2,3,13,6,7,8,22,4,5,14,23,24,9,10,11,12,18,21,25,27,28,29,17'

/** Without it the answer only comes back from history without its resources. */
const keep = ({ chatId }: ChatItem, allItem: HeldResource[], searchSource: number) => {
  searchRelatedChat({ chatId, studyExtension: JSON.stringify(allItem), searchSource }).catch(error =>
    console.warn('resources of an answer:', error),
  )
}

async function searchAll(item: ChatItem, keyType: 'AI_SYSTEM_SEARCH_KEY' | 'AI_SYSTEM_SEARCH_NO_KEY'): Promise<Finds> {
  const { items, recordCount } = await indexSearchApi({
    page: 1,
    pageSize: 12,
    type: allTypes,
    clientType: 2,
    keyword: keyType === 'AI_SYSTEM_SEARCH_KEY' ? item.extension?.keyword : undefined,
  })
  const allItem = recordCount ? format((items ?? []).map(hit => ({ ...hit, id: String(hit.id) }))) : []
  keep(
    item,
    allItem,
    !allItem.length
      ? SearchSource.nothingFound
      : keyType === 'AI_SYSTEM_SEARCH_KEY'
        ? SearchSource.fullSearch
        : SearchSource.fullSearchWithoutKeyword,
  )
  return { status: 'done', keyType: allItem.length ? keyType : 'AI_SYSTEM_SEARCH_NOT', allItem }
}

async function recommend(
  item: ChatItem,
  keyType: 'AI_RECOMMEND_NO_RESOURCES' | 'AI_RECOMMEND_NO_KEYWORDS',
): Promise<Finds> {
  const allItem = await recommendResources(keyType, item.extension?.resourceTypes)
  keep(
    item,
    allItem,
    !allItem.length
      ? SearchSource.nothingRecommended
      : keyType === 'AI_RECOMMEND_NO_RESOURCES'
        ? SearchSource.recommendedForNothing
        : SearchSource.recommendedWithoutKeyword,
  )
  return { status: 'done', keyType, allItem }
}

/**
 * The learning resources that fit an answer. Who asked for resources gets something in any case: what the platform
 * recommends, where the company has that switched on, else what the search of the whole platform finds. Fails only when the last way does.
 */
export async function findResources(item: ChatItem, cloudRecommend: boolean): Promise<Finds> {
  const isAskedFor = item.intentionType === 'SEARCH'
  const { keyword, resourceTypes } = item.extension ?? {}
  if (isAskedFor && !keyword)
    return cloudRecommend ? recommend(item, 'AI_RECOMMEND_NO_KEYWORDS') : searchAll(item, 'AI_SYSTEM_SEARCH_NO_KEY')
  const allItem = format(
    (await getSearchList({ keywords: keyword, resourceTypes, clientType: 2, chatId: item.chatId })) ?? [],
  )
  if (isAskedFor && !allItem.length)
    return cloudRecommend ? recommend(item, 'AI_RECOMMEND_NO_RESOURCES') : searchAll(item, 'AI_SYSTEM_SEARCH_KEY')
  if (isAskedFor) keep(item, allItem, SearchSource.search)
  return { status: 'done', keyType: '', allItem }
}
