/*
 * Runs a spoken practice as a chain of steps, each starting the next. `start` opens the record
 * with its question indexes, `getQuestionData` loads a question and its sound and opens the
 * footer, `submitAnswer` closes it and sends, and `accepted` starts the analysis poll, plays the
 * link sentence and moves on until `taskEnd`. `questionIndex` points into both `questionIndexList`
 * and `dialogueList`, so the two must stay in step. `isOpen` stops steps whose request comes back
 * after the page has gone.
 */
import { computed, nextTick, onBeforeUnmount, ref, type Ref } from 'vue'
import '@/locales/talk'
import { GENERATION_STATUS } from '@/api/dialoguePractice'
import { getLinkLanguage, getQuestion, getQuestionProbeNext, submitQuestion } from '@/apis/dialoguePractice'
import { getMp3Path } from '@/apis/voices'
import { $t } from '@/commons/texts/i18n'
import { useHeldClock } from '@/composables/useHeldClock'
import { answerRecord, useAnswerSubmission } from '@/composables/voice/useAnswerSubmission'
import { voicePlayer } from '@/composables/voice/voicePlayer'
import type { FooterControl, RecordedAnswer } from '../footer/recorded'
import { clearAnalyze, getAllAnalyze } from './analysisPoller'
import { dialogueItem, keysOf, practiceAnswer, type DialogueItem, type PracticeAnswer } from './dialogue'
import { usePracticeEnd } from './usePracticeEnd'
import { usePracticeRecord } from './usePracticeRecord'
import { waitingToast } from './waitingToast'

/** Follow-up questions are asked for so often, after so many ms. */
const probes = { most: 3, first: 2500, pause: 10_000 }

interface Page {
  taskId: string
  footer: Ref<FooterControl | undefined>
  scorllToBottom: () => void
}

/** One practice: question, spoken answer, sentence that leads on, next question, until none is left. */
export function usePractice({ taskId, footer, scorllToBottom }: Page) {
  const { detail, recordId, wsData, openRecord } = usePracticeRecord(taskId)
  const questionIndexList = ref<string[]>([])
  const questionIndex = ref(0)
  const dialogueList = ref<DialogueItem[]>([])
  const currentQuestion = computed(() => dialogueList.value[questionIndex.value])
  /** The footer takes no answer. */
  const submitting = ref(true)
  const recording = ref(false)
  const showResultVisible = ref(false)
  /** What didn't load, with another try. */
  const trouble = ref<'' | 'start' | 'question'>('')
  let answerTime = 0
  let isOpen = true
  let probeTimer: ReturnType<typeof setTimeout> | undefined
  let closeToast: (() => void) | undefined

  const hasAnswers = () => dialogueList.value.some(({ answer }) => answer)
  const { askAgain, ableToBack, submitEnd, tellRefusal, toDetail, toResult, occupationExit } = usePracticeEnd({
    taskId,
    recordId,
    hasAnswers,
    // The arrow puts off reading `settled`, a constant declared further down; passing it directly
    // would throw here.
    settled: () => settled(),
    question: () => ({
      message: $t('talkStrings.leave'),
      confirmButtonText: $t('talkStrings.leaveNow'),
      cancelButtonText: $t('talkStrings.stay'),
    }),
  })

  /** An answer is on its way: its question's clock stands still. */
  const isHeld = ref(false)
  // When time is up and `finish()` has something to send, the practice goes on through the usual
  // submission. Otherwise it ends at once, before the dialog is answered, which decides only
  // whether the details are opened.
  const limit = useHeldClock(
    async () => {
      // What stands to be sent was said in time.
      if (await footer.value?.finish()) return
      footer.value?.closeRecording()
      submitting.value = true
      ableToBack.value = true
      void submitEnd()
      if (await askAgain('jux.527642284368465920')) toDetail()
    },
    () => isHeld.value,
  )

  function endWaiting() {
    clearTimeout(probeTimer)
    closeToast?.()
    closeToast = undefined
  }

  // The poller and the voice player are shared modules that outlive this component, so both have
  // to be stopped here.
  onBeforeUnmount(() => {
    isOpen = false
    endWaiting()
    clearAnalyze()
    voicePlayer.stop()
  })

  async function start() {
    trouble.value = ''
    submitting.value = true
    try {
      const record = await openRecord()
      if (!record) return
      questionIndexList.value = keysOf(record.questionSeq)
      ableToBack.value = false
    } catch (failure) {
      ableToBack.value = true
      trouble.value = 'start'
      void tellRefusal(failure)
      return
    }
    await getQuestionData()
  }

  async function getQuestionData() {
    trouble.value = ''
    // Nothing is added before both question and sound are there, so after a failure of either,
    // `retry` loads the same index again without a duplicate.
    const index = questionIndexList.value[questionIndex.value]
    try {
      const question = await getQuestion({ taskId, index, needAnswer: detail.value?.needAnswer })
      const sound = await getMp3Path(question.fileId)
      if (!isOpen) return
      dialogueList.value.push(dialogueItem(question, sound))
    } catch {
      if (isOpen) trouble.value = 'question'
      return
    } finally {
      endWaiting()
    }
    // Clock and `answerTime` start only now, so the time spent loading isn't charged to the
    // person.
    limit.start(detail.value?.limitTime)
    answerTime = performance.now()
    submitting.value = false
    scorllToBottom()
    if (currentQuestion.value.question.filePath) void voicePlayer.play(currentQuestion.value.question)
  }

  const { submit, settled } = useAnswerSubmission<PracticeAnswer>({
    send: ({ questionId, content, duration, useTime }) =>
      submitQuestion({ recordId: recordId.value, taskId, questionId, answer: content, duration, useTime }),
    accepted,
    takenOver: () => {
      void occupationExit()
    },
    askRetry: () => askAgain('jux.527641982949003264', { cancel: true }),
  })

  function submitAnswer({ useTime, ...spoken }: RecordedAnswer) {
    const item = currentQuestion.value
    // The flag is set before anything is awaited, so a second call for the same question ends
    // here.
    if (submitting.value || !item) return
    submitting.value = true
    limit.clear()
    // Without a `useTime` from the footer, the time since the question appeared counts, in whole
    // seconds: 2900 ms give 2.
    item.answer = practiceAnswer(
      answerRecord(spoken),
      item.id,
      useTime ?? Math.floor((performance.now() - answerTime) / 1000),
      Boolean(detail.value?.needAnswer),
    )
    scorllToBottom()
    void submit(item.answer)
  }

  async function accepted(answer: PracticeAnswer) {
    // The panel that judges the answer takes part in the poll.
    await nextTick()
    // Starts the loop, or gives a running one its full number of tries again.
    getAllAnalyze()
    scorllToBottom()
    if (detail.value?.enableLink) await linkTo(answer)
    if (isOpen) await getNextQuestion()
  }

  /** Without the sentence the practice goes on all the same. */
  async function linkTo({ answerId, questionId }: PracticeAnswer) {
    // Found by the answer's own question id. Items are only ever added to the list, so there is a
    // match.
    const item = dialogueList.value.find(({ id }) => id === questionId)!
    item.linkLanguage = { type: 'robit', loading: 1 }
    scorllToBottom()
    try {
      const sentence = await getLinkLanguage(answerId)
      if (!isOpen) return
      item.linkLanguage = { type: 'robit', loading: 0, playing: false, ...sentence }
      scorllToBottom()
      // Two voices at once can't be understood.
      if (sentence.fileId) await voicePlayer.play(item.linkLanguage)
    } catch {
      // Takes the loading bubble away again, also when the sentence came but playing it failed.
      item.linkLanguage = undefined
    }
  }

  async function getNextQuestion() {
    // With two indexes, 0 moves to 1 and loads; from 1 it moves to 2, past the end, and the
    // practice ends or waits for follow-ups.
    questionIndex.value++
    if (questionIndex.value < questionIndexList.value.length) return getQuestionData()
    // Only task type 3 with `enableNext` waits for follow-up questions.
    if (detail.value?.taskType !== 3 || !detail.value.enableNext) return taskEnd()
    closeToast = waitingToast('jux.527642133444825088')
    probeTimer = setTimeout(() => {
      void getProbeNext(0)
    }, probes.first)
  }

  async function getProbeNext(pollTime: number): Promise<void> {
    // Rounds 0, 1 and 2 ask, the first after 2.5 s and the others 10 s after the reply before;
    // round 3 ends the practice.
    if (pollTime >= probes.most) return taskEnd()
    // A failed request leaves `code` undefined, which counts as no longer writing, so it ends the
    // practice instead of using another round.
    const answer = await getQuestionProbeNext({ id: recordId.value, seq: questionIndexList.value.join(',') }).catch(
      () => undefined,
    )
    if (!isOpen) return
    const { questionSeq, code } = answer || {}
    const isWriting = Number(code) === GENERATION_STATUS.GENNING
    if (questionSeq && (isWriting || Number(code) === GENERATION_STATUS.SUCCESS)) {
      // `questionIndex` already stands one past the old end, so it now points at the first new
      // question: with two indexes it is 2, and "3,4" fills 2 and 3. Once these are answered,
      // probing begins again at round 0 with the longer sequence.
      questionIndexList.value.push(...keysOf(questionSeq))
      return getQuestionData()
    }
    if (!isWriting) return taskEnd()
    probeTimer = setTimeout(() => {
      void getProbeNext(pollTime + 1)
    }, probes.pause)
  }

  function taskEnd() {
    // Closes the waiting toast, which would otherwise stay when no follow-up came.
    endWaiting()
    limit.clear()
    submitting.value = true
    showResultVisible.value = true
    ableToBack.value = true
    void submitEnd()
    scorllToBottom()
  }

  // Runs during setup, so whoever uses this need not call anything to begin.
  void start()

  return {
    detail,
    recordId,
    dialogueList,
    currentQuestion,
    wsData,
    submitting,
    recording,
    remainTime: limit.remainTime,
    showResultVisible,
    trouble,
    submitAnswer,
    trySubmit: submit,
    toResult,
    // A failed start must open the record again; a failed question keeps record and index and
    // loads just itself.
    retry: () => (trouble.value === 'start' ? start() : getQuestionData()),
    setRecording: (on: boolean) => {
      recording.value = on
    },
    hold: (on: boolean) => {
      isHeld.value = on
    },
  }
}
