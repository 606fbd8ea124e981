import { init } from '@/commons/touch'
import { store } from '@/store'
import { questionsOf, type ExamPage } from './page'

/** Where a sideways move means something else: a clip's bar, a photo that is being sorted. */
const ownSwipes = 'video, [class^="prism-"], .exam-photos, input[type="range"]'

/** One question per page, turned by swiping. Gives back what ends it. */
export function onePage(page: ExamPage): () => void {
  page.isHideModeTip = true
  const turn =
    (next: boolean) =>
    ({ target }: TouchEvent) => {
      if (!(target as Element).closest(ownSwipes)) setPageQue(page, next)
    }
  return init('#eExamBox', true, turn(true), turn(false))
}

export function showQuestion(page: ExamPage, index: number) {
  page.onePages.active = Math.min(Math.max(index, 0), page.onePages.num)
  store.commit('SET_AUDIO_PLAY_QUE_ID', '')
  if (!page.isMarkPaper) (document.activeElement as HTMLElement | null)?.blur()
}

export const setPageQue = (page: ExamPage, next: boolean) => showQuestion(page, page.onePages.active + (next ? 1 : -1))

/** Brings a question on the screen, whatever its place in the paper. */
export function goToQuestion(page: ExamPage, id: string) {
  const index = questionsOf(page).findIndex(question => question.id === id)
  if (index < 0) return
  if (store.state.exam.paperShowRule === 0) showQuestion(page, index)
  else document.querySelector(`[data-item-id="${CSS.escape(id)}"]`)?.scrollIntoView({ block: 'start' })
}
