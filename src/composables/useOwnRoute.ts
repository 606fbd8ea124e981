import { shallowRef, watch } from 'vue'
import { useRouter } from 'vue-router'

/** For the router view inside a kept view: while another screen is on show, it must not build that one's pages in the background. */
export function useOwnRoute() {
  const { currentRoute } = useRouter()
  const view = () => currentRoute.value.matched[0]?.components?.default
  const parent = view()
  const own = shallowRef(currentRoute.value)
  watch(
    currentRoute,
    route => {
      if (view() === parent) own.value = route
    },
    { flush: 'sync' },
  )
  return own
}
