/*
 * Yields a list of demonstration pages in development mode and an empty list in any other, so a
 * test or staging mode has none of them either. The choice is made once, when the module is
 * evaluated, and whoever spreads the list needs no check of its own.
 */
import type { RouteRecordRaw } from 'vue-router'

/** Every shared part in its states, for developers. A product build leaves it out. */
export const galleryRoutes: RouteRecordRaw[] =
  import.meta.env.MODE === 'development'
    ? [
        {
          path: '/gallery/kit/:part?',
          meta: { auth: false },
          // The part is optional: `/gallery/kit` and `/gallery/kit/button` open the same page.
          component: () => import('@/pages/gallery/kit/KitGallery.vue'),
        },
        {
          path: '/gallery/widgets/:name?',
          meta: { auth: false },
          component: () => import('@/pages/home/canvas/WidgetGallery.vue'),
        },
        {
          path: '/gallery/covers',
          meta: { auth: false },
          component: () => import('@/pages/gallery/shared/CoverKinds.vue'),
        },
        {
          path: '/gallery/courses',
          meta: { auth: false },
          component: () => import('@/pages/gallery/shared/CourseCovers.vue'),
        },
        { path: '/gallery/skins', meta: { auth: false }, component: () => import('@/pages/gallery/shared/Skins.vue') },
        {
          path: '/gallery/rich-text',
          meta: { auth: false },
          component: () => import('@/pages/gallery/shared/RichText.vue'),
        },
      ]
    : []
