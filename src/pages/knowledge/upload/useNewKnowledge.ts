import { watch } from 'vue'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'
import { store } from '@/store'
import type { NewKnowledge } from '@/store/modules/knowledge'

const key = 'newKnowledge'

/** The form that the upload pages fill together. It outlives a reload of any of them. */
export function useNewKnowledge() {
  const { knowledge } = store.state
  if (!knowledge.newKnowledge.resource) {
    const kept = tryJson<NewKnowledge | undefined>(tabStorage.get(key), undefined)
    if (kept?.resource) store.commit('RESTORE_NEW_KNOWLEDGE', { ...kept, tags: kept.tags ?? [] })
  }
  watch(() => knowledge.newKnowledge, form => {
    if (form.resource) tabStorage.set(key, JSON.stringify(form))
    else tabStorage.remove(key)
  }, { deep: true, immediate: true, flush: 'sync' })
  return knowledge
}
