/*
 * Joins an audio player component to the study logic that media share. The page binds `audio` to
 * the player; `medium` passes calls on to it, `useMediaStudy` works through `medium`, and the idle
 * timer runs from play to pause and calls `study.askIfThere`.
 */
import { computed, ref } from 'vue'
import type CAudioNew from '@/components/CAudioNew/index.vue'
import { maySetSpeed } from '@/commons/study/speedPermission'
import { useIdleTimer } from '@/composables/study/useIdleTimer'
import { useMediaStudy, type StudiedMedium } from '@/composables/study/useMediaStudy'
import { store } from '@/store'

/**
 * `medium` is left out because it is made here.
 */
type Listening = Pick<Parameters<typeof useMediaStudy>[0], 'section' | 'reports' | 'register' | 'goesOn'>

/** The sound of a section as it is studied: the panel, the listening page and the page with its document differ only in what they show. */
export function useSectionAudio({ section, reports, register, goesOn }: Listening) {
  const audio = ref<InstanceType<typeof CAudioNew>>()
  // Each call looks up `audio.value` anew, so the object may be handed out before the player is
  // mounted; until then times read 0 and the rate 1.
  const medium: StudiedMedium = {
    pause: () => audio.value?.setAudioPlayerPause(),
    continuePlay: () => audio.value?.continuePlay(),
    currentTime: () => audio.value?.player?.currentTime() ?? 0,
    duration: () => audio.value?.player?.duration() ?? 0,
    playbackRate: () => audio.value?.playbackRate() ?? 1,
    takeStudyTime: () => audio.value?.takeStudyTime() ?? 0,
  }
  const study = useMediaStudy({ section, medium: () => medium, reports, register, goesOn })
  const idle = useIdleTimer('audio', study.askIfThere)

  return {
    audio,
    medium,
    study,
    playbackRatesSwitch: computed(() =>
      maySetSpeed(store.state.sys.ruleConfigAll.COURSE_COMPLETION_RULE?.value, section),
    ),
    onPlay: idle.start,
    // A pause ends the watch for idleness and commits the study so far, without waiting for the
    // result.
    onPause() {
      idle.stop()
      void study.commit()
    },
  }
}
