import { portraitAddress } from '@/commons/files/pictures'

const side = 1460

const load = (address: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const photo = new Image(side)
    photo.crossOrigin = 'anonymous'
    photo.onload = () => resolve(photo)
    photo.onerror = reject
    photo.src = address
  })

/** The photo in a white ring with a dark border. */
function draw(photo: HTMLImageElement): string {
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = side
  const pen = canvas.getContext('2d')!
  const centre = side / 2
  const disc = (radius: number) => {
    pen.beginPath()
    pen.arc(centre, centre, radius, 0, 2 * Math.PI)
  }
  pen.fillStyle = 'rgba(28, 35, 49, 1)'
  disc(centre + 10)
  pen.fill()
  pen.fillStyle = 'rgba(255, 255, 255, 1)'
  disc(centre - 135)
  pen.fill()
  disc(centre - 180)
  pen.clip()
  pen.drawImage(photo, 0, 0, side, side)
  return canvas.toDataURL('image/png', 1)
}

/** A member's round picture; the default one where theirs is missing or may not be read. Empty without either. */
export async function getImgData(path?: string): Promise<string> {
  for (const address of new Set([portraitAddress(path || null), portraitAddress(null)])) {
    try {
      return draw(await load(address))
    } catch {
      /* the next one */
    }
  }
  return ''
}
