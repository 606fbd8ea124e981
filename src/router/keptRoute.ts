import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'

type Page = Promise<unknown>

/**
 * A page that stays as it was left while something is open that it led to, and begins anew whenever it is opened: nothing in it outlives its visit.
 * `component`: its name in the view cache.
 */
export const kept = (path: string, name: string, component: string, load: () => Page): RouteRecordRaw => ({
  path,
  name,
  meta: { keepAlive: true },
  component: async () => {
    const [{ keptPage }, page] = await Promise.all([import('@/composables/keptPage'), load()])
    return keptPage(component, (page as { default: Component }).default)
  },
})
