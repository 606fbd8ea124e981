/*
 * Decides whether the playback speed may be changed, from two switches in a JSON rule and the
 * section's own setting, which has a say only while the course switch is on.
 */
import type { Section } from '@/apis/course-study/types'
import { tryJson } from '../network/json'

const isOn = (value: unknown) => String(value) === '1' || value === true

/** Whether the learner may change the speed. `rule` is the JSON text of `COURSE_COMPLETION_RULE`. */
export function maySetSpeed(
  rule: string | undefined,
  { courseChapterSectionDetail: detail }: Pick<Section, 'courseChapterSectionDetail'>,
): boolean {
  const { playSpeedSwitch, coursePlaySpeedSwitch } = tryJson<{
    playSpeedSwitch?: unknown
    coursePlaySpeedSwitch?: unknown
  }>(rule, {})
  const ofCompany = isOn(playSpeedSwitch)
  if (!isOn(coursePlaySpeedSwitch)) return ofCompany
  if (!ofCompany) return detail?.speedSwitch === 1
  // null passes here but undefined doesn't, so the strict comparison has to stay.
  return detail === null || detail?.speedSwitch === 0 || detail?.speedSwitch === 1
}
