/*
 * Declares the course variants, which share one view and one entry guard, and beside them the PDF,
 * file preview and reading pages. On the way into a course the guard records where the learner
 * came from.
 */
import type { RouteLocationNormalized, RouteMeta, RouteRecordRaw } from 'vue-router'
import { isSubPage } from '@/pages/study/course/subPages'
import { rememberOrigin } from '@/pages/study/course/entrance'
import { page } from '../page'

const auth = false
const keepAlive = true

/**
 * vue-router runs this on entering the record, not when only params change, so going from course 1
 * to course 2 under the same route leaves the remembered origin alone. It returns nothing, which
 * lets the navigation go on.
 */
const beforeEnter = (_to: RouteLocationNormalized, from: RouteLocationNormalized) => {
  // A return from a sub page isn't a new entrance and mustn't replace the origin.
  if (!isSubPage(from)) rememberOrigin(from)
}

/** A course in its variants: the page tells them apart by the route's name. */
const course = (path: string, name: string, meta: RouteMeta = {}): RouteRecordRaw => ({
  path,
  name,
  meta: { keepAlive, ...meta },
  beforeEnter,
  component: () => import('@/pages/study/course/StudyCourse.vue'),
})

/**
 * The preview route uses it too, but without keepAlive and open to guests.
 */
const coursePdf = () => import('@/pages/study/courseware/CoursePDF.vue')

export const readingActivityRouter = () => [
  page('/reading', 'reading', () => import('@/pages/study/reading/ReadingActivity.vue'), {
    routeIndex: 1,
    title: '读书会',
    auth,
  }),
]

/**
 * Meta handed to course is laid over its keepAlive default: the first entry ends up with
 * keepAlive, isStudyPage and playsFor.
 */
export const studyRoutes: RouteRecordRaw[] = [
  course('/study/course/detail/:id', 'course-detail-index', { isStudyPage: true, playsFor: 'course' }),
  course('/study/course/out-resource/:resourceId/:orgId', 'resources-course-index', { isStudyPage: true }),
  course('/study/course/preview/:id', 'course-detail-preview', { playsFor: 'course' }),
  course('/preview/course/detail/:id', 'previewCourseDetail', { auth, playsFor: 'course' }),

  page('/study/CoursePDF/:id/:fileName', 'CoursePDF', coursePdf, { content: 'pdf' }),
  page('/preview/study/CoursePDF/:id/:fileName', 'previewCoursePDF', coursePdf, {
    content: 'pdf',
    keepAlive: false,
    auth,
  }),
  page('/study/file-preview', 'PagePreview', () => import('@/pages/study/courseware/PagePreview.vue'), {
    keepAlive,
    content: 'pdf',
  }),
  ...readingActivityRouter(),
]
