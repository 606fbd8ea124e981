/*
 * Lets a learner ask the server to recount a course's progress, and holds that back while a wait
 * runs. The wait has two sources that share one clock: the pause after each request, and, for
 * courses counted outside, the time since the course was left. noteLeaving stores that moment, and
 * getRestTime later turns it into the seconds that remain.
 */
import { computed, reactive, ref } from 'vue'
import { errorCodeOf } from '@/commons/network/http'
import { loadDialog } from '@/commons/screen/confirmBox'
import { hereNow } from '@/commons/screen/stillHere'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { serverNow } from '@/commons/utils/serverClock'
import { useHeldClock } from '@/composables/useHeldClock'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'

const leaveKey = 'leaveCourseTime'
const pause = 59
const outsidePlatform = 10
const stillCounting = '40919'
const texts = { done: 'jux.226834928829075456', counting: 'jux.226839557759438848', failed: 'jux.226835783749865472' }

/** Courses of an outside platform, unless their study is counted here. */
const isCountedOutside = () =>
  Number(store.state.study.courseInfo.source) === outsidePlatform &&
  Number(store.state.study.resourceStudyConfig.courseShowRule) !== 1

/** Whoever leaves such a course waits before its progress can be asked for. */
export function noteLeaving() {
  const { courseInfo, resourceStudyConfig } = store.state.study
  if (isCountedOutside())
    storage.set(leaveKey, [serverNow(), Number(resourceStudyConfig.leaveCourseTime) || 0, courseInfo.id].join('__'))
}

/** Seconds that are left to wait; another course's record goes. */
export function leaveWait(courseId: string): number {
  // The record reads time__seconds__id, as noteLeaving joins it; without a record the id is
  // undefined. The id comes back as text, so courseId must be a string too.
  const [left, seconds, id] = storage.get(leaveKey)?.split('__') ?? []
  if (id === undefined) return 0
  if (id !== courseId) {
    storage.remove(leaveKey)
    return 0
  }
  // With 30 seconds to wait and 12.4 gone, 17.6 are left, rounded up to 18. The result stays
  // between 0 and the full wait, even if the clock now reads earlier than the stored time.
  return Math.ceil(Math.min(Number(seconds), Math.max(0, Number(seconds) - (serverNow() - Number(left)) / 1000)))
}

/** The learner may have the server count the course's progress anew, once a minute. */
export function useProgressRefresh() {
  const { remainTime: restTime, start: wait } = useHeldClock()
  const refreshLoading = ref(false)
  const courseStatus = ref<number>()

  const getRestTime = () => {
    if (isCountedOutside()) wait(leaveWait(String(store.state.study.courseInfo.id)))
  }

  async function refresh(): Promise<string> {
    try {
      const { finishStatus } = await store.dispatch('updateClientProgress', {
        resourceId: String(store.state.study.courseInfo.id),
        resourceType: 1,
        type: 1,
      })
      // Set before the second request, so the status is kept even when that one fails.
      if (finishStatus !== undefined) courseStatus.value = finishStatus
      await store.dispatch('updateCourseProgress')
      return texts.done
    } catch (failure) {
      // Failures end here as a text, so refreshProgress always gets past its await and clears the
      // loading flag.
      return errorCodeOf(failure) === stillCounting ? texts.counting : texts.failed
    }
  }

  async function refreshProgress() {
    if (refreshLoading.value || restTime.value > 0) return
    // The pause starts with the tap, not with the answer, so a failed request also has to be
    // waited out.
    wait(pause)
    refreshLoading.value = true
    // Taken before the request: a learner who has left by the time it is answered gets no dialog.
    const here = hereNow()
    const message = await refresh()
    refreshLoading.value = false
    const { showDialog } = await loadDialog()
    if (!here()) return
    await showDialog({ title: $t(tipsMap.title), message: $t(message) }).catch(() => {})
  }

  return reactive({
    restTime,
    refreshLoading,
    courseStatus,
    canRefresh: computed(() => !refreshLoading.value && restTime.value === 0),
    refreshProgress,
    getRestTime,
  })
}
