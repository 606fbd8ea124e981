import { onBeforeUnmount, ref } from 'vue'

/** Whether a list stands still: floating buttons give way while it moves. `noteScroll` goes to its scroll event. */
export function useStill() {
  const isStill = ref(true)
  let rest: ReturnType<typeof setTimeout> | undefined
  function noteScroll() {
    isStill.value = false
    clearTimeout(rest)
    rest = setTimeout(() => {
      isStill.value = true
    }, 400)
  }
  onBeforeUnmount(() => clearTimeout(rest))
  return { isStill, noteScroll }
}
