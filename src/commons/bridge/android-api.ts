import { execAsync } from '../plugin/exec'
import { startTransfer } from '../plugin/files'
import { scanOnAndroid } from '../plugin/scan'
import { androidVideoCommand } from '../plugin/videoCommands'
import { shellOperations } from './shellOperations'

let transfer: ShellTransfer | undefined

export const operations = {
  ...shellOperations,
  scanCode: (options?: object) => scanOnAndroid([options ?? {}]),
  getCameraAndAudioPermission: () => execAsync('AppPlugin', 'getCameraAndAudioPermission'),
  async m3u8VideoBusiness(list: unknown[]) {
    const command = androidVideoCommand(list)
    if (command) return execAsync('VideoPlugin', command.action, command.args)
  },
  createDownloadTask: ({
    sourceUrl,
    targetUrl,
    startPosition,
  }: {
    sourceUrl: string
    targetUrl: string
    startPosition: number
  }) => startTransfer((transfer ??= window.nativeShell?.createTransfer()), sourceUrl, targetUrl, startPosition),
}
