/*
 * Runs a spoken practice from loading the scene to showing its result. initChat opens the record
 * and the voice session, then turns alternate: a question heard to its end leads to
 * openMsgGeneratEnd, which lets the trainee speak, and createAnswer files what was said, whose
 * acceptance asks for the next question. One entry holds an answer and the question that follows
 * it. The flags ableToBack, submitting and isTimeUp decide at each step whether the practice may
 * go on.
 */
import { computed, onBeforeUnmount, ref, shallowRef, watch } from 'vue'
import '@/locales/sparring'
import { voiceServices } from '@/api/assistant'
import type { VoiceWssData } from '@/apis/assistant'
import { getSparringScene, openTraineeRecordV2, type SparringScene } from '@/apis/sparring'
import { loadDialog } from '@/commons/screen/confirmBox'
import { failureText, toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useHeldClock } from '@/composables/useHeldClock'
import { openVoiceSession } from '@/composables/voice/session'
import type { SpokenAnswer } from '@/composables/voice/useAnswerRecording'
import { endRuleOf, setSparringInfo } from '../scene'
import {
  dialogEntry,
  historyOf,
  roundsOf,
  sparringAnswer,
  type DialogEntry,
  type Entry,
  type HelpEntry,
} from './entries'
import { useAnswers, type RequestParams } from './useAnswers'
import { usePracticeEnd } from './usePracticeEnd'
import { useTurns } from './useTurns'

interface Page {
  sceneId: string
  sparringId: string
  /** Ends a recording without an answer. */
  closeRecording: () => void
  /** Sends what was said to its end, and settles when it is filed. Nothing where there is nothing. */
  finishRecording: () => Promise<void> | undefined
  /** Whether the coach was being asked. */
  closeCoach: () => boolean
  closePrologue: () => void
  showResult: () => void
  scorllToBottom: () => void
}

const soon = 10

/** A spoken role-play: partner and trainee take turns until the goal, the rounds or the time are reached. */
export function useSparring({
  sceneId,
  sparringId,
  closeRecording,
  finishRecording,
  closeCoach,
  closePrologue,
  showResult,
  scorllToBottom,
}: Page) {
  const detail = shallowRef<SparringScene>()
  const requestParams = shallowRef<RequestParams>()
  const websocketData = shallowRef<VoiceWssData>()
  const dialogueList = ref<Entry[]>([])
  /** The trainee may not answer. */
  const submitting = ref(true)
  /** Why the practice hasn't begun. */
  const trouble = ref('')
  /** The trainee asks the coach. */
  const isHelpOpen = ref(false)
  /** What was said is being understood. */
  const isFinishing = ref(false)
  const isPrologueOver = ref(false)
  let answerTime = 0
  // Goes false on unmount; initChat and taskEnd look at it after their waits, so that they don't
  // carry on for a page that is gone.
  let isOpen = true
  let isTimeUp = false
  let submission: Promise<void> | undefined

  const recordId = computed(() => requestParams.value?.sparringOpenTraineeRecordDto.id ?? '')
  const info = computed(() => (detail.value ? setSparringInfo(detail.value, sparringId) : {}))
  const rounds = computed(() => roundsOf(dialogueList.value))
  // Counts only answers that have an id, not those still on their way.
  const answered = () => rounds.value.filter(({ answer }) => answer?.answerId).length

  const { submit, settled } = useAnswers({
    requestParams: () => requestParams.value!,
    accepted(answer) {
      // Matched by identity, so createAnswer must submit the very object that the entry hands out.
      // Once the practice has ended or its time is up, an accepted answer brings no further
      // question.
      const entry = rounds.value.find(round => round.answer === answer)
      if (entry && !ableToBack.value && !isTimeUp) void turns.createQuestion(entry)
    },
    takenOver: () => {
      void occupationExit()
    },
    askRetry: () => askAgain('jux.527641982949003264', true),
  })

  const { ableToBack, learning, inLearning, askAgain, sumbitTast, forceEnd, occupationExit, back } = usePracticeEnd({
    sceneId,
    recordId: () => recordId.value,
    stopAll,
    closeFirst: closeCoach,
    hasAnswers: () => rounds.value.some(({ answer }) => answer),
    settled: () => settled(),
  })

  const limit = useHeldClock(
    async () => {
      // Set before the waits below, so an answer accepted meanwhile starts no new turn.
      isTimeUp = true
      // What was said in time still counts, however slowly it is understood and taken.
      await finishRecording()
      // Read only after the recording is finished, since that may file one more answer through
      // createAnswer and replace the promise.
      await submission
      void forceEnd('jux.527642284368465920')
    },
    () => learning.value,
  )
  const silence = useHeldClock(
    async () => {
      // A recording that yields an answer adds a round: from 3 to 4 the practice goes on, still 3
      // ends it.
      const filed = rounds.value.length
      await finishRecording()
      if (rounds.value.length === filed) void forceEnd('jux.584517389077581824')
    },
    () => learning.value || isHelpOpen.value || isFinishing.value,
  )
  // Warns only when counting down onto 10, as from 11. A clock that starts at 10 from 0 gives no
  // warning.
  watch(silence.remainTime, (now, before) => {
    if (now === soon && before > soon) toast($t('jux.584517094561943552'), 'middle')
  })

  const turns = useTurns({
    recordId: () => recordId.value,
    scroll: scorllToBottom,
    ended: entry => {
      void openMsgGeneratEnd(entry)
    },
  })

  function stopAll() {
    limit.clear()
    silence.clear()
    // Shut before the recording closes, so that createAnswer drops anything still handed to it.
    submitting.value = true
    closeRecording()
    closeCoach()
    turns.silence()
  }

  // Can be called again after a failure: the reason stands in `trouble`, and ableToBack is still
  // true, so leaving asks nothing.
  async function initChat() {
    trouble.value = ''
    try {
      const scene = (detail.value = await getSparringScene(sceneId))
      if (!isOpen) return
      const { projectId, abilityId } = scene
      const record = await openTraineeRecordV2({ projectId, abilityId, sceneId, manId: sparringId })
      if (!isOpen) return
      requestParams.value = { sparringOpenSceneDto: scene, sparringOpenTraineeRecordDto: record }
      websocketData.value = await openVoiceSession(
        { businessType: 901, businessId: record.id, serviceType: voiceServices.sparring },
        () => isOpen,
      )
      if (!isOpen) return
    } catch (failure) {
      trouble.value = failureText(failure, $t('sparringStrings.openFailed'))
      return
    }
    // Must come before startChat, because openMsgGeneratEnd returns at once while ableToBack is
    // true.
    ableToBack.value = false
    startChat()
  }

  // Where the trainee speaks first, the turn waits for the prologue to be read; if that is still
  // to come, prologueViewEnd opens it.
  function startChat() {
    if (detail.value?.firstSpeaker) {
      const entry = createDialogItem()
      void turns.createQuestion(entry)
    } else if (isPrologueOver.value) void openMsgGeneratEnd()
  }

  function createDialogItem(): DialogEntry {
    dialogueList.value.push(dialogEntry(dialogueList.value.length > 0))
    // Read back from the list instead of returning the pushed object, as changes to the raw object
    // would not reach the view.
    return rounds.value[rounds.value.length - 1]
  }

  /** The trainee's turn, unless it was the end. */
  async function openMsgGeneratEnd(entry?: DialogEntry) {
    if (ableToBack.value || isTimeUp) return
    // True at the trainee's first turn: one round exists if the partner began, none otherwise.
    // Only then does the time limit start, so loading and the opening question don't use it up.
    if (rounds.value.length === Number(Boolean(detail.value?.firstSpeaker))) {
      limit.start(detail.value?.timeLimit)
      closePrologue()
    }
    const { dialogRoundsLimit = 0, timeoutEndedFlag, timeoutEnded } = endRuleOf(detail.value!)
    // A limit of 0 means no limit. With 5, the reply to the fifth accepted answer is still heard,
    // and then the practice ends.
    if (entry?.question?.isEnd || (dialogRoundsLimit > 0 && answered() >= dialogRoundsLimit)) return taskEnd()
    submitting.value = false
    answerTime = performance.now()
    if (Number(timeoutEndedFlag)) silence.start(timeoutEnded)
  }

  async function taskEnd() {
    stopAll()
    // If the trainee gives up on submitting, answering stays shut and leaving still asks.
    if (!(await sumbitTast()) || !isOpen) return
    ableToBack.value = true
    // This doesn't let answers in again: createAnswer also refuses while ableToBack is true.
    submitting.value = false
    showResult()
    scorllToBottom()
  }

  function createAnswer(spoken: SpokenAnswer) {
    if (ableToBack.value || submitting.value) return
    silence.clear()
    submitting.value = true
    // Question and history are read before the new entry is added, which would otherwise be the
    // last one and has no question yet.
    const questionId = rounds.value[rounds.value.length - 1]?.question?.questionId ?? ''
    const hisrotyDialog = historyOf(rounds.value)
    const help = [...dialogueList.value].reverse().find((entry): entry is HelpEntry => entry.type === 'CoachHelp')
    const entry = createDialogItem()
    // The new answer isn't counted yet, hence the 1 added: after two accepted answers this is
    // number 3.
    Object.assign(entry, {
      hisrotyDialog,
      latelyHelpDialog: help ? JSON.stringify(historyOf(help.dialogueList)) : '',
      answer: sparringAnswer(spoken, { questionId, answerTime, dialogCount: answered() + 1 }),
    })
    scorllToBottom()
    submission = submit(entry.answer!)
  }

  /** The task has been read. Who speaks first begins now. */
  function prologueViewEnd() {
    isPrologueOver.value = true
    // Opens the first turn only if everything is loaded and nothing has begun. When the prologue
    // ends during loading, startChat opens it instead.
    if (
      !detail.value?.firstSpeaker &&
      requestParams.value &&
      websocketData.value &&
      !dialogueList.value.length &&
      submitting.value
    )
      void openMsgGeneratEnd()
  }

  onBeforeUnmount(() => {
    isOpen = false
    turns.silence()
  })
  void initChat()
  // Questions must be there when the network isn’t.
  loadDialog().catch(() => {})

  return {
    detail,
    requestParams,
    websocketData,
    recordId,
    info,
    dialogueList,
    submitting,
    trouble,
    ableToBack,
    learning,
    isHelpOpen,
    isFinishing,
    remainTime: limit.remainTime,
    silenceLeft: silence.remainTime,
    initChat,
    inLearning,
    createAnswer,
    trySubmit: submit,
    tryUtter: turns.utter,
    prologueViewEnd,
    occupationExit,
    askAgain,
    back,
  }
}
