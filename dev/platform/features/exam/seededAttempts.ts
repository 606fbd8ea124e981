/*
 * Builds the attempts that are there from the start, for the first two members. Finished ones are
 * created, answered, given essay marks where there are any, and then passed to `submit`, while one
 * is left running. Times count back from `now`, so the attempts keep their age whenever the data
 * is made.
 */
import type { Member } from '../members/accounts'
import { leaves, newAttempt, submit, type Attempt } from './attempts'
import type { Exam } from './exams'
import type { BankQuestion } from './questions'

const minute = 60_000
const day = 1440 * minute

/**
 * Sorting questions take all options, since their stored order is the answer. For a multiple
 * choice with options 1, 2 and 4 right, the result is those three ids joined by commas.
 */
const rightAnswer = ({ type, options, answer }: BankQuestion) =>
  [3, 4].includes(type)
    ? answer
    : options
        .filter(({ isRight }) => type === 8 || isRight)
        .map(({ id }) => id)
        .join()

const essays = [
  '先请顾客到休息区坐下，向他道歉，再让同事接替收银。我会当面给他两个选择：换等值赠品，或留下电话到货后送上门。',
  '您好，我是门店的店长，很抱歉让您久等了，现在方便说两句话吗？',
]

/** Answers every question; of those with a right answer the first `wrong` are wrong. */
function answerAll(exam: Exam, attempt: Attempt, wrong: number) {
  let essay = 0
  leaves(exam.questions).forEach((question, index) => {
    // Essays never turn wrong, though they count in `index`. A wrong answer is the first option,
    // or "x", which is no option's id, when the first option is right or there are none.
    const answer =
      question.type === 5
        ? essays[essay++ % essays.length]
        : index < wrong
          ? question.options[0] && !question.options[0].isRight
            ? question.options[0].id
            : 'x'
          : rightAnswer(question)
    attempt.answers[question.id] = { answer, answerImageList: [] }
  })
}

/** What happened before the stand-in started. */
export function makeAttempts(exams: Exam[], members: Member[], now: number): Attempt[] {
  // Goes by position, so reordering the members moves these attempts to other people.
  const [lina, wangqiang] = members
  const find = (id: string) => exams.find(exam => exam.id === id)!
  const submitted = (
    id: string,
    examId: string,
    member: Member,
    daysAgo: number,
    wrong: number,
    essayMarks?: number[],
  ) => {
    const exam = find(examId)
    const attempt = newAttempt(id, exam, member.id, now - daysAgo * day)
    answerAll(exam, attempt, wrong)
    leaves(exam.questions)
      .filter(({ type }) => type === 5)
      .forEach(({ id: essay }, index) => {
        // Marks are given in points and stored in hundredths: 12 becomes 1200. `essayMarks` needs
        // one entry for each essay, in paper order.
        if (essayMarks) attempt.marks[essay] = essayMarks[index] * 100
      })
    submit(exam, attempt, 2, attempt.startTime + 35 * minute)
    return attempt
  }
  // Each member's attempts at one exam stand oldest first, because `basicRecord` treats the last
  // as the latest.
  return [
    submitted('61001', 'exam-store-2026', lina, 10, 4, [12, 7]),
    submitted('61002', 'exam-store-2026', lina, 7, 1, [16, 8]),
    submitted('61003', 'exam-store-2026', lina, 5, 0),
    submitted('61004', 'exam-once', lina, 3, 1),
    // Left open a quarter of an hour ago.
    newAttempt('61005', find('exam-makeup'), lina.id, now - 15 * minute),
    // Waits for a marker.
    submitted('61101', 'exam-store-2026', wangqiang, 2, 2),
  ]
}
