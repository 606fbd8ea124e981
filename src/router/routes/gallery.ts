import type { RouteRecordRaw } from 'vue-router'

/** Every shared part in its states, for developers. A product build leaves it out. */
export const galleryRoutes: RouteRecordRaw[] = import.meta.env.MODE === 'development'
  ? [{ path: '/gallery/kit/:part?', meta: { auth: false }, component: () => import('@/pages/gallery/kit/KitGallery.vue') }]
  : []
