/** Pictures that the client draws itself: frames of a video, and covers out of a title. */
import { asPhotoFile, canvasOf } from '@/commons/files/sentPicture'

const width = 640
const height = 360

const once = (video: HTMLVideoElement, event: string) =>
  new Promise<void>((resolve, reject) => {
    video.addEventListener(event, () => resolve(), { once: true })
    video.addEventListener('error', () => reject(new Error('the video can’t be read')), { once: true })
  })

export const frameCount = 9

/** Hands over frames of a video, one after the other. The address must allow this page to read it. */
export async function readFrames(address: string, onFrame: (frame: File) => unknown, isWanted: () => boolean) {
  const video = Object.assign(document.createElement('video'), {
    crossOrigin: 'anonymous',
    muted: true,
    playsInline: true,
    preload: 'auto',
    src: address,
  })
  try {
    await once(video, 'loadeddata')
    const length = Number.isFinite(video.duration) ? video.duration : 1
    for (let place = 0; place < frameCount && isWanted(); place++) {
      const seeked = once(video, 'seeked')
      video.currentTime = (length * (place + 0.5)) / frameCount
      await seeked
      const { canvas, context } = canvasOf(width, height)
      const scale = Math.min(width / video.videoWidth, height / video.videoHeight)
      const [w, h] = [video.videoWidth * scale, video.videoHeight * scale]
      context.fillRect(0, 0, width, height)
      context.drawImage(video, (width - w) / 2, (height - h) / 2, w, h)
      if (isWanted()) onFrame(await asPhotoFile(canvas, `frame-${place + 1}.jpg`))
    }
  } finally {
    video.removeAttribute('src')
    video.load()
  }
}

const backgrounds = [
  ['#2a70c9', '#5fa3e8'],
  ['#147a51', '#58b98b'],
  ['#7a3fa0', '#b98ad4'],
  ['#b4501e', '#e8995f'],
  ['#2f4858', '#6d97ab'],
]
const margin = 48
const most = 3

/** A title in lines that fit. */
function linesOf(context: CanvasRenderingContext2D, title: string) {
  const lines = ['']
  for (const sign of title) {
    if (context.measureText(lines[lines.length - 1] + sign).width > width - 2 * margin) lines.push('')
    lines[lines.length - 1] += sign
  }
  return lines.length > most ? [...lines.slice(0, most - 1), `${lines[most - 1].slice(0, -1)}…`] : lines
}

/** A cover that bears the title and the name of who publishes it, on a ground by chance. */
export function drawTitle(title: string, name: string): Promise<File> {
  const { canvas, context } = canvasOf(width, height)
  const ground = context.createLinearGradient(0, 0, width, height)
  backgrounds[Math.floor(Math.random() * backgrounds.length)].forEach((colour, index) =>
    ground.addColorStop(index, colour),
  )
  context.fillStyle = ground
  context.fillRect(0, 0, width, height)
  context.fillStyle = '#fff'
  context.font = '600 44px sans-serif'
  const lines = linesOf(context, title)
  lines.forEach((line, index) =>
    context.fillText(line, margin, height / 2 + 16 + (index - (lines.length - 1) / 2) * 60),
  )
  context.font = '24px sans-serif'
  context.fillText(name, margin, height - 32, width - 2 * margin)
  return asPhotoFile(canvas, 'cover.jpg')
}
