// @vitest-environment node
import { expect, it } from 'vitest'
import { tiltOf } from './tilt'

// At 20 degrees iOS still says upright, as its range ends at 30, not 10. An angle of 280 counts as
// -80, which gives 2.
it('turns only when the phone is clearly held another way', () => {
  const cases: [angle: number, ios: unknown, other: unknown][] = [
    [0, 0, 0],
    [20, 0, undefined],
    [60, 1, undefined],
    [80, 1, 1],
    [280, 2, 2],
    [300, 2, undefined],
    [180, undefined, undefined],
  ]
  for (const [angle, ios, other] of cases)
    expect([tiltOf(angle, true), tiltOf(angle, false)], String(angle)).toEqual([ios, other])
})
