import { effectScope, onDeactivated, shallowRef } from 'vue'
import { useRouter, type RouteLocationNormalizedLoaded } from 'vue-router'
import type { Chapter, Section } from '@/apis/course-study/types'
import { nextPosition } from '@/commons/study/learningOrder'
import type { PlayEnd } from '@/composables/study/usePlayEnd'
import { store } from '@/store'
import type { CourseVariant } from './variants'

interface Player {
  openSection: (chapter: Chapter, section: Section) => unknown
  playAgain: () => unknown
}

/** What follows a section that has played to its end: a question, or the next section at once. */
export function useSectionEnd(variant: CourseVariant, { params, query }: RouteLocationNormalizedLoaded, { openSection, playAgain }: Player) {
  const { study } = store.state
  const router = useRouter()
  const subjectId = variant.inSubject ? (params.sourceId ?? query.subjectId) as string | undefined : undefined

  const playEnd = shallowRef<PlayEnd>()
  const ofPage = effectScope()

  /** Comes while the medium plays: at its end the network may be gone. */
  async function prepareEnd() {
    if (variant.atEnd !== 'offer') return
    const loaded = await import('@/composables/study/usePlayEnd').catch(() => undefined)
    if (loaded) playEnd.value ??= ofPage.run(() => loaded.usePlayEnd({
      subject: () => ({ subjectId, knowledgePaymentEnable: params.knowledgePaymentEnable }),
      openSection,
      playAgain,
      openCourse: id => router.replace({ name: 'course-detail-index', params: { ...params, id }, query: { subjectId } }),
    }))
  }
  onDeactivated(() => playEnd.value?.close())

  async function playerEnded() {
    await prepareEnd()
    if (playEnd.value) return playEnd.value.playerEnded()
    const next = nextPosition(study.courseChapters, study.activeChapter, study.activeSection)
    if (!next || !('nextsection' in next)) return
    if (variant.atEnd === 'ask' && next.cursection.finishStatus !== 2 && next.nextchapter.learnSequence !== 1) {
      const { askWhatFollows } = await import('./askWhatFollows')
      const again = await askWhatFollows()
      // Something else may have been opened meanwhile.
      if (study.activeSection !== next.cursection.resourceId) return
      if (again) return playAgain()
    }
    return openSection(next.nextchapter, next.nextsection)
  }

  return { playEnd, prepareEnd, playerEnded }
}
