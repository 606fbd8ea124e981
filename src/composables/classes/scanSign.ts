import '@/locales/classes'
import { checkHandler } from '@/commons/bridge'
import type { ScanPayload } from '@/commons/qrCode'
import { hereNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { classRole } from './classRole'

/** Scans the code of a sign-in or an arrival; other codes do nothing here. Lecturers of the class sign in nowhere. */
export async function scanSign(classId = '') {
  if (classRole(classId).sIsLecturer) return
  const here = hereNow()
  // A browser can't scan; the code's own address opens the sign-in all the same.
  if (!(await checkHandler('scanCode')))
    return here() ? toast($t('trainStrings.common.scanWithCamera'), 'middle', 4000) : undefined
  const [{ qrCode }, { scanSuc }] = await Promise.all([
    import('@/commons/qrCode'),
    import('@/composables/opening/scan'),
  ])
  if (!here()) return
  qrCode.qrSign(scanned => {
    const isBusinessCode =
      typeof scanned === 'string'
        ? scanned.includes('qrScan') || scanned.includes('businessType')
        : Boolean((scanned as ScanPayload).businessType)
    if (isBusinessCode && here()) scanSuc(scanned)
  })
}
