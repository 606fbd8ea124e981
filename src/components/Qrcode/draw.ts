/*
 * Paints the QR code of a text on the caller's canvas, module by module, and returns the picture
 * as a data address. The logo is fetched before the canvas is touched, so the canvas keeps its old
 * picture until everything is ready. The modules come first and the logo goes over their middle.
 */
import { create } from 'qrcode'

export interface QrcodeLook {
  size: number
  bgColor: string
  fgColor: string
  logo?: string
}

const load = (address: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const image = new Image()
    // Must be set before `src`: an image from another origin loaded without it taints the canvas,
    // and `toDataURL` then throws.
    image.crossOrigin = 'anonymous'
    image.onload = () => resolve(image)
    image.onerror = reject
    image.src = address
  })

function drawLogo(context: CanvasRenderingContext2D, image: HTMLImageElement, size: number) {
  const side = 0.2 * size
  const start = (size - side) / 2
  const end = start + side
  const radius = 5
  context.save()
  context.beginPath()
  context.moveTo(start + radius, start)
  context.arcTo(end, start, end, end, radius)
  context.arcTo(end, end, start, end, radius)
  context.arcTo(start, end, start, start, radius)
  context.arcTo(start, start, end, start, radius)
  context.clip()
  context.drawImage(image, start, start, side, side)
  context.restore()
}

/** Draws the code of a text and gives it as an image address. A logo that doesn't load is left out. */
export async function drawQrcode(
  canvas: HTMLCanvasElement,
  value: string,
  { size, bgColor, fgColor, logo }: QrcodeLook,
) {
  // The logo covers some modules: more of the rest must then be enough to read.
  const { modules } = create(value, { errorCorrectionLevel: logo ? 'Q' : 'M' })
  const image = logo ? await load(logo).catch(() => undefined) : undefined
  const ratio = window.devicePixelRatio || 1
  const cell = size / modules.size
  // Setting the size also resets the transform, so `scale` doesn't add up when the same canvas is
  // drawn on again.
  canvas.width = canvas.height = size * ratio
  const context = canvas.getContext('2d')!
  context.scale(ratio, ratio)
  for (let row = 0; row < modules.size; row++) {
    for (let column = 0; column < modules.size; column++) {
      context.fillStyle = modules.get(row, column) ? fgColor : bgColor
      // Rounded outwards, so no gaps show between modules. With a cell of 4.76, module 1 starts at
      // 5 and is 10 - 4 = 6 wide; module 2 starts at 10 and paints over the overlap.
      const side = (index: number) => Math.ceil((index + 1) * cell) - Math.floor(index * cell)
      context.fillRect(Math.round(column * cell), Math.round(row * cell), side(column), side(row))
    }
  }
  if (image) drawLogo(context, image, size)
  return canvas.toDataURL()
}
