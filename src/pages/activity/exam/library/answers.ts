import { getAnswers } from '@/apis/exam'
import { store } from '@/store'
import { readAnswerCache, unsentAnswers, type CachedAnswer } from '@/store/modules/examPaper/keptAnswers'
import type { PaperQuestion } from '@/store/modules/examPaper/paper'
import { asAnswer } from './questions'
import { questionsOf, type ExamPage } from './page'

/** What the device holds of the paper on the screen. */
export function getCache(): CachedAnswer[] {
  const cache = readAnswerCache()
  store.commit('IS_CACHE', Boolean(cache))
  return cache?.records ?? []
}

interface Given {
  questionId: string
  answer?: string
  answerImageList?: PaperQuestion['answerRecord']['answerImageList']
}

/** By the question's id: a shuffled or changed paper has other positions. */
function fill(page: ExamPage, answers: Given[]) {
  const byId = new Map(answers.map(given => [given.questionId, given]))
  for (const question of questionsOf(page).flatMap(item => [item, ...(item.subs ?? [])])) {
    const given = byId.get(question.id)
    if (given)
      Object.assign(question.answerRecord, {
        answer: given.answer || question.type !== 2 ? asAnswer(question.type, given.answer) : [],
        answerImageList: given.answerImageList ?? [],
      })
  }
}

export const setLocalCashe = (page: ExamPage, records: CachedAnswer[]) =>
  fill(
    page,
    records.flatMap(record => record.subs ?? [record]),
  )

function setCheckChecked(page: ExamPage, records: CachedAnswer[]) {
  const checked = new Set(records.filter(({ isCheck }) => isCheck).map(({ questionId }) => questionId))
  for (const question of questionsOf(page)) question.answerRecord.isCheck = checked.has(question.id)
}

/**
 * Brings back what was answered before: the server's answers, or the device's copy when they can't be had,
 * and over them what the server hasn't received yet. True when the server held answers.
 */
export async function userOtherAppData(page: ExamPage, records: CachedAnswer[]): Promise<boolean> {
  const { id } = page.examData.examRecord
  // A save may arrive while the server answers: what it carried is in one of the two.
  const unsent = unsentAnswers(id)
  const answers = await getAnswers(id).catch(() => undefined)
  if (answers?.length) fill(page, answers)
  else setLocalCashe(page, records)
  fill(page, [...unsent, ...unsentAnswers(id)])
  setCheckChecked(page, records)
  store.commit('SET_EXAM_OTHERRECORD', Boolean(answers?.length))
  store.commit('SET_ISEXAMDATAUPDATE', Boolean(answers?.length))
  return Boolean(answers?.length)
}
