import { tabStorage } from '../storage'

declare global {
  interface Window {
    /** Defined by a company's scan bridge script. */
    juxAppScanQRCode?: () => Promise<string>
  }
}

/** The company whose own script scans, when the sign-on page has switched that on for this launch. */
export function messengerScan(): string | undefined {
  const { qrSwitch, companyId } =
    tabStorage.json<{ qrSwitch?: string | number; companyId?: string }>('freeAuthAppScan') ?? {}
  return String(qrSwitch) === '1' ? companyId : undefined
}

/** Loads the company's scan script, always a fresh copy. Runs once, before the first scan. */
export function init() {
  try {
    const companyId = messengerScan()
    if (!companyId) return
    document.body.append(
      Object.assign(document.createElement('script'), {
        src: `../bridge/callScanBridge-${encodeURIComponent(companyId)}.js?_r=${Date.now()}`,
      }),
    )
  } catch (error) {
    console.error(error)
  }
}
