/** 0: upright, 1: on its side, 2: the other way round. */
export type Tilt = 0 | 1 | 2

/** How a phone is held by its angle in degrees. Between the ranges nothing changes; iOS is less strict. */
export function tiltOf(angle: number, isIOS: boolean): Tilt | undefined {
  const signed = angle > 180 ? angle - 360 : angle
  const side = Math.abs(signed)
  if (signed > -10 && signed < (isIOS ? 30 : 10)) return 0
  if (side > (isIOS ? 50 : 70) && side < 90.5) return signed > 0 ? 1 : 2
}
