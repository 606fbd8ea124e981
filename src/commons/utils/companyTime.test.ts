/*
 * Puts the process into four time zones in turn and expects the same company times, at UTC+08:00,
 * in each.
 */
import { afterEach, expect, test } from 'vitest'
import { companyDateTime, companyDay, companyMinute, companyMoment, foreignZone } from './companyTime'

const home = process.env.TZ
afterEach(() => {
  process.env.TZ = home
})

test.each(['Asia/Tokyo', 'Asia/Shanghai', 'America/New_York', 'Asia/Kolkata'])(
  'a phone in %s sends and reads the company’s own times',
  zone => {
    process.env.TZ = zone
    // In Tokyo this moment is already 00:30 on 9 March, so a day read from the phone's clock would
    // fail.
    const time = Date.parse('2026-03-08T23:30:00+08:00')
    expect([companyDay(time), companyMinute(time), companyDateTime(time)]).toEqual([
      '2026-03-08',
      '2026-03-08 23:30',
      '2026-03-08 23:30:00',
    ])
    expect(companyMoment('2026-03-08 23:30')).toBe(time)
    expect(foreignZone(time)).toBe(zone === 'Asia/Shanghai' ? '' : 'UTC+08:00')
    expect([companyDay(undefined), companyMoment('')]).toEqual(['', undefined])
  },
)
