/** What the start page and the native shells put on the page. */
interface NativeShell {
  /** Runs `done` once the shell is ready; at once when it is already. */
  ready(done: () => void): void
  /** Answered once, through one of the callbacks. An action that the shell lacks fails with "Invalid action". */
  request(success: (value?: unknown) => void, failure: (error?: unknown) => void, service: string, action: string, args: unknown[]): void
}

interface Window {
  sponsor: string
  undertake: string
  hotline: string
  companyId: string
  companyName: string
  _domain_: string
  _version_: string
  _apiVersion_: string
  _nginxVersion_: string
  _isOpenChangeSite_: boolean
  _isOpenProxy: boolean
  _wechatTitle: string
  _app_url_temp_root: string
  _jux_aq: [string, string][]
  nativeShell?: NativeShell
  device?: { version: string, model: string }
}
