export interface LoadedPicture {
  image: HTMLImageElement
  width: number
  height: number
}

export const loadPicture = (address: string, isRead = false) =>
  new Promise<LoadedPicture>((resolve, reject) => {
    const image = new Image()
    if (isRead) image.crossOrigin = 'anonymous'
    image.onload = () => resolve({ image, width: image.naturalWidth, height: image.naturalHeight })
    image.onerror = () => reject(new Error('no picture'))
    image.src = address
  })

/** The picture itself in place of its address: it can then be saved with what stands on it. */
export async function getBase64Image(address: string) {
  const { image, width, height } = await loadPicture(address, true)
  const canvas = Object.assign(document.createElement('canvas'), { width, height })
  canvas.getContext('2d')!.drawImage(image, 0, 0, width, height)
  return { certBGImage: canvas.toDataURL('image/png'), width, height }
}
