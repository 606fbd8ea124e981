/*
 * Follows an upload through events on the bus and turns them into state for the form. Percentage
 * and running flag are kept here, while the record, the cover and the marks for failure and
 * processing go to the store. The handlers fit one course: start, progress, the video's record,
 * then its cover, with processing marked between the last two.
 */
import { computed, onBeforeUnmount, ref } from 'vue'
import { EventBus } from '@/commons/bus'
import { endLoader } from '@/commons/screen/behindLoader'
import { store } from '@/store'
import type { UploadRecord } from '@/store/modules/knowledge'

/** A video that is uploaded while one writes. Other pages upload over the same bus: it listens as long as the form is open. */
export function useVideoUpload() {
  const { knowledgeOperation: state } = store.state
  const percent = ref(0)
  const isUploading = ref(false)
  const video = computed(() => state.uploadVideo)

  function fail() {
    isUploading.value = false
    store.commit('knowledgeOperation/SET_UPLOAD_FAIL', true)
    store.commit('knowledgeOperation/SET_PROCESSING', false)
  }

  const ends = [
    EventBus.on('start-upload', () => {
      percent.value = 0
      isUploading.value = true
      store.commit('knowledgeOperation/SET_UPLOAD_FAIL', false)
    }),
    EventBus.on('upload-video', progress => {
      store.commit('knowledgeOperation/SET_UPLOAD_FAIL', false)
      endLoader()
      isUploading.value = true
      // Progress that is missing or no number counts as 0, and anything above 100 is cut to 100.
      percent.value = Math.min(100, Number((progress as { videoProgress?: number }).videoProgress) || 0)
    }),
    EventBus.on('upload-video-success', record => {
      store.commit('knowledgeOperation/SET_VIDEO_INFO', {})
      // An earlier cover would belong to another video; the new one follows with
      // 'upload-img-success'.
      store.commit('knowledgeOperation/SET_VIDEO_COVER', {})
      store.commit('knowledgeOperation/SET_VIDEO_INFO', record as UploadRecord)
      store.commit('knowledgeOperation/SET_PROCESSING', true)
      store.commit('knowledgeOperation/SET_RECONNECT_NETWORK', false)
      isUploading.value = false
    }),
    EventBus.on('upload-img-success', record => {
      // A cover counts only when the video's record is there; without one the whole upload is
      // marked as failed.
      if (video.value.path) {
        store.commit('knowledgeOperation/SET_PROCESSING', false)
        store.commit('knowledgeOperation/SET_VIDEO_COVER', record as UploadRecord)
      } else fail()
      store.commit('knowledgeOperation/SET_RECONNECT_NETWORK', false)
    }),
    EventBus.on('upload-fail', () => {
      // The video is there: only its cover is missing, and can be chosen.
      if (video.value.path && state.processing) store.commit('knowledgeOperation/SET_PROCESSING', false)
      else fail()
    }),
  ]
  // `EventBus.on` gives back the function that ends its listening. Without these calls, handlers
  // of a closed form would go on changing the store.
  onBeforeUnmount(() => {
    for (const end of ends) end()
  })
  return { video, percent, isUploading }
}
