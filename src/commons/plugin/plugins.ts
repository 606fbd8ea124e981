/*
 * Maps plugin names to native calls and runs them through one function, `startPlugin`, which is
 * also put on `window`. The options for both platforms are reduced to a request with one `resolve`
 * and one `reject`, so that entries needn't choose between callbacks. Tables from other modules
 * are merged in, some of them loaded on first use.
 */
import { isAndroid, isBrowser, isIOS } from '../utils/env'
import { endLoader } from '../screen/behindLoader'
import { exec, saveCanvas, withShell } from './exec'
import { fileEntries } from './files'
import { pushEntries } from './push'
import type { PushRecord } from './pushMessage'
import { paramsOf, type PluginRequest, type PluginTable } from './request'
import { scanOnAndroid, scanOnIos } from './scan'

type Callback = (value?: any) => void

/**
 * Callers may fill in both platforms at once. `startPlugin` forwards both sets of parameters but
 * picks one pair of callbacks: Android's on Android, the iOS pair otherwise.
 */
export interface PluginOptions {
  androidParams?: unknown
  iosParams?: unknown
  androidSuc?: Callback
  androidFailed?: Callback
  iosSuc?: Callback
  iosFailed?: Callback
  useCloudFile?: boolean
}

/**
 * Native actions take a list: 5 becomes [5], undefined becomes [], and an array stays as it is.
 * null isn't undefined, so it becomes [null].
 */
const listOf = (params: unknown) => (Array.isArray(params) ? params : params === undefined ? [] : [params])

/** An action of the "AppPlugin" service with the caller's arguments. */
const app = (action: string) => (request: PluginRequest) =>
  exec('AppPlugin', action, listOf(paramsOf(request)), request.resolve, request.reject)

/** One that takes no arguments, whatever callers pass. */
const command =
  (action: string) =>
  ({ resolve, reject }: PluginRequest) =>
    exec('AppPlugin', action, [], resolve, reject)

/**
 * On other platforms the entry is skipped without an answer: neither callback runs.
 */
const onlyAndroid = (entry: (request: PluginRequest) => void) => (request: PluginRequest) => {
  if (isAndroid) entry(request)
}
const onlyIos = (entry: (request: PluginRequest) => void) => (request: PluginRequest) => {
  if (isIOS) entry(request)
}

/** Entries whose table comes when one of them is first called. Calls keep their order. */
function onDemand(load: () => Promise<PluginTable>, names: string[]): PluginTable {
  // Shared by all names of the group, so calling a second entry doesn't load the table again.
  let loading: Promise<PluginTable> | undefined
  return Object.fromEntries(
    names.map(name => [
      name,
      (request: PluginRequest) => {
        // A failed load clears the shared promise so that the next call tries again. Rethrowing
        // takes the calls already waiting to their `reject`.
        loading ??= load().catch(error => {
          loading = undefined
          throw error
        })
        // Nothing is returned, since the table may still be on its way; callers get answers
        // through the callbacks only.
        loading
          .then(entries => {
            // An entry that throws ends in the `catch` below and rejects its request, but the
            // loaded table stays in use.
            entries[name](request)
          })
          .catch(error => {
            console.error(error)
            request.reject()
          })
      },
    ]),
  )
}

/**
 * The names given to `onDemand` must match members of the loaded tables, because each entry is
 * looked up there by the same name. Of two members with one name, the later wins.
 */
const table: PluginTable = {
  ...fileEntries,
  ...pushEntries,
  ...onDemand(
    () => import('./players').then(module => module.playerEntries),
    ['qnrtcBusiness', 'genseeBusiness', 'iosVideoBusiness'],
  ),
  ...onDemand(
    () => import('./media').then(module => module.mediaEntries),
    ['openMedia', 'androidOpenMedia', 'openShortVideo', 'chooseVideoCover'],
  ),

  openPDF(request) {
    const list = listOf(paramsOf(request))
    if (isAndroid)
      return exec(
        'AndUtilPlugin',
        'pdfTurnTo',
        list,
        () => request.resolve(),
        () => request.reject(),
      )
    // More than two elements go over as a whole in place of the file, without a title. ['a', 'b']
    // opens a with the title b, while ['a', 'b', 'c'] passes the full list.
    const [file, title] = list.length > 2 ? [list] : list
    withShell(({ opener }) =>
      opener.open(
        file,
        title,
        () => request.resolve(),
        () => request.reject(),
      ),
    )
  },
  scanner(request) {
    // Android's scanner takes a list and the iOS one an options object, hence `listOf` on one side
    // only.
    const scan = isAndroid ? scanOnAndroid(listOf(request.androidParams)) : scanOnIos(request.iosParams)
    scan.then(request.resolve, request.reject)
  },
  statusBarShowsHide(request) {
    const list = listOf(paramsOf(request))
    if (isAndroid) return exec('AndUtilPlugin', 'statusBarShowsHide', list, request.resolve, request.reject)
    withShell(({ statusBar }) => {
      // [true] gives a black bar with light text that doesn't cover the page; [false] or an empty
      // list restores the default style and lays the bar over the page. Neither callback is called
      // on this path.
      if (list[0]) {
        statusBar?.backgroundColorByName('black')
        statusBar?.styleLightContent()
      } else statusBar?.styleDefault()
      statusBar?.overlaysWebView(!list[0])
    })
  },

  // This entry and the next answer through the return value of `startPlugin` and leave the
  // callbacks alone.
  getDeviceItem: () => window.device,
  getSocialShareItem: () => window.nativeShell?.wechat,

  splashHide: command('splashHide'),
  storageSaveNativeCache: command('storageSaveNativeCache'),
  resizeActivity: command('resizeActivity'),
  visitUrl: app('visitUrl'),
  openEpub: app('openEpub'),
  setWaterMaskPath: app('setWaterMaskPath'),
  statusbarColor: app('statusbarColor'),
  setCookie: app('setCookie'),
  orientation: app('orientation'),
  fullScreen: app('fullScreen'),
  appTip: app('appTip'),
  wechatAuth: app('wechatAuth'),
  // Takes the canvas itself as the parameter, not a list. `saveCanvas` is async, so an unreadable
  // canvas arrives as a rejection and not as a throw.
  saveImageDataToLibrary: request => {
    saveCanvas(paramsOf(request)).then(request.resolve, request.reject)
  },
  androidStartShareFunc: command('startShareFunc'),

  androidInput: onlyAndroid(app('androidInput')),
  androidEndUrl: onlyAndroid(app('androidEndUrl')),
  isOpenNotify: onlyAndroid(command('isOpenNotify')),
  openNotify: onlyAndroid(command('openNotify')),

  iosStatusbarColor: onlyIos(app('iosStatusbarColor')),
  iosFullScreen: onlyIos(app('iosFullScreen')),
  iosStartShareFunc: onlyIos(command('iosStartShareFunc')),
  iosCaptureListnener: onlyIos(command('iosCaptureListnener')),
}

/**
 * Keeps an error from a caller's callback out of the native code or promise chain that runs it.
 * Otherwise a throwing `resolve` could make an on-demand entry call `reject` as well.
 */
const contained =
  (callback: Callback | undefined): Callback =>
  value => {
    try {
      callback?.(value)
    } catch (error) {
      console.error(error)
    }
  }

/** Runs a named entry of the native shells. A plain browser has none: the full-screen loader just goes away. */
export function startPlugin(name: string, options: PluginOptions = {}): unknown {
  // Neither callback is called here, so callers mustn't wait for an answer in a browser.
  if (isBrowser) {
    endLoader()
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

declare global {
  interface Window {
    startPlugin: typeof startPlugin
  }
}
window.startPlugin = startPlugin

/** Shows an opened push message. */
export async function pushMsghander(vm: unknown, message?: PushRecord) {
  if (!message) return
  // Imported at this point so that the dialog code is loaded only once there is a message to show.
  const { showPushMessage } = await import('./pushMessage')
  await showPushMessage(vm, message)
}

/** The push service takes letters, digits and "_" only. */
const pushName = (id: string) => String(id).replace(/\W/g, '_')

/** Addresses push messages to the member and to their organisation. */
export function onTagsWithAlias(rootOrganizationId: string, userId: string) {
  // The ids 'a-1' and 'org.2' become the alias a_1 and the tag org_2. Both platforms take the same
  // object.
  const params = { alias: pushName(userId), tags: [pushName(rootOrganizationId)] }
  startPlugin('pushPlugin_setTagsWithAlias', { androidParams: params, iosParams: params })
}

export const resumeJpushService = () => {
  startPlugin('pushPlugin_resumePush')
}
