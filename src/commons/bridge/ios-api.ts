import { execAsync } from '../plugin/exec'
import { scanOnIos } from '../plugin/scan'
import { runIosVideo } from '../plugin/videoCommands'
import { shellOperations } from './shellOperations'

export const operations = {
  ...shellOperations,
  scanCode: scanOnIos,
  fullScreen: (on: boolean) => execAsync('AppPlugin', 'fullScreen', [on]),
  m3u8VideoBusiness: (list: unknown[]) => new Promise((resolve, reject) => runIosVideo(list, resolve, reject)),
}
