import { exec, execAsync, saveCanvas } from '../plugin/exec'

interface Recording {
  key?: string
  successCb?: ShellAnswer
  errorCb?: ShellAnswer
}

/** An operation whose argument goes to the shell as it is. */
const operation = (action: string) => (argument?: unknown) =>
  execAsync('AppPlugin', action, Array.isArray(argument) ? argument : argument === undefined ? [] : [argument])

/** Voice operations answer through the callbacks of their argument, some of them several times. */
const voice =
  (action: string) =>
  ({ key, successCb, errorCb }: Recording = {}) =>
    exec('AppPlugin', action, key === undefined ? [] : [key], successCb, errorCb)

/** What both shells offer under the same names. */
export const shellOperations = {
  showPermissionText: operation('showPermissionText'),
  openWebView: operation('openWebView'),
  openPDF: operation('openPDF'),
  openEpub: operation('openEpub'),
  setStatusBarShowHide: operation('setStatusBarShowHide'),
  setStatusBarColor: operation('setStatusBarColor'),
  statusBarTextColor: operation('statusBarTextColor'),
  setWaterMaskPath: operation('setWaterMaskPath'),
  colseNativePage: operation('colseNativePage'),
  changeSubtitlePath: operation('changeSubtitlePath'),
  rotateView: operation('rotateView'),
  resetRotateView: operation('resetRotateView'),
  shareApi: operation('shareApi'),
  setOnTopresumeListener: operation('setOnTopresumeListener'),
  saveImageDataToLibrary: saveCanvas,
  checkRecordPermission: voice('checkRecordPermission'),
  startRecord: voice('startRecord'),
  stopRecord: operation('stopRecord'),
  playRecord: voice('playRecord'),
  stopPlayRecord: voice('stopPlayRecord'),
  deletePcms: operation('deletePcms'),
  getClipboardContent: operation('getClipboardContent'),
  clearClipboard: operation('clearClipboard'),
}
