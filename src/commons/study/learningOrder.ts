import type { Chapter, Course, FinishStatus, Section } from '@/apis/course-study/types'

const playable = [5, 6, 16]

export const isFinished = (status?: FinishStatus | number) => status === 2 || status === 4
export const isPlayable = ({ sectionType }: Pick<Section, 'sectionType'>) => playable.includes(sectionType)
const isOpenTask = ({ required, finishStatus }: Section) => required === 1 && !isFinished(finishStatus)

/** In a chapter with an order, no required section before this one may be unfinished. */
export function mayOpenSection({ learnSequence, courseChapterSections }: Chapter, resourceId: string) {
  if (learnSequence !== 1) return true
  const before = courseChapterSections.slice(
    0,
    courseChapterSections.findIndex(section => section.resourceId === resourceId),
  )
  return !before.some(isOpenTask)
}

/** In a course with an order, no chapter before this one may hold an unfinished required section. */
export function mayOpenChapter(
  { addType, learnSequence }: Pick<Course, 'addType' | 'learnSequence'>,
  chapters: Chapter[],
  { id }: Pick<Chapter, 'id'>,
) {
  if (addType !== 2 || learnSequence !== 1) return true
  const before = chapters.slice(
    0,
    chapters.findIndex(chapter => chapter.id === id),
  )
  return !before.some(({ courseChapterSections }) => courseChapterSections.some(isOpenTask))
}

interface Played {
  curchapter: Chapter
  cursection: Section
}
export interface NextSection extends Played {
  nextchapter: Chapter
  nextsection: Section
}
export interface EndOfCourse extends Played {
  isLastCourseware: true
  /** Id of the subject's next course, if there is one. */
  hasNextCourse: string
  courseFinished: boolean
}
export type PositionInfo = NextSection | EndOfCourse

export interface WithinSubject {
  nextCourseId?: string
  courseHasFinished?: boolean
}

/** What follows a section that has played to its end; nothing where no medium follows. */
export function nextPosition(
  chapters: Chapter[],
  activeChapter: string,
  activeSection: string,
  { nextCourseId = '', courseHasFinished = false }: WithinSubject = {},
): PositionInfo | undefined {
  const chapterIndex = chapters.findIndex(({ id }) => id === activeChapter)
  const curchapter = chapters[chapterIndex]
  const index = curchapter?.courseChapterSections.findIndex(({ resourceId }) => resourceId === activeSection) ?? -1
  if (index < 0) return
  const sections = curchapter.courseChapterSections
  const played = { curchapter, cursection: sections[index] }
  if (index < sections.length - 1) {
    const nextsection = sections[index + 1]
    return isPlayable(nextsection) ? { ...played, nextchapter: curchapter, nextsection } : undefined
  }
  const nextchapter = chapters[chapterIndex + 1]
  if (!nextchapter)
    return { ...played, isLastCourseware: true, hasNextCourse: nextCourseId, courseFinished: courseHasFinished }
  const nextsection = nextchapter.courseChapterSections.find(isPlayable)
  return nextsection && { ...played, nextchapter, nextsection }
}

/** The section must be finished before anything follows it. */
export const isBlocked = (position?: PositionInfo) =>
  position !== undefined && position.curchapter.learnSequence === 1 && isOpenTask(position.cursection)
