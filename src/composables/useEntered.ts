import { onActivated, onMounted } from 'vue'

/** Runs each time the screen is entered, whether it was kept or is built anew. */
export function useEntered(enter: () => unknown) {
  let mounting = true
  onMounted(() => {
    enter()
    setTimeout(() => {
      mounting = false
    })
  })
  onActivated(() => {
    if (!mounting) enter()
  })
}
