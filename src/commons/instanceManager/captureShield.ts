/*
 * Shows or hides a black layer over the app with each report of the recording plugin, reusing one
 * element that is created at the first report.
 */
import { startPlugin } from '../plugin/plugins'
import { storage } from '../storage'

const shieldId = 'shieldPage'

function shield(): HTMLElement {
  // Looking it up by id keeps repeated reports from stacking layers.
  const present = document.getElementById(shieldId)
  if (present) return present
  const element = Object.assign(document.createElement('div'), { id: shieldId })
  element.style.cssText = 'position:fixed;top:0;left:0;width:100%;height:100%;background:#000000;z-index:999'
  document.getElementById('app')?.append(element)
  return element
}

const cover = (recording: unknown) => {
  // Only the stored text "false" turns the cover off; a missing setting leaves it on.
  const wanted = storage.get('enablePrevent') !== 'false'
  shield().style.display = recording && wanted ? 'block' : 'none'
}

/** Covers the page while the iPhone's screen is being recorded. */
export function listenCaptureHandle() {
  startPlugin('iosCaptureListnener', {
    iosSuc: cover,
    iosFailed: () => console.info('系统版本低于ios11，不支持录屏监听'),
  })
}
