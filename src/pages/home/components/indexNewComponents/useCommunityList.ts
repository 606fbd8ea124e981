import { useRouter } from 'vue-router'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'
import { templateTypeOf } from '@packages/utils/communityQuery'
import type { SectionProps } from './section'

/** Leads to the whole list behind a section of the community. Without readable settings it lists everything. */
export function useCommunityList(
  kind: 'enjoy' | 'content' | 'circle',
  props: Pick<SectionProps, 'item' | 'id' | 'title' | 'componentsStyle'>,
) {
  const router = useRouter()
  return () => {
    if (!store.state.login.isLogin) return router.replace('/login')
    const { sortingRules } = tryJson<{ sortingRules?: number } | null>(props.item.regionCode, {}) ?? {}
    void store.dispatch('setHomeMoreTitle', props.title)
    const style = kind === 'enjoy' ? 'layout-1' : (props.componentsStyle ?? 'layout-1')
    return router.push({
      path: `/home/more/${kind}/${props.id}/`,
      query: { style, type: templateTypeOf(props.item.companyType, sortingRules) },
    })
  }
}
