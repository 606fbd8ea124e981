import { watch } from 'vue'
import { getResourceUrl } from '@/commons/globalMethods'
import { store } from '@/store'

/** One clip of a paper plays at a time: that of the question which was tapped last. */
export function useOnePlayer(id: string, pause: () => void) {
  const { exam } = store.state
  watch(
    () => exam.audioPlayQueId,
    playing => {
      if (playing !== id) pause()
    },
  )
  return {
    mark: () => store.commit('SET_AUDIO_PLAY_QUE_ID', id),
    /** Another one may have been tapped while this one was loading, or the paper left. */
    isMarked: () => exam.audioPlayQueId === id,
  }
}

export async function findClip(resourceId: string): Promise<string> {
  const {
    body: { configId, path },
  } = await store.dispatch('getFileInfo', resourceId)
  return getResourceUrl(configId, 'viewUrl', path)
}
