/*
 * Starts the simulated messenger and puts a `dd` object on the window. Its operations are built by
 * one helper, which records the call and later reports through the caller's `onSuccess` or
 * `onFail` instead of returning a value.
 */
import { later, readCode, record } from './host'
import { issueCode, startMessenger } from './messenger'

startMessenger('DingTalk', '7.0')

interface Options {
  onSuccess?: (result?: object) => void
  onFail?: (error: { errorCode: string; errorMessage: string }) => void
}

/** One operation of the web bridge: `answer` gives the result, or nothing when the person cancelled. */
const operation =
  <O extends object>(name: string, answer: (options: O) => object | undefined | Promise<object>) =>
  (options: O & Options) => {
    record('dd', name, options)
    later(async () => {
      // `await` takes plain and promised results alike. An empty object counts as success; only a
      // missing result is reported as cancelled.
      const result = await answer(options)
      if (result) options.onSuccess?.(result)
      else options.onFail?.({ errorCode: '-1', errorMessage: 'user cancel' })
    })
  }

Object.assign(window, {
  dd: {
    ready: later,
    error: () => {},
    runtime: {
      permission: {
        requestAuthCode: operation<{ corpId: string }>('requestAuthCode', ({ corpId }) =>
          corpId ? issueCode().then(code => ({ code })) : undefined,
        ),
      },
    },
    biz: {
      util: {
        scan: operation('scan', () => {
          const text = readCode()
          // Only `null` means cancelled; an empty text is still wrapped in an object and succeeds.
          return text === null ? undefined : { text }
        }),
      },
      navigation: {
        setTitle: operation<{ title: string }>('setTitle', ({ title }) => {
          document.title = title
          return {}
        }),
      },
    },
    device: {
      screen: { rotateView: operation('rotateView', () => ({})), resetView: operation('resetView', () => ({})) },
    },
  },
})
