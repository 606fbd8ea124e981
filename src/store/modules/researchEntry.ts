/*
 * Leads from a launch to the questionnaire page. Both entries run under the common mask, ask the
 * server how the member stands, and push the route `activity-research` with an id and a mode taken
 * from the answer. After each of these requests `here()` is asked again, so that a late answer
 * doesn't navigate. An evaluation of several lecturers also fills the store before its page opens.
 */
import '@/locales/research'
import { getEvaluationAccess, getResearchAccess } from '@/apis/research'
import { rootVm } from '@/commons/root'
import { openingNow, type StillHere } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { Implemented } from '@/store/later'
import type { EvaluationEntrance, ResearchEntrance, ResearchEntries, ResearchState } from './research'

/** Refusals are told in the words of the questionnaires. */
async function whileMasked(run: (here: StillHere) => Promise<unknown>) {
  const { $store } = rootVm
  const here = openingNow()
  // Nothing is masked yet, so this way out needs no UNMASK.
  if (!here()) return
  $store.commit('MASK')
  try {
    await run(here)
  } catch (failure) {
    if (here()) toastError(failure, 2000, $t('componentsStrings.loadError'))
  } finally {
    // Runs after the early returns inside `run` and after failures too, so that each MASK gets its
    // UNMASK.
    $store.commit('UNMASK')
  }
}

/** Opens a questionnaire, or the answers that the member has given already. */
const enterResearch = ({ researchQuestionaryId, branchId }: ResearchEntrance) =>
  whileMasked(async here => {
    // A guest goes to the page itself, which asks for the login.
    if (!rootVm.$store.state.login.isLogin)
      return rootVm.$router.push({
        path: `/activity/research/${researchQuestionaryId}/0`,
        query: { branchId: branchId || undefined },
      })
    const { researchRecordId, permitViewCount } = await getResearchAccess(researchQuestionaryId, branchId)
    if (!here()) return
    // A record whose answers may not be viewed ends here; without a record `permitViewCount` plays
    // no part.
    if (researchRecordId && !permitViewCount) return toast($t('activityStrings.res.answered'))
    rootVm.$store.commit('SET_RESEARCH_STATUS', { id: researchQuestionaryId, status: researchRecordId ? 1 : 0 })
    // With record r7 of questionnaire q3 the page gets id r7 and type "answer"; without a record
    // it gets q3 and "detail".
    await rootVm.$router.push({
      name: 'activity-research',
      params: {
        id: researchRecordId ?? researchQuestionaryId,
        businessId: '0',
        type: researchRecordId ? 'answer' : 'detail',
      },
      query: { branchId: branchId || undefined },
    })
  })

/** The evaluation of a training class or a course; some classes rate each of their lecturers. */
const enterEvaluation = ({ id, businessId, type, index, todoId }: EvaluationEntrance) =>
  whileMasked(async here => {
    const kind = String(type ?? '')
    const access = await getEvaluationAccess(id, businessId, kind)
    if (!here()) return
    const open = (mode: string, recordId = id, query = {}) =>
      rootVm.$router.push({
        name: 'activity-research',
        params: {
          id: recordId,
          businessId,
          type: mode,
          isActivityResearch: false,
          ...(index !== undefined && { index }),
          ...(todoId && { todoId }),
        } as never,
        query,
      })
    if (access.researchRecordId && access.lecturers?.length) {
      // The page must find lecturers and records in the store. The route's id is the record here,
      // so `paper` carries the questionnaire's.
      await rootVm.$store.dispatch('openResearchBatch', { id, access })
      return open('answer', access.researchRecordId, { batch: 1, paper: id })
    }
    if (access.researchRecordId) return open(kind === 'course' ? 'answer' : 'tranView', access.researchRecordId)
    if (access.lecturers?.length) {
      await rootVm.$store.dispatch('openResearchBatch', { id, access })
      return open('detail', id, { batch: 1 })
    }
    await open(kind === 'course' ? 'detail' : 'tranDetail')
  })

export const researchEntries: Implemented<ResearchEntries, ResearchState> = {
  research_activity_access: (_, questionnaire) => enterResearch(questionnaire),
  before_research: (_, evaluation) => enterEvaluation(evaluation),
}
