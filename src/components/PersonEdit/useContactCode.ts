import { ref } from 'vue'
import { useCountdown } from '@/composables/useCountdown'

/** A code confirms the address it was sent to, and no other. `typed` is the address in the field. */
export function useContactCode(ask: (target: string) => Promise<{ key: number }>, typed: () => string) {
  const { seconds, start } = useCountdown(typed)
  const sentTo = ref('')

  let isAsking = false

  async function send(target: string) {
    if (isAsking) return
    isAsking = true
    try {
      const { key } = await ask(target)
      if (Number(key) !== 1) return
      sentTo.value = target
      start(undefined, target)
    } finally {
      isAsking = false
    }
  }

  return { seconds, sentTo, send }
}
