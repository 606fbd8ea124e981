/*
 * Leads to audio pages and to files opened on their own. Two of the pages mark their content as
 * `pdf` in the meta, and the epub page is the only one with `auth: false`.
 */
import type { RouteRecordRaw } from 'vue-router'

/** Sections that are listened to, and files that show in a page of their own. */
export const listeningRoutes: RouteRecordRaw[] = [
  {
    path: '/study/broast/list/:courseId',
    name: 'broast-list',
    component: () => import('@/pages/study/listening/BroastList.vue'),
  },
  {
    path: '/study/audio-pdf',
    name: 'study-audio-pdf',
    meta: { content: 'pdf' },
    component: () => import('@/pages/study/listening/AudioPdf.vue'),
  },
  { path: '/study/audio/scene', name: 'AudioSceen', component: () => import('@/pages/study/listening/AudioSceen.vue') },
  {
    path: '/study/file/:attachmentId/:attachmentType?',
    name: 'open-file',
    meta: { content: 'pdf' },
    // The type may be left out: `/study/file/12` matches as well as `/study/file/12/3`.
    component: () => import('@/pages/study/files/CommonFile.vue'),
  },
  {
    path: '/study/epub/:id',
    name: 'study-epub',
    meta: { auth: false },
    component: () => import('@/pages/study/files/EpubPage.vue'),
  },
]
