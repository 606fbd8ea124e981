/** Addresses about lecturers. */
export const lecturerAPI = {
  info: 'api/v1/training/lecturer/find-by-member',
  calendar: 'api/v1/training/lecturer/app/lecturer-lessons-record',
  onlineCourses: 'api/v1/course-study/course-front/lecturer-course',
  faceCourses: 'api/v1/training/ftwof/lecturer-ftowf-course',
}
