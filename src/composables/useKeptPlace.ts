import { onActivated, ref } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'

/** A kept page that scrolls itself loses its place when it goes: it is put back there. `top` is any element of the page within `area`, or that itself. */
export function useKeptPlace(area = '.main-page-body') {
  const top = ref<HTMLElement>()
  let place = 0
  const scroller = () => top.value?.closest(area)
  onBeforeRouteLeave(() => {
    place = scroller()?.scrollTop ?? 0
  })
  onActivated(() => {
    scroller()?.scrollTo(0, place)
  })
  return top
}
