import type { Module } from 'vuex'
import { checkExamCode, getExamEntry, type ExamCode, type ExamEntry } from '@/apis/exam'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { toast, toastError } from '@/commons/screen/toast'

/** An exam that waits for its codes. */
export interface ExamPwdResult {
  id: string
  status: number | string
  res: Pick<ExamEntry, 'isSetAccessSecret' | 'isSetPersonalCode'>
  /** Route to open once the codes are accepted; without one `goto` runs. */
  link?: string
  goto?: () => void
}

export interface ExamState { examPwdPopupVisible: boolean, examPwd?: ExamPwdResult }

interface ExamEntrance { id: string, vm?: unknown, from?: string, homeConfigId?: string, toBasic?: boolean, isProfile?: boolean, meActivity?: boolean, handler?: () => void }
interface ResearchEntrance { researchQuestionaryId: string, vm?: unknown, branchId?: string, meActivity?: boolean }

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_EXAMPWD_POPUP_VISIBLE: boolean
    SET_EXAMPWD_RESULT: ExamPwdResult
  }
  interface Getters { examPwdResult: ExamPwdResult | undefined }
  interface Actions {
    before_exam: (payload: ExamEntrance) => void
    research_activity_access: (payload: ResearchEntrance) => void
    check_exam_code: (payload: { data: ExamCode, callback: (accepted: true) => void }) => void
  }
}

/** The states in which the personal code is checked as well. */
export const isContinue = ({ status }: Pick<ExamPwdResult, 'status'>) => ['14', '25'].includes(String(status))

export const exam: Module<ExamState, unknown> = {
  state: () => ({ examPwdPopupVisible: false, examPwd: undefined }),
  getters: { examPwdResult: ({ examPwd }) => examPwd },
  mutations: {
    SET_EXAMPWD_POPUP_VISIBLE(state, visible: boolean) { state.examPwdPopupVisible = visible },
    SET_EXAMPWD_RESULT(state, result: ExamPwdResult) { state.examPwd = result },
  },
  actions: {
    async before_exam({ commit }, { id, homeConfigId }: ExamEntrance) {
      const link = rootVm.$router.resolve({ path: `/activity/basic/exam/${id}`, query: { branchId: homeConfigId } }).fullPath
      try {
        const { status, ...res } = await getExamEntry(id)
        const waiting = { id, status, res, link }
        if (!res.isSetAccessSecret && !(isContinue(waiting) && res.isSetPersonalCode)) return void rootVm.$router.push(link)
        commit('SET_EXAMPWD_RESULT', waiting)
        commit('SET_EXAMPWD_POPUP_VISIBLE', true)
      } catch (failure) {
        toastError(failure, 2000, $t('componentsStrings.loadError'))
      }
    },
    async research_activity_access(_, { researchQuestionaryId, branchId }: ResearchEntrance) {
      await rootVm.$router.push({ path: `/activity/research/${researchQuestionaryId}/0`, query: { branchId } })
    },
    /** Settles before the server answers: the pop-up empties its fields at once. */
    check_exam_code({ commit }, { data, callback }: { data: ExamCode, callback: (accepted: true) => void }) {
      commit('MASK')
      checkExamCode(data)
        .then(({ type }) => {
          if (Number(type) === 1) callback(true)
          else toast($t('activityStrings.exam.storeExamChckCodeError')[type] ?? $t('errorCodeStrings')[3])
        }, toastError)
        .finally(() => commit('UNMASK'))
    },
  },
}
