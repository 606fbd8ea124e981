/*
 * Loads the photos of a class, converts them to the form used for display, and both commits them
 * to the store and returns them. Width and height are fixed values, not measured.
 */
import { storedPicture } from '@/commons/files/pictures'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/store'

/** The photos of the class in the address: never those of another one. */
export const useClassPhotos = (classId: () => string) =>
  useRecord(classId, async id => {
    const { body } = await store.dispatch('getClassPhotoData', { classId: id })
    // Entries without a path are dropped before an address is made from it; a missing body gives
    // an empty list.
    const photos = (body ?? [])
      .filter(photo => photo?.path)
      .map(({ path, name, createTime, attachmentId }) => ({
        w: 600,
        h: 400,
        src: storedPicture(path, 'class'),
        name,
        createTime,
        attachmentId,
      }))
    store.commit('SET_PHOTO_DATA', photos)
    return photos
  })
