/*
 * Adapts two server sources to the `RunSource` that `useRun` drives, which calls `getRecord` first
 * and then hands sequences of that record to `getQuestions`. The project source asks the server
 * both times. The guide source loads its whole list with the record and serves the batches from
 * memory, so its `getQuestions` depends on the `getRecord` before it.
 */
import { getCoursePracticeListApi, getExamQuestion, getRecordInfo, type CoachQuestion } from '@/apis/coach'
import { soundRows } from '@packages/utils/rows'
import type { RunSource } from './useRun'

export interface Visit {
  params: Record<string, string>
  query: Record<string, string | undefined>
}

const planned = '2'
const onePoint = '3'

/** Questions of a coach project, a batch at a time. */
export function projectRun({ params: { id, type }, query }: Visit): RunSource {
  /** The run that the address names; another round is a new one. */
  let { recordId: named } = query
  return {
    async getRecord(recordId) {
      const record = await getRecordInfo({
        projectId: id,
        type,
        recordId: recordId || named,
        ...(type === planned && { questionNumber: query.questionNumber }),
        ...(type === onePoint && { knowledgeMapId: query.pointId }),
      })
      // Cleared only once the request has succeeded, so a retry after a failure still asks for the
      // same run.
      named = undefined
      return record
    },
    getQuestions: ({ recordId, bankCopyId }, sequences) =>
      getExamQuestion({ recordId, isOld: 1, questionSequences: sequences.join(','), bankCopyId, projectId: id }),
  }
}

/** Questions of a course's guide, which come in one piece. */
export function guideRun({ query: { guideStudyId = '', recordId = '' } }: Visit): RunSource {
  let questions: CoachQuestion[] = []
  return {
    async getRecord() {
      questions = soundRows(await getCoursePracticeListApi({ guideStudyId, recordId })).map(
        ({ attrs, ...question }) => ({
          ...question,
          attrs: soundRows(attrs).map(({ index, ...option }) => ({ ...option, name: String(index) })),
        }),
      )
      // The sequences are positions in `questions`: three questions give 0, 1, 2, which
      // `getQuestions` looks up as they are.
      return {
        recordId,
        unansweredQuestionNum: questions.length,
        unansweredQuestionSequence: questions.map((_, index) => index),
      }
    },
    getQuestions: async (_record, sequences) => sequences.map(index => questions[index]),
  }
}
