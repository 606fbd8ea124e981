import { config } from '../config'
import { messengerObject } from './messenger'

interface Callbacks {
  onSuccess: (result: unknown) => void
  onFail: (error: { errorCode?: string | number }) => void
}
type Operation = (options: object & Callbacks) => void

interface DingTalk {
  ready: (done: () => void) => void
  biz: { util: { scan: Operation }; navigation: { setTitle: Operation } }
  device: { screen: { rotateView: Operation; resetView: Operation } }
}

const cancelled = '-1'

async function call(choose: (dd: DingTalk) => Operation, options: object = {}) {
  const dd = await messengerObject<DingTalk>('dd', config.dingTalkScript)
  return new Promise((resolve, reject) =>
    dd.ready(() => choose(dd)({ ...options, onSuccess: resolve, onFail: reject })),
  )
}

export const operations = {
  scanCode: () =>
    new Promise((resolve, reject) => {
      call(dd => dd.biz.util.scan, { type: 'all' }).then(resolve, error => {
        if (String(error?.errorCode) !== cancelled) reject(error)
      })
    }),
  rotateView: () => call(dd => dd.device.screen.rotateView, { showStatusBar: true, clockwise: true }),
  resetRotateView: () => call(dd => dd.device.screen.resetView),
  setTitle: (title: string) => call(dd => dd.biz.navigation.setTitle, { title }),
}
