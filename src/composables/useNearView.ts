import { onBeforeUnmount, onMounted, ref, type Ref } from 'vue'

const observers = new WeakMap<Element | Document, IntersectionObserver>()
const waiting = new WeakMap<Element, () => void>()

/** A margin counts only on the observer's own root, so each scroller gets its observer. */
function observerOf(element: Element) {
  const root = element.closest('.cube-scroll-wrapper') ?? document
  let observer = observers.get(root)
  if (!observer) {
    observer = new IntersectionObserver(
      entries => {
        for (const { isIntersecting, target } of entries) if (isIntersecting) waiting.get(target)?.()
      },
      { root: root === document ? null : root, rootMargin: '300px' },
    )
    observers.set(root, observer)
  }
  return observer
}

/** Turns true once the element has come near the visible area. */
export function useNearView(element: Ref<Element | undefined>) {
  const near = ref(false)
  let stop = () => {}
  onMounted(() => {
    const target = element.value
    if (!target) return
    const observer = observerOf(target)
    stop = () => {
      observer.unobserve(target)
      waiting.delete(target)
    }
    waiting.set(target, () => {
      near.value = true
      stop()
    })
    observer.observe(target)
  })
  onBeforeUnmount(() => stop())
  return near
}
