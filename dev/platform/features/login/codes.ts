import { randomInt } from 'node:crypto'
import { refuse, type Platform } from '../../platform'

export interface SentCode {
  code: string
  until: number
  again: number
}

const lifetime = 5 * 60_000
const pause = 60_000

/** Sends a six-digit code by SMS, which here means: writes it to the console. */
export function sendCode({ state }: Pick<Platform, 'state'>, phoneNumber: string) {
  const last = state.login.codes.get(phoneNumber)
  if (last && last.again > Date.now()) refuse(400, 900008, 'too often')
  const code = String(randomInt(100_000, 1_000_000))
  state.login.codes.set(phoneNumber, { code, until: Date.now() + lifetime, again: Date.now() + pause })
  if (!process.env.VITEST) console.log(`SMS to ${phoneNumber}: ${code}`)
  return { phoneNumber: phoneNumber.replace(/^(\d{3})\d{4}/, '$1****'), time: pause / 1000 }
}

/** Refuses a wrong or old code; a right one counts once. */
export function takeCode({ state }: Pick<Platform, 'state'>, phoneNumber: string, code: unknown) {
  const sent = state.login.codes.get(phoneNumber)
  if (!sent || sent.until < Date.now() || sent.code !== String(code)) refuse(400, 90105, 'wrong or old code')
  state.login.codes.delete(phoneNumber)
}
