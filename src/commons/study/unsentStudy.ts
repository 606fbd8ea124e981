import { rootVm } from '../root'
import { storage } from '../storage'
import { findOffcs, saveOffcs, type OffcsRow } from '../utils/dbUtils/offcs'

/** A page that closes without a network, or with the login, has no time for the offline records: its study waits here for the next one. */
const key = (userId = rootVm.global.currentUser?.id) => `unsentStudy_${userId}`

/** `counted`: what the server had counted of the section when this study was sent. Whether it arrived, only the next page can tell. */
interface Note extends OffcsRow { counted?: number, page?: number }

const read = (userId?: string) => storage.json<Record<string, Note>>(key(userId)) ?? {}
const thisPage = Date.now()

/** In seconds; nothing where the section's course isn't open. */
const countedOf = (sectionId: string) => {
  const section = rootVm.$store.state.study.courseChapters.flatMap(({ courseChapterSections }) => courseChapterSections).find(({ id }) => id === sectionId)
  return section && (section.studyTotalTime ?? 0)
}

export const noteUnsent = (row: Note) => storage.set(key(row.userId), JSON.stringify({ ...read(row.userId), [row.id]: row }))

/** A page that closes may not live to see the answer to its last report. */
export function noteSent(row: OffcsRow) {
  const counted = countedOf(row.id)
  if (counted !== undefined) noteUnsent({ ...row, counted, page: thisPage })
}

export function forgetUnsent(id: string) {
  const { [id]: gone, ...others } = read()
  if (!gone) return
  if (Object.keys(others).length) storage.set(key(), JSON.stringify(others))
  else storage.remove(key())
}

/** A record of the same study is replaced, one of earlier study grows. */
async function withEarlier(row: OffcsRow): Promise<OffcsRow> {
  const known = await findOffcs(row.id, row.userId)
  const isEarlier = known && Number(known.createTime) !== row.createTime
  return isEarlier ? { ...row, studyTime: row.studyTime + Number(known.studyTime), createTime: Number(known.createTime) } : row
}

/** Moves it to the offline records. */
export async function recordUnsent() {
  for (const { counted, page, ...row } of Object.values(read())) {
    if (counted !== undefined) {
      const now = countedOf(row.id)
      if (page === thisPage || now === undefined) continue
      if (now > counted) {
        forgetUnsent(row.id)
        continue
      }
    }
    await saveOffcs(await withEarlier(row))
    forgetUnsent(row.id)
  }
}

/** What waits of a section, wherever it lies. The database's engine may be missing. */
export function findUnsent(id: string, userId: string): Promise<OffcsRow | undefined> {
  const note = read(userId)[id]
  const noted = note?.counted === undefined ? note : undefined
  return (noted ? withEarlier(noted) : findOffcs(id, userId)).catch(() => noted)
}

/** Keeps a section's unsent study: in the offline records, or here where they can't be written. */
export async function keepUnsent(row: OffcsRow) {
  noteUnsent(row)
  await saveOffcs(row)
  forgetUnsent(row.id)
}
