import { onActivated, onDeactivated, ref } from 'vue'

/** Whether the view is on show. What hangs at the page's body has to hide itself behind another view. */
export function useIsActive() {
  const isActive = ref(true)
  onActivated(() => {
    isActive.value = true
  })
  onDeactivated(() => {
    isActive.value = false
  })
  return isActive
}
