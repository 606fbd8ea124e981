// @vitest-environment node
import { expect, test } from 'vitest'
import type { Chapter, Section } from '@/apis/course-study/types'
import { courseType, newCourseChapters, nextToStudy, showBroastBtn, showBtnClsName } from './catalog'

/**
 * Sections and chapters count on the same number, so no id occurs twice in the file; a section and
 * its resource share theirs, as in s1 and r1.
 */
let next = 0
const section = (sectionType: number, more: Partial<Section> = {}): Section => ({
  id: `s${++next}`,
  resourceId: `r${next}`,
  courseId: 'c',
  chapterId: 'a',
  name: '',
  sectionType,
  ...more,
})
/**
 * Meets all conditions of a version to listen to, so a section that is still left out with it
 * fails for its type.
 */
const spoken = { convertRecordStatus: 3, showFront: 1, guideStudyFlag: 1, convertFileId: '1,2,3' } as const
const chapter = (...courseChapterSections: Section[]): Chapter => ({
  id: `ch${++next}`,
  name: '',
  courseChapterSections,
})

test('listening leaves out what has no voice, and chapters without any', () => {
  const chapters = [
    chapter(section(6, spoken), section(5), section(1, spoken), section(1)),
    chapter(section(6, spoken)),
  ]
  // The video goes although it has a conversion, the audio needs none of its own, and the document
  // without one goes. The second chapter held only a video and disappears whole.
  expect(
    newCourseChapters(chapters, true).map(({ courseChapterSections }) =>
      courseChapterSections.map(({ sectionType }) => sectionType),
    ),
  ).toEqual([[5, 1]])
  // Without a converted course the audio goes too, which leaves the document.
  expect(newCourseChapters(chapters, false)[0].courseChapterSections).toHaveLength(1)
})

const row = { isPlaying: false, mustPay: false, preview: false }
// A lock beats playing, and a preview hides the lock. A finished section that is locked shows
// neither tick nor lock.
test.each([
  ['plays', {}, { isPlaying: true }, 'icon-com-icon-play'],
  ['is locked', { lockIcon: true }, { isPlaying: true }, 'icon-com-lock'],
  ['is locked for a visitor', { lockIcon: true }, { preview: true }, ''],
  ['is finished', { finishStatus: 4 }, {}, 'add-color icon-com-icon-check'],
  ['is finished and locked', { finishStatus: 2, lockIcon: true }, {}, ''],
  ['costs', {}, { mustPay: true }, 'icon-com-lock'],
  ['is open for trial', { isTrialWatch: 1 }, { mustPay: true }, ''],
] as const)('the icon of a row that %s', (_, more, state, icon) => {
  expect(showBtnClsName(section(6, more), { ...row, ...state })).toBe(icon)
})

test('states are told by kind', () => {
  const text = (sectionType: number, finishStatus: Section['finishStatus']) => courseType({ sectionType, finishStatus })
  // A kind with its own table doesn't fall back to the common one: 8 with state 1 is empty,
  // although the common table has a text for 1. A missing state counts as 0.
  expect([text(9, 5), text(8, 1), text(8, undefined), text(6, 4), text(6, 5)]).toEqual([
    'jux.1067704',
    '',
    'jux.105136',
    'jux.105094',
    '',
  ])
})

test('a video that still checks faces or holds quizzes is watched, not heard', () => {
  const course = { hasConvert: true, courseFaceOpen: false }
  // Two quizzes keep the video from being listened to until it is finished, here by state 2.
  expect([
    showBroastBtn(section(6), course),
    showBroastBtn(section(6, { exerciseCount: 2 }), course),
    showBroastBtn(section(6, { exerciseCount: 2, finishStatus: 2 }), course),
  ]).toEqual([true, false, true])
  expect(showBroastBtn(section(2), course)).toBe(false)
})

test('study goes on in what is begun, then in what is open', () => {
  const chapters = [chapter(section(6, { finishStatus: 2 }), section(1)), chapter(section(5, { finishStatus: 1 }))]
  // The begun section wins although an open one stands in an earlier chapter.
  expect(nextToStudy(chapters)?.chapter).toBe(chapters[1])
  chapters[1].courseChapterSections[0].finishStatus = 2
  // With nothing begun any more, the first unfinished section is the document in the first
  // chapter, behind the finished video.
  expect(nextToStudy(chapters)?.section.sectionType).toBe(1)
})
