/*
 * Redraws a picture on a canvas and passes that to the shell, or in a browser saves it as PNG
 * through a link clicked by script.
 */
import { saveCanvas } from '@/commons/plugin/exec'
import { isBrowser } from '@/commons/utils/env'

/** Puts a picture among the photos of the phone; a browser downloads it. */
export async function savePhoto({ src, name }: { src: string; name: string }) {
  const image = new Image()
  // Has to precede `src`: a picture from another origin loaded without CORS taints the canvas, and
  // `toDataURL` then throws.
  image.crossOrigin = 'anonymous'
  image.src = src
  await image.decode()
  const canvas = document.createElement('canvas')
  canvas.width = image.naturalWidth || 600
  canvas.height = image.naturalHeight || 400
  canvas.getContext('2d')!.drawImage(image, 0, 0, canvas.width, canvas.height)
  if (!isBrowser) return void (await saveCanvas(canvas))
  const link = document.createElement('a')
  link.href = canvas.toDataURL('image/png')
  link.download = `${name || 'photo'}.png`
  link.click()
}
