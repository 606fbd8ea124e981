/*
 * Turns stored answers into figures and makes up the answers of colleagues that those figures
 * start from. `answerable` flattens a paper into the items that take an answer, `choices` collects
 * what was picked for one of them, and `withResults` builds percentages and averages on that. The
 * inputs stay unchanged: each result is a new object.
 */
import type { QuestionOption, RecordedAnswer, ResearchQuestion } from '../../../../src/apis/research'
import type { StoredQuestionnaire } from './questionnaires'

export interface StoredRecord {
  id: string
  questionnaireId: string
  memberId: string
  businessId: string
  /**
   * Option names joined by commas, such as '1,3', or the text itself for a question of type 5.
   */
  answers: (RecordedAnswer & { answer: string })[]
  /**
   * Missing while the record is opened but not answered; such records don't count in the results.
   */
  submitTime?: number
}

interface Answerable {
  id: string
  type: number
  questionAttrs?: QuestionOption[]
}

/** Matrix rows are answered like questions of their own. */
export const answerable = ({ dimensions }: StoredQuestionnaire) =>
  dimensions.flatMap(({ questions }) =>
    questions.flatMap((question): Answerable[] =>
      question.type === 9 ? question.subs!.map(row => ({ ...row, type: 1 })) : [question],
    ),
  )

/**
 * Gives one list of names per answer, '1,3' becoming ['1', '3'], so its length is the number of
 * people who answered.
 */
const choices = (records: StoredRecord[], id: string) =>
  records.flatMap(({ answers }) =>
    answers
      .filter(({ questionId, answer }) => questionId === id && answer !== '')
      .map(({ answer }) => answer.split(',')),
  )

function withShares(question: ResearchQuestion, records: StoredRecord[]): ResearchQuestion {
  // Serves whole questions and matrix rows alike. The base is those who answered this item, not
  // all records: 9 of 23 gives 39. Several choices per person can bring the sum above 100, and no
  // answers give 0 instead of a division by zero.
  const shared = <T extends { id: string; questionAttrs?: ResearchQuestion['questionAttrs'] }>(asked: T): T => {
    const chosen = choices(records, asked.id)
    return {
      ...asked,
      questionAttrs: asked.questionAttrs?.map(option => ({
        ...option,
        selectPercent: chosen.length
          ? Math.round((100 * chosen.filter(names => names.includes(option.name)).length) / chosen.length)
          : 0,
      })),
    }
  }
  return { ...shared(question), ...(question.subs && { subs: question.subs.map(shared) }) }
}

/** The questionnaire with what all its answers come to. */
export function withResults(
  questionnaire: StoredQuestionnaire,
  all: StoredRecord[],
  businessId: string,
): StoredQuestionnaire {
  const records = all.filter(
    record => record.submitTime && record.questionnaireId === questionnaire.id && record.businessId === businessId,
  )
  return {
    ...questionnaire,
    dimensions: questionnaire.dimensions.map(dimension => {
      // One entry per chosen option that has a score; a score of 0 would count, a missing one
      // doesn't.
      const scores = dimension.questions.flatMap(({ id, questionAttrs }) =>
        choices(records, id).flatMap(
          names =>
            questionAttrs
              ?.filter(({ name, score }) => names.includes(name) && score !== undefined)
              .map(({ score }) => score!) ?? [],
        ),
      )
      // The average is kept in hundredths: scores 4, 3 and 4 give 1100 / 3, rounded to 367.
      return {
        ...dimension,
        avgScorePercent: scores.length
          ? Math.round((100 * scores.reduce((sum, score) => sum + score, 0)) / scores.length)
          : 0,
        questions: questionnaire.permitViewCount
          ? dimension.questions.map(question => withShares(question, records))
          : dimension.questions,
      }
    }),
  }
}

/** What colleagues have answered before. */
export function colleaguesAnswers(questionnaire: StoredQuestionnaire, count: number, now: number): StoredRecord[] {
  /** The first options are chosen most. */
  const pick = (person: number, question: number, limit: number) =>
    Math.floor(limit * ((person * 0.618 + question * 0.37) % 1) ** 1.6)
  // No chance is involved, so the same paper gets the same answers each time. Submissions lie one
  // hour apart, the latest an hour before `now`.
  return Array.from({ length: count }, (_, person) => ({
    id: `${questionnaire.id}-colleague-${person}`,
    questionnaireId: questionnaire.id,
    memberId: `colleague-${person}`,
    businessId: '',
    submitTime: now - (person + 1) * 3_600_000,
    answers: answerable(questionnaire).map(({ id, type, questionAttrs = [] }, question) => {
      // Person 1 at question 1 with five options: 0.988 to the power 1.6 is about 0.98, times 5
      // and rounded down gives 4. For type 2 the second choice is (4 + 1 + 1) % 5 = 1, so the
      // answer is '4,1'. The Set matters with two options, where both choices can coincide.
      const first = pick(person, question, questionAttrs.length || 1)
      return {
        questionId: id,
        answer:
          type === 5
            ? '希望多一些线下交流'
            : type === 2
              ? [...new Set([first, (first + 1 + (person % 2)) % questionAttrs.length])].join(',')
              : String(first),
      }
    }),
  }))
}
