import { toast } from '@/commons/screen/toast'
import { validators } from '@/commons/utils/validators'
import type { PageQuestion, ResearchMode } from './questions'

/** What every question view is handed. */
export interface QuestionProps {
  question: PageQuestion
  index: number
  readOnly: boolean
  isTran: boolean
  isActivityResearch: boolean
  permitViewCount: boolean
  mode: ResearchMode
  researchType: number
}

export const showsResults = ({ readOnly, permitViewCount, isActivityResearch }: QuestionProps) =>
  readOnly && permitViewCount && isActivityResearch

/** Tells about an emoji at once; the submission refuses it, too. */
export function checkText(text: string) {
  const passes = validators.checkEmoji.fn(text)
  if (!passes) toast(validators.checkEmoji.message)
  return passes
}
