/*
 * Checks a sign-in round field by field and returns the text of the first rule that fails, so the
 * order of the checks decides which reason is shown. A bound of the class that is missing or 0 is
 * not checked.
 */
import '@/locales/classTeacher'
import { validators } from '@/commons/utils/validators'
import { $t } from '@/commons/texts/i18n'
import type { TrainSign } from '@/apis/center/teacher'

interface Period {
  startTime?: number
  endTime?: number
}
const longest = 100

/** Why a round of sign-ins can't be saved; empty when it can. */
export function signRefusal({ name, place = '', startTime, endTime }: Omit<TrainSign, 'id'>, report: Period): string {
  const text = (number: number) => $t(`profileStrings.train.toast.msg${number}`) as string
  // Trimming serves only the test for emptiness; the length counts the spaces around the name too.
  if (!validators.required.fn(name.trim()) || name.length > longest) return text(15)
  if (place.length > longest) return text(17)
  if (!validators.checkEmoji.fn(place) || !validators.checkEmoji.fn(name)) return validators.checkEmoji.message
  if (startTime >= endTime) return text(18)
  if (report.endTime && endTime >= report.endTime) return text(19)
  return report.startTime && startTime <= report.startTime ? text(20) : ''
}
