import { reactive } from 'vue'
import type { ReviewEntry, ReviewRound } from '@/apis/sparring'
import type { SpokenAnswer } from '@/composables/voice/useAnswerRecording'
import { answerRecord, type AnswerRecord } from '@/composables/voice/useAnswerSubmission'
import type { Voice } from '@/composables/voice/voicePlayer'

export const GENERATE_STATUS = { LOADING: 1, SUCCESS: 2, ERROR: 3 } as const

/** What the partner or the coach says. */
export interface SaidRecord extends Voice {
  status: number
  content: string
  /** Seconds. */
  duration: number
  questionId: string
  /** Verdict of an evaluation: 1 is a good answer. */
  score: number
  isEnd: boolean
}

export interface SparringAnswer extends AnswerRecord {
  /** The utterance that it answers: a late retry still belongs to it. */
  questionId: string
  dialogCount: number
  /** When its turn began, on the page's clock. */
  answerTime: number
  haveEvaluate?: boolean
}

/** A round: what was answered to the former utterance, how the coach judges it, and what comes next. */
export interface DialogEntry {
  id: string
  type: 'DialogItem'
  useEvaluate: boolean
  answer?: SparringAnswer
  evaluate?: SaidRecord
  question?: SaidRecord
  hisrotyDialog: { role: 'trainee' | 'partner'; content: string }[]
  latelyHelpDialog: string
}

/** Questions to the coach in between. */
export interface HelpEntry {
  id: string
  type: 'CoachHelp'
  dialogueList: DialogEntry[]
}
export type Entry = DialogEntry | HelpEntry

let next = 0
const newId = () => `${Date.now()}-${next++}`

export const saidRecord = (): SaidRecord =>
  reactive({
    status: GENERATE_STATUS.LOADING,
    content: '',
    duration: 0,
    questionId: '',
    score: 0,
    isEnd: false,
    playing: false,
    filePath: '',
  })

export const dialogEntry = (useEvaluate: boolean): DialogEntry =>
  reactive({ id: newId(), type: 'DialogItem', useEvaluate, hisrotyDialog: [], latelyHelpDialog: '' })
export const helpEntry = (dialogueList: DialogEntry[]): HelpEntry =>
  reactive({ id: newId(), type: 'CoachHelp', dialogueList })

export const sparringAnswer = (
  spoken: SpokenAnswer,
  more: Pick<SparringAnswer, 'questionId' | 'dialogCount' | 'answerTime'>,
): SparringAnswer => reactive({ ...answerRecord(spoken), ...more })
/** A question to the coach that was chosen, not spoken. */
export const chosenWords = (resultText: string): SpokenAnswer => ({ resultText, fileId: 0, recordTime: 0 })

export const roundsOf = (entries: Entry[]) =>
  entries.filter((entry): entry is DialogEntry => entry.type === 'DialogItem')

export const historyOf = (rounds: DialogEntry[]): DialogEntry['hisrotyDialog'] =>
  rounds.flatMap(({ answer, question }) => [
    ...(answer ? [{ role: 'trainee' as const, content: answer.content }] : []),
    ...(question?.content ? [{ role: 'partner' as const, content: question.content }] : []),
  ])

const storedSaid = ({
  id = '',
  content,
  duration = 0,
  fileId,
  score = 0,
}: NonNullable<ReviewRound['question']>): SaidRecord =>
  reactive({ ...saidRecord(), status: GENERATE_STATUS.SUCCESS, questionId: id, content, duration, fileId, score })

function storedRound({ id, answer, evaluate, question }: ReviewRound): DialogEntry {
  const said =
    answer &&
    sparringAnswer(
      { resultText: answer.content, recordTime: answer.duration ?? 0, fileId: 0 },
      { questionId: '', dialogCount: 0, answerTime: 0 },
    )
  if (said)
    Object.assign(said, { fileId: answer.fileId, answerId: answer.answerId, haveEvaluate: Boolean(evaluate?.score) })
  return reactive({
    ...dialogEntry(Boolean(evaluate)),
    id,
    answer: said,
    evaluate: evaluate && storedSaid(evaluate),
    question: question && storedSaid(question),
  })
}

/** A practice as it was, to be read again. */
export const storedEntries = (entries: ReviewEntry[] = []): Entry[] =>
  entries.map(entry =>
    entry.type === 'CoachHelp'
      ? reactive({ ...entry, dialogueList: entry.dialogueList.map(storedRound) })
      : storedRound(entry),
  )
