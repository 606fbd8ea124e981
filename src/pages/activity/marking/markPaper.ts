import { markRaw } from 'vue'
import type { ExamPaperData, MarkEntry, ServerQuestion } from '@/apis/exam'
import { tryJson } from '@/commons/network/json'
import { store } from '@/store'
import { unsentAnswers } from '@/store/modules/examPaper/keptAnswers'
import type { PaperQuestion } from '@/store/modules/examPaper/paper'
import type { ExamPage } from '../exam/library/page'
import { listsOf, setQueData } from '../exam/library/questions'
import { isGiven, titlesOf } from '../exam/library/sheet'

/** Fill-ins, essays and composite questions; the others are marked by the server. */
const markedTypes = [4, 5, 6]

/** The questions that need a marker, numbered among themselves. A composite one counts the parts that were answered. */
export const setTypedata = (questions: ServerQuestion[]): PaperQuestion[] =>
  questions
    .filter(({ type }) => markedTypes.includes(type))
    .map((question, index) => {
      const score = question.subs?.length
        ? question.subs.filter(({ answerRecord }) => answerRecord).reduce((sum, sub) => sum + sub.score, 0)
        : question.score
      return setQueData({ ...question, score, keyIndex: index + 1 }, 'name')
    })

/**
 * Marks given before: on this phone, kept on the server, or by the machine. What wasn't answered has no points.
 * A machine reads no essays: a 0 in their records only says that nobody has.
 */
export function fillMarks(
  questions: PaperQuestion[],
  kept: MarkEntry[],
  own: { questionId: string; markpaper?: string }[],
) {
  const marks = new Map<string, string | number | undefined>([
    ...kept.map(({ questionId, score }) => [questionId, score] as const),
    ...own.map(({ questionId, markpaper }) => [questionId, markpaper] as const),
  ])
  const isUnknown = (mark: unknown) => mark === null || mark === undefined || mark === ''
  for (const { id, type, answerRecord } of questions.flatMap(question =>
    question.subs?.length ? question.subs : [question],
  )) {
    const { markpaper, score } = answerRecord
    const isUnread = (mark: unknown) => isUnknown(mark) || (type === 5 && !Number(mark))
    if (!isUnknown(marks.get(id))) answerRecord.markpaper = Number(marks.get(id)) / 100
    else if (!isGiven(answerRecord)) answerRecord.markpaper = 0
    else if (isUnread(markpaper)) answerRecord.markpaper = isUnread(score) ? '' : Number(score) / 100
  }
}

/** All marks of the page, also those that the machine gave. */
export const marksOf = ({ typedata }: ExamPage): MarkEntry[] =>
  Object.values(typedata)
    .flat()
    .flatMap(question => (question.subs?.length ? question.subs : [question]))
    .filter(({ answerRecord }) => answerRecord.markpaper !== '')
    .map(({ id, type, answerRecord }) => ({
      questionId: id,
      questionCopy: { type },
      score: Math.round(Number(answerRecord.markpaper) * 100),
    }))

export function showMarkPaper(page: ExamPage, paper: ExamPaperData) {
  const questions = setTypedata(paper.paper.questions)
  store.commit('SET_SHOWANSWER_RULE', paper.showAnswerRule)
  store.commit('SET_PAPER_SHOWRULE', paper.paperShowRule === 2 ? 1 : 0)
  store.commit('SET_EXAM_RECORD_ID', paper.examRecord.id)
  store.commit('SET_EXAM_MARKPAPER', true)
  store.commit('SET_EXAM_ISEND', false)
  fillMarks(
    questions,
    tryJson<MarkEntry[]>(paper.markPaperRecord?.answerRecords, []),
    unsentAnswers(paper.examRecord.id),
  )
  page.examData = markRaw(paper)
  page.typedata = listsOf(questions)
  page.onePages = { active: 0, num: Math.max(0, questions.length - 1) }
  store.commit('SET_QUESTION_TYPE', page.typedata)
  store.commit('SET_QUESTION_TITLE', titlesOf(questions))
  store.commit('SAVE_ANSWERS', { id: paper.examRecord.id })
  page.isLoaded = true
}
