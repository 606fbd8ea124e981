/*
 * Keeps a growing list of wrongly answered questions and the state of answering them. `init` runs
 * at once and fetches until there is a question to show; `submit` sends the current answer and
 * `accept` settles it, which `nextQuestion` requires before it moves on. `loading` is shared by
 * submitting and moving on, so the two exclude each other. When an answer's result is late,
 * `isTimedOut` is set and `submit(true)` asks for the result without sending the answer again.
 */
import { computed, ref, shallowReactive } from 'vue'
import { coachWrongRecord, getCoachInfo, getWrongEnter, submitWrong, type WrongResult } from '@/apis/coach'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { validators } from '@/commons/utils/validators'
import { soundRows } from '@packages/utils/rows'
import { answerText, essay, isKnown, settle, sortAttr } from './question/answers'
import { tellNotTaken } from './submitting'
import { wrongQuestion, type WrongQuestion } from './wrongQuestion'

/** Practises the wrong answers of a project once more. The server hands them out one by one. */
export function useWrongPractise(projectId: string, projectName: string, refuses: (failure: unknown) => boolean) {
  const questionList = shallowReactive<WrongQuestion[]>([])
  const questionIndex = ref(0)
  /** 0 as long as nobody has said how many there are. */
  const totalCount = ref(0)
  const status = ref('loadingDetail')
  const loading = ref(false)
  /** The answer is with the server, and the AI takes its time. */
  const isTimedOut = ref(false)
  const isOver = ref(false)
  let practiceRecordId: string | undefined
  let isFirst = true

  const current = computed<WrongQuestion | undefined>(() => questionList[questionIndex.value])
  const count = (isRight: number) =>
    questionList.filter(question => question.isSubmit && question.isRight === isRight).length
  const isLast = computed(() => totalCount.value > 0 && questionIndex.value >= totalCount.value - 1)

  async function fetchNext() {
    const answer = await getWrongEnter({ projectId, projectName, preCharged: isFirst })
    // The count is taken from the first answer, else from the project's `errorCount`. If that
    // request fails too, it stays 0, which `isLast` and `hasMore` treat as unknown.
    if (isFirst)
      totalCount.value =
        answer.recordCount ?? (await getCoachInfo({ projectId }).catch(() => undefined))?.errorCount ?? 0
    isFirst = false
    practiceRecordId = answer.practiceRecordId ?? practiceRecordId
    const entries = soundRows(answer.items)
    // An entry that was handed out before is dropped by its `wrongId`, so fetching ahead can't
    // show a question twice.
    const known = new Set(questionList.map(({ wrongId }) => wrongId))
    questionList.push(
      ...entries
        .filter(({ id, questionCopy }) => !known.has(id) && questionCopy && isKnown(questionCopy))
        .map(wrongQuestion),
    )
    // Behind the last one there is nothing to wait for.
    if (!entries.length || (totalCount.value && totalCount.value < questionList.length))
      totalCount.value = questionList.length
    // Tells whether the server handed out anything, not whether the list grew: entries of an
    // unknown type are skipped, and the callers' loops then go on to the next.
    return entries.length > 0
  }

  let latest = 0
  async function init() {
    // An `init` that a later one has overtaken neither sets the status nor reports its failure.
    const own = ++latest
    status.value = 'loadingDetail'
    isFirst = true
    try {
      while (!questionList.length && (await fetchNext()));
      if (own === latest) status.value = questionList.length ? '' : 'notDatas'
    } catch (failure) {
      if (own !== latest) return
      status.value = 'loadError'
      refuses(failure)
    }
  }
  void init()

  async function nextQuestion() {
    if (loading.value || isLast.value || !current.value?.isSubmit) return
    loading.value = true
    const wanted = questionIndex.value + 1
    try {
      // The next one is fetched ahead; one that can't be shown is followed by another.
      const hasMore = () => !totalCount.value || questionList.length < totalCount.value
      // With 5 questions loaded, this fetches from index 3 on, while one more is still in hand.
      if (questionIndex.value >= questionList.length - 2 && hasMore()) await fetchNext()
      // Runs only if the wanted question is still missing, and stops at the known total or when
      // the server hands out nothing more.
      while (questionList.length <= wanted && hasMore() && (await fetchNext()));
      if (questionList[wanted]) questionIndex.value = wanted
      else isOver.value = true
    } catch (failure) {
      // A failed fetch ahead goes unnoticed if the wanted question was already there.
      if (questionList[wanted]) questionIndex.value = wanted
      else if (!refuses(failure)) toastError(failure)
    } finally {
      loading.value = false
    }
  }

  function accept(question: WrongQuestion, { isPass, aiParsing, parsing, attrs }: WrongResult) {
    // An essay takes its verdict from `isPass`, since `calcIsCorrect` can only answer 2 for it.
    // The other types are calculated from the options, preferably those that came with the result.
    settle(question, {
      parsing,
      aiParsingText: aiParsing,
      attrs: attrs?.length ? sortAttr(question.type, attrs) : question.attrs,
      ...(question.type === essay && { isRight: isPass ? 1 : 0 }),
    })
    question.loading = isTimedOut.value = false
  }
  const timeOut = () => {
    isTimedOut.value = true
  }

  /** Nobody answered: the server is asked whether it has the answer. */
  async function wasTaken(question: WrongQuestion) {
    // A failed or empty reply counts as not taken, and `submit` then reports the original failure.
    const result = await coachWrongRecord({ questionCopyId: question.id, projectId }).catch(() => undefined)
    if (!result) return false
    // An essay without `aiParsing` has arrived but isn't judged yet, so it goes on waiting.
    if (result.aiParsing || question.type !== essay) accept(question, result)
    else timeOut()
    return true
  }

  /** `isRetry`: the answer was sent, and only what came of it is missing. */
  async function submit(isRetry = false) {
    const question = current.value
    const answer = answerText(question?.answer)
    // After a timeout `question.loading` stays true, so a plain submit is turned away here and
    // only a retry gets through.
    if (!question || question.isSubmit || !answer || loading.value || (question.loading && !isRetry)) return
    if (!validators.checkEmoji.fn(answer)) return toast(validators.checkEmoji.message)
    question.loading = loading.value = true
    try {
      if (!isRetry)
        return accept(
          question,
          await submitWrong({
            id: question.wrongId,
            questionId: question.id,
            answer,
            projectId,
            type: question.type,
            oriQuestionId: question.questionId,
            practiceRecordId,
          }),
        )
      const result = await coachWrongRecord({ questionCopyId: question.id, projectId })
      if (!result?.aiParsing) return timeOut()
      accept(question, result)
    } catch (failure) {
      const { status: code } = failure as { status?: number }
      // A 504, or a retry that got no status at all, leaves the answer waiting; this comes before
      // the check below, which is for a first sending without a status.
      if (code === 504 || (isRetry && !code)) return timeOut()
      if (!code && (await wasTaken(question))) return
      question.loading = isTimedOut.value = false
      if (isRetry && code === 404) toast($t('coachStrings.notArrived'))
      else if (!refuses(failure)) tellNotTaken(failure)
    } finally {
      loading.value = false
    }
  }

  return {
    questionList,
    questionIndex,
    totalCount,
    status,
    loading,
    isTimedOut,
    isOver,
    current,
    isLast,
    init,
    nextQuestion,
    submit,
    rightNum: computed(() => count(1)),
    wrongNum: computed(() => count(0)),
    answerEnd: () => {
      isOver.value = true
    },
  }
}
