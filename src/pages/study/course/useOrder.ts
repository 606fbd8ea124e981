/*
 * Applies the learning order to the catalog in the store, as silent checks for display and as one
 * that explains a refusal to the learner.
 */
import type { Chapter, Section } from '@/apis/course-study/types'
import { toast } from '@/commons/screen/toast'
import { mayOpenChapter, mayOpenSection } from '@/commons/study/learningOrder'
import { $t } from '@/commons/texts/i18n'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'

/**
 * Returns false so that a caller can show the tip and hand back the answer in one expression.
 */
const refuse = (tip: string) => {
  toast($t(tip) as string, 'bottom', 500)
  return false
}

/** The order in which a course is studied. Pages without one leave everything open. */
export function useOrder(ordered: () => boolean) {
  const { study } = store.state
  const learnSequenceChapter = (chapter: Chapter) => mayOpenChapter(study.courseInfo, study.courseChapters, chapter)
  const learnSequenceSection = (chapter: Chapter, { resourceId }: Section) => mayOpenSection(chapter, resourceId)

  // A section is open only if both its chapter and its place within the chapter allow it: the
  // first section of a locked chapter is locked, too.
  return {
    isChapterLocked: (chapter: Chapter) => ordered() && !learnSequenceChapter(chapter),
    isLocked: (chapter: Chapter, section: Section) =>
      ordered() && !(learnSequenceChapter(chapter) && learnSequenceSection(chapter, section)),
    /** Says why a section must wait. */
    isInOrder(chapter: Chapter, section: Section) {
      // The chapter is checked first, so a learner blocked on both counts sees only the chapter
      // tip.
      if (!ordered()) return true
      if (!learnSequenceChapter(chapter)) return refuse(tipsMap.courseChapterStudyTips)
      return learnSequenceSection(chapter, section) || refuse(tipsMap.courseSectionStudyTips)
    },
  }
}
