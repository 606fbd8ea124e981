import { getVoiceWss, type VoiceSessionRequest } from '@/apis/assistant'
import { errorCodeOf } from '@/commons/network/http'
import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'

/** Without a shell the web view records by itself. */
export const useMediaDevices = isBrowser

/** A message of the voice features that stays until it is confirmed. */
export async function tellOfVoice(message: string, title = '') {
  const { showDialog } = await loadDialog()
  await showDialog({
    title: title && $t(title),
    message: $t(message),
    confirmButtonText: $t('jux.105044'),
    closeOnPopstate: false,
  })
}

const refusals: Record<string, string | undefined> = {
  863021: 'jux.527638539257647104',
  130010: 'jux.527638590843392000',
  861015: 'jux.527638590843392000',
}

/** Opens a voice session. Says why when the server refuses one, and rejects. */
export async function openVoiceSession(request: Omit<VoiceSessionRequest, 'ignorePoint'>, isAwaited = () => true) {
  try {
    return await getVoiceWss({ ...request, ignorePoint: 1 })
  } catch (failure) {
    const message = refusals[errorCodeOf(failure)]
    if (message && isAwaited()) void tellOfVoice(message)
    throw failure
  }
}
