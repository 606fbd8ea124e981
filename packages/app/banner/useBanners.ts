import { getBannerList, getBranchBannerList } from '../../service/system'
import { usePreview, type WidgetProps } from '../composables/usePreview'
import { useRows } from '../composables/useRows'
import type { BannerItem } from './routing'

const published = (banners?: BannerItem[] | null) => (banners ?? []).filter(({ state }) => state === 1)

/** The published banners of a block, in the order of the server. */
export function useBanners(props: WidgetProps, more: object = {}) {
  const { rows, status, load, show } = useRows<BannerItem>({
    key: () => props.compData.compAttr?.moduleUniqeId ?? '',
    renewed: () => props.compData,
    async fetch(moduleHomeConfigId) {
      if (!moduleHomeConfigId) return []
      const asked = { clientType: 2, moduleHomeConfigId, ...more }
      return published(props.preview ? (await getBannerList({ ...asked, pageSize: 200, page: 1 })).items : await getBranchBannerList(asked) as BannerItem[])
    },
  })
  usePreview(props, pushed => show(published(pushed)))
  return { rows, status, load }
}
