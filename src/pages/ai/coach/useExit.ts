import { onScopeDispose } from 'vue'
import { $t } from '@/commons/texts/i18n'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { useIsActive } from '@/composables/useIsActive'
import { useStillHere } from '@/composables/useStillHere'
import { exitText } from './exits'

type Options = Parameters<typeof useAskedLeave>[0]

/** The questions of a coach page, and its way out when the server has ended the practice. */
export function useExit(
  options: Pick<Options, 'mustAsk' | 'beforeLeave' | 'closeFirst'> = { mustAsk: () => false },
  fromCourse = false,
) {
  const { hereNow, leaveForm } = useStillHere()
  const tip = (message: string) => ({
    title: $t('jux.105046'),
    message,
    confirmButtonText: $t('jux.105044'),
    cancelButtonText: $t('jux.105041'),
  })
  const { show, leaveFreely } = useAskedLeave({ ...options, question: () => tip($t('jux.527700832959991808')) })

  const isActive = useIsActive()
  onScopeDispose(() => {
    isActive.value = false
  })

  const exit = () => {
    leaveFreely()
    leaveForm(hereNow(), '/aigc/coach')
  }
  return {
    exit,
    /** True when the person agrees. */
    ask: async (message: string) => (await show({ ...tip(message), showCancelButton: true })) === 'confirm',
    /** True for a failure that ends the practice: it is told, and the page left. */
    showExitToast(failure: unknown) {
      const message = exitText(failure, fromCourse)
      // Whoever has gone on meets it when they come back and try again.
      if (message && isActive.value)
        void show(tip($t(message))).then(outcome => {
          if (outcome === 'confirm') exit()
        })
      return Boolean(message)
    },
  }
}
