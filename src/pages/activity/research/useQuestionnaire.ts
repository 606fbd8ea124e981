/*
 * Loads questionnaires and keeps the answers given in them, one list of questions per lecturer in
 * `tempChache`. `init` sets `opened`, which the addresses, the mode and the records to be sent all
 * read, so the other calls build on it. `getPaperByLecturerId` then moves between lecturers and
 * loads only papers that aren't kept yet. `latest` numbers the requests: a switch, a newer load or
 * `stop` raises it, and an answer that comes back with an older number is dropped.
 */
import { computed, reactive, ref, shallowRef } from 'vue'
import { activityAPI } from '@/api/activity'
import { getEvaluationAccess, type Questionnaire } from '@/apis/research'
import { withQuery } from '@/commons/network/url'
import { endLoader, showLoader } from '@/commons/screen/behindLoader'
import { store } from '@/store'
import {
  builderParams,
  getSubNum,
  isTran,
  recordsIn,
  resetData,
  type PageQuestion,
  type ResearchMode,
  type SentAnswer,
} from './questions'

/** `paperId`: the questionnaire, also where the page shows a record of it. */
export interface Opened {
  id: string
  paperId: string
  mode: ResearchMode
  businessId: string
  batch: boolean
}

const { res, tran } = activityAPI

/** The paper on show and its answers; when lecturers are rated one after the other, a paper for each of them. */
export function useQuestionnaire() {
  const opened = shallowRef<Opened>({ id: '', paperId: '', mode: 'detail', businessId: '', batch: false })
  const questionnaire = shallowRef<Questionnaire>()
  /** Questions with their answers, by lecturer; "" when there are none. */
  const tempChache = reactive<Record<string, PageQuestion[]>>({})
  const lecturerId = ref('')
  const questions = computed(() => tempChache[lecturerId.value] ?? [])
  const lecturers = computed(() => (opened.value.batch ? store.getters.gettersClassLectures : []))
  const researchType = computed(() => questionnaire.value?.type ?? 1)
  let latest = 0

  // In a batch the address depends on `lecturerId`, which therefore has to be set before loading.
  // A record is looked up per lecturer there, with the opened `id` as fallback.
  function addressFor({ id, mode, businessId, batch }: Opened) {
    const business = batch ? lecturerId.value : businessId
    switch (mode) {
      case 'tranDetail':
        return withQuery(tran.researchDetail, { researchQuestionaryId: id, classId: business })
      case 'tranView':
        return withQuery(tran.researchView, { researchRecordId: id, classId: business })
      case 'answer':
        return withQuery(res.detail, {
          researchRecordId: (batch && mapBusinessIdToResearchRecordId(lecturerId.value)) || id,
        })
      default:
        // A `businessId` of '0' means there is none, just as an empty one does, and is left out.
        return withQuery(res.researchDetail, {
          researchQuestionaryId: id,
          ...(business && business !== '0' && { businessId: business }),
        })
    }
  }

  /** False when another paper has been asked for meanwhile. */
  async function getResearch() {
    const request = ++latest
    const wanted = lecturerId.value
    const hideLoader = showLoader()
    try {
      const {
        body: { researchQuestionary },
      } = await store.dispatch('getResearchListAction', addressFor(opened.value))
      // Say lecturer A loads as request 1. A switch to B raises `latest` to 2 and its load to 3,
      // so A's answer finds 1 !== 3 and changes nothing; A is fetched again when next opened.
      if (request !== latest) return false
      const { mode } = opened.value
      // Rule 1 keeps class evaluations from getting a tab for each question. `recordsIn` turns an
      // empty list into undefined, without which `resetData` would take the paper for a record and
      // skip the blank answers.
      questionnaire.value = {
        ...researchQuestionary,
        ...(isTran(mode) && { answerPaperRule: 1 }),
        researchAnswerRecordMaps: recordsIn(researchQuestionary, mode),
      }
      tempChache[wanted] = resetData(questionnaire.value, mode)
      return true
    } catch (failure) {
      // A failure of an overtaken request concerns nobody any more and is not thrown.
      if (request !== latest) return false
      throw failure
    } finally {
      hideLoader()
    }
  }

  /** A paper that was opened before keeps its answers. */
  async function getPaperByLecturerId(id: string) {
    // Raised even when the paper is kept already; otherwise a load still under way could replace
    // `questionnaire` after the switch.
    latest++
    endLoader()
    const former = lecturerId.value
    lecturerId.value = id
    if (tempChache[id]) return true
    try {
      return await getResearch()
    } catch (failure) {
      // Without this the page would stay on a lecturer who has no questions. Only the latest
      // request throws, so a newer choice is not undone here.
      lecturerId.value = former
      throw failure
    }
  }

  async function init(target: Opened) {
    opened.value = target
    questionnaire.value = undefined
    // The keys are deleted one by one because callers hold this same reactive object.
    for (const key of Object.keys(tempChache)) delete tempChache[key]
    lecturerId.value = ''
    if (!target.batch) return getResearch()
    // After a reload of the page the store has forgotten whom it is about; after a step forward it may know others.
    const { batch, id } = store.getters.gettersResearchData
    if (batch !== 1 || id !== target.paperId)
      await store.dispatch('openResearchBatch', {
        id: target.paperId,
        access: await getEvaluationAccess(target.paperId, target.businessId),
      })
    // Has to follow the dispatch, as `lecturers` reads from the store. An empty list leaves the
    // key ''.
    lecturerId.value = lecturers.value[0]?.id ?? ''
    return getResearch()
  }

  const mapBusinessIdToResearchRecordId = (id: string) =>
    store.getters.gettersResearchData.researchRecords?.find(({ businessId }) => businessId === id)?.id

  const recordsOf = (id: string): SentAnswer[] =>
    (tempChache[id] ?? []).flatMap(question =>
      builderParams(
        question,
        researchType.value,
        opened.value.mode,
        id ? mapBusinessIdToResearchRecordId(id) : undefined,
      ),
    )

  // Covers opened papers only; a lecturer whose paper was never opened adds no records and shows
  // up in `getbatchUnAnswer` instead.
  const allRecords = () => Object.keys(tempChache).flatMap(recordsOf)

  /** Lecturers whose paper was never opened, or lacks an answer. */
  const getbatchUnAnswer = () => lecturers.value.filter(({ id }) => !tempChache[id] || getSubNum(recordsOf(id))).length

  /** What was answered, by question. */
  const answers = () =>
    Object.fromEntries(
      Object.entries(tempChache).flatMap(([lecturer, list]) =>
        list.map(
          ({ id, answer, remark, isShowAre, radioText, subs }) =>
            [
              `${lecturer}/${id}`,
              { answer, remark, isShowAre, radioText, subs: subs?.map(({ choose, score }) => ({ choose, score })) },
            ] as const,
        ),
      ),
    )
  // Works on papers that are loaded already: questions are matched by lecturer and id, rows by
  // their position. A question without an earlier answer keeps what it has.
  function putAnswers(before: Partial<ReturnType<typeof answers>>) {
    for (const [lecturer, list] of Object.entries(tempChache))
      for (const question of list) {
        const { subs, ...answer } = before[`${lecturer}/${question.id}`] ?? {}
        Object.assign(question, answer)
        subs?.forEach((row, index) => {
          Object.assign(question.subs?.[index] ?? {}, row)
        })
      }
  }

  return {
    answers,
    putAnswers,
    opened,
    questionnaire,
    questions,
    tempChache,
    lecturerId,
    lecturers,
    researchType,
    init,
    getPaperByLecturerId,
    allRecords,
    getbatchUnAnswer,
    // A load still under way then returns false and leaves the paper as it is.
    stop: () => {
      latest++
      endLoader()
    },
  }
}
