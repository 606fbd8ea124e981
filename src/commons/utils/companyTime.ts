import { config } from '../config'

/**
 * Most times go over the wire as moments. Some go as texts ("2026-03-05 09:30", a day): the server reads and writes those by the
 * company's clocks, wherever the phone is.
 */
const [, sign = '+', hours = '8', minutes = '0'] = /^([+-])(\d{1,2}):?(\d{2})?$/.exec(config.companyUtcOffset) ?? []
const offset = (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(minutes))
const minuteMs = 60_000

const shifted = (time: number) => new Date(time + offset * minuteMs).toISOString().replace('T', ' ')

/** "2026-03-05" */
export const companyDay = (time?: number) => (time ? shifted(time).slice(0, 10) : '')
/** "2026-03-05 09:30" */
export const companyMinute = (time?: number) => (time ? shifted(time).slice(0, 16) : '')
/** "2026-03-05 09:30:00" */
export const companyDateTime = (time?: number) => (time ? shifted(time).slice(0, 19) : '')

/** The moment that such a text names; undefined when it is none. */
export function companyMoment(text: string): number | undefined {
  const [year, month, day, hour = 0, minute = 0, second = 0] = text.split(/\D+/).map(Number)
  return Date.UTC(year, month - 1, day, hour, minute, second) - offset * minuteMs || undefined
}

/** "UTC+08:00", where the phone's clock shows another time than the company's at this moment: forms in company time then say so. */
export const foreignZone = (time: number) =>
  new Date(time).getTimezoneOffset() === -offset
    ? ''
    : `UTC${sign}${hours.padStart(2, '0')}:${minutes.padStart(2, '0')}`
