import { ref } from 'vue'
import { useCountdown } from '@/composables/useCountdown'

/** A code confirms the address it was sent to, and no other. */
export function useContactCode(ask: (target: string) => Promise<{ key: number }>) {
  const { seconds, start } = useCountdown()
  const sentTo = ref('')

  async function send(target: string) {
    const { key } = await ask(target)
    if (Number(key) !== 1) return
    sentTo.value = target
    start()
  }

  return { seconds, sentTo, send }
}
