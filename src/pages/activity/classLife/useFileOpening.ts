/*
 * Looks up a stored file and publishes it in `file`, while `opening` holds the id of the
 * attachment being looked up.
 */
import { ref, shallowRef } from 'vue'
import { toastError } from '@/commons/screen/toast'
import type { StoredFile } from '@/components/FileView/fileKinds'
import { findStoredFile } from '@/components/FileView/findStoredFile'
import { useStillHere } from '@/composables/useStillHere'

/** Opens a stored file over the page: `FilePop` shows `file`. */
export function useFileOpening() {
  const { openingNow } = useStillHere()
  const file = shallowRef<StoredFile>()
  const opening = ref('')

  async function open(attachmentId: string, name: string) {
    // Must be taken before the wait: afterwards it decides whether the result or the error may
    // still be shown.
    const here = openingNow()
    opening.value = attachmentId
    try {
      const found = await findStoredFile({ attachmentId, name })
      if (here()) file.value = found
    } catch (failure) {
      if (here()) toastError(failure)
    } finally {
      // If B was opened while A was loading, the end of A must not clear the mark of B.
      if (opening.value === attachmentId) opening.value = ''
    }
  }
  return { file, opening, open }
}
