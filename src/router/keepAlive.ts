import { ref } from 'vue'
import type { Router } from 'vue-router'
import { store } from '@/store'

/** Views that stay on show while the login ends wait for answers that never come: they are built anew, for a guest. */
export const viewRound = ref(0)
export const rebuildViews = () => {
  viewRound.value++
}

/** The cache knows views by their component's name, which is known once the page has loaded. */
export const keepFlaggedViews = (router: Router) =>
  router.beforeResolve(({ matched }) => {
    const { meta, components } = matched[0] ?? {}
    const name = (components?.default as { name?: string } | undefined)?.name
    if (meta?.keepAlive && name) store.commit('ADD_KEEP_ROUTE', name)
  })
