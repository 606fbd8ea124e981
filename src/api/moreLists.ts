/** Lists behind widgets that have no address of their own. */
export const moreListAPI = {
  /** Courses and classes with an AI companion that a module of a home presents. */
  companions: { course: 'course-study/ai-companion/course', class: 'training/ai-companion/class' },
}
