/*
 * Turns a task's flags into its kind name and the addresses around a practice. One choice between
 * open, digital and voice feeds both the practice and the review address, so equal flags lead to
 * the same kind in both. Nothing is kept here, and texts are looked up at each call.
 */
import type { PracticeTask, TaskDetail } from '@/apis/dialoguePractice'
import { $t } from '@/commons/texts/i18n'

const names: Record<number, string | undefined> = {
  1: 'jux.107951',
  2: 'jux.525143961774460928',
  3: 'jux.397343307962912768',
}

export const getTaskType = ({ openChat, taskType }: Pick<PracticeTask, 'openChat' | 'taskType'>): string => {
  // `openChat` wins over `taskType`. A missing type looks up 0, which has no name, and so ends as
  // an empty text.
  const name = openChat ? 'talkStrings.openChat' : names[taskType ?? 0]
  return name ? $t(name) : ''
}

/** The kinds that the list of tasks can be asked for. */
export const taskKinds = [
  { type: '1', taskType: 1 },
  { type: '2', taskType: 2 },
  { type: '3', taskType: 3 },
  { type: 'open', openChat: 1 },
]

interface Played {
  openChat?: number
  digital?: number | boolean
}
/**
 * The order matters: a task that is both open and digital is 'open'.
 */
const road = ({ openChat, digital }: Played) => (openChat ? 'open' : digital ? 'digital' : 'voice')

export const practiceAddress = ({ id, openChat, digitalWaitUrl }: TaskDetail) =>
  `/aigc/practice/${road({ openChat, digital: Boolean(digitalWaitUrl) })}/${id}`
export const reviewAddress = (recordId: string, task: Played & { id: string }) =>
  `/aigc/practice/review/${road(task)}/${recordId}?taskId=${task.id}`
export const analysisAddress = (recordId: string) => `/aigc/analyze/${recordId}`
export const detailAddress = (taskId: string) => `/aigc/task/detail/${taskId}`

/** 59 and 125 seconds in words; nothing for none. */
export function lengthText(seconds = 0): string {
  // 125 gives [2, 5] and 59 gives [0, 59]; no minutes picks the text with seconds alone.
  const [minutes, rest] = [Math.floor(seconds / 60), Math.floor(seconds % 60)]
  if (!(seconds > 0)) return ''
  return minutes ? $t('jux.527639836312604672', { 0: minutes, 1: rest }) : $t('jux.527640027333791744', { 0: rest })
}
