import type { RouteLocationRaw } from 'vue-router'
import type { Module } from 'vuex'
import type { ExamBasic, ExamCode } from '@/apis/exam'
import { $t } from '@/commons/texts/i18n'
import { fromThisMoment, openingNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { opens } from '../later'
import type { AnswerCache, IncrementLog } from './examPaper/keptAnswers'
import type { QuestionLists, TypeTitles } from './examPaper/paper'
import { practice, type PracticeState } from './practice'

/** An exam that waits for its codes. */
export interface ExamPwdResult {
  id: string
  status: number | string
  res: Pick<ExamBasic, 'isSetAccessSecret' | 'isSetPersonalCode'>
  /** Route to open once the codes are accepted; without one `goto` runs. */
  link?: RouteLocationRaw
  goto?: () => void
}

/** Everything but the pop-up is about the paper on the screen: answered, viewed or marked. */
export interface PaperState {
  /** The time has run out and the paper is not handed in: nothing is changed any more. */
  examIsEnd: boolean
  /** 1 answering, 2 ended or left */
  examStatus: number
  examRecordId: string
  questionType: Partial<QuestionLists>
  questionTitle: TypeTitles
  /** A finished paper is viewed. */
  examType: boolean
  isMarkPaper: boolean
  /** -1 no result; 1 and 2 show what is right; 3 hides it for true or false; 10 hides the counts */
  showAnswerRule: number
  /** 1 the whole paper on one page, 0 one question per page */
  paperShowRule: number
  isShowParsing: boolean
  moduleData?: AnswerCache
  increment_answers?: IncrementLog | null
  incrementModuleData?: IncrementLog | null
  isApplicantNeedAudit: boolean
  /** The question whose sound may be heard; "pause" while the page is left. */
  audioPlayQueId: string
  /** Question videos are shown. Off while a dialog is open: native players lie above the page. */
  showVoid: boolean
  isExamDataUpdate: boolean
  examIsPreviewPage: boolean
  /** The next return to the app doesn't count: a camera or picker was open. */
  isIgnoreSwitch: boolean
  examOtherRecord: boolean
  isCache: boolean
}

export interface ExamState extends PracticeState, PaperState {
  examPwdPopupVisible: boolean
  examPwd?: ExamPwdResult
}

export interface ExamEntrance {
  id: string
  vm?: unknown
  from?: string
  homeConfigId?: string
  branchId?: string
  toBasic?: boolean
  isProfile?: boolean
  meActivity?: boolean
  handler?: () => void
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_EXAMPWD_POPUP_VISIBLE: boolean
    SET_EXAMPWD_RESULT: ExamPwdResult
    SET_EXAM_ISEND: boolean
    SET_EXAM_STATUS: number
    SET_EXAM_RECORD_ID: string
    SET_QUESTION_TYPE: Partial<QuestionLists>
    SET_QUESTION_TITLE: TypeTitles
    SET_EXAM_TYPE: boolean
    SET_EXAM_MARKPAPER: boolean
    SET_SHOWANSWER_RULE: number
    SET_PAPER_SHOWRULE: number
    SET_IS_SHOW_PARSING: boolean
    SET_INCREMENT: IncrementLog | null
    SET_INCREMENTMODULE: IncrementLog | null
    SET_NEED_AUDIT: boolean
    SET_AUDIO_PLAY_QUE_ID: string
    SET_SHOW_VOID: boolean
    SET_ISEXAMDATAUPDATE: boolean
    SET_EXAM_IS_PREVIEW_PAGE: boolean
    SET_IS_IGNORE_SWITCH: boolean
    SET_EXAM_OTHERRECORD: boolean
    IS_CACHE: boolean
    /** The to-do list hands over its rows before it opens one for marking. */
  }
  interface Getters {
    examPwdResult: ExamPwdResult | undefined
    examIsPreviewPage: boolean
  }
  interface Actions {
    before_exam: (payload: ExamEntrance) => void
    beforeShowExam: (payload: ExamPwdResult) => void
    check_exam_code: (payload: { data: ExamCode; callback: (accepted: true) => void }) => void
  }
}

/** The states in which the personal code is checked as well. */
export const isContinue = ({ status }: Pick<ExamPwdResult, 'status'>) => ['14', '25'].includes(String(status))

const noPaper = (): PaperState => ({
  examIsEnd: false,
  examStatus: 0,
  examRecordId: '',
  questionType: {},
  questionTitle: {},
  examType: false,
  isMarkPaper: false,
  showAnswerRule: 0,
  paperShowRule: 1,
  isShowParsing: false,
  moduleData: undefined,
  increment_answers: undefined,
  incrementModuleData: undefined,
  isApplicantNeedAudit: false,
  audioPlayQueId: '',
  showVoid: true,
  isExamDataUpdate: false,
  examIsPreviewPage: false,
  isIgnoreSwitch: false,
  examOtherRecord: false,
  isCache: false,
})

const set =
  <Field extends keyof ExamState>(field: Field) =>
  (state: ExamState, value: ExamState[Field]) => {
    state[field] = value
  }

export const exam: Module<ExamState, unknown> = {
  state: () => ({ ...practice.state(), ...noPaper(), examPwdPopupVisible: false, examPwd: undefined }),
  getters: {
    ...practice.getters,
    examPwdResult: ({ examPwd }) => examPwd,
    examIsPreviewPage: state => state.examIsPreviewPage,
  },
  mutations: {
    ...practice.mutations,
    SET_EXAMPWD_POPUP_VISIBLE: set('examPwdPopupVisible'),
    SET_EXAMPWD_RESULT: set('examPwd'),
    SET_EXAM_ISEND: set('examIsEnd'),
    SET_EXAM_STATUS: set('examStatus'),
    SET_EXAM_RECORD_ID: set('examRecordId'),
    SET_QUESTION_TYPE: set('questionType'),
    SET_QUESTION_TITLE: set('questionTitle'),
    SET_EXAM_TYPE: set('examType'),
    SET_EXAM_MARKPAPER: set('isMarkPaper'),
    SET_SHOWANSWER_RULE: set('showAnswerRule'),
    SET_PAPER_SHOWRULE: set('paperShowRule'),
    SET_IS_SHOW_PARSING: set('isShowParsing'),
    SET_INCREMENT: set('increment_answers'),
    SET_INCREMENTMODULE: set('incrementModuleData'),
    SET_NEED_AUDIT: set('isApplicantNeedAudit'),
    SET_AUDIO_PLAY_QUE_ID: set('audioPlayQueId'),
    SET_SHOW_VOID: set('showVoid'),
    SET_ISEXAMDATAUPDATE: set('isExamDataUpdate'),
    SET_EXAM_IS_PREVIEW_PAGE: set('examIsPreviewPage'),
    SET_IS_IGNORE_SWITCH: set('isIgnoreSwitch'),
    SET_EXAM_OTHERRECORD: set('examOtherRecord'),
    IS_CACHE: set('isCache'),
  },
  actions: {
    ...practice.actions,
    before_exam: (_, entrance: ExamEntrance) =>
      opens(async () => {
        const sinceTap = fromThisMoment()
        const here = sinceTap(openingNow)
        try {
          const { enterExam } = await import('./examEntry')
          await sinceTap(() => enterExam(entrance))
        } catch {
          if (here()) toast($t('componentsStrings.loadError'))
        }
      }),
    /** Asks for the exam's codes; the root view's pop-up checks them and goes on. */
    beforeShowExam({ commit }, waiting: ExamPwdResult) {
      commit('SET_EXAMPWD_RESULT', waiting)
      commit('SET_EXAMPWD_POPUP_VISIBLE', true)
    },
    async check_exam_code(_, payload: { data: ExamCode; callback: (accepted: true) => void }) {
      ;(await import('./examEntry')).checkCode(payload)
    },
  },
}
