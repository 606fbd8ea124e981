import { onBeforeUnmount, onMounted, watch, type Ref } from 'vue'

const scrolls = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY)

function scrollerAround(element: Element) {
  let parent = element.parentElement
  while (parent && parent !== document.body && !scrolls(parent)) parent = parent.parentElement
  return parent === document.body ? null : parent
}

/** Runs whenever the end of the rows is near the visible area, and again after each load that leaves it there. */
export function useEndInView(end: Ref<Element | undefined>, isReady: () => boolean, run: () => unknown) {
  let observer: IntersectionObserver | undefined
  function watchAnew() {
    observer?.disconnect()
    if (end.value && isReady()) observer?.observe(end.value)
  }
  onMounted(() => {
    if (!end.value) return
    // A busy phone hears of several changes at once: the last one holds.
    observer = new IntersectionObserver(
      changes => {
        if (changes[changes.length - 1].isIntersecting && isReady()) void run()
      },
      { root: scrollerAround(end.value), rootMargin: '300px' },
    )
    watchAnew()
  })
  // As an array it is new after each load, also after one that answered before the next frame.
  watch(() => [isReady()], watchAnew, { flush: 'post' })
  onBeforeUnmount(() => observer?.disconnect())
}
