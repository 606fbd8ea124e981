/*
 * Sends a rating and carries the new average to the places that show it: the open course, the
 * course list and the home list. `submitScore` ends in `done` or `failed`, except when it is
 * ignored or the course has changed meanwhile.
 */
import { ref } from 'vue'
import { getCourse, scoreCourse } from '@/apis/course-study/course'
import { orArrived } from '@/commons/network/orArrived'
import { toastError, toast } from '@/commons/screen/toast'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** Stars count from 0 to 10, ratings travel from 0 to 100. */
const scale = 10

/** The member's own rating of the open course. */
export function useRating(isOutside: boolean, done: () => void, failed: () => void) {
  const { study, home } = store.state
  const saving = ref(false)

  /** Lists that show the course follow. */
  function changeScore(avgScore: number) {
    const id = String(study.courseInfo.id)
    store.commit('SET_COURSE_INFO', { ...study.courseInfo, avgScore })
    store.commit('UPDATE_COURSE_LIST_ITEM', {
      id,
      next: item => {
        item.avgScore = avgScore
      },
    })
    // The selected index may point at nothing or at another course, so the entry changes only if
    // its id matches.
    const opened = home.homeCourseList[home.searchCourseListSelectIndex]
    if (opened && String(opened.id) === id) opened.avgScore = avgScore
    if (!isOutside) basePointNetRequest({ action_type: 'score', business_type: 'course', itemid: id })
  }

  async function submitScore(stars: number) {
    if (saving.value) return
    saving.value = true
    const courseId = String(study.courseInfo.id)
    try {
      // 8 stars become a score of 80.
      const score = stars * scale
      // The second function reads the course back: if it already carries this score, the rating
      // has arrived, and its average is used, or the score itself where there is none.
      const { avgScore } = await orArrived(scoreCourse({ courseId, score }), async () => {
        const course = await getCourse(courseId, {})
        return course.courseScore === score && { avgScore: course.avgScore ?? score }
      })
      // Another course may lie in the store by now; it must not get this rating.
      if (String(study.courseInfo.id) !== courseId) return
      store.commit('SET_COURSE_INFO', { ...study.courseInfo, courseScore: score })
      changeScore(avgScore)
      toast($t('studyStrings.rated'))
      done()
    } catch (failure) {
      toastError(failure, 2000, $t('studyStrings.rateFailed') as string)
      failed()
    } finally {
      saving.value = false
    }
  }

  return { submitScore }
}
