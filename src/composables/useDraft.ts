import { onDeactivated, onScopeDispose, watch, type Ref } from 'vue'
import { cacheValue, getCacheValue } from '@/commons/askDraftCache'

/** Steady typing is kept this often. */
export const keptEvery = 800

/** Keeps what is typed, under a key of its own, until the field is emptied: a step back or a killed app loses nothing. */
export function useDraft(key: () => string, text: Ref<string>) {
  let id = ''
  let isOurs = false
  let waiting: ReturnType<typeof setTimeout> | undefined

  function keep() {
    if (!waiting) return
    clearTimeout(waiting)
    waiting = undefined
    void cacheValue('text', text.value, id)
  }
  function show(draft: string) {
    isOurs = true
    text.value = draft
    isOurs = false
  }
  watch(
    text,
    () => {
      if (!isOurs) waiting ??= setTimeout(keep, keptEvery)
    },
    { flush: 'sync' },
  )
  watch(
    key,
    next => {
      keep()
      id = next
      show('')
      void getCacheValue(next, draft => {
        if (id === next && !text.value && !waiting) show(String(draft?.text ?? ''))
      })
    },
    { immediate: true },
  )

  const onHidden = () => {
    if (document.hidden) keep()
  }
  document.addEventListener('visibilitychange', onHidden)
  onDeactivated(keep)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', onHidden)
    keep()
  })
}
