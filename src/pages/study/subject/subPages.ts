import type { RouteLocationNormalized } from 'vue-router'

type Target = Pick<RouteLocationNormalized, 'name' | 'path'>

/** Where the items of a subject are studied: it stands otherwise when the learner comes back. */
const items = [
  'course-detail-index',
  'resources-course-index',
  'previewCourseDetail',
  'workDetails',
  'activity-research',
  'activity-gensee',
  'activity-genseeQN',
  'activity-live-introduce',
  'activity-classes-list',
  'coach-detail',
]
const itemPaths = [
  '/activity/exam',
  '/activity/basic/exam',
  '/activity/research',
  '/activity/gensee/',
  '/activity/genseeQN/',
  '/activity/live-introduce/',
  '/activity/classes/list',
  '/workDetails/',
]
/** Screens that only show something. */
const viewers = [
  'reply',
  'topicDetails',
  'subject-photo-album',
  'subject-details-download',
  'open-file',
  'CourseUrl',
  'CoursePDF',
  'previewCoursePDF',
  'course-detail-photo',
  'study-epub',
]

export const isItemPage = ({ name, path }: Target) =>
  items.includes(String(name)) || itemPaths.some(start => path.startsWith(start))

/** Screens behind which a subject stays as it is. */
export const isSubPage = (target: Target) =>
  isItemPage(target) || viewers.includes(String(target.name)) || target.path.startsWith('/topicDetails/')
