/*
 * Starts the native code scanner and gives its answer as a promise, using a different plugin on
 * each platform.
 */
import { $t } from '../texts/i18n'
import { execAsync, withShell } from './exec'

export async function scanOnAndroid(options: unknown[]): Promise<{ text: string }> {
  // Has to succeed first: a rejection here ends the function before the scanner opens.
  await execAsync('AndUtilPlugin', 'permission')
  return execAsync('AndUtilPlugin', 'scanner', options)
}

export const scanOnIos = (options?: object) =>
  new Promise<{ text: string }>((resolve, reject) => {
    // The caller's options are spread last and so override these defaults: { torchOn: true }
    // starts with the light on.
    withShell(({ scanner }) =>
      scanner.scan(resolve, reject, {
        preferFrontCamera: false,
        showFlipCameraButton: false,
        showTorchButton: true,
        torchOn: false,
        prompt: $t('jux.1074057'),
        resultDisplayDuration: 500,
        formats: 'QR_CODE',
        orientation: 'portrait',
        disableAnimations: true,
        disableSuccessBeep: false,
        ...options,
      }),
    )
  })
