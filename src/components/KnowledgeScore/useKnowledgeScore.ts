import { computed, ref, watch } from 'vue'
import { isOutage } from '@/commons/network/http'
import { toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** A member's own rating of an item, from 0 to 10. Until the server has said whether there is one, nobody can rate. */
export function useKnowledgeScore(id: () => string, isOpen: () => boolean | undefined) {
  const score = ref(0)
  const state = ref<'asking' | 'unknown' | 'open' | 'given'>('asking')
  const sending = ref(false)

  async function read() {
    const asked = id()
    score.value = 0
    state.value = 'asking'
    if (!asked) return
    try {
      const { body } = await store.dispatch('getKnowledgeScore', asked)
      if (asked !== id()) return
      score.value = Number(body?.score) || 0
      state.value = body ? 'given' : 'open'
    } catch {
      if (asked === id()) state.value = 'unknown'
    }
  }
  watch(id, read, { immediate: true })
  watch(isOpen, open => {
    if (open && state.value === 'unknown') void read()
  })

  /** The item's new average, once the rating is stored. */
  async function send(): Promise<number | undefined> {
    const asked = id()
    if (sending.value || state.value !== 'open' || !score.value) return
    sending.value = true
    try {
      const { body } = await store.dispatch('setKnowledgeScore', { id: asked, score: score.value })
      if (asked !== id() || !body) return
      state.value = 'given'
      void read()
      return body.avg
    } catch (failure) {
      // The rating may have arrived, and only its answer got lost.
      if (asked === id() && isOutage(failure)) await read()
      if (state.value !== 'given') toastError(failure, 2000, $t('componentsStrings.loadError'))
    } finally {
      sending.value = false
    }
  }

  return {
    score,
    state,
    sending,
    isGiven: computed(() => state.value === 'given'),
    mayRate: computed(() => state.value === 'open' && !sending.value),
    read,
    send,
  }
}
