import type { ScanPayload } from '@/commons/qrCode'
import { hereNow } from '@/commons/screen/stillHere'
import { classRole } from './classRole'

/** Scans the code of a sign-in or an arrival; other codes do nothing here. Lecturers of the class sign in nowhere. */
export async function scanSign(classId = '') {
  if (classRole(classId).sIsLecturer) return
  const here = hereNow()
  const [{ qrCode }, { scanSuc }] = await Promise.all([import('@/commons/qrCode'), import('@/composables/opening/scan')])
  if (!here()) return
  qrCode.qrSign(scanned => {
    const isBusinessCode = typeof scanned === 'string' ? scanned.includes('qrScan') || scanned.includes('businessType') : Boolean((scanned as ScanPayload).businessType)
    if (isBusinessCode && here()) scanSuc(scanned)
  })
}
