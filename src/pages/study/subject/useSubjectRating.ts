import { ref } from 'vue'
import { getSubject, scoreSubject } from '@/apis/course-study/subjects'
import { orArrived } from '@/commons/network/orArrived'
import { toast, toastError } from '@/commons/screen/toast'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** The control counts to 10, ratings travel from 0 to 100. */
const scale = 10

/** The member's own rating of the open subject. */
export function useSubjectRating() {
  const { study } = store.state
  const scoreVisible = ref(false)
  let saving = false

  async function submitScore(value: number) {
    if (saving) return
    saving = true
    const subjectId = String(study.subjectInfo.id)
    try {
      const score = value * scale
      const { avgScore } = await orArrived(scoreSubject({ subjectId, score }), async () => {
        const { body } = await getSubject(subjectId)
        return body.courseScore === score && body
      })
      store.commit('UPDATE_SUBJECT_LIST_ITEM', {
        id: subjectId,
        next: item => {
          item.avgScore = avgScore
        },
      })
      if (String(study.subjectInfo.id) === subjectId)
        store.commit('SET_SUBJECT_INFO', { ...study.subjectInfo, avgScore, courseScore: score })
      basePointNetRequest({ action_type: 'score', business_type: 'subject', itemid: subjectId })
      scoreVisible.value = false
      toast($t('studyStrings.rated'))
    } catch (failure) {
      toastError(failure, 2000, $t('studyStrings.rateFailed') as string)
    } finally {
      saving = false
    }
  }

  return { scoreVisible, submitScore }
}
