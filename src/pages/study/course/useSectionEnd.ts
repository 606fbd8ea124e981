import { effectScope, onDeactivated, ref, shallowRef, watch } from 'vue'
import { useRouter, type RouteLocationNormalizedLoaded } from 'vue-router'
import type { Chapter, Section } from '@/apis/course-study/types'
import { payConfigIsOpen } from '@/commons/study/fees'
import { isBlocked, nextPosition } from '@/commons/study/learningOrder'
import type { PlayEnd } from '@/composables/study/usePlayEnd'
import { store } from '@/store'
import type { CourseVariant } from './variants'

interface Player {
  openSection: (chapter: Chapter, section: Section) => unknown
  playAgain: () => unknown
}

/** What follows a section that has played to its end: a question, or the next section at once. */
export function useSectionEnd(
  variant: CourseVariant,
  { params, query }: RouteLocationNormalizedLoaded,
  { openSection, playAgain }: Player,
) {
  const { study } = store.state
  const router = useRouter()
  const subjectId = variant.inSubject ? ((params.sourceId ?? query.subjectId) as string | undefined) : undefined

  const playEnd = shallowRef<PlayEnd>()
  const ofPage = effectScope()

  /** The rating sheet is open and waits for an answer. */
  const scoreCantClose = ref(false)

  /** Some companies want a rating from whoever has come to the end of a course. */
  async function rated() {
    const { course, courseInfo, appFunctionConfig } = study
    if (
      !variant.registers ||
      Number(appFunctionConfig.courseScoreAtEnd) !== 1 ||
      !course.isRegisterCourse ||
      courseInfo.courseScore
    )
      return
    const position = nextPosition(study.courseChapters, study.activeChapter, study.activeSection)
    if (!position || !('isLastCourseware' in position) || isBlocked(position)) return
    scoreCantClose.value = true
    await new Promise<unknown>(resolve => {
      watch(scoreCantClose, resolve, { once: true })
    })
  }

  /** Comes while the medium plays: at its end the network may be gone. */
  async function prepareEnd() {
    if (variant.atEnd !== 'offer') return
    const loaded = await import('@/composables/study/usePlayEnd').catch(() => undefined)
    if (loaded)
      playEnd.value ??= ofPage.run(() =>
        loaded.usePlayEnd({
          subject: () => ({ subjectId, knowledgePaymentEnable: params.knowledgePaymentEnable ?? payConfigIsOpen() }),
          openSection,
          playAgain,
          rated,
          openCourse: id =>
            router.replace({ name: 'course-detail-index', params: { ...params, id }, query: { subjectId } }),
        }),
      )
  }
  onDeactivated(() => {
    playEnd.value?.close()
    scoreCantClose.value = false
  })

  async function playerEnded() {
    await prepareEnd()
    if (playEnd.value) return playEnd.value.playerEnded()
    const next = nextPosition(study.courseChapters, study.activeChapter, study.activeSection)
    if (!next || !('nextsection' in next)) return
    if (variant.atEnd === 'ask' && next.cursection.finishStatus !== 2 && next.nextchapter.learnSequence !== 1) {
      const { askWhatFollows } = await import('./askWhatFollows')
      const again = await askWhatFollows()
      // Something else may have been opened meanwhile.
      if (again === undefined || study.activeSection !== next.cursection.resourceId) return
      if (again) return playAgain()
    }
    return openSection(next.nextchapter, next.nextsection)
  }

  return { playEnd, scoreCantClose, prepareEnd, playerEnded }
}
