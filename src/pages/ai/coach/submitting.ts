import { errorCodeOf } from '@/commons/network/http'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'

/** An answer that wasn't taken stays on the question. */
export const tellNotTaken = (failure: unknown) =>
  errorCodeOf(failure) === '860355'
    ? toast($t('jux.527700687908376576'))
    : toastError(failure, 2000, $t('coachStrings.submitFailed'))
