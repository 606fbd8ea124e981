import type { CourseRule } from '../../../../src/apis/course-study/types'

/** When a section is done: of a medium 80 % must be watched; documents and addresses are read for a minute. */
export const courseRule: CourseRule = {
  processRule: { ruleSwitch: 1, sectionRuleSwitch: 1, videoCompletionRule: 80, courseCompletionRule: 60 },
}
