import type { SubjectItem } from '@/apis/course-study'
import { SectionType } from '@/apis/course-study/types'

const { exam, other, task } = SectionType

type State = number | undefined
/** Look of the status button by finish status. */
const ofCourses: State[] = [2, 1, 3, 2, 3, 1, 2, 1]
const ofOthers: State[] = [undefined, 1, 3, undefined, undefined, 2, 2, undefined]

/** Kinds whose state is shown; tasks have rules of their own. */
const told: number[] = [exam, other, SectionType.survey, SectionType.assessment, SectionType.url, 18, 19]

type Shown = Pick<SubjectItem, 'sectionType' | 'progress'>

/** Key of the status text and the look of its button; nothing where a row has none. */
export function btnStatus({ sectionType, progress }: Shown): { text: string; state: number } | undefined {
  const finishStatus = progress?.finishStatus ?? 0
  if (!finishStatus) return
  if (sectionType === task) return { text: `studyStrings.sectionStatus.${finishStatus}`, state: 3 }
  if (!told.includes(sectionType)) return
  const state = (progress?.sectionType === other ? ofCourses : ofOthers)[finishStatus]
  const group = progress?.sectionType === exam ? 'examSectionStatus' : 'sectionStatus'
  return state === undefined ? undefined : { text: `studyStrings.${group}.${finishStatus}`, state }
}

/** The best result as members may know it: "85.5", or "- " where scores are kept back; nothing without one. */
export function bestScore({ topScore, showAnswerRule }: Pick<SubjectItem, 'topScore' | 'showAnswerRule'>): string {
  if (topScore === undefined || topScore === null) return ''
  return showAnswerRule === -1 ? '- ' : String(Math.round(topScore / 10) / 10)
}
