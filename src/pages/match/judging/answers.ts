import type { ScoreItem, ScoreOption, ScoreQuestion, ScoreTable } from '@/apis/microclass'

export const letterOf = (index: number) => String.fromCharCode(65 + index)

/** An answer lives in the question itself until the table is sent. */
export function choose(item: ScoreItem, { name, score }: ScoreOption) {
  item.choose = name
  item.score = score
}

const shownTypes = [1, 5, 9]
/** What has to be answered of a question; kinds that aren't shown have nothing. */
const itemsOf = (question: ScoreQuestion): ScoreItem[] =>
  question.type === 9 ? (question.subs ?? []) : shownTypes.includes(question.type) ? [question] : []

export const allItems = ({ dimensions }: ScoreTable) =>
  dimensions.flatMap(({ questions = [] }) => questions.flatMap(itemsOf))
export const answersOf = (table: ScoreTable) =>
  allItems(table).map(({ id, choose = '' }) => ({ id, choose: choose.trim() }))

/** The first question without its whole answer, as the page numbers it. */
export function firstOpen({ dimensions }: ScoreTable) {
  for (const { name: part, questions = [] } of dimensions) {
    const index = questions.findIndex(question => itemsOf(question).some(({ choose }) => !choose?.trim()))
    if (index >= 0) return { part, number: index + 1 }
  }
}
