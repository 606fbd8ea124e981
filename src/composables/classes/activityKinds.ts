/** Codes of a class's activities. The work of composite ones lies in their sections. */
export const activityKinds = {
  faceToFace: 0,
  exam: 1,
  groupDiscussion: 2,
  evaluation: 3,
  live: 4,
  homework: 5,
  practice: 6,
  makeUp: 7,
  course: 8,
  mockExam: 9,
  debate: 10,
  research: 11,
} as const

/** Codes of their sections. */
export const sectionKinds = { exam: 1, homework: 2, evaluation: 3, mockExam: 4 } as const

export const isComposite = (kind: number) => kind === activityKinds.faceToFace || kind === activityKinds.practice
export const isExam = (kind: number) =>
  kind === activityKinds.exam || kind === activityKinds.makeUp || kind === activityKinds.mockExam
