import { shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'

/** The route of a kept list: still its own while one of its rows is on show, a new one when it opens for something else. */
export function useShownRoute() {
  const route = useRoute()
  const shown = shallowRef({ ...route })
  watch(
    () => route.fullPath,
    fullPath => {
      if (route.name === shown.value.name && fullPath !== shown.value.fullPath) shown.value = { ...route }
    },
  )
  return shown
}
