/*
 * Declares the subject variants, which share one view and one guard, followed by the album,
 * attachment, introduction and reply pages. The guard's logic loads only when a subject is
 * entered.
 */
import type { NavigationGuardWithThis, RouteMeta, RouteRecordRaw } from 'vue-router'
import { page } from '../page'

const auth = false
const keepAlive = true

/**
 * Whatever enterSubject returns becomes the guard's verdict, so it can let the navigation pass,
 * stop it or redirect it. Navigation waits for the import, and if that fails the rejection ends
 * the navigation.
 */
const beforeEnter: NavigationGuardWithThis<undefined> = async (to, from) =>
  (await import('@/pages/study/subject/entry')).enterSubject(to, from)

/** A subject in its variants, and as a learning map: the page tells them apart by the route's name. */
const subject = (path: string, name: string, meta: RouteMeta = {}): RouteRecordRaw => ({
  path,
  name,
  meta: { keepAlive, ...meta },
  beforeEnter,
  component: () => import('@/pages/study/subject/StudySubject.vue'),
})

/**
 * Of the four variants only previewSubjectDetail is opened to guests; meta given here is laid over
 * the keepAlive default.
 */
export const subjectRoutes: RouteRecordRaw[] = [
  subject('/study/subject/detail/:id', 'subject-detail-index'),
  subject('/study/subject/out-resource/:resourceId', 'resources-subject-index'),
  subject('/study/subject/map/:id', 'subject-detail-game'),
  subject('/preview/subject/detail/:id', 'previewSubjectDetail', { auth }),

  page('/study/subject/album/:id', 'subject-photo-album', () => import('@/pages/study/subject/album/SubjectAlbum.vue')),
  page(
    '/study/subject/attachment/:id',
    'subject-details-download',
    () => import('@/pages/study/files/CommonFile.vue'),
    { content: 'pdf', isStudyPage: true },
  ),
  page('/study/photo', 'course-detail-photo', () => import('@/pages/study/subject/album/CoursePhotoDetails.vue'), {
    leadsBack: true,
  }),
  page('/study/course/introduce', 'course-introduce', () => import('@/pages/study/subject/Introduce.vue')),
  page('/study/reply/:businessType/:businessId/:commentId', 'reply', () => import('@/pages/study/reply/ReplyPage.vue')),
]
