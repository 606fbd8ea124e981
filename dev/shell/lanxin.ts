/*
 * Takes the name of the Lanxin messenger and offers its code scanner, which asks for the content
 * in a prompt.
 */
import { later, readCode, record } from './host'
import { startMessenger } from './messenger'

startMessenger('Lanxin', '7.5')

Object.assign(window, {
  lx: {
    biz: {
      scanCode(options: {
        scanType: string[]
        success: (result: { result: string }) => void
        fail: (error: { code: number }) => void
      }) {
        record('lx', 'scanCode', options)
        later(() => {
          const result = readCode()
          // Only a cancelled prompt fails; an empty text still counts as a result.
          if (result === null) options.fail({ code: -7 })
          else options.success({ result })
        })
      },
    },
  },
})
