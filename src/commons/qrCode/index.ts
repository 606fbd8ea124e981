/*
 * Scans a code and hands the result to a callback. `qrSign` stores the callback and starts either
 * a company's own script or the host's scanner; both answer through `scanSuc`, which expands short
 * links and turns down unusable results. Scan failures are shown as a toast and don't reach the
 * callback.
 */
import { getLongUrl } from '@/apis/cloud-file'
import { callHandler } from '../bridge'
import { messengerScan } from '../customerUtils/scanBridge'
import { $t, labelled } from '../texts/i18n'
import { tryJson } from '../network/json'
import { storage, storageKeys } from '../storage'
import { toast } from '../screen/toast'

/** A scanned business code. */
export interface ScanPayload {
  businessId?: string
  businessType?: string | number
  classId?: string
  timeStamp?: string | number
  [field: string]: unknown
}
type ScanCallback = (scanned: string | ScanPayload) => void

/**
 * A failed lookup or an empty long address gives back the link itself, so the scan still has a
 * result.
 */
const expand = (link: string) =>
  getLongUrl(link).then(
    ({ longUrl }) => longUrl || link,
    () => link,
  )

/** Scans for every screen. The latest caller gets the answer. */
export const qrCode = {
  qrCB: undefined as ScanCallback | undefined,

  qrSign(callback: ScanCallback) {
    qrCode.qrCB = callback
    try {
      if (messengerScan()) {
        if (!window.juxAppScanQRCode) throw new Error('juxAppScanQRCode is not defined')
        window.juxAppScanQRCode().then(
          text => qrCode.scanSuc({ text }),
          error => toast(error?.message || $t('jux.213499094176501760')),
        )
        return
      }
      // Not awaited: the scanner starts without waiting for the explanation to be shown.
      void callHandler(
        'showPermissionText',
        `<h3>${labelled($t('jux.392598300467007488'))}</h3><p>${$t('jux.392598515177623552')}</p>`,
      )
      callHandler('scanCode', { prompt: $t('jux.1074057'), language: storage.get(storageKeys.language) }).then(
        qrCode.scanSuc,
        error => toast($t(error ? 'jux.261700014131253248' : 'jux.213502285328814080')),
      )
    } catch (error) {
      toast(`qr: ${(error as Error).message}`)
    }
  },

  async scanSuc({ text }: { text?: unknown } = {}) {
    // An empty result counts as a cancelled scan and stays silent.
    if (!text) return
    // Read before the lookup, so a caller that registers while a link is being expanded doesn't
    // get this answer.
    const callback = qrCode.qrCB
    if (typeof text === 'string' && callback) return callback(text.includes('/short/') ? await expand(text) : text)
    // Strings with a waiting callback have already left, unparsed even if they are JSON. An object
    // such as {} becomes '[object Object]', which doesn't parse, and ends in the toast.
    const payload = tryJson<ScanPayload>(String(text), {})
    if (payload.businessId || payload.businessType) callback?.(payload)
    else toast($t('jux.1074059'))
  },
}
