import { onActivated, onDeactivated, shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'

/**
 * The visit of a kept list, with its own route, also while another screen is on show. Opened again it gets a new `number`: what has that as its key
 * begins anew. Back from what it opened the list is as it was left.
 */
export function useVisit() {
  const route = useRoute()
  const begin = (number: number) => ({
    number,
    name: route.name,
    path: route.path,
    fullPath: route.fullPath,
    params: { ...route.params } as Record<string, string>,
    query: { ...route.query } as Record<string, string | undefined>,
  })
  const visit = shallowRef(begin(1))
  let isShown = true
  let isFirst = true

  onActivated(() => {
    isShown = true
    const isBack = visit.value.fullPath === route.fullPath && history.state?.forward
    if (!isFirst && !isBack) visit.value = begin(visit.value.number + 1)
    isFirst = false
  })
  onDeactivated(() => {
    isShown = false
  })
  watch(
    () => route.fullPath,
    address => {
      if (isShown && route.name === visit.value.name && address !== visit.value.fullPath)
        visit.value = begin(visit.value.number + 1)
    },
  )
  return visit
}
