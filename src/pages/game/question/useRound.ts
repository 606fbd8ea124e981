import { computed, ref, shallowRef } from 'vue'
import { sendAnswers, startRound, type GameAnswer, type GameVerdict } from '@/apis/game'
import { errorCodeOf, isOutage } from '@/commons/network/http'
import { toastError } from '@/commons/screen/toast'
import { useStillHere } from '@/composables/useStillHere'
import { soundRows } from '@packages/utils/rows'
import { useRefusableRecord } from '@/composables/useRefusableRecord'
import { withMedia } from './prepare'

/** How long one sees whether the answer was right, and how long that takes to go. */
const shown = 800
const going = 200
const pause = (ms: number) =>
  new Promise(resolve => {
    setTimeout(resolve, ms)
  })

interface Visit {
  gameId: string
  order: number
  challengeId?: string
}

/**
 * Plays the questions of a game or level. An answer is sent as it was given until the server has taken it; the server alone says what was right,
 * how many mistakes are left and when the round is over.
 */
export function useRound(
  visit: Visit,
  { onQuestion, onEnd }: { onQuestion: () => void; onEnd: (roundId: string, isPassed: boolean) => void },
) {
  const { hereNow } = useStillHere()
  const index = ref(0)
  const answer = ref('')
  const errorTimes = ref<number>()

  const {
    record: round,
    status,
    refusal,
    load,
  } = useRefusableRecord(async () => {
    const paper = await startRound(visit)
    const questions = soundRows(paper.questions).map(withMedia)
    index.value = Math.min(paper.answered ?? 0, Math.max(0, questions.length - 1))
    errorTimes.value = paper.errorTimes
    return questions.length ? { ...paper, questions } : undefined
  })
  const question = computed(() => round.value?.questions[index.value])
  const isLast = computed(() => index.value + 1 === round.value?.questions.length)

  const verdict = shallowRef<GameVerdict>()
  /** Whether the verdict is on show. */
  const isTold = ref(false)
  const isBusy = ref(false)
  /** Answers on their way; after a failure they wait for another try. */
  const sent = shallowRef<GameAnswer[]>([])
  const isUnsent = computed(() => sent.value.length > 0 && !isBusy.value)

  async function deliver() {
    if (isBusy.value || !round.value) return
    const { id } = round.value
    const here = hereNow()
    isBusy.value = true
    try {
      const told = await sendAnswers(id, sent.value)
      if (!here()) return
      verdict.value = told
      errorTimes.value = told.errorTimes
      isTold.value = true
      await pause(shown)
      isTold.value = false
      await pause(going)
      if (!here()) return
      if (told.isOver || index.value + sent.value.length >= round.value.questions.length)
        return onEnd(id, Boolean(told.isPassed))
      index.value += sent.value.length
      sent.value = []
      answer.value = ''
      onQuestion()
    } catch (failure) {
      if (!here()) return
      toastError(failure)
      // The round was ended elsewhere: its result tells the rest.
      if (errorCodeOf(failure) && !isOutage(failure)) onEnd(id, false)
    } finally {
      isBusy.value = false
    }
  }

  /** Hands in what is chosen; `missed` more questions went by meanwhile. */
  function submit(missed = 0) {
    if (!question.value || sent.value.length) return
    const { questions } = round.value!
    sent.value = questions
      .slice(index.value, index.value + 1 + missed)
      .map(({ id }, place) => ({ questionId: id, answer: place ? '' : answer.value }))
    void deliver()
  }

  return {
    round,
    status,
    refusal,
    load,
    question,
    index,
    isLast,
    answer,
    errorTimes,
    verdict,
    isTold,
    isBusy,
    isUnsent,
    submit,
    deliver,
  }
}
