/** A page of the shell's own above the web view: resolves when the person leaves it. */
export const showNativeView = (title: string, address: string) =>
  new Promise<void>(resolve => {
    const view = document.createElement('div')
    view.className = 'native-view'
    view.style.cssText =
      'position:fixed;inset:0;z-index:99999;display:flex;flex-direction:column;background:#fff;font:16px sans-serif'
    const bar = document.createElement('div')
    bar.style.cssText = 'display:flex;align-items:center;height:44px;padding:0 12px;background:#f5f6f8'
    const close = Object.assign(document.createElement('button'), { type: 'button', textContent: '关闭' })
    close.style.cssText = 'height:44px;border:0;background:none;font:inherit;color:#2b6de5'
    const name = Object.assign(document.createElement('div'), { textContent: title || address })
    name.style.cssText =
      'flex:1;padding-right:48px;overflow:hidden;text-align:center;text-overflow:ellipsis;white-space:nowrap'
    const frame = Object.assign(document.createElement('iframe'), { src: address, title })
    frame.style.cssText = 'flex:1;border:0'
    // Closing is what settles the promise, so a caller that waits goes on after the view has left
    // the page.
    close.onclick = () => {
      view.remove()
      resolve()
    }
    bar.append(close, name)
    view.append(bar, frame)
    document.body.append(view)
  })

/**
 * Clicks the button instead of removing the view, which would leave the promise of
 * `showNativeView` pending. With several views open it takes the first in the document, the one
 * opened earliest; with none it does nothing.
 */
export const closeNativeView = () => document.querySelector<HTMLButtonElement>('.native-view button')?.click()
