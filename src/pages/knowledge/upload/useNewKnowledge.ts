import { onScopeDispose, watch } from 'vue'
import { cacheValue, getCacheValue } from '@/commons/askDraftCache'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { tabStorage } from '@/commons/storage'
import { keptEvery } from '@/composables/useDraft'
import { store } from '@/store'
import type { NewKnowledge } from '@/store/modules/knowledge'

const key = 'newKnowledge'

/** The form that the upload pages fill together. It outlives a reload of any of them, and with a copy for its member the app and a login that ends. */
export function useNewKnowledge() {
  const { knowledge } = store.state
  const copyId = `new-knowledge-${rootVm.global.currentUser?.id ?? ''}`
  const restore = (kept?: NewKnowledge) => {
    if (kept?.resource) store.commit('RESTORE_NEW_KNOWLEDGE', { ...kept, tags: kept.tags ?? [] })
  }
  if (!knowledge.newKnowledge.resource) {
    const kept = tryJson<NewKnowledge | undefined>(tabStorage.get(key), undefined)
    restore(kept)
    if (!kept?.resource)
      void getCacheValue(copyId, copy => {
        if (!knowledge.newKnowledge.resource)
          restore(tryJson<NewKnowledge | undefined>(copy?.form as string | undefined, undefined))
      })
  }

  let waiting: ReturnType<typeof setTimeout> | undefined
  let text = ''
  function keepCopy() {
    clearTimeout(waiting)
    waiting = undefined
    void cacheValue('form', text, copyId)
  }
  watch(
    () => knowledge.newKnowledge,
    (form, former) => {
      // With the login the store forgets the form; its member finds it again.
      if (!store.state.login.isLogin) return
      text = form.resource ? JSON.stringify(form) : ''
      if (text) tabStorage.set(key, text)
      else tabStorage.remove(key)
      if (text || former) waiting ??= setTimeout(keepCopy, text ? keptEvery : 0)
    },
    { deep: true, immediate: true, flush: 'sync' },
  )
  const onHidden = () => {
    if (document.hidden && waiting) keepCopy()
  }
  document.addEventListener('visibilitychange', onHidden)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', onHidden)
    if (waiting) keepCopy()
  })
  return knowledge
}
