import { shell } from './frame'

/** Requests that need no more than to be taken. */
for (const action of ['splashHide', 'fullScreen', 'statusbarColor', 'storageSaveNativeCache', 'setCookie']) {
  shell.on('AppPlugin', action, (_args, success) => success())
}
shell.on('AppPlugin', 'visitUrl', ([url], success) => {
  window.open(String(url), '_blank', 'noopener')
  success()
})
