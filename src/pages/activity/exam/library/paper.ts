/*
 * Turns a loaded paper into the state that page and store share. Questions are sorted and
 * converted first, earlier answers are then filled in, and after that the store gets the lists and
 * its first save. The counts follow the save, since they are read from the store's records.
 */
import { markRaw } from 'vue'
import type { ExamPaperData } from '@/apis/exam'
import { store } from '@/store'
import { listsOf, setQueData } from './questions'
import { questionsOf, type ExamPage } from './page'
import { examSheet, titlesOf } from './sheet'
import { paperOrder, sortQuestion } from './sortQuestion'

/** Counts again what the device's copy holds. */
export const recount = (page: ExamPage) => examSheet(page, store.state.exam.moduleData?.records ?? [])

/** Lays a loaded paper out. `restore` brings earlier answers back before the first copy is written. */
export async function showPaper(page: ExamPage, paper: ExamPaperData, restore?: () => Promise<unknown>) {
  const entries = await paperOrder(paper)
  const questions = sortQuestion(paper.paper.questions, entries)
  store.commit('SET_EXAM_RECORD_ID', paper.examRecord.id)
  store.commit('SET_EXAM_TYPE', page.isExamDetail)
  store.commit('SET_SHOWANSWER_RULE', paper.showAnswerRule)
  store.commit('SET_IS_SHOW_PARSING', page.isExamDetail && [1, 2].includes(paper.showAnswerRule))
  // The server counts from 1.
  store.commit('SET_PAPER_SHOWRULE', paper.paperShowRule - 1)
  page.examData = markRaw(paper)
  page.typedata = listsOf(questions.map(question => setQueData(question, entries ? 'order' : 'name')))
  // A restore such as userOtherAppData fills page.typedata and takes the record's id from
  // page.examData, so both must be set before it runs.
  await restore?.()
  store.commit('SET_QUESTION_TYPE', page.typedata)
  store.commit('SET_QUESTION_TITLE', titlesOf(questionsOf(page)))
  store.commit('SAVE_ANSWERS', { id: paper.examRecord.id })
  recount(page)
  // `num` is the last index, not the count: 3 questions give 2, an empty paper gives 0.
  page.onePages = {
    active: Math.min(page.onePages.active, Math.max(0, questions.length - 1)),
    num: Math.max(0, questions.length - 1),
  }
  page.isLoaded = true
}
