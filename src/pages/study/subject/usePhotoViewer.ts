import { ref } from 'vue'
import { onBeforeRouteLeave, onBeforeRouteUpdate } from 'vue-router'
import type Photos from '@/components/Photos/index.vue'
import type { Photo } from '@/components/Photos/index.vue'

/** Pictures over a page: a step back closes them first. The viewer must leave the step to us: `:close-on-popstate="false"`. */
export function usePhotoViewer() {
  const viewer = ref<InstanceType<typeof Photos>>()
  const photoCloseFlag = ref(true)

  function open(index: number, photos: Photo[]) {
    photoCloseFlag.value = false
    viewer.value?.open(index, photos)
  }

  function closeFirst() {
    if (photoCloseFlag.value) return true
    viewer.value?.close()
    photoCloseFlag.value = true
    return false
  }
  onBeforeRouteLeave(closeFirst)
  onBeforeRouteUpdate(closeFirst)

  return {
    viewer,
    open,
    onClose: () => {
      photoCloseFlag.value = true
    },
  }
}
