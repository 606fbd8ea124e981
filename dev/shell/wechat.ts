/*
 * Gives the page a simulated `wx` object whose API calls are recorded and answered through
 * `later`. `config` comes first: with its four signing fields filled it sets `allowed`, which
 * `may` consults before the other calls succeed, and releases the callbacks waiting in `ready`.
 * Nothing is checked about the signature but that it is there.
 */
import { later, readCode, record } from './host'
import { startMessenger } from './messenger'

startMessenger('MicroMessenger', '8.0.40')

interface Config {
  appId?: string
  timestamp?: string | number
  nonceStr?: string
  signature?: string
  jsApiList: string[]
}
interface Result {
  errMsg?: string
  err_msg?: string
  resultStr?: string
}

let allowed: string[] | undefined
const ready: (() => void)[] = []
const failed: ((result: Result) => void)[] = []

const may = (name: string) => allowed?.includes(name)

/** The SDK answers nothing before a signed configuration. */
Object.assign(window, {
  wx: {
    config(options: Config) {
      record('wx', 'config', options)
      later(() => {
        if (options.appId && options.signature && options.timestamp && options.nonceStr) {
          // Set before the callbacks run, since they may ask for an API at once. `splice(0)`
          // empties the queue, so a second `config` doesn't run them again.
          allowed = options.jsApiList
          ready.splice(0).forEach(done => done())
        } else failed.forEach(fail => fail({ errMsg: 'config:invalid signature' }))
      })
    },
    ready(done: () => void) {
      if (allowed) later(done)
      else ready.push(done)
    },
    error(fail: (result: Result) => void) {
      failed.push(fail)
    },
    invoke(name: string, options: object, done: (result: Result) => void) {
      record('wx', name, options)
      later(() => done({ err_msg: `${name}:${may(name) ? 'ok' : 'permission denied'}` }))
    },
    scanQRCode(options: { success: (result: Result) => void; fail?: (result: Result) => void; cancel?: () => void }) {
      record('wx', 'scanQRCode', options)
      later(() => {
        if (!may('scanQRCode')) return options.fail?.({ errMsg: 'scanQRCode:permission denied' })
        // `null` stands for a person who closed the scanner: `cancel` is called, not `fail`.
        const resultStr = readCode()
        if (resultStr === null) options.cancel?.()
        else options.success({ resultStr, errMsg: 'scanQRCode:ok' })
      })
    },
    ...Object.fromEntries(
      ['updateAppMessageShareData', 'updateTimelineShareData', 'onMenuShareAppMessage', 'onMenuShareTimeline'].map(
        name => [
          name,
          (options: { success?: () => void }) => {
            record('wx', name, options)
            // A share that isn't allowed is recorded but gets no answer.
            if (may(name)) later(() => options.success?.())
          },
        ],
      ),
    ),
  },
})
