/*
 * Turns an answer into the request that files it, for the partner or for the coach. The sending is
 * handed to useAnswerSubmission together with the caller's events, while the scene and record are
 * fetched anew through requestParams at each send.
 */
import { submitOpenAnswer, type OpenedRecord, type SparringScene } from '@/apis/sparring'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useAnswerSubmission } from '@/composables/voice/useAnswerSubmission'
import type { SparringAnswer } from './entries'

/** What every answer of a practice goes with. */
export interface RequestParams {
  sparringOpenSceneDto: SparringScene
  sparringOpenTraineeRecordDto: OpenedRecord
  /**
   * Further fields are spread last into the request, so one named like a computed field, such as
   * `answer`, would replace it.
   */
  [field: string]: unknown
}

interface Options {
  requestParams: () => RequestParams
  isHelp?: boolean
  accepted: (answer: SparringAnswer) => void
  takenOver: () => void
  askRetry: () => Promise<boolean>
}

/** Sends answers to the partner, or questions to the coach. */
export function useAnswers({ requestParams, isHelp = false, ...events }: Options) {
  return useAnswerSubmission<SparringAnswer>({
    send({ questionId, content, duration, answerTime, dialogCount }) {
      const {
        sparringOpenSceneDto: { projectId },
        sparringOpenTraineeRecordDto: { id: recordId },
        ...others
      } = requestParams()
      // Being offline only shows a notice; the request is still made.
      if (!rootVm.isConnectNetwork) toast($t('jux.527638356826394624'), 'middle')
      // answerTime must come from performance.now() too. Whole seconds are kept: 12,900 ms count
      // as 12.
      const useTime = Math.floor((performance.now() - answerTime) / 1000)
      return submitOpenAnswer({
        projectId,
        recordId,
        isHelp: Number(isHelp),
        questionId,
        duration: duration || '',
        answer: content,
        useTime,
        dialogCount,
        ...others,
      })
    },
    ...events,
  })
}
