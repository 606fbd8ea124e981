import type { CourseRule, Section } from '@/apis/course-study/types'

const media = [5, 6]
const timed = [1, 2, 3, 4, 7]

type Rule = Partial<CourseRule>

/** What completes a section: a percentage of a medium, seconds of anything else that is read. */
export function requiredValue(
  { sectionType, completedRule }: Pick<Section, 'sectionType' | 'completedRule'>,
  { processRule }: Rule,
): number | undefined {
  const isMedium = media.includes(sectionType)
  if (!isMedium && !timed.includes(sectionType)) return
  const ofCourse = isMedium ? processRule?.videoCompletionRule : processRule?.courseCompletionRule
  return Number((!processRule?.sectionRuleSwitch || Number(completedRule) === -1 ? ofCourse : completedRule) ?? 0)
}

/** Seconds that are still to be studied; 0 where none are. */
export function needStudyTime(section: Section, rule: Rule): number {
  const required = requiredValue(section, rule)
  if (required === undefined) return 0
  const { completedRate = 0, studyTotalTime = 0, totalTime = 0 } = section
  const left = media.includes(section.sectionType)
    ? Math.ceil((totalTime * (required - completedRate)) / 100)
    : required - studyTotalTime
  return Math.max(0, left)
}
