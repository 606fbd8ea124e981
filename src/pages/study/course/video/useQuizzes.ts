import { runningTime } from '@/commons/utils/runningTime'
import { ref, shallowRef } from 'vue'
import type { Exercise } from '@/apis/course-study/types'
import { checkQuizzes } from './quizzes'

/** Answered ones don't come again while the client runs. */
const answered = new Set<string>()

interface Player {
  pause: () => void
  play: () => void
  /** Shows that a quiz is near. */
  announce: () => void
  /** Makes room for a quiz. */
  cover: () => void
}

/** The quizzes that stop a video at their seconds. */
export function useQuizzes(quizzes: Exercise[], { pause, play, announce, cover }: Player) {
  const interactiveData = shallowRef<Exercise>()
  const showTip = ref(false)
  /** The learner skipped the quiz at hand: it rests until the video has left it. */
  let isJumpInteract = false
  let lastTime = -1
  let lastCloseTime = -Infinity

  function close(done: boolean) {
    if (done && interactiveData.value) answered.add(interactiveData.value.id)
    isJumpInteract = true
    lastCloseTime = runningTime()
    interactiveData.value = undefined
    play()
  }

  return {
    interactiveData,
    close,
    /** `played`: first and last second since the last time update. */
    handleInteractiveStudy(played: [number, number]) {
      const [, second] = played
      if (interactiveData.value || second === lastTime || runningTime() - lastCloseTime < 1000) return
      lastTime = second
      const { open, soon } = checkQuizzes(
        quizzes.filter(({ id }) => !answered.has(id)),
        played,
      )
      if (!soon) isJumpInteract = showTip.value = false
      if (isJumpInteract || !soon) return
      if (open) {
        showTip.value = false
        interactiveData.value = open
        pause()
        cover()
      } else if (!showTip.value) {
        showTip.value = true
        announce()
      }
    },
  }
}
