import { ref } from 'vue'
import { useCountdown } from '@/composables/useCountdown'

/** A code confirms the address it was sent to, and no other. `typed` is the address in the field. */
export function useContactCode(ask: (target: string) => Promise<{ key: number }>, typed: () => string) {
  const { seconds, start } = useCountdown(typed)
  const sentTo = ref('')

  async function send(target: string) {
    const { key } = await ask(target)
    if (Number(key) !== 1) return
    sentTo.value = target
    start(undefined, target)
  }

  return { seconds, sentTo, send }
}
