/*
 * Builds the table of questions a jury answers and picks out those that take an answer. Each call
 * makes new objects, so a caller may write a juror's choices into them. itemsOf puts the subs of a
 * type 9 question in its place, keeps types 1 and 5 and drops others, such as the type 3 one.
 */
import type { ScoreTable } from '../../../../src/apis/microclass'

const degrees = [
  ['excellent', '非常好', 1000],
  ['good', '较好', 750],
  ['fair', '一般', 500],
  ['poor', '有待改进', 0],
] as const
/**
 * The share weighs a question: `good` with share 3 is worth 2250. The shares 3, 2, 2 and 3 make 10
 * × 1000 = 10,000 at best, so keep their sum when changing questions.
 */
const options = (share = 1) => degrees.map(([name, value, score]) => ({ name, value, score: score * share }))

/** What the jury of the speakers answers. Its scores add up to a hundred. */
export const scoreTable = (): ScoreTable => ({
  dimensions: [
    {
      id: '76101',
      name: '内容',
      questions: [
        { id: '76201', type: 1, content: '<p>故事是否<strong>真实、具体</strong>？</p>', questionAttrs: options(3) },
        { id: '76202', type: 3, content: '旧版题型' },
        {
          id: '76203',
          type: 9,
          content: '逐项评价',
          subs: [
            { id: '76301', content: '结构清楚，重点突出', questionAttrs: options(2) },
            { id: '76302', content: '对其他门店有借鉴意义', questionAttrs: options(2) },
          ],
        },
      ],
    },
    {
      id: '76102',
      name: '表达',
      questions: [
        { id: '76204', type: 1, content: '语言是否有感染力？', questionAttrs: options(3) },
        { id: '76205', type: 5, content: '给选手的一句话<img src="x" onerror="window.hurt = true">' },
      ],
    },
  ],
})

/** What counts of a question, on its own or in a form. */
export const itemsOf = ({ dimensions }: ScoreTable) =>
  dimensions
    .flatMap(({ questions = [] }) => questions)
    .flatMap(question =>
      question.type === 9 ? (question.subs ?? []) : [1, 5].includes(question.type) ? [question] : [],
    )
