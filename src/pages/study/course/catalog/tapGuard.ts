let lastTap = 0

/** A second tap within a second opens nothing, in whichever catalog it falls. */
export function isRepeatedTap() {
  const now = Date.now()
  const isRepeated = now - lastTap <= 1000
  lastTap = now
  return isRepeated
}
