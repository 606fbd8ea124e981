import { onScopeDispose } from 'vue'
import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'
import { useSupervision } from '@/composables/study/useSupervision'
import { tipsMap } from '@/mapper/study'
import type { Panel } from '../playing'

interface SupervisedCourse {
  subjectId?: string
  panel: () => Panel | undefined
  /** Ends what plays. */
  clear: () => void
}

/** Supervision as a course page knows it: it holds what plays, and ends study where the server doesn't let the learner go on. */
export function useSupervisedCourse({ subjectId, panel, clear }: SupervisedCourse) {
  let isTelling = false
  let isGone = false

  async function disableStudy(message?: string) {
    if (isTelling || isGone) return
    isTelling = true
    clear()
    await import('@/locales/courseChecks')
    const { showDialog } = await loadDialog()
    await showDialog({
      title: $t(tipsMap.title),
      message: message || $t('courseCheckStrings.stopped'),
      confirmButtonText: $t(tipsMap.iknow),
      closeOnClickOverlay: false,
    }).catch(() => {})
    isTelling = false
  }
  onScopeDispose(() => {
    isGone = true
  })

  return useSupervision({
    subjectId: () => subjectId,
    disableStudy,
    pause: () => panel()?.pause(),
    continuePlay: () => panel()?.continuePlay(),
  })
}
