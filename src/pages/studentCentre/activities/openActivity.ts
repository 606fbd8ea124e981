import type { MyActivity } from '@/apis/activityCentre'
import { store } from '@/store'

type Open = (activity: MyActivity, changed: () => void) => unknown

const liveClass =
  (activityType?: number): Open =>
  ({ businessId: id, businessType: newliveType }) =>
    store.dispatch('goGenseeInspect', { id, newliveType, ...(activityType && { activityType }) })

/** The entry check of each kind. */
const opens: Record<number, Open | undefined> = {
  1: ({ businessId: id }, handler) => store.dispatch('before_exam', { id, isProfile: true, handler, meActivity: true }),
  2: ({ businessId: id, url }) => store.dispatch('gotoEexternalActivity', { id, url, isOutSubject: 1 }),
  3: ({ businessId: researchQuestionaryId }) =>
    store.dispatch('research_activity_access', { researchQuestionaryId, meActivity: true }),
  // A copy: the row keeps its own id.
  4: activity => store.dispatch('before_goto_class', { key: { ...activity, id: activity.businessId } }),
  5: liveClass(),
  7: liveClass(11),
}

/** Opens an activity where its kind lets one in; `changed` is called when the list no longer tells how things stand. */
export const openActivity: Open = (activity, changed) => opens[activity.type]?.(activity, changed)
