import { ref } from 'vue'
import type { PackageForm } from '@/apis/course-study/packages'
import { removeCacheById } from '@/commons/askDraftCache'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { sendKey } from '@/composables/sendKey'

/** Sends a package, one request at a time. What is new isn't there twice when its answer got lost. Answers whether it worked; a failure is told. */
export function useSending() {
  const sending = ref(false)

  async function send<T extends PackageForm>(form: T, request: (form: T) => Promise<unknown>) {
    if (sending.value) return false
    sending.value = true
    const hideLoader = showLoader()
    const draftId = `learning-package-${rootVm.global.currentUser?.id ?? ''}`
    try {
      await request(form.id ? form : { ...form, sendKey: await sendKey(draftId, form) })
      if (!form.id) void removeCacheById(draftId)
      toast($t('packageStrings.saved'))
      return true
    } catch (failure) {
      const isLost = (failure as { status?: number } | undefined)?.status === 0
      toastError(failure, isLost ? 4000 : 2000, isLost ? $t('packageStrings.lost') : undefined)
      return false
    } finally {
      sending.value = false
      hideLoader()
    }
  }
  return { sending, send }
}
