import type { ExamPhoto, QuestionOption, QuestionType } from '@/apis/exam'

/** The answer of one question as the page holds it. */
export interface AnswerRecord {
  /** Chosen options as a list in multiple choice, else text. */
  answer: string | string[]
  /** Points; empty while unmarked. */
  markpaper: number | string
  id: string
  isCheck: boolean | ''
  isRight: number | null | ''
  /** Hundredths of a point; null until it is marked. */
  score?: number | null | ''
  answerImageList: ExamPhoto[]
  aiParsingText?: string
  answerRecordExtendId?: string
}

export interface PaperQuestion {
  id: string
  parentId?: string
  type: QuestionType
  /** Hundredths of a point. */
  score: number
  order?: number
  /** The number that the examinee sees. */
  keyIndex: number
  content: string
  parsing?: string
  mediaId?: string
  mediaType?: string
  answerRecord: AnswerRecord
  questionAttrCopys: QuestionOption[]
  rightSort?: string
  options?: []
  subs?: PaperQuestion[]
  /** An essay in a composite question waits for its marker. */
  noRead?: boolean
}

export const questionTypes = [1, 2, 3, 4, 5, 6, 8] as const
export type QuestionLists = Record<`type${(typeof questionTypes)[number]}`, PaperQuestion[]>
/** Hundredths of a point of all questions of a type. */
export type TypeTitles = Partial<Record<keyof QuestionLists, { score: number }>>
