import { onActivated, onBeforeUnmount, ref } from 'vue'
import { useRouter } from 'vue-router'
import { callHandler } from '@/commons/bridge'
import { showLoader } from '@/commons/screen/behindLoader'
import { $t } from '@/commons/texts/i18n'
import { useAskAgain } from '@/composables/useAskAgain'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { usePracticeReport } from '@/composables/practiceEnds'
import { store } from '@/store'

const className = 'sparring-agent-dialog'
const viewName = 'AgentPracticeDialog'
const coursewareRoute = 'aigc-agent-courseware-view'

interface Options {
  sceneId: string
  recordId: () => string
  hasAnswers: () => boolean
  settled: () => Promise<unknown>
  /** Clocks, microphone, voices. */
  stopAll: () => void
  /** What a step back closes before it leaves. */
  closeFirst: () => boolean
}

/** How a practice ends. */
export function usePracticeEnd({ sceneId, recordId, hasAnswers, settled, stopAll, closeFirst }: Options) {
  /** Nothing is lost by leaving, and no new turn begins. */
  const ableToBack = ref(true)
  /** The trainee reads the material; the page waits. */
  const learning = ref(false)

  const router = useRouter()
  const { askAgain: ask, takeBack } = useAskAgain()
  const askAgain = (message: string, cancel = false) => ask(message, { cancel, className })

  const { submitEnd, takenOver } = usePracticeReport({ kind: 'sparring', recordId, hasAnswers, settled })

  /** True when the practice is submitted, false when the trainee gives up on it. */
  async function sumbitTast(): Promise<boolean> {
    for (;;) {
      const hideLoader = showLoader()
      const isKnown = await submitEnd().finally(hideLoader)
      if (isKnown || !(await askAgain('sparringStrings.endFailed', true))) return isKnown
    }
  }

  async function beforeLeavePage() {
    ableToBack.value = true
    stopAll()
    await sumbitTast()
  }

  const { leaveFreely } = useAskedLeave({
    mustAsk: () => !ableToBack.value && !learning.value,
    question: () => ({
      className,
      message: $t('jux.587532392093323264'),
      confirmButtonText: $t('jux.105044'),
      cancelButtonText: $t('jux.105041'),
    }),
    beforeLeave: beforeLeavePage,
    closeFirst: () => takeBack() || closeFirst(),
  })

  function back() {
    leaveFreely()
    if (history.state?.back) router.back()
    else void router.replace(`/aigc/sparring-agent/scene/${sceneId}`)
  }

  /** Ends the practice against the trainee's will, once. */
  async function forceEnd(message: string) {
    if (ableToBack.value) return
    ableToBack.value = true
    stopAll()
    void submitEnd()
    if (!(await askAgain(message))) return
    await sumbitTast()
    back()
  }

  function inLearning() {
    learning.value = true
    store.commit('ADD_KEEP_ROUTE', viewName)
  }
  onActivated(() => {
    learning.value = false
    store.commit('DEL_KEEP_ROUTE', viewName)
  })
  // Who goes on from the material to somewhere else doesn't come back: the view ends, and the practice with it.
  const forget = router.afterEach(({ name }) => {
    if (learning.value && name !== coursewareRoute && name !== 'agent-practice-dialog')
      store.commit('DEL_KEEP_ROUTE', viewName)
  })
  onBeforeUnmount(() => {
    forget()
    void callHandler('deletePcms')
  })

  return {
    ableToBack,
    learning,
    inLearning,
    askAgain,
    sumbitTast,
    forceEnd,
    back,
    occupationExit() {
      takenOver()
      return forceEnd('jux.527641854808821760')
    },
  }
}
