/*
 * Takes a filled-in paper from the checks to the end of the page. `submitForm` stops at the first
 * thing to be put right, asks about gaps and hands the records to `submitAsk`; an accepted paper
 * goes on to `finish`, a failed one to `refused`. `unsure` outlives a single try: it lets a later
 * refusal be recognised as the sign that an earlier try did arrive. `accepted` turns true only
 * when the server has the answers.
 */
import { ref } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { activityAPI } from '@/api/activity'
import { getEvaluationAccess, getResearchAccess } from '@/apis/research'
import { errorCodeOf, type Answer } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import type { StillHere } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { tabStorage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import type { useAskedLeave } from '@/composables/useAskedLeave'
import { store } from '@/store'
import { checkText } from './question'
import { checkMinChoiceNum, checkRequiredAnswer, getSubNum, isTran, type SentAnswer } from './questions'
import type { Opened, useQuestionnaire } from './useQuestionnaire'

interface Page {
  paper: ReturnType<typeof useQuestionnaire>
  leave: ReturnType<typeof useAskedLeave>
  /** Elsewhere than in the activity area the page always ends with a step back. */
  isActivityResearch: () => boolean
  showQuestion: (index: number) => unknown
  /** One page back, as long as this one is on show. */
  goBack: () => void
  here: StillHere
}

/** Checks the answers, sends them and ends the page once they are accepted. */
export function useSubmitForm({ paper, leave, isActivityResearch, showQuestion, goBack, here }: Page) {
  const { opened, questionnaire, questions, tempChache, lecturerId, researchType, allRecords, getbatchUnAnswer } = paper
  const route = useRoute()
  const router = useRouter()
  const accepted = ref(false)
  /** The paper that went off without an answer: the server may have it. */
  let unsure: Opened | undefined
  const exam = (key: string, params?: Record<string, string | number>) =>
    $t(`activityStrings.exam.${key}`, params) as string
  const res = (key: string, params?: Record<string, string | number>) => $t(`activityStrings.res.${key}`, params)

  /** True when something has to be put right first. */
  function checkAnswers() {
    // Looks at the paper on show only; gaps in the papers of other lecturers are counted in
    // `agreeToGaps`. Index 0 is a find, hence the comparison with 0.
    const required = checkRequiredAnswer(questions.value)
    if (required >= 0) {
      toast(res('researchRequired'))
      showQuestion(required)
      return true
    }
    // The paper on show comes first, so the user isn't moved to another lecturer while something
    // is wrong here.
    return [lecturerId.value, ...Object.keys(tempChache)].some(id => {
      const tooFew = checkMinChoiceNum(tempChache[id])
      if (tooFew < 0) return false
      // The switch comes before `showQuestion`, because the index belongs to this lecturer's list.
      lecturerId.value = id
      toast(res('maxChoiseTips'))
      showQuestion(tooFew)
      return true
    })
  }

  /** True when the paper goes out as it is. */
  async function agreeToGaps(records: SentAnswer[]) {
    const { batch, mode } = opened.value
    // A batch counts lecturers, other papers count questions. With three lecturers, one never
    // opened and one with a gap, the box says 2. Optional questions count as gaps too.
    const unanswered = batch ? getbatchUnAnswer() : getSubNum(records)
    if (!unanswered) return true
    const informs = batch || isTran(mode)
    const outcome = await leave.show({
      title: exam('point'),
      message: batch
        ? res('batchReqiTips', { 0: unanswered })
        : `${exam('yhas')}${exam('sub1', { 0: unanswered })},${res(informs ? 'mustAnswerAll' : 'submitUnanswered')}`,
      showCancelButton: !batch,
      cancelButtonText: exam('cancel'),
      confirmButtonText: informs ? exam('yesBtn') : res('submitAnyway'),
    })
    // For a batch or a class evaluation the box only informs, so even its confirm button doesn't
    // send. Only other papers may go out with gaps.
    return !informs && outcome === 'confirm'
  }

  async function submitForm() {
    if (checkAnswers()) return
    const records = allRecords()
    if (!records.every(({ answer, remark = '' }) => checkText(answer) && checkText(remark))) return
    if (await agreeToGaps(records)) await submitAsk(records)
  }

  async function submitAsk(records: SentAnswer[]) {
    if (rootVm.loaded) return
    const { id, mode, businessId, batch } = opened.value
    const isClass = mode === 'tranDetail'
    // A class evaluation sends the same value under another name; '' and '0' both mean there is
    // none.
    const business = businessId && businessId !== '0' ? { [isClass ? 'classId' : 'businessId']: businessId } : {}
    const { index, todoId } = route.params
    const hideLoader = showLoader()
    let recordId: string | undefined
    try {
      const answer: Answer<{ researchRecordId?: string }[]> = await store.dispatch('submitDataResearchAction', {
        api: isClass ? activityAPI.tran.researchSubmit : batch ? activityAPI.res.batchSubmit : activityAPI.res.submit,
        data: { researchQuestionaryId: id, researchAnswerRecords: JSON.stringify(records), ...business },
      })
      recordId = answer.body?.[0]?.researchRecordId
    } catch (failure) {
      // An error code with a status below 500 means that the server has decided. Anything else
      // leaves open whether the answers were stored.
      const hasAnswer = Boolean(errorCodeOf(failure)) && (failure as Answer).status < 500
      // Example: the first try times out and sets `unsure`; the second is refused with a code. If
      // a record is found now, the first try did arrive, and the paper is treated as accepted
      // instead of refused.
      recordId = hasAnswer && unsure === opened.value ? await findRecord() : undefined
      if (!hasAnswer) unsure = opened.value
      if (!recordId) return refused(failure as Answer)
    } finally {
      hideLoader()
    }
    accepted.value = true
    if (batch) store.commit('SET_RESEARCH_DATA', { batch: 0 })
    if (store.state.research.sResearch?.id === id) store.commit('SET_RESEARCH_STATUS', { id, status: 1 })
    // An `index` of '0' is a real position, so only undefined and '' count as missing.
    if (todoId || (index !== undefined && index !== '')) {
      store.commit('FINISH_SATISFIED_RESEARCH', { id: todoId ? String(todoId) : undefined, index: Number(index) })
      tabStorage.set('is_researched', '1')
    }
    await finish(recordId)
  }

  /** The record of an earlier try whose answer got lost. */
  async function findRecord() {
    const { id, mode, businessId, batch } = opened.value
    const access = batch || mode === 'tranDetail' ? getEvaluationAccess(id, businessId) : getResearchAccess(id)
    // A failed lookup gives undefined, so the user is told of the refusal itself and not of this
    // request.
    return (await access.catch(() => undefined))?.researchRecordId
  }

  /** Only a refusal ends the page: what was typed outlives a lost network and a server that fails. */
  function refused(failure: Answer) {
    const code = errorCodeOf(failure)
    toast($t('errorCodeStrings')[code] ?? res('serviceErr'))
    // The page stays in the activity area, without an error code, or from status 500 up; the
    // answers can then be sent again.
    if (isActivityResearch() || !code || failure.status >= 500) return
    leave.leaveFreely()
    goBack()
  }

  async function finish(recordId?: string) {
    const { permitViewCount } = questionnaire.value!
    const submitted = res('submitted') as Record<number, string>
    // A type without a text of its own gets the text of type 1.
    const message = submitted[researchType.value] ?? submitted[1]
    // If the page is no longer on show, a toast is enough: a box or a step back would hit whatever
    // page is there now.
    if (!here()) return toast(message)
    const outcome = await leave.show({ title: exam('point'), message, confirmButtonText: res('yesBtn') })
    // Asked again because the user may have left while the box was open. A box that was closed
    // from outside leads nowhere either.
    if (outcome !== 'confirm' || !here()) return
    // The record opens only where viewing is permitted, inside the activity area, and with a known
    // id; otherwise the page steps back.
    if (!permitViewCount || !isActivityResearch() || !recordId) return goBack()
    // Replacing the entry keeps the form that was just sent out of the history.
    await router.replace({
      name: 'activity-research',
      params: { type: 'answer', id: recordId, businessId: opened.value.businessId || '0' },
      query: route.query,
    })
  }

  return { accepted, submitForm }
}
