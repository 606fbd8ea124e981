import { cacheStorage } from '../network/requestCache'
import { tabStorage } from '../storage'

/** What belongs to the launch. Everything else in session storage belongs to the login under which it was written. */
const launchKeys = ['prestart', 'launchTarget', 'freeAuthAppScan']
const ownerKey = 'sessionOwner'

/** Tells logins apart without keeping the token in one more place. */
const markOf = (authorization: string) =>
  String([...authorization].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) | 0, 7))

/** Hands this tab over to a login: drafts and copies of records that the former one left in session storage go. */
export function handTabTo(authorization: string) {
  const mark = (cacheStorage.owner = markOf(authorization))
  const former = tabStorage.get(ownerKey)
  tabStorage.set(ownerKey, mark)
  if (former === null || former === mark) return
  for (const key of tabStorage.keys()) if (key !== ownerKey && !launchKeys.includes(key)) tabStorage.remove(key)
}
