import type { RouteLocationNormalized } from 'vue-router'

/** Screens that belong to a visit of a course: it is still there when they close. */
const names = [
  'CoursePDF',
  'previewCoursePDF',
  'CourseUrl',
  'open-file',
  'study-epub',
  'study-audio-pdf',
  'AudioSceen',
  'broast-list',
  'course-detail-photo',
  'subject-details-download',
  'course-introduce',
  'reply',
  'topicDetails',
  'aigc',
  'coach-practise-question',
]
const paths = [
  '/activity/exam',
  '/activity/basic/exam',
  '/activity/research',
  '/topicDetails/',
  '/study/broast/',
  '/workDetails/',
]

type Target = Pick<RouteLocationNormalized, 'name' | 'path'>

export const isSubPage = ({ name, path }: Target) =>
  names.includes(String(name)) || paths.some(start => path.startsWith(start))

export const isExam = ({ path }: Target) => path.startsWith('/activity/exam') || path.startsWith('/activity/basic/exam')

const viewers = ['CoursePDF', 'CourseUrl', 'study-epub', 'study-audio-pdf', 'AudioSceen', 'broast-list', 'open-file']
/** Something of the course is studied there. Tasks, exams and posts are none: something may be half written in them. */
export const isViewer = ({ name }: Pick<Target, 'name'>) => viewers.includes(String(name))

/** Pages of a course on which nothing is studied. */
export const studiesNothing = ({ name }: Target) =>
  ['reply', 'subject-details-download', 'course-detail-photo', 'course-introduce', 'topicDetails', 'aigc'].includes(
    String(name),
  )
