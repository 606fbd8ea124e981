import { reactive } from 'vue'
import { GENERATION_STATUS } from '@/api/dialoguePractice'
import type { PracticeQuestion } from '@/apis/dialoguePractice'
import type { AnswerRecord } from '@/composables/voice/useAnswerSubmission'
import type { Voice } from '@/composables/voice/voicePlayer'

export interface QuestionRecord extends Voice {
  type: 'robit'
  questionId: string
  content: string
  duration: number
  /** How one could answer. */ answer?: string
}

export interface PracticeAnswer extends AnswerRecord {
  /** The item that it answers: a late retry still belongs to it. */
  questionId: string
  useTime: number
  /** The answer's analysis may be read. */
  visableAnalysis?: boolean
  analyzeLoading: number
}

/** The sentence that leads to the next question. */
export interface LinkSentence extends Voice {
  type: 'robit'
  content?: string
  loading: 0 | 1
}

export interface DialogueItem {
  id: string
  question: QuestionRecord
  answer?: PracticeAnswer
  linkLanguage?: LinkSentence
}

export const dialogueItem = (
  { id, content, fileId, answer }: PracticeQuestion,
  { previewUrl = '', duration = 0 }: { previewUrl?: string; duration?: number },
): DialogueItem =>
  reactive({
    id,
    question: {
      type: 'robit',
      questionId: id,
      content,
      fileId,
      answer,
      filePath: previewUrl,
      duration: Math.floor(duration / 1000),
      playing: false,
    },
  })

export const practiceAnswer = (
  answer: AnswerRecord,
  questionId: string,
  useTime: number,
  visableAnalysis: boolean,
): PracticeAnswer =>
  reactive({ ...answer, questionId, useTime, visableAnalysis, analyzeLoading: GENERATION_STATUS.GENNING })

/** "1,2" as keys; a practice without a sequence has one empty key. */
export const keysOf = (sequence?: string | number) => String(sequence ?? '').split(',')
