import { rootVm } from '../root'
import { storage } from '../storage'

/** A second, and where the host had let the file begin: when that has changed, the host knows a newer place. */
interface Place {
  at: number
  from: number
}

/** Where media were left without a network, or for an attachment: by member and file, the newest last. */
const storageKey = 'playPositions'
const most = 30

const read = () => storage.json<Record<string, Place | number>>(storageKey) ?? {}
const secondOf = (start: unknown) => Math.floor(Number(start)) || 0
const keyOf = (fileId: string) => `${rootVm.global.currentUser?.id ?? ''}_${fileId}`

export function getLocalCurrentTime(fileId?: string, start?: unknown): number | undefined {
  const place = fileId ? read()[keyOf(fileId)] : undefined
  return typeof place === 'object' && place.from === secondOf(start) ? place.at : undefined
}

export function removeLocalCurrentTime(fileId?: string) {
  if (!fileId) return
  const { [keyOf(fileId)]: former, ...others } = read()
  if (former !== undefined) storage.set(storageKey, JSON.stringify(others))
}

export function setLocalCurrentTime(fileId: string | undefined, seconds: number, start?: unknown) {
  if (!fileId) return
  const { [keyOf(fileId)]: _former, ...others } = read()
  storage.set(
    storageKey,
    JSON.stringify(
      Object.fromEntries([
        ...Object.entries(others).slice(1 - most),
        [keyOf(fileId), { at: Math.floor(seconds), from: secondOf(start) }],
      ]),
    ),
  )
}

/** A saved position is used once. `start`: where the host lets the file begin. */
export function takeLocalCurrentTime(fileId?: string, start?: unknown): number | undefined {
  const seconds = getLocalCurrentTime(fileId, start)
  removeLocalCurrentTime(fileId)
  return seconds
}

/** Who comes back to the end sees the beginning. */
export const placeWithin = (second: number, duration: number) =>
  second > 0 && (!duration || second < Math.floor(duration) - 1) ? second : 0
