import { onScopeDispose, ref } from 'vue'

/** A word over a player, which goes by itself after some seconds. */
export function useNotice(seconds: number) {
  const notice = ref('')
  let timer: ReturnType<typeof setTimeout> | undefined
  function say(text: string) {
    clearTimeout(timer)
    notice.value = text
    if (text)
      timer = setTimeout(() => {
        notice.value = ''
      }, seconds * 1000)
  }
  onScopeDispose(() => clearTimeout(timer))
  return { notice, say }
}
