/*
 * Turns a vote of the server into the form that a teacher edits, and the form back into what is
 * saved. `formOf` keeps each text twice, readable and as stored, and `voteOf` compares the two to
 * decide which one to send. The validators at the end tell their own failures by toast and answer
 * only whether the text may stay.
 */
import '@/locales/classTeacher'
import type { Vote } from '@/apis/classLife'
import type { WrittenVote } from '@/apis/center/teacher'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { validators } from '@/commons/utils/validators'
import { chosenTime, momentText } from '@/components/formFields/moment'
import { noticeText } from '../notices/noticeText'

/** An option's `name` is its number from 0. */
export interface VoteOption {
  name: number
  type: 1
  value: string
  stored?: string
}
/** `stored`: as the server has the text. Other clients write it with markup, which stays unless the text is changed. */
export interface VoteQuestion {
  content: string
  stored?: string
  type: number
  maxChoice: string | number
  questionAttrs: VoteOption[]
}
export interface VoteForm {
  id: string
  title: string
  endTime: string
  /**
   * The end as the server gave it; it goes to `chosenTime` together with the text in `endTime`
   * when the form is saved.
   */
  time?: number
  data: VoteQuestion[]
}

export const emptyOption = (name: number): VoteOption => ({ name, type: 1, value: '' })
export const emptyQuestion = (): VoteQuestion => ({
  content: '',
  type: 1,
  maxChoice: '1',
  questionAttrs: [emptyOption(0), emptyOption(1)],
})

/**
 * Only the first dimension is read, and a vote without one gives a form with no questions.
 * `maxChoice` is kept for type 2 alone; other types get 1.
 */
export const formOf = ({ id, name, endTime, dimensions: [dimension] }: Vote): VoteForm => ({
  id,
  title: name,
  endTime: endTime ? momentText(endTime) : '',
  time: endTime,
  data: (dimension?.questions ?? []).map(({ content, type, maxChoice, questionAttrs }) => ({
    content: noticeText(content),
    stored: content,
    type,
    ...(type === 2 ? { maxChoice } : { maxChoice: 1 }),
    questionAttrs: questionAttrs.map(({ value }, index) => ({
      ...emptyOption(index),
      value: noticeText(value),
      stored: value,
    })),
  })),
})

/**
 * Stored `<p>Yes</p>` reads as `Yes`: left so, the markup is sent back whole; changed to `Yes!`,
 * the plain text is sent, trimmed. New texts have nothing stored and are always trimmed.
 */
const written = (text: string, stored = '') => (stored && text === noticeText(stored) ? stored : text.trim())

/**
 * Options are numbered anew by their position, so the names have no gaps after one was removed.
 * `stored` itself is not sent.
 */
export const voteOf = ({ title, endTime, time, data }: VoteForm, classId: string): WrittenVote => ({
  classId,
  name: title.trim(),
  endTime: chosenTime(endTime, time),
  dimensions: [
    {
      questions: data.map(({ content, stored, type, maxChoice, questionAttrs }) => ({
        content: written(content, stored),
        type,
        maxChoice: Number(maxChoice),
        questionAttrs: questionAttrs.map(({ value, stored }, name) => ({
          ...emptyOption(name),
          value: written(value, stored),
        })),
      })),
    },
  ],
})

/** Each tells what is wrong with a text of the question at this place, counted from 1. */
const check =
  (missing: string, longest: number) =>
  (value: string, number: number): boolean => {
    // Both values go into every lookup, so a text can use either the question's number or the
    // limit.
    const text = (key: string) => $t(`teacherStrings.votes.${key}`, { number, longest }) as string
    if (!value.trim()) toast(text(missing))
    else if (!validators.maxLength.fn(value, longest)) toast(text('tooLong'), 'middle')
    else if (!validators.checkEmoji.fn(value)) toast(validators.checkEmoji.message, 'middle')
    else return true
    return false
  }
export const commentValidator = check('needContent', 30)
export const Validatorattr = check('needOption', 5000)
