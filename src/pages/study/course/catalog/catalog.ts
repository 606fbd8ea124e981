import { SectionType, type Chapter, type FinishStatus, type Section } from '@/apis/course-study/types'
import { isFinished } from '@/commons/study/learningOrder'

const { document, audio, video, exam, task } = SectionType

/** A version to listen to exists and may be shown. */
export const hasConversion = ({ convertRecordStatus, showFront, guideStudyFlag }: Section) =>
  convertRecordStatus === 3 && showFront === 1 && Boolean(guideStudyFlag)

/** Whether a course can be listened to as a whole. */
export const hasListenVersion = (chapters: Chapter[]) =>
  chapters.some(({ courseChapterSections }) =>
    courseChapterSections.some(
      section =>
        ([document, audio, video] as number[]).includes(section.sectionType) &&
        Boolean(section.convertFileId) &&
        hasConversion(section),
    ),
  )

const isListenable = (section: Section, hasConvert: boolean) =>
  (section.sectionType === document && Boolean(section.convertFileId) && hasConversion(section)) ||
  (section.sectionType === audio && hasConvert)

/** The chapters as they are listened to: only what has a voice. */
export const newCourseChapters = (chapters: Chapter[], hasConvert: boolean): Chapter[] =>
  chapters
    .map(chapter => ({
      ...chapter,
      courseChapterSections: chapter.courseChapterSections.filter(section => isListenable(section, hasConvert)),
    }))
    .filter(({ courseChapterSections }) => courseChapterSections.length)

/** The button of a row that leads to the listening page. */
export function showBroastBtn(
  section: Section,
  { hasConvert, courseFaceOpen }: { hasConvert: boolean; courseFaceOpen: boolean },
) {
  if (section.sectionType !== video) return isListenable(section, hasConvert)
  return hasConvert && (isFinished(section.finishStatus) || !(courseFaceOpen || section.exerciseCount))
}

const common: Partial<Record<FinishStatus, string>> = {
  0: 'jux.105058',
  1: 'jux.105143',
  2: 'jux.105094',
  4: 'jux.105094',
}
const ofKind: Record<number, typeof common | undefined> = {
  [exam]: { 0: 'jux.105058', 1: 'jux.105185', 2: 'jux.105094', 5: 'jux.1067704', 6: 'jux.105136' },
  [task]: { 0: 'jux.105136', 2: 'jux.105094', 5: 'jux.202420', 6: 'jux.202405' },
}

/** Key of the text for a section's state; empty when it has none. */
export const courseType = ({ sectionType, finishStatus = 0 }: Pick<Section, 'sectionType' | 'finishStatus'>) =>
  (ofKind[sectionType] ?? common)[finishStatus] ?? ''

export interface RowState {
  isPlaying: boolean
  /** The course must be paid for. */
  mustPay: boolean
  /** Visitors see no states. */
  preview: boolean
}

export function showBtnClsName(section: Section, { isPlaying, mustPay, preview }: RowState): string {
  const locked = Boolean(section.lockIcon)
  if (isPlaying && !locked) return 'icon-com-icon-play'
  if (!locked && isFinished(section.finishStatus)) return 'add-color icon-com-icon-check'
  if (mustPay && !section.isTrialWatch) return 'icon-com-lock'
  return !locked || isFinished(section.finishStatus) || preview ? '' : 'icon-com-lock'
}

export interface Place {
  chapter: Chapter
  section: Section
}

export const findSection = (
  chapters: Chapter[],
  matches: (section: Section, chapter: Chapter) => boolean,
): Place | undefined => {
  for (const chapter of chapters) {
    const section = chapter.courseChapterSections.find(section => matches(section, chapter))
    if (section) return { chapter, section }
  }
}

/** Where the learner goes on: in what is begun, else in what comes next. */
export const nextToStudy = (
  chapters: Chapter[],
  mayOpen: (place: Place) => boolean = () => true,
): Place | undefined => {
  const first = (matches: (section: Section) => boolean) =>
    findSection(chapters, (section, chapter) => matches(section) && mayOpen({ chapter, section }))
  return (
    first(({ finishStatus }) => finishStatus === 1) ??
    first(({ finishStatus }) => !isFinished(finishStatus)) ??
    first(() => true)
  )
}
