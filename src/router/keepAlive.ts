import type { Router } from 'vue-router'
import { store } from '@/store'

/** The cache knows views by their component's name, which is known once the page has loaded. */
export const keepFlaggedViews = (router: Router) => router.beforeResolve(({ matched }) => {
  const { meta, components } = matched[0] ?? {}
  const name = (components?.default as { name?: string } | undefined)?.name
  if (meta?.keepAlive && name) store.commit('ADD_KEEP_ROUTE', name)
})
