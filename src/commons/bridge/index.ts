import { clearAiMarker, getAiMarker } from '../screen/aiMarker'
import { config } from '../config'
import { init as loadScanBridge, messengerScan } from '../customerUtils/scanBridge'
import { isAndroid, isDingTalk, isIOS, isWechat, isWXWork } from '../utils/env'
import { getQueryString } from '../network/query'

/** Named operations of a host, each of at most one argument. */
export type HostAdapter = Record<string, ((argument?: any) => unknown) | undefined>

function chooseHost(): (() => Promise<{ operations: HostAdapter }>) | undefined {
  if (window.nativeShell) return isIOS ? () => import('./ios-api') : () => import('./android-api')
  if (isDingTalk) return () => import('./dingtalk-api')
  if (isWechat || isWXWork) return () => import('./weixin-api')
  if (config.lanxinCompanyIds.includes(getQueryString('company_id') ?? '')) return () => import('./lanxin-api')
}

const loadAdapter = chooseHost()

/** Settles as the host's operation does; stays pending where the host lacks it, so nothing essential may wait for it. */
export const callHandler = <T = any>(name: string, argument?: unknown) =>
  new Promise<T>((resolve, reject) => {
    loadAdapter?.()
      .then(({ operations }) => {
        const operation = operations[name]
        if (operation) Promise.resolve(operation(argument) as T).then(resolve, reject)
      })
      .catch(error => console.error('bridge:', name, error))
  })

export async function checkHandler(name: string): Promise<boolean> {
  if (name === 'scanCode' && messengerScan()) return true
  return Boolean((await loadAdapter?.())?.operations[name])
}

/** The shell's device; a browser tells its platform and vendor. */
export const getDevice = () => window.device ?? { version: navigator.platform, model: navigator.vendor }

/** For the widget library, which is built apart. Features put their own parts in. */
export interface AppPlugin {
  scanCode: (argument?: unknown) => Promise<{ text: string }>
  isIOS: boolean
  isAndroid: boolean
  h5: boolean
  /** The sign-in scan of training classes. */
  train: { qrSign?: (...args: any[]) => unknown }
  /** Whether an assistant is set up for a course, class or exam. */
  getAiMarker: typeof getAiMarker
  clearAiMarker: () => void
}

declare global {
  interface Window {
    appPlugin: AppPlugin
  }
}
window.appPlugin = {
  scanCode: argument => callHandler('scanCode', argument),
  isIOS,
  isAndroid,
  h5: isWechat,
  train: {},
  getAiMarker,
  clearAiMarker,
}

loadScanBridge()
