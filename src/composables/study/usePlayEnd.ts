import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import type { Chapter, Section } from '@/apis/course-study/types'
import { courseBus } from '@/commons/bus'
import { readSwitch } from '@/commons/players/playerSettings'
import { toast } from '@/commons/screen/toast'
import { isBlocked, nextPosition, type PositionInfo, type WithinSubject } from '@/commons/study/learningOrder'
import { $t } from '@/commons/texts/i18n'
import { useHeldClock } from '@/composables/useHeldClock'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'

export interface PlayEndHost {
  /** The subject that the course was opened from. */
  subject: () => { subjectId?: string; knowledgePaymentEnable?: unknown }
  openSection: (chapter: Chapter, section: Section) => unknown
  openCourse: (courseId: string) => unknown
  playAgain: () => unknown
  /** The learner is asked to rate the course first; settles when that is over. */
  rated?: () => Promise<unknown>
}

const texts = {
  end: 'jux.252677964100145152',
  sectionEnd: 'jux.252347449828577280',
  blocked: 'jux.303396753489661952',
  close: 'jux.105052',
}
const standardSeconds = 10

const follows = (position?: PositionInfo) =>
  position !== undefined && (!('isLastCourseware' in position) || Boolean(position.hasNextCourse))

/** What happens when a medium has played to its end: the next section or course is offered, and opens by itself where that is wanted. A kept page closes it when left. */
export function usePlayEnd(host: PlayEndHost) {
  const { study } = store.state
  const showPlayEndModal = ref(false)
  const playEndTipsText = ref('')
  const confirmText = ref('')
  const { remainTime: seconds, start: countDown, clear: stopCountdown } = useHeldClock(() => toPlayNext())
  const modalCancelBtnText = computed(() => $t(tipsMap.playAgain))
  const confirmButtonText = computed(() =>
    seconds.value ? `${seconds.value}s ${$t(tipsMap.nextSection)}` : confirmText.value,
  )
  let position: PositionInfo | undefined
  let ends = 0

  /** Whatever the learner does now counts more than what was to follow. */
  function close() {
    ends++
    stopCountdown()
    showPlayEndModal.value = false
  }

  function toPlayNext() {
    const next = position
    close()
    if (!next || !follows(next) || isBlocked(next)) return
    if ('isLastCourseware' in next) host.openCourse(next.hasNextCourse)
    else host.openSection(next.nextchapter, next.nextsection)
  }

  function playAgain() {
    close()
    host.playAgain()
  }

  /** The end screen, also for a native player. */
  function playAgainBusiness() {
    stopCountdown()
    const isEnd = position !== undefined && 'isLastCourseware' in position && !position.hasNextCourse
    const blocked = isBlocked(position)
    playEndTipsText.value = $t(blocked ? texts.blocked : isEnd ? texts.end : texts.sectionEnd)
    confirmText.value = $t(blocked || isEnd || !position ? texts.close : tipsMap.nextSection)
    showPlayEndModal.value = true
    const { open, time } = study.playerConfig.autoCut ?? {}
    const isOpenTimer = readSwitch('autoCut', Number(open) === 1) && follows(position) && !blocked
    const length = Number(time) || standardSeconds
    courseBus.emit('toChildrenEvent', {
      type: 'transferTextToApp',
      value: JSON.stringify({
        playerEndText: playEndTipsText.value,
        playAgainText: modalCancelBtnText.value,
        playNextOrCloseText: confirmText.value,
        isOpenTimer,
        time: length,
      }),
    })
    if (isOpenTimer) countDown(length)
  }

  /** A subject that can't be asked has no next course. */
  async function askSubject(): Promise<WithinSubject> {
    const { subjectId, knowledgePaymentEnable } = host.subject()
    if (!subjectId) return {}
    const resourceId = String(study.courseInfo.id)
    try {
      const { success } = await store.dispatch('courseHasFinished', {
        resourceId,
        sectionType: '10',
        courseId: subjectId,
      })
      const next = await store.dispatch('checkCourseJump', { resourceId, courseId: subjectId, knowledgePaymentEnable })
      return { courseHasFinished: success, nextCourseId: next.resourceId }
    } catch {
      return {}
    }
  }

  /** The last commit of the section has been answered: its progress is judged as it stands now. */
  async function playerEnded() {
    close()
    const end = ends
    const subject = await askSubject()
    await host.rated?.()
    if (end !== ends) return
    position = nextPosition(study.courseChapters, study.activeChapter, study.activeSection, subject)
    playAgainBusiness()
  }

  const stopListening = courseBus.on('toParentEvent', event => {
    if (event.type !== 'playSection') return
    if (event.value === 'current') return playAgain()
    // A native player offers the next section at any time.
    if (!showPlayEndModal.value) position = nextPosition(study.courseChapters, study.activeChapter, study.activeSection)
    if (isBlocked(position)) toast($t(texts.blocked))
    toPlayNext()
  })
  watch(() => study.activeSection, close, { flush: 'sync' })
  onScopeDispose(() => {
    stopListening()
    close()
  })

  return reactive({
    showPlayEndModal,
    playEndTipsText,
    confirmButtonText,
    modalCancelBtnText,
    playerEnded,
    toPlayNext,
    playAgain,
    close,
  })
}

export type PlayEnd = ReturnType<typeof usePlayEnd>
