import { computed, watch } from 'vue'
import type { WidgetProps } from '../composables/usePreview'
import { useRows } from '../composables/useRows'
import type { Ranking } from '../../service/extension-biz'
import { useSaasData } from '../../utils/useSaasData'

interface Source<T> {
  /** Rows asked for and shown at most, by the widget's style. */
  most: () => number
  fetch: (params: object) => Promise<Ranking<T>>
  /** What the layout editor shows. */
  samples: () => Promise<T[]>
  more?: () => object
}

/** The first places of a ranking, as many as the editor set. */
export function useRanking<T extends object>(props: WidgetProps, { most, fetch, samples, more }: Source<T>) {
  const saasData = useSaasData()
  const count = computed(() => Math.min(Number(props.compData.compAttr?.configRanking ?? most()), most()))
  const { rows, status, load } = useRows<T>({
    renewed: () => props.compData,
    async fetch() {
      if (props.preview) return (await samples()).slice(0, count.value)
      if (!count.value) return []
      const { branch, organization } = saasData()
      const { items = [] } = await fetch({
        page: 1,
        pageSize: count.value,
        homeConfigId: branch?.id,
        companyId: organization?.id,
        ...more?.(),
      })
      return items.slice(0, count.value)
    },
  })
  watch(count, load)
  return { rows, status, load, count }
}
