const startedKey = 'prestart'
const targetKey = 'launchTarget'

/** The first address of a launch waits here while the start screens show. */
export const launch = {
  started: () => sessionStorage.getItem(startedKey) === 'true',
  begin(fullPath: string) {
    sessionStorage.setItem(startedKey, 'true')
    if (fullPath !== '/') sessionStorage.setItem(targetKey, fullPath)
  },
  target: () => sessionStorage.getItem(targetKey),
  done: () => sessionStorage.removeItem(targetKey),
}
