/*
 * Counts answers, marks and points for the footer and the sheet. Cached records tell what was
 * answered, flagged or marked, while the page's questions carry the scores of a finished paper.
 * examSheet serves both the running and the finished paper and calls examineeScore for the latter;
 * markSheet serves marking. Both write their results into the page. Sums are kept in hundredths of
 * a point.
 */
import type { ServerQuestion } from '@/apis/exam'
import type { CachedAnswer } from '@/store/modules/examPaper/keptAnswers'
import type { PaperQuestion } from '@/store/modules/examPaper/paper'
import { questionsOf, type ExamPage } from './page'

type Given = Pick<CachedAnswer, 'answerImageList'> & { answer?: string | string[] }

export const isGiven = ({ answer, answerImageList }: Given) =>
  Boolean(answerImageList?.length) ||
  (Array.isArray(answer)
    ? answer.some(Boolean)
    : Boolean(
        String(answer ?? '')
          .replace(/@answer@/g, '')
          .trim(),
      ))

const isAnswered = (record: CachedAnswer) => (record.type === 6 ? (record.subs ?? []).some(isGiven) : isGiven(record))

type Scored = Pick<ServerQuestion, 'type' | 'score'> & {
  answerRecord?: { score?: number | null | '' }
  subs?: Scored[]
}

/** Hundredths of a point that a machine gave. */
export const countTotal = (questions: Scored[]): number =>
  questions
    .filter(({ type }) => type !== 4 && type !== 5)
    .reduce(
      (sum, { type, answerRecord, subs = [] }) =>
        sum +
        (type === 6
          ? subs.filter(sub => sub.type !== 5).reduce((part, sub) => part + Number(sub.answerRecord?.score || 0), 0)
          : Number(answerRecord?.score || 0)),
      0,
    )

/** Sorts the questions of a finished paper into right, wrong and unanswered. What waits for a marker is in none. */
export function examineeScore(page: ExamPage) {
  const sheet: ExamPage['answersSheet'] = { corrects: [], errors: [], noAnswers: [] }
  // 0 is a score like any other and mustn't pass for a missing one.
  const isUnread = (score: unknown) => score === null || score === undefined || score === ''
  for (const question of questionsOf(page)) {
    // Unanswered sub-questions are left out first, so a score missing there doesn't keep the
    // question off the lists.
    const records = (question.type === 6 ? (question.subs ?? []) : [question])
      .map(({ answerRecord }) => answerRecord)
      .filter(isGiven)
    // One score above 0 makes a composite right: 0 and 50 go to corrects, 0 and 0 to errors, 50
    // and null to neither.
    if (!records.length) sheet.noAnswers.push(question)
    else if (!records.some(({ score }) => isUnread(score)))
      (records.some(({ score }) => Number(score) > 0) ? sheet.corrects : sheet.errors).push(question)
  }
  page.answersSheet = sheet
  Object.assign(page.userOptData, {
    correctNum: sheet.corrects.length,
    errorNum: sheet.errors.length,
    unAnswerNum: sheet.noAnswers.length,
  })
}

/** Counts the answers for the footer and the sheet. */
export function examSheet(page: ExamPage, records: CachedAnswer[]) {
  const counts = page.userOptData
  Object.assign(counts, { answerNum: 0, checkNum: 0, errorNum: 0, correctNum: 0, unAnswerNum: 0 })
  // Without records the earlier total stays in the footer.
  if (records.length) page.answerSheet.questionNum = records.length
  const { questionNum } = page.answerSheet
  // On a finished paper the rules -1 and 10 withhold the results; answerNum and checkNum then keep
  // the 0 set above.
  if (!page.isExamDetail || ![-1, 10].includes(page.examData.showAnswerRule)) {
    counts.answerNum = records.filter(isAnswered).length
    counts.checkNum = records.filter(({ isCheck }) => isCheck).length
    if (page.isExamDetail) {
      examineeScore(page)
      const { score } = page.examData.examRecord
      // A 0 from the server stands; the sum, which skips types 4 and 5, steps in for null or
      // undefined. 250 becomes 2.5 points.
      page.userScore = (score ?? countTotal(questionsOf(page))) / 100
    } else counts.unAnswerNum = questionNum - counts.answerNum
  } else {
    Object.assign(counts, { errorNum: '-', correctNum: '-', unAnswerNum: '-' })
    page.userScore = '-'
  }
  page.footCount = `${counts.answerNum}/${questionNum}`
}

const hasMark = ({ markpaper }: { markpaper: unknown }) =>
  markpaper !== '' && markpaper !== undefined && markpaper !== null
/**
 * `every` is true for an empty list, so the length check keeps a composite without sub-questions
 * unmarked.
 */
export const isMarked = (record: CachedAnswer) =>
  record.type === 6 ? Boolean(record.subs?.length) && record.subs!.every(hasMark) : hasMark(record)

/** Counts the marks of a paper that is being marked. */
export function markSheet(page: ExamPage, records: CachedAnswer[]) {
  const markedNum = records.filter(isMarked).length
  page.answerSheet = {
    questionNum: records.length,
    totalScore: records.reduce(
      (sum, { score, subs }) =>
        sum + Number(score || 0) + (subs ?? []).reduce((part, sub) => part + Number(sub.score || 0), 0),
      0,
    ),
  }
  Object.assign(page.userOptData, { markedNum, unMarkNum: records.length - markedNum })
  page.footCount = `${markedNum}/${records.length}`
}

/**
 * Rounding first drops fractions of a hundredth: 249.9999 reads "2.5".
 */
export const scoreText = (hundredths: number) => String(Math.round(hundredths) / 100)

/** Per type: the points of its questions. */
export function titlesOf(questions: Pick<PaperQuestion, 'type' | 'score'>[]) {
  // Types without questions get no entry; two questions of type 1 with 100 and 200 give type1 a
  // score of 300.
  const titles: Record<string, { score: number }> = {}
  for (const { type, score } of questions)
    titles[`type${type}`] = { score: (titles[`type${type}`]?.score ?? 0) + score }
  return titles
}
