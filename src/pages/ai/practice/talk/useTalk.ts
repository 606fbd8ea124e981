/*
 * Runs a live talk as a loop of streams and submissions. `start` opens the record and asks for the
 * first utterance; its end opens the turn for an answer and starts the clock. An accepted answer
 * brings the coach's comment, and the end of that stream, even a broken one, creates the next
 * turn. The loop stops when the server marks an utterance as the last, when time runs out with
 * nothing said, or when the practice is left or taken over.
 */
import { computed, nextTick, onBeforeUnmount, ref, type Ref } from 'vue'
import '@/locales/talk'
import { generateEvaluate, generateUtterance, submitQuestion, type TextPiece } from '@/apis/dialoguePractice'
import { $t } from '@/commons/texts/i18n'
import { useHeldClock } from '@/composables/useHeldClock'
import { answerRecord, useAnswerSubmission } from '@/composables/voice/useAnswerSubmission'
import { voicePlayer } from '@/composables/voice/voicePlayer'
import { usePracticeEnd } from '../dialogue/usePracticeEnd'
import { usePracticeRecord } from '../dialogue/usePracticeRecord'
import type { FooterControl, RecordedAnswer } from '../footer/recorded'
import type { Role } from './roles'
import { talkItem, type TalkAnswer, type TalkItem } from './talk'

interface Page {
  taskId: string
  footer: Ref<FooterControl | undefined>
  scorllToBottom: () => void
}

/** A free talk: the partner speaks, the learner answers, the coach comments, and the partner goes on. */
export function useTalk({ taskId, footer, scorllToBottom }: Page) {
  const { detail, recordId, wsData, openRecord } = usePracticeRecord(taskId)
  const roleInfo = ref<Role>()
  const dialogueList = ref<TalkItem[]>([])
  const currentQuestion = computed<TalkItem | undefined>(() => dialogueList.value[dialogueList.value.length - 1])
  // The gate for answers: open only between the end of an utterance and the next submission.
  const submitting = ref(true)
  const recording = ref(false)
  const startFailed = ref(false)
  const showResultVisible = ref(false)
  let answerTime = 0
  let isOpen = true
  // The stream opened last, kept so that leaving can break it off.
  let stream: AbortController | undefined

  // Counts only answers that have an `answerId`; the check handed to `usePracticeEnd` also counts
  // those without one.
  const hasAnswers = () => dialogueList.value.some(({ answer }) => answer?.answerId)
  const { askAgain, takeBack, ableToBack, submitEnd, tellRefusal, toDetail, toResult, occupationExit } = usePracticeEnd(
    {
      taskId,
      recordId,
      hasAnswers: () => dialogueList.value.some(({ answer }) => answer),
      // Wrapped in a function because `settled` is declared further down and can't be read yet.
      settled: () => settled(),
      question: () => ({ message: $t('talkStrings.forceEnd') }),
      // The practice ends with its result, wherever one wanted to go. Without an answer there is none.
      openBox: () => {
        // A refusal gives 'cancel'. After agreement the practice is ended first; 'cancel' then
        // means that `toResult` leads on by itself, and 'confirm' that there is no result to go
        // to.
        const answer = askAgain('talkStrings.forceEnd', { cancel: true }).then(async agreed => {
          if (!agreed) return 'cancel' as const
          beforeLeavePage()
          if (!(await submitEnd()) || !hasAnswers()) return 'confirm' as const
          void toResult()
          return 'cancel' as const
        })
        return { answer, close: takeBack }
      },
    },
  )

  /** An answer is on its way: its question's clock stands still. */
  const isHeld = ref(false)
  const limit = useHeldClock(
    async () => {
      // Time is up. What has been said so far is still handed over and the talk goes on; only with
      // nothing said does the practice end here.
      if (await footer.value?.finish()) return
      beforeLeavePage()
      ableToBack.value = true
      void submitEnd()
      if (await askAgain('jux.527642284368465920')) toDetail()
    },
    () => isHeld.value,
  )

  /** Nothing sounds, listens or writes any more. */
  function beforeLeavePage() {
    // Shuts the gate first, so an answer handed over from now on is ignored.
    submitting.value = true
    footer.value?.closeRecording()
    limit.clear()
    stream?.abort()
    voicePlayer.stop()
  }
  onBeforeUnmount(() => {
    // Must come before the abort: a close that is reported after it then no longer calls `done`,
    // which would start the next step on a page that is gone.
    isOpen = false
    stream?.abort()
    voicePlayer.stop()
  })

  async function start(role: Role) {
    roleInfo.value = role
    startFailed.value = false
    try {
      // No record and no failure means that the page was left meanwhile.
      if (!(await openRecord(role.id))) return
    } catch (failure) {
      startFailed.value = true
      void tellRefusal(failure)
      return
    }
    // Only now is there something to lose, so leaving has to ask from here on.
    ableToBack.value = false
    createChatQuestion()
  }

  /** Reads a text that is being written. `done` gets what comes with its end; nothing when it broke off. */
  function readStream(
    open: typeof generateUtterance,
    params: object,
    write: (delta: string) => void,
    done: (last?: TextPiece) => void,
  ) {
    // Stays undefined unless a finishing piece arrives; that is how `done` tells a complete text
    // from a broken one.
    let last: TextPiece | undefined
    stream = open({
      params,
      onMessage({ code, data }) {
        if (Number(code) !== 200 || !data) return
        if (data.delta) write(data.delta)
        // A piece may carry text and the end at once, so both are looked at.
        if (data.finished) last = data
        scorllToBottom()
      },
      onErrorOrClose: () => {
        if (isOpen) done(last)
      },
    })
  }

  function createChatQuestion() {
    // Read before the push, since `currentQuestion` is the new turn afterwards.
    const lastAnswerId = currentQuestion.value?.answer?.answerId
    dialogueList.value.push(
      talkItem(dialogueList.value.length, {
        roleInfo: roleInfo.value!,
        taskId,
        recordId: recordId.value,
        lastAnswerId,
      }),
    )
    speak()
  }

  // Always works on the last turn and empties its text first, so it can be called again after a
  // failure without doubling words.
  function speak() {
    const item = currentQuestion.value!
    const { question } = item
    Object.assign(question, { content: '', loading: true, failed: false })
    scorllToBottom()
    readStream(
      generateUtterance,
      { recordId: recordId.value, taskId, roleId: item.roleInfo.id, lastAnswerId: item.lastAnswerId },
      delta => {
        question.content += delta
      },
      last => {
        question.loading = false
        // The gate stays shut and no clock starts; the turn waits for another `speak`.
        if (!last) return void (question.failed = true)
        const { id = '', fileId, duration = 0, isEnd } = last
        // The turn needs this id before it can be answered: the submission sends it, and the
        // comment finds its turn by it.
        item.id = question.id = id
        Object.assign(question, { fileId, duration })
        if (fileId) void voicePlayer.play(question)
        // The closing words may still sound, but they take no answer.
        if (isEnd) return taskEnd()
        answerTime = performance.now()
        submitting.value = false
        limit.start(detail.value?.limitTime)
      },
    )
  }

  function taskEnd() {
    limit.clear()
    // Shuts the gate, lets the page be left without asking, and offers the result.
    submitting.value = ableToBack.value = showResultVisible.value = true
    void submitEnd()
    scorllToBottom()
  }

  const { submit, settled } = useAnswerSubmission<TalkAnswer>({
    send: ({ questionId, content, duration, useTime }) =>
      submitQuestion({
        recordId: recordId.value,
        taskId,
        questionId,
        answer: content,
        duration,
        useTime,
        roleId: roleInfo.value!.id,
      }),
    // The only way on from an answer: a submission that isn't accepted brings neither comment nor
    // next turn.
    async accepted(answer) {
      await nextTick()
      createChatEvaluate(answer)
    },
    takenOver() {
      beforeLeavePage()
      void occupationExit()
    },
    askRetry: () => askAgain('jux.527641982949003264', { cancel: true }),
  })

  function submitAnswer({ useTime, ...spoken }: RecordedAnswer) {
    const item = currentQuestion.value
    if (submitting.value || !item) return
    // Shut before anything is sent, so a second tap can't submit the same turn twice.
    submitting.value = true
    limit.clear()
    // Without a time from the footer, it is counted from the end of the utterance's stream: 12,700
    // ms give 12 seconds.
    item.answer = {
      ...answerRecord(spoken),
      questionId: item.id,
      useTime: useTime ?? Math.floor((performance.now() - answerTime) / 1000),
    }
    scorllToBottom()
    // Read back from the turn, not from the literal above, so that the submission writes to the
    // reactive object that the page shows.
    void submit(item.answer)
  }

  /** Without a comment the talk goes on all the same. */
  function createChatEvaluate({ answerId, questionId }: TalkAnswer) {
    // Looked up by question, as the answer carries no link to its turn.
    const item = dialogueList.value.find(({ id }) => id === questionId)!
    let content = ''
    readStream(
      generateEvaluate,
      { recordId: recordId.value, answerId },
      delta => {
        content += delta
      },
      last => {
        // The comment is gathered aside and appears in one go, once its score is known.
        if (last?.score)
          item.evaluate = { score: last.score, fileId: last.fileId, duration: last.duration, content, playing: false }
        createChatQuestion()
      },
    )
  }

  return {
    detail,
    roleInfo,
    dialogueList,
    currentQuestion,
    wsData,
    submitting,
    recording,
    remainTime: limit.remainTime,
    startFailed,
    showResultVisible,
    start,
    speak,
    submitAnswer,
    trySubmit: submit,
    toResult,
    setRecording: (on: boolean) => {
      recording.value = on
    },
    hold: (on: boolean) => {
      isHeld.value = on
    },
  }
}
