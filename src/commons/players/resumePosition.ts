import { rootVm } from '../root'
import { storage } from '../storage'

/** Where media were left without a network, or for an attachment: seconds by member and file, the newest last. */
const storageKey = 'playPositions'
const most = 30

const read = () => storage.json<Record<string, number>>(storageKey) ?? {}
const keyOf = (fileId: string) => `${rootVm.global.currentUser?.id ?? ''}_${fileId}`

export const getLocalCurrentTime = (fileId?: string): number | undefined => (fileId ? read()[keyOf(fileId)] : undefined)

export function removeLocalCurrentTime(fileId?: string) {
  if (!fileId) return
  const { [keyOf(fileId)]: former, ...others } = read()
  if (former !== undefined) storage.set(storageKey, JSON.stringify(others))
}

export function setLocalCurrentTime(fileId: string | undefined, seconds: number) {
  if (!fileId) return
  const { [keyOf(fileId)]: _former, ...others } = read()
  storage.set(storageKey, JSON.stringify(Object.fromEntries([...Object.entries(others).slice(1 - most), [keyOf(fileId), Math.floor(seconds)]])))
}

/** A saved position is used once. */
export function takeLocalCurrentTime(fileId?: string): number | undefined {
  const seconds = getLocalCurrentTime(fileId)
  removeLocalCurrentTime(fileId)
  return seconds
}
