import { ref } from 'vue'

/** Loads what a screen shows, at once and on `load()`. `status` is for `StatusComponents`; it is empty once all is there. */
export function useLoad(fetch: () => Promise<unknown>, waiting: 'loading' | 'loadingDetail' = 'loadingDetail') {
  const status = ref<string>(waiting)

  async function load() {
    status.value = waiting
    try {
      await fetch()
      status.value = ''
    } catch {
      status.value = 'loadError'
    }
  }
  void load()

  return { status, load }
}
