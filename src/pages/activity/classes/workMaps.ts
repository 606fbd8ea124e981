import type { ClassActivity } from '@/apis/train'
import { isComposite, sectionKinds } from '@/composables/classes/activityKinds'
import { store } from '@/store'

/** Status and score of the homework in a list of activities, by the id of the work. Composite activities hold theirs for all of their works. */
export function workMaps(activities: ClassActivity[]) {
  const status: Record<string, number | ''> = {}
  const score: Record<string, number | ''> = {}
  for (const {
    businessType,
    businessId,
    activitySections = [],
    classStudentActivityProgress: progress,
  } of activities) {
    const ids = isComposite(businessType)
      ? activitySections
          .filter(section => section.businessType === sectionKinds.homework)
          .map(section => section.businessId)
      : [businessId]
    for (const id of ids) {
      if (!id) continue
      status[id] = progress?.status ?? ''
      score[id] = progress?.activityScore ?? ''
    }
  }
  return { status, score }
}

export function commitWorkMaps(activities: ClassActivity[]) {
  const { status, score } = workMaps(activities)
  store.commit('SET_JOBSTATUS', status)
  store.commit('SET_SCORE', score)
}
