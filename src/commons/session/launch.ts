import { tabStorage } from '../storage'

const startedKey = 'prestart'
const targetKey = 'launchTarget'

/** The first address of a launch waits here while the start screens show. */
export const launch = {
  started: () => tabStorage.get(startedKey) === 'true',
  begin(fullPath: string) {
    tabStorage.set(startedKey, 'true')
    if (fullPath !== '/') tabStorage.set(targetKey, fullPath)
  },
  target: () => tabStorage.get(targetKey),
  done: () => tabStorage.remove(targetKey),
}
