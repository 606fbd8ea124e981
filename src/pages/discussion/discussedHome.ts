import type { DiscussedHome } from '@/apis/discussion'
import { store } from '@/store'

/** The home from which one came. The page's own history entry keeps it: after a reload no home is open. */
export function discussedHome(): DiscussedHome | undefined {
  const kept = history.state?.discussed as DiscussedHome | undefined
  if (kept) return kept
  const { homeSelectConfigId: businessId, homeSelectConfigType } = store.state.home
  if (!businessId) return
  const discussed = { businessId, businessType: homeSelectConfigType === 2 ? 10 : 11 }
  history.replaceState({ ...history.state, discussed }, '')
  return discussed
}
