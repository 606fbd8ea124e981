// @vitest-environment node
import { expect, test } from 'vitest'
import type { GatherPoint, Section } from '@/apis/course-study/types'
import { startPosition } from './startPosition'

/**
 * Without `finishStatus` the section counts as not done, so an `exerciseCount` is enough to hold
 * it up. The 40 is what each case falls back to.
 */
const video: Section = {
  id: 's',
  resourceId: 'r',
  attachmentId: 'a',
  courseId: 'c',
  chapterId: 'h',
  name: '',
  sectionType: 6,
  lessonLocation: 40,
}
const link = { attachmentId: 'a', startPosition: '90' }
/**
 * Checks lie 60 seconds apart: `points(true, true, false)` gives them at 60, 120 and 180, the last
 * with status 0.
 */
const points = (...passed: boolean[]): GatherPoint[] =>
  passed.map((isPassed, index) => ({ gatherHour: (index + 1) * 60, status: isPassed || 0 }))

// Each row holds the title, section, link, face checks and expected second. With two passed checks
// and a third one due, the start is the second check, 120, although the link asks for 90.
test.each([
  ['where it was left', video, {}, undefined, 40],
  ['where a link says', video, link, undefined, 90],
  ['where it was left, as the link means another section', { ...video, attachmentId: 'b' }, link, undefined, 40],
  ['where it was left, as quizzes wait', { ...video, exerciseCount: 1 }, link, undefined, 40],
  [
    'where a link says, as the quizzes are done',
    { ...video, exerciseCount: 1, finishStatus: 2 } as Section,
    link,
    undefined,
    90,
  ],
  ['at the beginning, as the first face check is due', video, link, points(false, false), 0],
  ['at the last check that was passed', video, link, points(true, true, false), 120],
  ['where it was left, as all checks are passed', video, {}, points(true, true), 40],
])('a video starts %s', (_, section, jump, facePoints, second) => {
  expect(startPosition(section, jump, facePoints)).toBe(second)
})
