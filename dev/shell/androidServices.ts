/*
 * Registers its handlers on the shared `shell` as soon as it is imported: scanning, documents,
 * media picking and short messages, with most of the work left to helpers. It also exports a
 * registry for plugin modules and passes the document's pause and resume events on to functions of
 * the page.
 */
import { scan } from './app'
import { take, type Action } from './frame'
import { shell } from './host'
import { offerNativePlayer } from './nativePlayer'
import { offerOwnLive } from './ownLive'
import { pickAndUpload } from './picker'
import { offerVendorLive } from './vendorLive'
import { showNativeView } from './views'

take('QNrtcPlugin', 'display', 'qnrtcShare', 'startAppBusiness')
offerOwnLive('android')
take('LivePlugin', 'toast', 'hideDoc')
offerVendorLive('android')
offerNativePlayer('VideoPlugin')
take('AndUtilPlugin', 'permission', 'statusBarShowsHide')

shell.on('AndUtilPlugin', 'scanner', (_options, success) => scan(success))
shell.on('AndUtilPlugin', 'pdfTurnTo', ([address, title], success) => {
  void showNativeView(title, address).then(success)
})

/**
 * One call is answered several times through `success`: "1" at the start, then progress as JSON,
 * then the records. "-1" means cancelled and "0" failed.
 */
const pick: Action = (items, success) => {
  void pickAndUpload(items as Parameters<typeof pickAndUpload>[0], {
    cancelled: () => success('-1'),
    started: () => success('1'),
    progress: percent => success(JSON.stringify({ videoProgress: percent })),
    failed: () => success('0'),
    uploaded: records => success(JSON.stringify(records)),
  })
}
for (const action of ['initUi', 'openShortVideo', 'chooseVideoCover']) shell.onListen('MediaPlugin', action, pick)

const modules: NonNullable<NativeShell['modules']> = {}
export const packageModules: Pick<NativeShell, 'define' | 'modules'> = {
  // Defining an id again replaces the earlier module.
  define(id, module) {
    modules[id] = module
  },
  modules,
}

document.addEventListener('deviceready', () => {
  document.head.append(
    Object.assign(document.createElement('script'), {
      src: './static/shell/plugins/android-pluin/www/PicturePluin.js',
    }),
  )
})

for (const [event, callback] of [
  ['pause', 'docPauseCallBack'],
  ['resume', 'docResumeCallBack'],
]) {
  // The function is looked up when the event comes, so the page may define it later or not at all.
  document.addEventListener(event, () => (window as unknown as Record<string, (() => void) | undefined>)[callback]?.())
}

shell.on('ToastUtils', 'show', ([message], success) => {
  const toast = Object.assign(document.createElement('div'), { textContent: message })
  toast.style.cssText =
    'position:fixed;left:50%;bottom:80px;z-index:99999;padding:8px 16px;border-radius:18px;background:#333c;color:#fff;transform:translateX(-50%)'
  document.body.append(toast)
  setTimeout(() => toast.remove(), 2000)
  success()
})
