// @vitest-environment node
import { describe, expect, test } from 'vitest'
import type { Chapter, Section } from '@/apis/course-study/types'
import { add, divide, multiply, subtract } from './decimal'
import { isBlocked, mayOpenChapter, mayOpenSection, nextPosition } from './learningOrder'
import { needStudyTime } from './requiredCompletion'
import { maySetSpeed } from './speedPermission'
import { learnedIntervals, learnedText, resetCanvasArray, type Interval } from './studyBar'
import { studyHoursOf, studyHoursOfCourse } from './studyHours'
import { calcVideoSuperviseTime } from './supervisedChecks'

/**
 * In requiredCompletion.ts 5 and 6 are measured in percent and 1 in seconds, while 16 is in
 * neither list. For the order of sections 16 still has to count as a medium, as the cases of
 * `nextPosition` show.
 */
const [doc, audio, video, online] = [1, 5, 6, 16]
/**
 * `more` is spread last, so a case can override each default. The cast lets a case leave out the
 * fields it doesn't need.
 */
const section = (id: string, sectionType = video, more: Partial<Section> = {}) =>
  ({ id, resourceId: id, name: id, courseId: 'c', chapterId: '', sectionType, ...more }) as Section
const chapter = (id: string, courseChapterSections: Section[], learnSequence: 0 | 1 = 0): Chapter => ({
  id,
  name: id,
  learnSequence,
  courseChapterSections,
})
/**
 * Status 1 holds back what follows a required section, while 4 and 2 let it through in the cases
 * below.
 */
const open = { required: 1, finishStatus: 1 } as const

describe('order', () => {
  test('required sections come first, but only where the chapter or the course has an order', () => {
    // The second section is required and unfinished: it may be opened itself, but in a chapter
    // with an order it shuts the third and the fourth.
    const sections = [
      section('a', video, { required: 1, finishStatus: 4 }),
      section('b', doc, open),
      section('c'),
      section('d'),
    ]
    const may = (learnSequence: 0 | 1) =>
      sections.map(({ resourceId }) => mayOpenSection(chapter('1', sections, learnSequence), resourceId))
    expect(may(1)).toEqual([true, true, false, false])
    expect(may(0)).toEqual([true, true, true, true])

    // The unfinished section of chapter 1 isn't required, so chapter 2 opens. Chapter 2 holds the
    // required open one, so chapter 3 stays shut, though it has no sections at all.
    const chapters = [chapter('1', [section('a', doc, { finishStatus: 0 })]), chapter('2', sections), chapter('3', [])]
    const mayEnter = (addType: number) =>
      chapters.map(entry => mayOpenChapter({ addType, learnSequence: 1 }, chapters, entry))
    expect(mayEnter(2)).toEqual([true, true, false])
    // With `addType` 1 the order of the course has no effect on the chapters, although
    // `learnSequence` is 1.
    expect(mayEnter(1)).toEqual([true, true, true])
  })

  // Chapter 2 begins with a document, so the step from d to f shows that documents are passed over
  // at the start of the next chapter, while within a chapter the document c ends the search after
  // b. Chapter 3 has no medium, and the search from g must not go on to i in chapter 4.
  const chapters = [
    chapter('1', [section('a'), section('b', online), section('c', doc), section('d', audio)]),
    chapter('2', [section('e', doc), section('f'), section('g')]),
    chapter('3', [section('h', doc)]),
    chapter('4', [section('i')]),
  ]
  test.each([
    ['the next medium of the chapter', '1', 'a', 'b'],
    ['nothing where a document follows', '1', 'b', undefined],
    ['the first medium of the next chapter', '1', 'd', 'f'],
    ['no chapter further on', '2', 'g', undefined],
    ['nothing after a section that isn’t there', '1', 'gone', undefined],
  ])('after a section comes %s', (_, chapterId, sectionId, next) => {
    const position = nextPosition(chapters, chapterId, sectionId)
    // A position can also be the end of the course, which has no `nextsection`; the check by `in`
    // makes both that and undefined read as no next section.
    expect(position && 'nextsection' in position ? position.nextsection.id : undefined).toBe(next)
  })

  test('the last section of all ends the course, or leads to the next one of the subject; an unfinished required section blocks', () => {
    expect(nextPosition(chapters, '4', 'i')).toMatchObject({ isLastCourseware: true, hasNextCourse: '' })
    expect(nextPosition(chapters, '4', 'i', { nextCourseId: 'n' })).toMatchObject({ hasNextCourse: 'n' })
    const ordered = [chapter('1', [section('a', video, open), section('b')], 1)]
    expect(isBlocked(nextPosition(ordered, '1', 'a'))).toBe(true)
    // The chapter holds this very object, so the change reaches the next call. `open` stays as it
    // is, because `section` copied its fields.
    ordered[0].courseChapterSections[0].finishStatus = 2
    expect(isBlocked(nextPosition(ordered, '1', 'a'))).toBe(false)
  })
})

// With the rule below: 600 * (80 - 50) / 100 = 180 and, by the section's own 50 percent, 600 * 50
// / 100 = 300. The documents need 60 seconds: 60 - 20 = 40, and 60 - 90 is raised to 0. Type 9 has
// no required value, hence 0.
test.each([
  ['half a video', { totalTime: 600, completedRate: 50 }, video, 180],
  ['a video with a rule of its own', { totalTime: 600, completedRule: 50 }, video, 300],
  ['a document', { studyTotalTime: 20 }, doc, 40],
  ['a document that is done', { studyTotalTime: 90 }, doc, 0],
  ['an exam', {}, 9, 0],
])('what is left to study of %s', (_, more, type, seconds) => {
  const rule = {
    processRule: { ruleSwitch: 1, sectionRuleSwitch: 1, videoCompletionRule: 80, courseCompletionRule: 60 },
  } as const
  // A `completedRule` of -1 means that the rule of the course holds, unless the case brings its
  // own.
  expect(needStudyTime(section('a', type, { completedRule: -1, ...more }), rule)).toBe(seconds)
})

test('who may change the speed', () => {
  // null and undefined are both listed because they differ: with both switches on, null allows the
  // change and undefined forbids it.
  const details = [{ speedSwitch: 0 }, { speedSwitch: 1 }, { speedSwitch: 2 }, null, undefined] as const
  const may = (playSpeedSwitch: number, coursePlaySpeedSwitch: number) =>
    details.map(courseChapterSectionDetail =>
      maySetSpeed(JSON.stringify({ playSpeedSwitch, coursePlaySpeedSwitch }), { courseChapterSectionDetail }),
    )
  // One row for each pair of switches, one column for each detail. With the course switch off, a
  // whole row has the value of the company switch.
  expect([may(1, 1), may(0, 1), may(1, 0), may(0, 0)]).toEqual([
    [true, true, false, true, false],
    [false, true, false, false, false],
    [true, true, true, true, true],
    [false, false, false, false, false],
  ])
  expect(maySetSpeed(undefined, {})).toBe(false)
})

test('watched intervals and watched seconds say the same', () => {
  const intervals: Interval[] = [
    [0, 3],
    [6, 6],
    [9, 12],
  ]
  // Seconds 0 to 12 need 13 places. The lone second 6 has to come back as [6, 6], with first and
  // last the same.
  expect(learnedIntervals(resetCanvasArray(12, intervals))).toEqual(intervals)
  // An end beyond the medium is cut to its length, or the array would grow past it.
  expect(learnedIntervals(resetCanvasArray(10, [[8, 99]]))).toEqual([[8, 10]])
  // Without intervals the study time counts from the start, but not beyond the length: the smaller
  // of 90 and 60.
  expect(learnedText({ studyTotalTime: 90, totalTime: 60, completedLocation: '[]' })).toBe('[[0, 60]]')
})

test('study hours come from the first band that fits, and sums are exact', () => {
  const bands = [
    { min: 0, max: 30, gain: '1' },
    { min: 30, max: -1, gain: 2 },
  ]
  // Minutes are rounded up and the upper bound belongs to its band: 1800 s are 30 minutes and earn
  // 1, 1801 s are 31 and earn 2. No time at all earns 0 before a band is looked for.
  expect([0, 1, 1800, 1801].map(seconds => studyHoursOf(bands, seconds))).toEqual([0, 1, 1, 2])
  const chapters = [
    chapter('1', [
      section('a', video, { totalTime: 1800, required: 1 }),
      section('b', video, { totalTime: 60 }),
      section('c', doc),
    ]),
  ]
  // All sections give 1800 + 60 = 1860 s, so 31 minutes and the second band; the required one
  // alone gives 30 minutes and the first. The document has no length and adds 0.
  expect([studyHoursOfCourse(bands, chapters), studyHoursOfCourse(bands, chapters, true)]).toEqual([2, 1])
  // Plain arithmetic would give 0.30000000000000004 for the first sum. 1e-7 is among them because
  // its text has an exponent and no decimal point.
  expect([add(0.1, 0.2), subtract(0.3, 0.1), multiply(0.1, 3), divide(0.3, 0.1), add(1e-7, 1)]).toEqual([
    0.3, 0.2, 0.3, 3, 1.0000001,
  ])
})

// The times already passed drop out from the front of `config`. With 1 of 3 codes passed, 2 are
// left: 40 and 50. Of 2 faces one was the check at the start, so only the 10 goes. A start point
// of 0 is a real time and must not be taken for a missing one.
test.each([
  [
    'as many codes as are left, the last ones',
    { codeTimes: 1, faceTimes: 0 },
    { videoOnHook: 1, triggerType: 0, triggerValue: 3 },
    { verificationCodeTimeArr: [40, 50] },
  ],
  [
    'codes after those passed',
    { codeTimes: 2, faceTimes: 0 },
    { videoOnHook: 1, triggerType: 1 },
    { verificationCodeTimeArr: [30, 40, 50] },
  ],
  [
    'faces, the start check not counted',
    { codeTimes: 0, faceTimes: 2 },
    { videoOnHook: 2, triggerType: 2, videoStartFace: 1 },
    { faceVerificationTimeArr: [20, 30, 40, 50], atStart: false },
  ],
  [
    'a recording at the very start',
    { codeTimes: 0, faceTimes: 0, videoStartPoint: 0 },
    { videoPlayRecord: 1 },
    { triggerRecordVideoTime: 0 },
  ],
] as const)('supervised videos ask for %s', (_, info, settings, due) => {
  expect(calcVideoSuperviseTime({ config: [10, 20, 30, 40, 50], ...info }, settings)).toMatchObject(due)
})
