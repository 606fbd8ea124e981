import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { toastError } from '@/commons/screen/toast'

/** Runs a request behind the full-screen loader. A failure is told, and gives nothing. */
export async function behindLoader<T>(run: () => Promise<T>, failed: string = $t('errorCodeStrings')[3]): Promise<T | undefined> {
  rootVm.loaded = true
  try {
    return await run()
  } catch (failure) {
    toastError(failure, 2000, failed)
  } finally {
    rootVm.loaded = false
  }
}
