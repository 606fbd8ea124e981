import { parse } from 'lossless-json'

const readNumber = (digits: string) =>
  /^-?\d+$/.test(digits) && !Number.isSafeInteger(Number(digits)) ? digits : Number(digits)

/** Reads JSON; integers past 2^53 become text, so that long ids survive. */
export const readJson = (text: string): unknown =>
  /\d{16}/.test(text) ? parse(text, undefined, readNumber) : JSON.parse(text)

/** The value of a JSON text, or the fallback when it is none. */
export function tryJson<T>(text: unknown, fallback: T): T {
  if (typeof text !== 'string') return fallback
  try { return (readJson(text) as T) ?? fallback } catch { return fallback }
}
