/** What the native shells put on the page. */
type ShellAnswer = (value?: any) => void

interface ShellFile {
  size: number
  /** An address of the file that the web view's players and the shell's viewers open. Android tells it; elsewhere the entry's `toURL` does. */
  localURL?: string
}

interface ShellEntry {
  isFile: boolean
  file(found: (file: ShellFile) => void, failed?: ShellAnswer): void
  remove(done?: ShellAnswer, failed?: ShellAnswer): void
  createReader(): { readEntries(found: (entries: ShellEntry[]) => void, failed?: ShellAnswer): void }
  toURL(): string
}

interface ShellTransferError {
  code: number
  source: string
  target: string
}

/** One download. `source` may be the JSON text {source, startPos}: the target is then continued from `startPos`. */
interface ShellTransfer {
  /** `loaded` counts the bytes that were there before, too. */
  onprogress?: (event: { lengthComputable: boolean; loaded: number }) => void
  download(
    source: string,
    target: string,
    done: (entry: ShellEntry) => void,
    failed: (error: ShellTransferError) => void,
    trustAllHosts: boolean,
    options: { headers: Record<string, string> },
  ): void
  /** Ends the transfer, which then fails; the bytes that have arrived stay. */
  abort(): void
}

interface ShellPush {
  /** Android hands opened notifications here. */
  openNotificationInAndroidCallback?: ShellAnswer
  init(): void
  setDebugMode(on: unknown): void
  setApplicationIconBadgeNumber(count: unknown): void
  setBadge(count: unknown): void
  setStatisticsOpen(on: unknown): void
  getRegistrationID(found: ShellAnswer): void
  setTagsWithAlias(tags: string[], alias: string, done: ShellAnswer, failed: ShellAnswer): void
  stopPush(): void
  resumePush(): void
  clearLocalNotifications(): void
}

interface NativeShell {
  /** Runs `done` once the shell is ready; at once when it is already. The members below are there from then on. */
  ready(done: () => void): void
  /** Answered once, through one of the callbacks; listeners are answered at each event. An action that the shell lacks fails with "Invalid action". */
  request(success: ShellAnswer, failure: ShellAnswer, service: string, action: string, args: unknown[]): void
  files: {
    /** Directories end with "/". */
    externalStorageDirectory: string
    documentsDirectory: string
    resolve(url: string, found: (entry: ShellEntry) => void, failed: ShellAnswer): void
  }
  createTransfer(): ShellTransfer
  scanner: { scan(success: (result: { text: string }) => void, failure: ShellAnswer, options: object): void }
  opener: { open(file: unknown, title: unknown, success: ShellAnswer, failure: ShellAnswer): void }
  push: ShellPush
  network: {
    /** Tells the kind of network now and at each change: "wifi", "none", or the kind of mobile network. */
    watch(changed: (type: string) => void): void
  }
  /** Absent when WeChat isn't installed. */
  wechat?: { Type: { WEBPAGE: number } }
  /** Android only: modules of the shell's package, by the id under which their scripts define them. */
  define?(id: string, module: Record<string, (...args: any[]) => unknown>): void
  modules?: Record<string, Record<string, (...args: any[]) => unknown>>
  statusBar?: {
    backgroundColorByName(name: string): void
    styleLightContent(): void
    styleDefault(): void
    overlaysWebView(under: boolean): void
  }
}

/** Objects of the iOS shell. */
interface IosCommands {
  execNative(action: string, ...argumentsAndCallbacks: unknown[]): void
}

interface Window {
  /** The shell's video player tells here what happens, as JSON text {code, data ...}. */
  taskCallbackDispatcher?: (text: string) => void
  nativeShell?: NativeShell
  device?: { version: string; model: string }
  Videoplugin?: IosCommands
  Utils?: IosCommands
  Gensee?: { openGensee(success: ShellAnswer, failure: ShellAnswer, list: unknown[], action: string): void }
  Camera?: { callNative(success: ShellAnswer, failure: ShellAnswer, action: string, items: unknown[]): void }
}
