import { config } from '../config'
import { messengerObject } from './messenger'

interface Lanxin {
  biz: {
    scanCode: (options: {
      scanType: string[]
      success: (result: { result: string }) => void
      fail: (error: { code?: number }) => void
    }) => void
  }
}

const cancelled = -7

export const operations = {
  async scanCode() {
    const lx = await messengerObject<Lanxin>('lx', config.lanxinScript)
    return new Promise((resolve, reject) =>
      lx.biz.scanCode({
        scanType: ['qrCode'],
        success: result => resolve({ ...result, text: result.result }),
        fail: error => {
          if (error?.code !== cancelled) reject(error)
        },
      }),
    )
  },
}
