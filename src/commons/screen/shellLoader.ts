import { endLoader, showLoader } from './behindLoader'

/** The full-screen loader while the shell works. One that never answers doesn't hold the screen for good. */
export function shellLoader() {
  let patience: ReturnType<typeof setTimeout> | undefined
  function hide() {
    clearTimeout(patience)
    patience = undefined
    endLoader()
  }
  function show() {
    showLoader()
    patience ??= setTimeout(hide, 30_000)
  }
  return { show, hide, isShown: () => patience !== undefined }
}
