import { ref } from 'vue'

/** Loads what a screen shows, at once and on `load()`. `status` is for `StatusComponents`; it is empty once all is there. */
export function useLoad(fetch: () => Promise<unknown>, waiting: 'loading' | 'loadingDetail' = 'loadingDetail') {
  const status = ref<string>(waiting)

  let latest = 0
  let arrived = 0

  async function load() {
    const request = ++latest
    const before = arrived
    status.value = waiting
    try {
      await fetch()
      arrived++
      status.value = ''
    } catch (failure) {
      // Who tried again on a slow network may have got the earlier answer meanwhile.
      if (request === latest && before === arrived) status.value = (failure as { status?: number })?.status === 404 ? 'noResources' : 'loadError'
    }
  }
  void load()

  return { status, load }
}
