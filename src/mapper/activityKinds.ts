/** Kinds of business that an activity belongs to. Only for callers from outside. */
export const businessTypes = {
  FACETEACH: 0,
  EXAME: 1,
  ASSESSMENT: 2,
  INVESTIGATE: 3,
  LIVE: 4,
  ASSIGNMENT: 5,
  OTHER: 6,
  EXAM_KH: 7,
  COURSE: 8,
} as const

/** Kinds of activity of a section. Only for callers from outside. */
export const ActivitySectionTypes = { EXAME: 1, ASSIGNMENT: 2, ASSESSMENT: 3 } as const

/** States of a training class. Only for callers from outside. */
export const ClassInfoStatus = { COMPOLETED: 7 } as const
