import { startPlugin } from '../plugin/plugins'
import { isBrowser } from '../utils/env'

/** Puts a drawn picture among the phone's photos. A browser can't: there it answers false, and the person keeps what `PictureToKeep` shows. */
export const savePicture = async (canvas: HTMLCanvasElement) =>
  !isBrowser &&
  new Promise<true>((resolve, reject) => {
    const saved = () => resolve(true)
    startPlugin('saveImageDataToLibrary', {
      androidParams: canvas,
      iosParams: canvas,
      androidSuc: saved,
      iosSuc: saved,
      androidFailed: reject,
      iosFailed: reject,
    })
  })
