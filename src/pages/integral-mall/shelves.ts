import { computed, shallowRef } from 'vue'
import { fetchCategories, fetchGoodsByKind, fetchMostExchanged, fetchRecommended } from '@/apis/mall'
import { useLoad } from '@/composables/useLoad'
import { soundRows } from '@packages/utils/rows'

/** Shelves that every mall has, with their headings. Any other title is the name of a category. */
export const shelfTitles: Record<string, string> = {
  精品推荐: 'integralMallStrings.index.recommend',
  兑换排行榜: 'integralMallStrings.index.exchangeRank',
  new: 'integralMallStrings.index.latestGoods',
  hot: 'integralMallStrings.index.hotGoods',
}

/** What was loaded stays until newer has come. */
function useContent<T>(fetch: () => Promise<T>) {
  const content = shallowRef<T>()
  return {
    content,
    ...useLoad(async () => {
      content.value = await fetch()
    }),
  }
}

/** The shelves of the mall's home. One that fails leaves the others as they are. */
export function useShelves() {
  const recommended = useContent(fetchRecommended)
  const ranking = useContent(fetchMostExchanged)
  const byKind = useContent(fetchGoodsByKind)
  const categories = useContent(fetchCategories)

  const shelves = computed(() =>
    [
      { title: '精品推荐', list: recommended.content.value, from: recommended },
      { title: '兑换排行榜', list: ranking.content.value, from: ranking },
      ...['new', 'hot'].map(title => ({ title, list: byKind.content.value?.[title], from: byKind })),
      ...soundRows(categories.content.value)
        .filter(({ name }) => name)
        .map(({ id, name }) => ({ title: name, list: byKind.content.value?.[id], from: byKind })),
    ].map(({ title, list, from }) => ({
      title,
      list: soundRows(list).filter(({ name }) => name),
      status: from.content.value ? 'notDatas' : from.status.value,
      load: from.load,
    })),
  )

  const load = () => Promise.all([recommended, ranking, byKind, categories].map(source => source.load()))
  return { shelves, load }
}
