/*
 * Adds covers to a class's activities, asking each service once for all its ids together. Both
 * requests must succeed: if one fails, the activities come back as they were, without the covers
 * of the other.
 */
import type { ClassActivity } from '@/apis/train'
import { activityKinds } from '@/composables/classes/activityKinds'
import { store } from '@/store'

/** Courses and live classes bring the covers of their own services; without an answer there are none. */
export async function detailInfo(activities: ClassActivity[]): Promise<ClassActivity[]> {
  // No matching ids join to an empty string, which is what skips the request below.
  const idsOf = (kind: number) =>
    activities
      .flatMap(({ businessType, businessId }) => (businessType === kind && businessId ? [businessId] : []))
      .join()
  const [courses, lives] = [idsOf(activityKinds.course), idsOf(activityKinds.live)]
  if (!courses && !lives) return activities
  try {
    const found = await Promise.all([
      courses ? store.dispatch('courseDetails', { ids: courses }) : undefined,
      lives ? store.dispatch('genseeDetails', { ids: lives }) : undefined,
    ])
    // Keys are strings so that numeric and textual ids match. A found record without a cover
    // stores an empty string, which still replaces the activity's own; only ids not found keep
    // theirs.
    const covers = new Map(
      found.flatMap(answer => answer?.data ?? []).map(({ id, coverPath }) => [String(id), coverPath ?? '']),
    )
    return activities.map(activity => ({
      ...activity,
      coverPath: covers.get(String(activity.businessId)) ?? activity.coverPath,
    }))
  } catch {
    return activities
  }
}
