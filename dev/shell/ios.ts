/*
 * Puts the iOS shell together from services, window objects and plugins. Calls on the window
 * objects pass through `iosRequest` or `iosCommands` to the actions registered by service name,
 * while the scanner, opener and status bar log their calls and act by themselves. The window
 * objects are there at once, the plugins only from the ready signal on.
 */
import { commonPlugins, scan } from './app'
import { iosCommands, iosRequest, startShell, take } from './frame'
import { record, shell } from './host'
import { offerNativePlayer } from './nativePlayer'
import { offerOwnLive } from './ownLive'
import { pickAndUpload } from './picker'
import { offerVendorLive } from './vendorLive'
import { showNativeView } from './views'

declare module './host' {
  interface Shell {
    /** A deep link opens the app. */
    openLink(link: string): void
    /** The phone begins or ends recording its screen. */
    recordScreen(on: boolean): void
  }
}

offerNativePlayer('Videoplugin')
take('Utils', 'showShareBottomPopView', 'loadLive', 'pasteboardSet')
offerOwnLive('ios')
take('Gensee', 'toggleDocView', 'collectToast')
offerVendorLive('ios')

for (const action of ['openCamera', 'chooseVideoCover']) {
  // Registered as a listener because one request may answer twice: first that the upload has
  // started, then with the uploaded files.
  shell.onListen('Camera', action, (items, success, failure) => {
    void pickAndUpload(items as Parameters<typeof pickAndUpload>[0], {
      started: () => success(action === 'openCamera' ? '0' : '1'),
      failed: () => failure('上传失败'),
      uploaded(records, isCover) {
        // The records come as lists within a list. The cover mark goes before the content type,
        // and a file that is neither cover nor video stays unmarked.
        const files = (records as { contentType?: string }[][])
          .flat()
          .map(file =>
            isCover
              ? { ...file, uploadReource: 'videoCover' }
              : file.contentType?.startsWith('video/')
                ? { ...file, uploadReource: 'video' }
                : file,
          )
        // Several files go out as a list, a single one as the bare object.
        success(files.length > 1 ? files : files[0])
      },
    })
  })
}

let linked: ShellAnswer | undefined
let waiting: string | undefined
shell.onListen('AppPlugin', 'iosStartShareFunc', (_args, success) => {
  linked = success
  // Delivers a link that came before the page listened, then forgets it, so that listening again
  // doesn't repeat it. Only the latest early link is kept.
  if (waiting) success(waiting)
  waiting = undefined
})
shell.openLink = link => {
  if (linked) linked(link)
  else waiting = link
}

let recording: ShellAnswer | undefined
shell.onListen('AppPlugin', 'iosCaptureListnener', (_args, success) => {
  recording = success
})
// Unlike a link, a change before the page listens is dropped.
shell.recordScreen = on => recording?.(on)

Object.assign(window, {
  Videoplugin: iosCommands('Videoplugin'),
  Utils: iosCommands('Utils'),
  Gensee: {
    // The callbacks come first here and the action last, the reverse of `execNative`.
    openGensee: (success: ShellAnswer, failure: ShellAnswer, list: unknown[], action: string) =>
      iosRequest(success, failure, 'Gensee', action, list),
  },
  Camera: {
    callNative: (success: ShellAnswer, failure: ShellAnswer, action: string, items: unknown[]) =>
      iosRequest(success, failure, 'Camera', action, items),
  },
})

const bar = (action: string) => (value?: unknown) => record('StatusBar', action, value)

startShell(
  'Mozilla/5.0 (iPhone; CPU iPhone OS 15_6 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
  { version: '15.6', model: 'iPhone13,2' },
  {
    ...commonPlugins,
    scanner: {
      scan: (success: ShellAnswer, _failure: ShellAnswer, options: object) => {
        record('Scanner', 'scan', options)
        // The timer hands `success` to `scan`, which thus runs only after this call has returned.
        setTimeout(scan, 0, success)
      },
    },
    opener: {
      open(file: unknown, title: unknown, success: ShellAnswer) {
        record('Opener', 'open', [file, title])
        // The file may be a pair of address and name; otherwise the title serves as the name.
        const [address, name] = Array.isArray(file) ? file : [file, title]
        void showNativeView(name, address).then(success)
      },
    },
    statusBar: {
      backgroundColorByName: bar('backgroundColorByName'),
      styleLightContent: bar('styleLightContent'),
      styleDefault: bar('styleDefault'),
      overlaysWebView: bar('overlaysWebView'),
    },
  },
)
