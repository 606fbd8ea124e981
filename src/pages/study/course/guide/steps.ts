import type { GuideStep } from '@/apis/course-study/guide'

export interface ShownStep extends GuideStep {
  content?: string
  /** The step's content in one run of text. */
  pureContent?: string
  isLoading?: boolean
  isLoadedContent?: boolean
}

export const withoutBareTags = (html: string) => html.replace(/<\/?[a-z][a-z\d]*>/gi, '')

/** The step that covers a second of the medium; -1: none does. */
export const stepAt = (steps: GuideStep[], second: number) =>
  steps.findIndex(({ newBeginTime, newEndTime }) => newBeginTime <= second && second < newEndTime)
