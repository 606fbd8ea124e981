/*
 * Reads the chosen topics from the store and changes them through commits, so everybody who uses
 * this shares one selection.
 */
import { computed } from 'vue'
import '@/locales/askWriting'
import type { Tag } from '@/apis/ask-bar'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

const most = 5

/** The topics chosen for what is being written. */
export function useTags() {
  const chosen = computed(() => store.state.ask.tabelItems)
  const isChosen = ({ id }: Tag) => chosen.value.some(tag => tag.id === id)
  function refuseMore() {
    const isFull = chosen.value.length >= most
    if (isFull) toast($t('askStrings.askWriteAritclTips16'), 'bottom', 3000)
    return isFull
  }
  function toggle(tag: Tag) {
    // Removal is tried first, so with five topics chosen a tap on one of them still takes it away;
    // a sixth gets the toast.
    if (isChosen(tag)) store.commit('DELETE_TABEL_ITMES', tag)
    else if (!refuseMore()) store.commit('SET_TABEL_ITEMS', tag)
  }
  return { chosen, isChosen, refuseMore, toggle }
}
