/*
 * Builds the handler behind a community section's way to its full list. Settings are read at the
 * tap, turned into an address, and handed to `asMember` together with the callback that sets the
 * title and navigates.
 */
import { useRouter } from 'vue-router'
import { tryJson } from '@/commons/network/json'
import { asMember } from '@/commons/session/routerPath'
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
    // Settings that parse to `null` would break the destructuring, so `?? {}` leaves
    // `sortingRules` undefined instead.
    const { sortingRules } = tryJson<{ sortingRules?: number } | null>(props.item.regionCode, {}) ?? {}
    const style = kind === 'enjoy' ? 'layout-1' : (props.componentsStyle ?? 'layout-1')
    const list = {
      path: `/home/more/${kind}/${props.id}/`,
      query: { style, type: templateTypeOf(props.item.companyType, sortingRules) },
    }
    return asMember(router.resolve(list).fullPath, () => {
      void store.dispatch('setHomeMoreTitle', props.title)
      return router.push(list)
    })
  }
}
