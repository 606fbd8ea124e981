interface Renewal {
  isTold: boolean
}
let current: Renewal | undefined

/**
 * What a pulled page renews begins in one go. Where something keeps what it showed before, nobody would see that it has failed:
 * the first failure of a renewal is told, the others say nothing.
 */
export function joinRenewal() {
  if (!current) {
    current = { isTold: false }
    setTimeout(() => {
      current = undefined
    })
  }
  const renewal = current
  return (tell: () => void) => {
    if (!renewal.isTold) tell()
    renewal.isTold = true
  }
}
