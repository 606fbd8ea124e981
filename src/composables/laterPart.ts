import { defineAsyncComponent, h, ref, resolveComponent, type Component } from 'vue'

/** A part of a screen whose script comes when it is first shown. Where it can't come, the place says so and offers another try. */
export function laterPart(loader: () => Promise<Component>) {
  const failed = ref(false)
  let tryAgain = () => {}
  const again = () => {
    failed.value = false
    tryAgain()
  }
  return defineAsyncComponent({
    loader,
    loadingComponent: () =>
      h(resolveComponent('StatusComponents'), {
        status: failed.value ? 'loadError' : 'loadingDetail',
        loadAgianFn: again,
      }),
    onError(_failure, retry) {
      failed.value = true
      tryAgain = retry
    },
  })
}
