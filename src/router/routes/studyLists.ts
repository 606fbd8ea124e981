/*
 * Lists the pages on which courses and subjects are browsed, all of them kept alive. The subject
 * index has no view of its own and redirects to the subject list.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

const keepAlive = true
/**
 * Taken by the two preview routes; the others leave auth unset.
 */
const auth = false

/**
 * Used by course-list alone, as previewCourse loads CourseList.vue.
 */
const courses = () => import('@/pages/study/lists/StudyListIndex.vue')
/**
 * Reached directly and through the redirect; previewSubject has a separate view.
 */
const subjects = () => import('@/pages/study/lists/StudySubjectList.vue')

/** Where courses and subjects are found. */
export const studyListRoutes: RouteRecordRaw[] = [
  page('/study/course/list', 'course-list', courses, { keepAlive }),
  page('/study/subject/list', 'subject-list', subjects, { keepAlive }),
  { path: '/study/subject/index', redirect: '/study/subject/list' },
  page('/study/share/list', 'share-list', () => import('@/pages/study/lists/ShareList.vue'), { keepAlive }),
  page('/preview/course/list', 'previewCourse', () => import('@/pages/study/lists/CourseList.vue'), {
    title: '课程',
    keepAlive,
    auth,
  }),
  page('/preview/subject/list', 'previewSubject', () => import('@/pages/study/lists/PreviewSubjectList.vue'), {
    title: '专题',
    keepAlive,
    auth,
  }),
]
