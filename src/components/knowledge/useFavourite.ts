import { ref, watch } from 'vue'
import { getFavouriteId, type KnowledgeRecord } from '@/apis/knowledge'
import { rootVm } from '@/commons/root'
import { toastError } from '@/commons/screen/toast'
import { store } from '@/store'

export const favouriteRecord = ({ id, name, uploadMemberId, collectionMemberCount, type }: KnowledgeRecord) => ({
  businessId: id,
  businessType: '7',
  collectName: name,
  uploadMemberId,
  collectionMemberCount,
  fileType: type,
})

/** Whether an item is among the member's favourites. What the server says afterwards counts, also when an answer got lost. */
export function useFavourite(item: () => KnowledgeRecord | undefined) {
  /** Id of the member's favourite record; empty when the item is none. */
  const collectId = ref('')
  const busy = ref(false)

  async function read(id: string) {
    const found = await getFavouriteId(id)
    if (item()?.id === id) collectId.value = found
    return found
  }
  watch(
    () => item()?.id,
    id => {
      collectId.value = ''
      if (id)
        read(id).catch(() => {
          /* asked again at the tap */
        })
    },
    { immediate: true },
  )

  async function knowledgeCollect() {
    const shown = item()
    if (!shown || busy.value) return
    busy.value = true
    const { id } = shown
    const wanted = !collectId.value
    try {
      const former = await read(id)
      // Another phone was faster.
      if (Boolean(former) === wanted) return
      let refused: unknown
      if (former)
        await store.dispatch('cancelCollect', former).catch(failure => {
          refused = failure
        })
      else {
        rootVm.basePointNetRequest({ action_type: 'collect', business_type: 'knowledge', itemid: id })
        await store.dispatch('collect', favouriteRecord(shown)).catch(failure => {
          refused = failure
        })
      }
      if (Boolean(await read(id)) !== wanted) throw refused
      store.dispatch('collectKnowledge', { id, updateType: former ? 1 : 0 }).catch(() => {
        /* only the count misses it */
      })
    } catch (failure) {
      toastError(failure)
    } finally {
      busy.value = false
    }
  }

  return { collectId, busy, knowledgeCollect }
}
