/*
 * Maps a question's numeric type to the component that renders it and declares a common shape for
 * props and events; the keys are the types that `isKnown` lets through, others yield undefined.
 */
import type { Component } from 'vue'
import type { CoachAnswer, CoachQuestion } from '@/apis/coach'
import EssayQuestion from './EssayQuestion.vue'
import JudgementQuestion from './JudgementQuestion.vue'
import MultipleChoice from './MultipleChoice.vue'
import SingleChoise from './SingleChoise.vue'

export interface QuestionProps {
  question: CoachQuestion
  /** Number of the question. */
  index?: number
  total?: number
}
export type QuestionEmits = { change: [{ answer: CoachAnswer }] }

/** The component of each type of question. */
export const questionKinds: Record<number, Component | undefined> = {
  1: SingleChoise,
  2: MultipleChoice,
  3: JudgementQuestion,
  5: EssayQuestion,
}
