import { createTransfer, files } from './files'
import { take } from './frame'
import { readCode, shell } from './host'
import { issueCode } from './messenger'
import { network } from './network'
import { setCookie } from './picker'
import { push } from './push'
import { closeNativeView, showNativeView } from './views'
import './voice'

declare module './host' {
  interface Shell {
    /** A share link starts the app, or brings it back. */
    share(payload: object): void
  }
}

take(
  'AppPlugin',
  'splashHide',
  'fullScreen',
  'statusbarColor',
  'resizeActivity',
  'setWaterMaskPath',
  'androidInput',
  'androidEndUrl',
  'iosStatusbarColor',
  'iosFullScreen',
  'showPermissionText',
  'setStatusBarShowHide',
  'setStatusBarColor',
  'statusBarTextColor',
  'changeSubtitlePath',
  'resetRotateView',
  'shareApi',
  'saveImageDataToLibrary',
  'clearClipboard',
)

shell.on('AppPlugin', 'setCookie', ([cookie], success) => {
  setCookie(String(cookie))
  success()
})
shell.on('AppPlugin', 'visitUrl', ([url, title], success) => {
  void showNativeView(title, url).then(success)
})
shell.on('AppPlugin', 'openWebView', ([{ url, title }], success) => {
  void showNativeView(title, url).then(success)
})
shell.on('AppPlugin', 'openPDF', ([{ filePath, sectionName }], success) => {
  void showNativeView(sectionName, filePath).then(success)
})
/** A book is a zip file; what is none can't be opened. */
const isBook = async (address: string) => (await (await fetch(address)).text()).startsWith('PK')
shell.on('AppPlugin', 'openEpub', ([book], success, failure) => {
  const address: string = typeof book === 'string' ? book : (book.filePath ?? book.localURL)
  isBook(address).then(
    readable => (readable ? showNativeView('EPUB', address).then(success) : failure('not a book')),
    failure,
  )
})
shell.on('AppPlugin', 'colseNativePage', (_args, success) => {
  closeNativeView()
  success()
})
shell.on('AppPlugin', 'appTip', ([message], success) => success(window.confirm(message) ? 'confirm' : 'cancel'))
/** Android tells how the screen lies now, iOS how high a watermark may be. */
shell.on('AppPlugin', 'orientation', ([on], success) =>
  success(/iphone/i.test(navigator.userAgent) ? innerHeight : on ? 'land' : 'por'),
)
/** Off on a new phone; the phone's own settings turn it. */
let notifies = 0
shell.on('AppPlugin', 'isOpenNotify', (_args, success) => success(notifies))
shell.on('AppPlugin', 'openNotify', (_args, success) => success((notifies = 1 - notifies)))
shell.on('AppPlugin', 'getCameraAndAudioPermission', (_args, success) => success(1))
shell.on('AppPlugin', 'getClipboardContent', (_args, success) => success(''))

/** The page names a function of its own that hears of each return to the foreground. */
let onTop: (() => void) | undefined
shell.on('AppPlugin', 'setOnTopresumeListener', ([on, name], success) => {
  if (onTop) document.removeEventListener('resume', onTop)
  onTop = on ? () => (window as unknown as Record<string, (() => void) | undefined>)[name]?.() : undefined
  if (onTop) document.addEventListener('resume', onTop)
  success()
})

let shared: ShellAnswer | undefined
let waiting: string | undefined
shell.onListen('AppPlugin', 'startShareFunc', (_args, success) => {
  shared = success
  if (waiting) success(waiting)
  waiting = undefined
})
shell.share = payload => {
  const text = JSON.stringify(payload)
  if (shared) shared(text)
  else waiting = text
}

/** The shell keeps a copy of local storage and gives it back to a web view that has lost its own. */
const copyKey = 'shell:copy-of-local-storage'
const entries = () => Object.entries(localStorage).filter(([key]) => key !== copyKey)
if (!entries().length) {
  for (const [key, value] of Object.entries(JSON.parse(localStorage.getItem(copyKey) ?? '{}')))
    localStorage.setItem(key, String(value))
}
shell.on('AppPlugin', 'storageSaveNativeCache', (_args, success) => {
  localStorage.setItem(copyKey, JSON.stringify(Object.fromEntries(entries())))
  success()
})

export const scan = (success: ShellAnswer) => success({ text: readCode() ?? '' })

shell.on('AppPlugin', 'wechatAuth', (_args, success, failure) => {
  issueCode().then(success, failure)
})

/** Plugins that both shells have. */
export const commonPlugins = { files, createTransfer, network, push, wechat: { Type: { WEBPAGE: 7 } } }
