import type { RouteLocationNormalized } from 'vue-router'

/** Screens that belong to a visit of a course: it is still there when they close. */
const names = [
  'CoursePDF', 'previewCoursePDF', 'CourseUrl', 'open-file', 'study-epub', 'study-audio-pdf', 'AudioSceen', 'broast-list', 'course-detail-photo', 'subject-details-download', 'course-introduce',
  'reply', 'topicDetails', 'aigc', 'coach-practise-question',
]
const paths = ['/activity/exam', '/activity/basic/exam', '/activity/research', '/topicDetails/', '/study/broast/', '/workDetails/']

type Target = Pick<RouteLocationNormalized, 'name' | 'path'>

export const isSubPage = ({ name, path }: Target) => names.includes(String(name)) || paths.some(start => path.startsWith(start))

export const isExam = ({ path }: Target) => path.startsWith('/activity/exam') || path.startsWith('/activity/basic/exam')

/** Nothing is studied there. */
export const studiesNothing = ({ name }: Target) => ['reply', 'subject-details-download', 'course-detail-photo', 'course-introduce', 'topicDetails', 'aigc'].includes(String(name))
