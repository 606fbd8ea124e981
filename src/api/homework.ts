/** Addresses of the homework service. */
export const homeworkAPI = {
  /** Followed by the id of a task. */
  task: 'api/v1/student/study-task/',
  /** Followed by the id of a work; without one the work of a member in a task, and where works are handed in. */
  work: 'api/v1/student/study-task-work/',
  /** Followed by the id of the work. */
  review: 'api/v1/student/study-task-review/',
}
