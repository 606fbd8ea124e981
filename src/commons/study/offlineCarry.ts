import { rootVm } from '../root'
import { findOffcs, listOffcs, removeOffcs, type OffcsRow } from '../utils/dbUtils/offcs'
import { carryAll, wake } from './delivery'
import { begin, write } from './ledger'
import { readOfflineProgress } from './offlineProgress'

/** The same row always becomes the same batch, though the page may die between both steps. */
async function adopt(row: OffcsRow) {
  const { id, resourceId = '', courseId = '' } = row
  const total = Number(row.resourceTotalTime) || 0
  const createTime = Number(row.createTime) || undefined
  const batch = begin({ id, resourceId, courseId }, row.userId)
  write({
    ...batch, id: `row${id}_${createTime}`, seconds: Math.floor(Number(row.studyTime)), isOpen: undefined, writtenAt: (createTime ?? 0) + Number(row.studyTime) * 1000,
    ...createTime && { createTime, phoneIsSlow: 0 },
    position: total ? { lessonLocation: Math.floor(Number(row.lessonLocation) || 0), resourceTotalTime: total, completedLocation: readOfflineProgress(row).completedLocation } : undefined,
  })
  await removeOffcs(row)
}

/** Takes the offline records of a section into the ledger. */
export async function adoptOffline(sectionId: string) {
  const userId = rootVm.global.currentUser?.id
  const row = userId && await findOffcs(sectionId, userId)
  if (row && Number(row.studyTime) > 0) await adopt(row)
}

/** Sections that nobody opens again are reported too. */
export async function uploadOfflineStudy() {
  const userId = rootVm.global.currentUser?.id
  if (!userId) return
  try { for (const row of await listOffcs(userId)) await adopt(row) } catch (error) { console.warn('offline records:', error) }
  wake()
  await carryAll()
}
