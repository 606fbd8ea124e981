import { isAndroid, isBrowser, isIOS } from '../env'
import { rootVm } from '../root'
import { exec } from './exec'

type Callback = (value?: any) => void

export interface PluginOptions {
  androidParams?: unknown
  iosParams?: unknown
  androidSuc?: Callback
  androidFailed?: Callback
  iosSuc?: Callback
  iosFailed?: Callback
  useCloudFile?: boolean
}

export interface PluginRequest {
  androidParams?: any
  iosParams?: any
  resolve: Callback
  reject: Callback
  useCloudFile?: boolean
}

export type PluginTable = Record<string, (request: PluginRequest) => unknown>

const paramsOf = ({ androidParams, iosParams }: PluginRequest) => (isIOS ? iosParams : androidParams)

/** An entry that both shells answer as an action of their "AppPlugin" service. */
const appAction = (action: string) => (request: PluginRequest) => {
  const params = paramsOf(request)
  exec('AppPlugin', action, Array.isArray(params) ? params : [params], request.resolve, request.reject)
}

const table: PluginTable = {
  splashHide: appAction('splashHide'),
  fullScreen: appAction('fullScreen'),
  statusbarColor: appAction('statusbarColor'),
  storageSaveNativeCache: appAction('storageSaveNativeCache'),
  visitUrl: appAction('visitUrl'),
  setCookie: appAction('setCookie'),
  getDeviceItem: () => window.device,
}

const contained = (callback: Callback | undefined): Callback => value => {
  try { callback?.(value) } catch (error) { console.error(error) }
}

/** Runs a named entry of the native shells. A plain browser has none: the full-screen loader just goes away. */
export function startPlugin(name: string, options: PluginOptions = {}): unknown {
  if (isBrowser) {
    rootVm.loaded = false
    return
  }
  const entry = table[name]
  if (!entry) return console.info(`->${name}<- plugin method is not exist`)
  return entry({
    androidParams: options.androidParams,
    iosParams: options.iosParams,
    useCloudFile: options.useCloudFile,
    resolve: contained(isAndroid ? options.androidSuc : options.iosSuc),
    reject: contained(isAndroid ? options.androidFailed : options.iosFailed),
  })
}
