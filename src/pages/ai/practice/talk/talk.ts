/*
 * Holds the shape of a talk's turns and builds them in two ways. A live turn starts with an empty
 * utterance that is filled while the partner's text streams in; a stored one is complete at once,
 * with nothing loading or playing.
 */
import { reactive } from 'vue'
import type { Evaluation, ReviewEntry } from '@/apis/dialoguePractice'
import type { AnswerRecord } from '@/composables/voice/useAnswerSubmission'
import type { Voice } from '@/composables/voice/voicePlayer'
import { findRole, type Role } from './roles'

/** What the partner says. `answer` is how one could reply, once it has been asked for. */
export interface Utterance extends Voice {
  recordId: string
  id: string
  type: 'robit'
  content: string
  duration: number
  answer: string
  answerLoaded: boolean
  /**
   * True from the start until the text's stream has ended, well or not.
   */
  loading: boolean
  failed: boolean
}

/**
 * `fileId` is left out of the evaluation's fields because `Voice` brings its own.
 */
export interface EvaluateRecord extends Voice, Omit<Evaluation, 'fileId'> {
  playing: boolean
}

export interface TalkAnswer extends AnswerRecord {
  questionId: string
  useTime: number
}

/** A turn: the partner speaks, the learner answers, the coach says how that was. */
export interface TalkItem {
  id: string
  /**
   * Place in the list. It tells turns apart while `id` is still empty.
   */
  key: number
  roleInfo: Role
  taskId: string
  recordId: string
  /**
   * The answer of the turn before, to which the partner replies; missing in the first turn.
   */
  lastAnswerId?: string
  question: Utterance
  answer?: TalkAnswer
  /**
   * Stays missing when the coach's comment broke off or came without a score.
   */
  evaluate?: EvaluateRecord
}

const utterance = (recordId: string): Utterance => ({
  recordId,
  id: '',
  type: 'robit',
  content: '',
  fileId: '',
  filePath: '',
  duration: 0,
  playing: false,
  answer: '',
  answerLoaded: false,
  loading: true,
  failed: false,
})

/**
 * `id` is filled only when the utterance is complete, as the server sends it with the last piece.
 */
export const talkItem = (
  key: number,
  context: Pick<TalkItem, 'roleInfo' | 'taskId' | 'recordId' | 'lastAnswerId'>,
): TalkItem => reactive({ id: '', key, ...context, question: utterance(context.recordId) })

/** A talk as it was. */
export const reviewedTalk = (entries: ReviewEntry[]): TalkItem[] =>
  entries.map(({ question, answer, duration = 0, id = '', fileId, filePath, roleId, evaluate }, key) =>
    reactive({
      id: question.id,
      key,
      roleInfo: findRole(roleId)!,
      taskId: '',
      recordId: '',
      question: {
        ...utterance(''),
        ...question,
        duration: Math.floor((question.duration ?? 0) / 1000),
        loading: false,
      },
      answer: answer
        ? {
            type: 'user',
            content: answer,
            duration,
            fileId,
            filePath,
            answerId: id,
            questionId: question.id,
            useTime: 0,
            submitError: false,
            playing: false,
          }
        : undefined,
      evaluate: evaluate && { ...evaluate, playing: false },
    } satisfies TalkItem),
  )
