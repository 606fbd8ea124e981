import { tryJson } from '../network/json'
import { storage } from '../storage'

export interface OfferedRates {
  /** As the company wrote them, e.g. "1.5". */
  values: string[]
  /** The rate of those who haven't chosen. */
  standard: string
}

export type RateKey = 'videoRateContinue' | 'audioRateContinue' | 'broastRateContinue'

const isOn = (value: unknown) => Number(value) === 1 || value === true

/** "1.5", "1.5x" and 1.5 are one rate. */
export const rateOf = (text: unknown): number => Number.parseFloat(String(text)) || 1
export const rateLabel = (value: unknown) => `${String(value).replace(/x$/i, '')}x`

/** The rates on offer. Both are JSON texts: `COURSE_COMPLETION_RULE` opens the choice, `COURSE_DETAIL_SPEED_RULE` lists the rates. */
export function offeredRates(completionRule?: string, speedRule?: string): OfferedRates {
  const { coursePlaySpeedSwitch, playSpeedSwitch } = tryJson<Record<string, unknown>>(completionRule, {})
  if (!isOn(coursePlaySpeedSwitch) && !isOn(playSpeedSwitch)) return { values: ['2.0', '1.5', '1.0'], standard: '1.0' }
  const { speed = {} } = tryJson<{ speed?: Record<string, string | number> }>(speedRule, {})
  return {
    values: Object.keys(speed).filter(key => key !== 'select' && Number(speed[key])),
    standard: String(speed.select || '1.0'),
  }
}

/** The chosen rate where it is on offer, else the standard one: a rate that is no longer allowed is forgotten. */
export function rememberedRate(key: RateKey, { values, standard }: OfferedRates): string {
  const stored = storage.get(key)
  return (stored && values.find(value => rateOf(value) === rateOf(stored))) || standard
}

export const rememberRate = (key: RateKey, value: string) => {
  storage.set(key, rateLabel(value))
}
