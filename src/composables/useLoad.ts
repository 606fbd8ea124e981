import { ref } from 'vue'

const refusals: Record<number, string | undefined> = { 403: 'noPower', 404: 'noResources' }

/** What `StatusComponents` says of a failed load: a refusal is no bad network. */
export const statusOfFailure = (failure: unknown) =>
  refusals[(failure as { status?: number })?.status ?? 0] ?? 'loadError'

/**
 * Loads what a screen shows, at once and on `load()`. `status` is for `StatusComponents`; it is empty once all is there.
 * A form asks `isNeeded()` before it fills its fields: of two tries on a slow network the first answer counts, and then somebody may be typing.
 */
export function useLoad(
  fetch: (isNeeded: () => boolean) => Promise<unknown>,
  waiting: 'loading' | 'loadingDetail' = 'loadingDetail',
) {
  const status = ref<string>(waiting)

  let latest = 0
  let arrived = 0

  async function load() {
    const request = ++latest
    const before = arrived
    status.value = waiting
    try {
      await fetch(() => before === arrived)
      arrived++
      status.value = ''
    } catch (failure) {
      // Who tried again on a slow network may have got the earlier answer meanwhile.
      if (request === latest && before === arrived) status.value = statusOfFailure(failure)
    }
  }
  void load()

  return { status, load }
}
