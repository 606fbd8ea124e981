import { onScopeDispose, reactive, ref } from 'vue'
import { uploadPcm } from '@/apis/voices'
import { errorCodeOf } from '@/commons/network/http'
import type { SpokenAnswer } from './useAnswerRecording'
import type { Voice } from './voicePlayer'

/** A spoken answer as a dialogue shows it. */
export interface AnswerRecord extends Voice {
  type: 'user'
  content: string
  duration: number
  /** Empty until the server has taken the answer. */
  answerId: string
  submitError: boolean
}

export const answerRecord = ({ resultText, recordTime, fileId, pcmBuffer, shellKey }: SpokenAnswer): AnswerRecord =>
  reactive({
    type: 'user',
    content: resultText,
    duration: recordTime,
    fileId,
    pcmBuffer,
    shellKey,
    filePath: '',
    playing: false,
    answerId: '',
    submitError: false,
  })

/** The practice goes on on another device. */
const takenOverCode = '861011'

const pauses = [3000, 15_000, 60_000]

/** Keeps the recording of an accepted answer at the server and drops it here; a poor network gets several tries. */
async function upload(answer: AnswerRecord) {
  const { pcmBuffer, answerId, duration } = answer
  if (!pcmBuffer || !duration) return
  for (let tries = 0; ; tries++) {
    try {
      const fileId = await uploadPcm({ pcmBuffer, answerId, duration })
      // It can be heard here as long as nobody says where else.
      if (!fileId && answer.shellKey === undefined) return
      answer.fileId = fileId ?? answer.fileId
      break
    } catch (failure) {
      if (errorCodeOf(failure)) break
      if (tries >= pauses.length) return
      await new Promise(resolve => {
        setTimeout(resolve, pauses[tries])
      })
    }
  }
  answer.pcmBuffer = undefined
}

interface Options<A extends AnswerRecord> {
  /** Sends the answer; the server's id of it. It takes an answer once for each record and question, so a lost one may be sent again. */
  send: (answer: A) => Promise<string>
  accepted: (answer: A) => void
  takenOver: () => void
  /** Whether to send it again. */
  askRetry: () => Promise<boolean>
}

/** One submission at a time. A refused answer stays as it is, and can be sent again from the dialog or from its bubble. */
export function useAnswerSubmission<A extends AnswerRecord>({ send, accepted, takenOver, askRetry }: Options<A>) {
  const sending = ref(false)
  let isOpen = true
  let latest: Promise<unknown> = Promise.resolve()
  onScopeDispose(() => {
    isOpen = false
  })

  async function submit(answer: A): Promise<void> {
    if (sending.value || answer.answerId) return
    sending.value = true
    answer.submitError = false
    try {
      const request = send(answer)
      latest = request.catch(() => {})
      answer.answerId = await request
    } catch (failure) {
      sending.value = false
      if (!isOpen) return
      if (errorCodeOf(failure) === takenOverCode) return takenOver()
      answer.submitError = true
      if (await askRetry()) await submit(answer)
      return
    }
    sending.value = false
    void upload(answer)
    if (isOpen) accepted(answer)
  }

  return {
    sending,
    submit,
    /** When the server has said what it has to say of the last one. */
    settled: () => latest,
  }
}
