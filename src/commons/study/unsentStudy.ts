import { rootVm } from '../root'
import { storage } from '../storage'
import { findOffcs, saveOffcs, type OffcsRow } from '../utils/dbUtils/offcs'

/** A page that closes without a network, or with the login, has no time for the offline records: its study waits here for the next one. */
const key = (userId = rootVm.global.currentUser?.id) => `unsentStudy_${userId}`
const read = (userId?: string) => storage.json<Record<string, OffcsRow>>(key(userId)) ?? {}

export const noteUnsent = (row: OffcsRow) => storage.set(key(row.userId), JSON.stringify({ ...read(row.userId), [row.id]: row }))

export function forgetUnsent(id: string) {
  const { [id]: gone, ...others } = read()
  if (!gone) return
  if (Object.keys(others).length) storage.set(key(), JSON.stringify(others))
  else storage.remove(key())
}

/** Moves it to the offline records. A record of the same study is replaced, one of earlier study grows. */
export async function recordUnsent() {
  for (const row of Object.values(read())) {
    const known = await findOffcs(row.id, row.userId)
    const isEarlier = known && Number(known.createTime) !== row.createTime
    await saveOffcs(isEarlier ? { ...row, studyTime: row.studyTime + Number(known.studyTime), createTime: Number(known.createTime) } : row)
    forgetUnsent(row.id)
  }
}
