import type { Component } from 'vue'
import { laterPart } from '@/composables/laterPart'
import { store } from '@/store'
import type { CourseHost } from './playing'

/** A tab of the course page beside its catalog and introduction. The panel reads what it needs from `useCourseHost()`. */
export interface SidePanel {
  /** "tab-container3" comments, "tab-container4" notes. */
  key: string
  /** Key of the tab's text. */
  text: string
  panel: Component
  isShown: (host: CourseHost) => boolean
}

/** Whether somebody studies the course: only then there are notes on it. */
const studies = ({ page, guest, mayStudy }: CourseHost) => page === 'member' && !guest && mayStudy

/** The everyday page shows visitors no more than that there is a course. */
const mayRead = ({ page, guest }: CourseHost) => page !== 'member' || !guest

const hasGuide = () =>
  store.state.study.courseChapters.some(({ courseChapterSections }) =>
    courseChapterSections.some(({ guideStudyFlag, showFront }) => guideStudyFlag === 1 && showFront === 1),
  )

/** The subject from which the course was opened. */
const isInSubject = ({ page, guest, course }: CourseHost) =>
  page === 'member' &&
  !guest &&
  Boolean(
    store.state.study.subjectInfo.subjectChapters?.some(({ courseChapterSections }) =>
      courseChapterSections.some(({ resourceId }) => resourceId === String(course.id)),
    ),
  )

export const sidePanels: SidePanel[] = [
  {
    key: 'guide',
    text: 'studyStrings.guide',
    panel: laterPart(() => import('./guide/StudyGuide.vue')),
    isShown: host => studies(host) && hasGuide(),
  },
  {
    key: 'tab-container4',
    text: 'studyStrings.notes',
    panel: laterPart(() => import('./notes/CourseNote.vue')),
    isShown: studies,
  },
  {
    key: 'tab-container3',
    text: 'studyStrings.comments',
    panel: laterPart(() => import('./comments/CourseComments.vue')),
    isShown: mayRead,
  },
  {
    key: 'subject',
    text: 'jux.105075',
    panel: laterPart(() => import('../subject/parts/SubjectCatalog.vue')),
    isShown: isInSubject,
  },
]
