import { ref, shallowRef } from 'vue'

/** One of the parts that a class page fills in by itself: the others don't wait for it, and don't fail with it. What is on show stays until newer things have come. */
export function usePart<T>(fetch: () => Promise<T>) {
  const value = shallowRef<T>()
  const failed = ref(false)
  let latest = 0

  async function load() {
    const own = ++latest
    try {
      const answer = await fetch()
      if (own !== latest) return
      value.value = answer
      failed.value = false
    } catch {
      if (own === latest) failed.value = true
    }
  }
  return { value, failed, load }
}
