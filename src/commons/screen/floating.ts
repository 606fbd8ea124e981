import { computed, ref } from 'vue'

/** What floats over a home makes way while the finger scrolls, and only one thing floats at a time. */
const scrolling = ref(false)
let timer: ReturnType<typeof setTimeout>

export const floating = {
  /** The card of the last course lies open. */
  cardOpen: ref(false),
  /** It is folded away to its handle. */
  cardFolded: ref(false),
  /** A list offers the way back to its top. */
  toTop: ref(false),
  yields: computed(() => scrolling.value),
  scrolled() {
    scrolling.value = true
    clearTimeout(timer)
    timer = setTimeout(() => {
      scrolling.value = false
    }, 400)
  },
}
