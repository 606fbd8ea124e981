/** Pictures that the client draws itself in order to send them go as JPEG: small, and without what a camera notes beside them, such as the place. */
const usualQuality = 0.85

export function canvasOf(width: number, height: number) {
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  return { canvas, context: canvas.getContext('2d')! }
}

export const asPhotoAddress = (canvas: HTMLCanvasElement) => canvas.toDataURL('image/jpeg', usualQuality)

export const asPhotoFile = (canvas: HTMLCanvasElement, name: string, quality = usualQuality) =>
  new Promise<File>((resolve, reject) => {
    canvas.toBlob(
      content =>
        content ? resolve(new File([content], name, { type: 'image/jpeg' })) : reject(new Error('nothing was drawn')),
      'image/jpeg',
      quality,
    )
  })
