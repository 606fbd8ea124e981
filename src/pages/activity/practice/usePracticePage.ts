/*
 * Runs the practice page in two modes, chosen by the route's `type`: answering an attempt taken
 * from the store, or looking through the review kept in tab storage. Questions are loaded during
 * setup, and the slides are started once the page is mounted. Choices are held by position in
 * `userSelect` until they are judged, which writes the outcome into the question itself.
 * Submitting judges what is still open, sends the records, keeps the result for the next page and
 * then replaces the route. Timer, listeners and slides are released before unmounting.
 */
import { computed, nextTick, onBeforeUnmount, onMounted, reactive, ref, shallowReactive, shallowRef } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import type { PracticeAttempt, PracticeQuestion } from '@/apis/practice'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { toast } from '@/commons/screen/toast'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { getTimeMM, NSTimer, type ClockTime } from '@/commons/utils/time'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { useStillHere } from '@/composables/useStillHere'
import { store } from '@/store'
import { isAnswering } from './entrance'
import { answerRecords, countAnswers, isAnswered, judge, orderQuestionAttrItem, type Selection } from './judging'
import { keepResult, onlyWrongKind, readReview, reviewKey } from './records'
import { endSwiper, gotoSliderItem, gotoSliderNext, swiperInit } from './slides'

const containerId = 'practiceBox'

/** One attempt, or the review of the last one. The phone and the computer draw it each in their way. */
export function usePracticePage(isPc: boolean) {
  const route = useRoute()
  const router = useRouter()
  // Taken at setup, so that after the submission it can tell whether the user is still on this
  // page.
  const here = useStillHere().hereNow()
  const { from, id: practiceId, type } = route.params as Record<string, string>
  const answering = isAnswering(type)
  const suffix = isPc ? '-pc' : ''
  const isOwn = route.query.isOwn ? { isOwn: '1' } : {}

  const practiceName = ref('')
  // The list is shallow and each question in it is shallowly reactive. That is enough because
  // judging assigns a new options array instead of changing single options.
  const questionsList = shallowRef<PracticeQuestion[]>([])
  const userSelect = reactive<Record<number, Selection | undefined>>({})
  const swiperItemIndex = ref(0)
  const totalTime = shallowRef<ClockTime>({ hour: 0, minute: 0, second: 0 })
  const sheetOpen = ref(false)
  /** Slides are drawn when they come near. */
  const drawn = reactive(new Set<number>())
  // Stays undefined in a review or when the store holds no attempt; `submitData` then does
  // nothing.
  let attempt: Omit<PracticeAttempt, 'paper'> | undefined

  // The review is written and read under this id, so both must find the same one. A review has no
  // attempt to fall back on.
  const userId = () =>
    (isPc ? storage.json<{ id?: string }>('user')?.id : undefined) ??
    rootVm.global.currentUser?.id ??
    attempt?.memberId ??
    ''
  const review = answering ? undefined : readReview(practiceId, userId())
  // A review shows its stored counts, which cover the whole attempt even when only the wrong
  // questions are listed.
  const sheet = computed(() => review ?? countAnswers(questionsList.value))
  const current = computed<PracticeQuestion | undefined>(() => questionsList.value[swiperItemIndex.value])
  const isLast = computed(() => swiperItemIndex.value >= questionsList.value.length - 1)
  // Judging sets `isSelect`, so a question can't be confirmed twice.
  const canConfirm = computed(() => Boolean(userSelect[swiperItemIndex.value]?.val) && !current.value?.isSelect)

  function getExam() {
    const data = store.getters.gettersPracticeWriteData
    if (!data) return
    const { paper, ...header } = data
    attempt = header
    practiceName.value = header.practiceName
    // Works on copies, so answers and collecting don't alter the questions in the store.
    questionsList.value = orderQuestionAttrItem(paper?.practiceQuestions ?? []).map(question =>
      shallowReactive({ ...question }),
    )
  }

  function getViewData(onlyWrong: boolean) {
    if (!review) return
    practiceName.value = review.practiceName
    // Unanswered questions were stored as wrong ones, so they stay in the list when only wrong
    // ones are wanted.
    questionsList.value = review.paper.practiceQuestions
      .filter(({ isWrong }) => !onlyWrong || isWrong)
      .map(question => shallowReactive({ ...question, isConfirm: 1 as const }))
  }

  // Must come before the first `showSlide`, which looks into the list to see which slides exist.
  if (answering) getExam()
  else getViewData(type === onlyWrongKind)

  function showSlide(active: number) {
    swiperItemIndex.value = active
    // Neighbours are drawn ahead so that a swipe doesn't meet an empty slide. At the start these
    // are 0 and 1; what was drawn once stays in the set.
    for (const index of [active - 1, active, active + 1]) if (questionsList.value[index]) drawn.add(index)
    store.commit('SET_AUDIO_PLAY_QUE_ID', '')
  }
  showSlide(0)

  // The id decides, not the position. `gotoSliderItem` reports to nobody, so the page's own state
  // is updated here.
  function gotoItem(_index: number, id: string) {
    sheetOpen.value = false
    gotoSliderItem({ id, containerId })
    showSlide(questionsList.value.findIndex(question => question.id === id))
  }
  const goOn = () => gotoSliderNext({ slideEndHandle: showSlide })

  /** Judges the chosen options. Who was wrong sees at once what is right. */
  function resetRes(question: PracticeQuestion, selection: Selection) {
    // `judge` returns true for a wrong answer; after a right one the explanation waits for
    // `showParsing`.
    if (judge(question, selection)) question.isConfirm = 1
  }
  function setResult() {
    const selection = userSelect[swiperItemIndex.value]
    if (current.value && selection?.val && !current.value.isSelect) resetRes(current.value, selection)
  }
  /** One option is an answer; several need a word that they are all. */
  function choose(selection: Selection) {
    // An emptied choice is removed, so the question counts as open again when leaving or
    // submitting.
    userSelect[selection.index] = selection.val ? selection : undefined
    if (selection.type !== 1) resetRes(questionsList.value[selection.index], selection)
  }
  const collect = () => {
    if (current.value) current.value.isFavorite = current.value.isFavorite ? 0 : 1
  }
  const showParsing = () => {
    if (current.value) current.value.isConfirm = 1
  }

  // A review is left without asking, an attempt only while nothing has been chosen or judged.
  const { show, leaveFreely } = useAskedLeave({
    mustAsk: () =>
      answering && questionsList.value.some((question, index) => isAnswered(question) || userSelect[index]?.val),
    question: () => ({
      message: $t('activityStrings.practice.leaveAsk'),
      confirmButtonText: $t('activityStrings.practice.leave'),
      cancelButtonText: $t('activityStrings.practice.stay'),
    }),
    // Closes an open sheet and reports whether there was one to close.
    closeFirst() {
      const wasOpen = sheetOpen.value
      sheetOpen.value = false
      return wasOpen
    },
  })

  const clock = NSTimer((_text, time) => {
    totalTime.value = time
  }, totalTime.value)
  // Time during which the page is hidden isn't to count towards the attempt.
  const followVisibility = () => (document.hidden ? clock.stop() : clock.start())
  const visibilitychangeInit = () => {
    clock.start()
    document.addEventListener('visibilitychange', followVisibility)
  }

  async function submitData() {
    if (!attempt || rootVm.loaded) return
    // Choices not yet confirmed count as answered, as they are judged below. With 10 questions, 6
    // judged and 1 only chosen, the user is told of 3.
    const unjudged = questionsList.value.filter(
      (question, index) => !isAnswered(question) && !userSelect[index]?.val,
    ).length
    const outcome = await show({
      message: unjudged
        ? $t('activityStrings.practice.submitAsk', { number: unjudged })
        : $t('activityStrings.practice.submitSure'),
      showCancelButton: true,
      confirmButtonText: $t('activityStrings.practice.submit'),
      cancelButtonText: $t('activityStrings.practice.stay'),
    })
    if (outcome !== 'confirm') return
    // Has to happen before the records are built: an unjudged choice has no `answer` and would be
    // left out or sent as empty.
    questionsList.value.forEach((question, index) => {
      const selection = userSelect[index]
      if (selection?.val && !question.isSelect) resetRes(question, selection)
    })
    const { hour, minute, second } = totalTime.value
    const submission = {
      practiceRecordId: attempt.id,
      practiceId: attempt.practiceId,
      time: isPc ? getTimeMM([hour, minute, second].join(':')) : '',
      answerRecords: JSON.stringify(answerRecords(questionsList.value)),
    }
    const hideLoader = showLoader()
    try {
      await store.dispatch(from === 'list' ? 'practiceSubmit' : 'practiceSubmitError', submission)
    } catch {
      // Ends here without keeping a result; answers and attempt remain, so the user can submit
      // again. The loader is hidden in either case.
      return toast($t('activityStrings.practice.submitFailed'))
    } finally {
      hideLoader()
    }
    await submitSuccess()
  }

  // Runs only after `submitData` has made sure of the attempt. Unanswered questions aren't in
  // `wrongNum` yet; `prepareResult` adds them.
  async function submitSuccess() {
    const { practiceId: id, memberId } = attempt!
    const { correctNum, wrongNum } = countAnswers(questionsList.value)
    // Kept before the check below, so the result exists even if the user has gone elsewhere
    // meanwhile.
    keepResult({
      questionsList: questionsList.value,
      correctNum,
      wrongNum,
      totalNum: questionsList.value.length,
      memberId,
      practiceId: id,
      practiceName: practiceName.value,
      reViewKey: reviewKey(id, userId()),
      totalTime: totalTime.value,
    })
    if (!here()) return
    // The answers are still there, so without this the change of route would count as leaving an
    // unfinished attempt.
    leaveFreely()
    await router.replace({ path: `/exam/practice/dashboard${suffix}/${from}/${id}/${memberId}`, query: isOwn })
  }

  onMounted(async () => {
    if (answering) visibilitychangeInit()
    // Waits for the slides to be rendered, since the swiper measures and moves real elements. The
    // clock is already running.
    await nextTick()
    const slider = document.getElementById(containerId)?.firstElementChild
    if (slider)
      swiperInit({
        slider: slider as HTMLElement,
        size: questionsList.value.length,
        containerId,
        slideEndHandle: showSlide,
      })
  })
  // In a review the clock and the listener were never started; undoing them regardless spares a
  // second check of the mode.
  onBeforeUnmount(() => {
    clock.stop()
    document.removeEventListener('visibilitychange', followVisibility)
    endSwiper()
    store.commit('SET_AUDIO_PLAY_QUE_ID', 'pause')
  })

  return {
    answering,
    containerId,
    practiceName,
    questionsList,
    userSelect,
    swiperItemIndex,
    totalTime,
    sheet,
    sheetOpen,
    drawn,
    current,
    isLast,
    canConfirm,
    isFromWrong: from === 'wrong',
    gotoItem,
    goOn,
    setResult,
    choose,
    collect,
    showParsing,
    submitData,
  }
}
