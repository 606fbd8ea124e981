import { markRaw, reactive } from 'vue'
import type { ExamPaperData } from '@/apis/exam'
import { questionTypes, type PaperQuestion, type QuestionLists } from '@/store/modules/examPaper/paper'

export type Count = number | '-'

/** What the answering page and the marking page share. The functions beside this file work on it. */
export interface ExamPage {
  examData: ExamPaperData
  typedata: QuestionLists
  userOptData: {
    answerNum: number
    checkNum: number
    errorNum: Count
    correctNum: Count
    unAnswerNum: Count
    unMarkNum: number
    markedNum: number
  }
  answerSheet: { questionNum: number; totalScore: number }
  /** Questions of a finished paper by how they were answered. */
  answersSheet: { corrects: PaperQuestion[]; errors: PaperQuestion[]; noAnswers: PaperQuestion[] }
  /** Answered, or marked, "/" all. */
  footCount: string
  /** Points. */
  userScore: number | '-'
  /** Time left as text; 0 when the time is over. */
  duration: string | 0
  /** When the time is over, by the server's clock. */
  endTime: number
  onePages: { active: number; num: number }
  isHideModeTip: boolean
  popupVisible: boolean
  /** A finished paper. */
  isExamDetail: boolean
  isMarkPaper: boolean
  isLoaded: boolean
  /** Nothing may be changed any more. */
  isLocked: boolean
}

export const noLists = (): QuestionLists =>
  Object.fromEntries(questionTypes.map(type => [`type${type}`, []])) as unknown as QuestionLists

const noPaper = (): ExamPaperData =>
  markRaw({
    id: '',
    name: '',
    duration: 0,
    showAnswerRule: 0,
    paperShowRule: 2,
    paperSortRule: 1,
    examRecord: {
      id: '',
      status: 0,
      startTime: 0,
      endTime: 0,
      currentTime: 0,
      score: 0,
      examFaceStatistics: { count: 0 },
    },
    paper: { id: '', questions: [] },
  })

export const createExamPage = (kind: Partial<Pick<ExamPage, 'isExamDetail' | 'isMarkPaper'>> = {}): ExamPage =>
  reactive({
    examData: noPaper(),
    typedata: noLists(),
    userOptData: { answerNum: 0, checkNum: 0, errorNum: 0, correctNum: 0, unAnswerNum: 0, unMarkNum: 0, markedNum: 0 },
    answerSheet: { questionNum: 0, totalScore: 0 },
    answersSheet: { corrects: [], errors: [], noAnswers: [] },
    footCount: '0/0',
    userScore: 0,
    duration: '00 : 00 : 00',
    endTime: 0,
    onePages: { active: 0, num: 0 },
    isHideModeTip: false,
    popupVisible: false,
    isExamDetail: false,
    isMarkPaper: false,
    isLoaded: false,
    isLocked: false,
    ...kind,
  }) as ExamPage

/** All questions of the page in the order of their numbers. */
export const questionsOf = ({ typedata }: ExamPage) =>
  Object.values(typedata)
    .flat()
    .sort((one, other) => one.keyIndex - other.keyIndex)
