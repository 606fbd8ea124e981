import { computed, ref, shallowReactive, shallowRef } from 'vue'
import type { CoachQuestion, RecordInfo } from '@/apis/coach'
import { isKnown, openQuestion } from '../question/answers'
import { soundRows } from '@packages/utils/rows'

export interface RunSource {
  /** The record of a run: a new one without an id. */
  getRecord: (recordId: string) => Promise<RecordInfo>
  getQuestions: (record: RecordInfo, sequences: number[]) => Promise<CoachQuestion[] | undefined>
}

const batch = 10

/** A run through questions, which come in batches as one moves on. `refuses` has a word of its own for some failures. */
export function useRun({ getRecord, getQuestions }: RunSource, refuses: (failure: unknown) => boolean) {
  const record = shallowRef<RecordInfo>()
  const questions = shallowReactive<CoachQuestion[]>([])
  const questionIndex = ref(0)
  const recordCount = ref(0)
  /** For `StatusComponents`, while there is no question to show. */
  const status = ref('loadingDetail')
  /** Only the latest load counts: of a slow one that was tried again, and of a former run. */
  let latest = 0

  const current = computed<CoachQuestion | undefined>(() => questions[questionIndex.value])
  const count = (isRight: number) =>
    questions.filter(question => question.isSubmit && question.isRight === isRight).length
  const rightNum = computed(() => count(1))
  const wrongNum = computed(() => count(0))
  const noAnswerNum = computed(() => recordCount.value - questions.filter(({ isSubmit }) => isSubmit).length)

  async function load() {
    const own = ++latest
    status.value = 'loadingDetail'
    try {
      let info = record.value
      // Some records hand their questions out by and by.
      if (!info?.unansweredQuestionSequence?.length) {
        info = await getRecord(info?.recordId ?? '')
        if (own !== latest) return
        if (!record.value)
          recordCount.value = info.unansweredQuestionNum ?? info.unansweredQuestionSequence?.length ?? 0
        record.value = info
      }
      const open = info.unansweredQuestionSequence ?? []
      const wanted = open.slice(0, batch)
      const fetched = wanted.length ? soundRows(await getQuestions(info, wanted)) : []
      if (own !== latest) return
      // Open questions stay in the record until they have come.
      record.value = { ...info, unansweredQuestionSequence: open.slice(wanted.length) }
      questions.push(...fetched.filter(isKnown).map(openQuestion))
      if (!current.value && open.length > wanted.length) return void (await load())
      // What the server no longer has can't be waited for.
      if (!current.value) {
        recordCount.value = questions.length
        questionIndex.value = Math.max(0, questions.length - 1)
      }
      status.value = questions.length ? '' : 'notDatas'
    } catch (failure) {
      if (own !== latest) return
      status.value = 'loadError'
      refuses(failure)
    }
  }

  function start() {
    record.value = undefined
    questions.length = questionIndex.value = recordCount.value = 0
    void load()
  }

  return {
    record,
    questions,
    questionIndex,
    recordCount,
    status,
    current,
    rightNum,
    wrongNum,
    noAnswerNum,
    load,
    start,
    isLast: computed(() => questionIndex.value >= recordCount.value - 1),
    /** The next question waits for its batch. */
    moveOn() {
      questionIndex.value++
      if (!current.value) void load()
    },
  }
}
