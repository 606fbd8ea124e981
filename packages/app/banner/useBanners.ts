/*
 * Loads the banners of one block through `useRows` and keeps those that are published. They come
 * from the widget's settings, from the paged list in a preview, or from the branch's list; in a
 * preview, pushed banners replace the rows.
 */
import { getBannerList, getBranchBannerList } from '../../service/system'
import { usePreview, type WidgetProps } from '../composables/usePreview'
import { useRows } from '../composables/useRows'
import type { BannerItem } from './routing'

/**
 * A list that is `null` or missing counts as empty.
 */
const published = (banners?: BannerItem[] | null) => (banners ?? []).filter(({ state }) => state === 1)

/** The published banners of a block, in the order of the server. A widget may have them in its settings: `own`. */
export function useBanners(
  props: WidgetProps,
  more: object = {},
  own: () => BannerItem[] | undefined = () => undefined,
) {
  const { rows, status, load, show } = useRows<BannerItem>({
    key: () => props.compData.compAttr?.moduleUniqeId ?? '',
    renewed: () => [props.compData, own()],
    async fetch(moduleHomeConfigId) {
      // Banners from the settings are taken unfiltered, and even an empty list there keeps the
      // server from being asked.
      const given = own()
      if (given) return given
      if (!moduleHomeConfigId) return []
      // `more` comes last and may replace the two fields before it.
      const asked = { clientType: 2, moduleHomeConfigId, ...more }
      return published(
        props.preview
          ? (await getBannerList({ ...asked, pageSize: 200, page: 1 })).items
          : ((await getBranchBannerList(asked)) as BannerItem[]),
      )
    },
  })
  usePreview(props, pushed => show(published(pushed)))
  return { rows, status, load }
}
