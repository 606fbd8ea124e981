/*
 * Looks up labels for the shown courses by id whenever the rows are replaced, and returns a map
 * from course id to label that starts empty.
 */
import { ref, watch, type Ref } from 'vue'
import { getCourseList, type RankedCourse } from '../../service/extension-biz'
import { useSaasData } from '../../utils/useSaasData'

/** Ribbons of courses and subjects; a row shows without until they come. */
export function useCourseLabels(rows: Ref<RankedCourse[]>, preview?: boolean) {
  const saasData = useSaasData()
  const labels = ref<Record<string, string | undefined>>({})
  watch(
    rows,
    async shown => {
      if (preview || !shown.length) return
      const found = await getCourseList({
        homeConfigId: saasData().branch?.id,
        ids: shown.map(({ businessId }) => businessId).join(','),
      }).catch(() => undefined)
      // Rows may be replaced while a request runs; comparing the arrays drops the late answer. A
      // failed request gives undefined and leaves the earlier labels standing.
      if (shown === rows.value && Array.isArray(found))
        labels.value = Object.fromEntries(found.map(({ id, resourceLabel }) => [id, resourceLabel]))
    },
    { immediate: true },
  )
  return labels
}
