import { isAndroid, isBrowser, isHarmony } from '../utils/env'

/** Where study happens, as its commits tell it: 1 a browser, 2 the Android shell, 3 another shell. */
export const accessWay = (): 1 | 2 | 3 => {
  if (isBrowser) return 1
  return isAndroid && !isHarmony ? 2 : 3
}
