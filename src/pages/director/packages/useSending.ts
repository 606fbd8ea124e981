import { ref } from 'vue'
import { sentPackagesApi, type PackageForm } from '@/apis/course-study/packages'
import { removeCacheById } from '@/commons/askDraftCache'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { orArrived } from '@/commons/network/orArrived'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { askServerTime } from '@/commons/utils/serverClock'
import { sendKey } from '@/composables/sendKey'

/** The new package, when it is there although its answer got lost. */
async function findNew({ name }: PackageForm, began: number) {
  const since = (await askServerTime()) - (performance.now() - began)
  const { items } = await sentPackagesApi({ page: 1, pageSize: 20, name })
  return items.some(sent => sent.name === name && Number(sent.createTime) >= since)
}

/** Sends a package, one request at a time. What is new isn't there twice when its answer got lost; `find` looks for the change of a known one. Answers whether it worked; a failure is told. */
export function useSending() {
  const sending = ref(false)

  async function send<T extends PackageForm>(
    form: T,
    request: (form: T) => Promise<unknown>,
    find = async () => false,
  ) {
    if (sending.value) return false
    sending.value = true
    const hideLoader = showLoader()
    const draftId = `learning-package-${rootVm.global.currentUser?.id ?? ''}`
    try {
      const began = performance.now()
      if (form.id) await orArrived(request(form), find)
      else await orArrived(request({ ...form, sendKey: await sendKey(draftId, form) }), () => findNew(form, began))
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
