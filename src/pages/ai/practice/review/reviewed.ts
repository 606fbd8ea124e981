/*
 * Maps each stored entry to one reactive dialogue item, in the order given. The task decides what
 * surrounds the answer: whether its analysis can be seen, and whether a model answer is attached.
 */
import { reactive } from 'vue'
import { GENERATION_STATUS, taskEnded } from '@/api/dialoguePractice'
import type { ReviewEntry, TaskDetail } from '@/apis/dialoguePractice'
import type { DialogueItem } from '../dialogue/dialogue'

/** A practice of fixed questions as its dialogue shows it. */
export function reviewedItems(
  entries: ReviewEntry[],
  {
    taskType,
    needAnswer = Number(taskType !== 1),
    enableLink,
    status,
  }: Pick<TaskDetail, 'taskType' | 'needAnswer' | 'enableLink' | 'status'>,
): DialogueItem[] {
  // Only the question's duration is divided by 1000, so 2900 becomes 2; the answer's is taken as
  // it is. An entry without answer text keeps its question but gets no answer. When `needAnswer`
  // is undefined, it is 0 for task type 1 and 1 otherwise; with 0 the analysis shows only once the
  // task has ended.
  return entries.map(({ question, answer, duration = 0, filePath, fileId, id = '', humanAnswer }) =>
    reactive({
      id: question.id,
      question: {
        type: 'robit',
        questionId: question.id,
        content: question.content,
        duration: Math.floor((question.duration ?? 0) / 1000),
        filePath: question.filePath,
        fileId: question.fileId,
        playing: false,
      },
      answer: answer
        ? {
            type: 'user',
            content: answer,
            duration,
            filePath,
            fileId,
            answerId: id,
            questionId: question.id,
            playing: false,
            submitError: false,
            useTime: 0,
            analyzeLoading: GENERATION_STATUS.SUCCESS,
            visableAnalysis: Boolean(needAnswer) || status === taskEnded,
          }
        : undefined,
      linkLanguage: enableLink && humanAnswer ? { type: 'robit', loading: 0, content: humanAnswer } : undefined,
    } satisfies DialogueItem),
  )
}
