const root = 'api/v1/'

/** Addresses behind the director's pages. */
export const directorAPI = {
  orgTree: `${root}bigdata/superior/org-tree`,
  members: `${root}human/member/by-organization`,
  overview: `${root}bigdata/superior/member-overview`,
  finishStatus: `${root}human/task/find-my-team-member`,
  /** Tasks of the team; with a member or a task in the query only theirs. */
  tasks: `${root}human/task/superior`,
  reminder: `${root}human/task/study-reminder`,
  oneReminder: `${root}human/task/study-reminder/member`,
  detail: {
    course: `${root}course-study/superior/course`,
    sections: `${root}course-study/superior/course-sections`,
    subject: `${root}course-study/superior/subject`,
    subjectOrganization: `${root}course-study/superior/subject-organization`,
    package: `${root}course-study/superior/push`,
    class: `${root}training/superior/class`,
    classProgress: `${root}training/superior/class-progress`,
  },
  /** Rows behind a figure of the teaching. */
  indicators: `${root}bigdata/teacher/indicator-detail`,
}
