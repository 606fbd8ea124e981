const course = 'api/v1/course-study/'
const home = 'api/v1/system/home-share/'

/** Addresses of the lists in which courses and subjects are found. Visitors have lists of their own. */
export const studyListAPI = {
  courses: `${course}course/front/page`,
  guestCourses: `${course}course/guest/page`,
  guestSubjects: `${course}subject/guest/page`,
  categories: `${course}course-category/tree`,
  channels: `${course}topic-type/list`,
  /** The shared libraries of a home, and what one of them holds. */
  libraries: `${home}pages`,
  libraryEntries: `${home}resources`,
}
