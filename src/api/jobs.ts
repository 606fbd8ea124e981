import { centreAPI } from '@engine/center/api'

/** The member's position: what it is, and what it asks for. */
export const jobsAPI = {
  position: 'api/v1/human/position/front/own',
  requirements: 'api/v1/human/position/front/requirements',
}
export const lecturerAPI = { courses: `api/v1/${centreAPI.lecturerCourseDetail}` }
