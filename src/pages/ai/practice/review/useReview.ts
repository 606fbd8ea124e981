/*
 * Loads a past practice together with its task, and lets the caller's `show` shape the entries
 * into what its page displays. Task and items come out of one loaded record, so both are undefined
 * until it is there.
 */
import { computed, onBeforeUnmount } from 'vue'
import { useRouter } from 'vue-router'
import '@/locales/talk'
import { getPracticeResult, getReview, getTaskDetail, type ReviewEntry, type TaskDetail } from '@/apis/dialoguePractice'
import { useRecord } from '@/composables/useRecord'
import { voicePlayer } from '@/composables/voice/voicePlayer'
import { soundRows } from '@packages/utils/rows'
import { analysisAddress } from '../kinds'

export interface ReviewProps {
  id: string
  taskId?: string
}

/** What was said in a practice, with its task. */
export function useReview<T>(props: ReviewProps, show: (entries: ReviewEntry[], detail: TaskDetail) => T) {
  const router = useRouter()
  const { record, status, load } = useRecord(
    () => `${props.taskId}/${props.id}`,
    async () => {
      // An address without a task id costs one more request, which must come first because the
      // task is read by that id.
      const taskId = props.taskId ?? (await getPracticeResult(props.id)).task.id
      // These two don't depend on each other and run side by side; if one fails, the whole load
      // fails.
      const [detail, entries] = await Promise.all([getTaskDetail(taskId), getReview(props.id)])
      return {
        detail,
        items: show(
          soundRows(entries).filter(({ question }) => question),
          detail,
        ),
      }
    },
  )
  onBeforeUnmount(voicePlayer.stop)
  return {
    detail: computed(() => record.value?.detail),
    items: computed(() => record.value?.items),
    status,
    load,
    // Replaces the review in the history, so going back from the analysis doesn't return to it.
    toAnalyze: () => router.replace(analysisAddress(props.id)),
  }
}
