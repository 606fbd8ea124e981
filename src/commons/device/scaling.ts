/** All sizes are relative to the root font, which follows the width of the screen: 20 px at 320. */
const root = document.documentElement
const settingsText = document.querySelector('meta[name="scaling"]')?.getAttribute('content') ?? ''
/**
 * "max-width=750" gives 750. A missing entry or a zero gives `undefined`, so that the defaults
 * behind `??` apply.
 */
const setting = (name: string) => Number(new RegExp(`${name}=([\\d.]+)`).exec(settingsText)?.[1]) || undefined

const devicePixels = window.devicePixelRatio || 1
const dpr = setting('initial-dpr') ?? (devicePixels >= 3 ? 3 : devicePixels >= 2 ? 2 : 1)
const maxWidth = setting('max-width') ?? 640
const designWidth = setting('design-width')

export const scaleInfo = {
  dpr,
  maxWidth,
  designWidth,
  // At a design width of 640, 32 px become 320 * 32 / 640 / 20 = 0.8 rem. `parseInt` drops the
  // unit and any fraction. `rem2px` goes the other way: 20 * 0.8 * 640 / 320 = 32.
  px2rem: (px: string | number, width = designWidth) => (320 * parseInt(String(px), 10)) / (width ?? 320) / 20,
  rem2px: (rem: number, width = designWidth) => (20 * rem * (width ?? 320)) / 320,
  mresize,
  callback: undefined as (() => void) | undefined,
}

export function rootFontSize(width: number, offsetWidth: number, offsetHeight: number) {
  // The viewport is scaled down by `dpr`, which widens the layout by that factor, so the limit
  // grows with it: 640 at a dpr of 2 allows 1280.
  const used = Math.min(width, maxWidth * dpr)
  // Without a width there is no size, and `mresize` leaves the font as it was.
  if (!used) return
  // Clearly wider than tall, by more than 100: a fixed size, whatever the width.
  if (offsetWidth - offsetHeight > 100) return 25
  // A width of 750 gives 19.25 * 750 / 320, about 45.1 px.
  return ((offsetWidth > 375 ? 19.25 : 20) * used) / 320
}

function mresize() {
  const size = rootFontSize(
    root.getBoundingClientRect().width || window.innerWidth,
    root.offsetWidth,
    root.offsetHeight,
  )
  if (!size) return
  root.style.fontSize = `${size}px`
  // Called after the new font size is set, so the callback measures the new layout.
  scaleInfo.callback?.()
}

export function startScaling() {
  root.setAttribute('data-dpr', String(dpr))
  root.setAttribute('max-width', String(maxWidth))
  if (designWidth) root.setAttribute('design-width', String(designWidth))
  let viewport = document.querySelector('meta[name="viewport"]')
  if (!viewport) {
    viewport = document.createElement('meta')
    viewport.setAttribute('name', 'viewport')
    document.head.append(viewport)
  }
  const scale = 1 / dpr
  viewport.setAttribute(
    'content',
    `width=device-width, initial-scale=${scale}, minimum-scale=${scale}, maximum-scale=${scale}, user-scalable=no, viewport-fit=cover`,
  )

  let timer: ReturnType<typeof setTimeout>
  window.addEventListener('resize', () => {
    // A burst of resize events leads to one measurement, 33 ms after the last.
    clearTimeout(timer)
    timer = setTimeout(mresize, 33)
  })
  window.addEventListener('load', mresize)
  setTimeout(mresize, 333)
  mresize()
}

Object.assign(window, { scaleInfo })
