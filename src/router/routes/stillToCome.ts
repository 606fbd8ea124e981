import type { RouteMeta, RouteRecordRaw } from 'vue-router'

/** A fixed address whose screen doesn't exist yet: its page says so. */
export const stillToCome = (path: string, name: string | undefined, kind: string, meta: RouteMeta = {}): RouteRecordRaw =>
  ({ path, name, meta, props: { kind }, component: () => import('@/pages/system/NotThereYet.vue') })
