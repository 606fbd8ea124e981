const startedKey = 'prestart'
const targetKey = 'launchTarget'

/** The first address of a launch waits here while the start screens show. */
export const launch = {
  started: () => sessionStorage.getItem(startedKey) === 'true',
  begin(fullPath: string) {
    sessionStorage.setItem(startedKey, 'true')
    sessionStorage.setItem(targetKey, fullPath)
  },
  takeTarget() {
    const target = sessionStorage.getItem(targetKey)
    sessionStorage.removeItem(targetKey)
    return target
  },
}
