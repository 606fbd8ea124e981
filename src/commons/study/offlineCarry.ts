import { rootVm } from '../root'
import { findOffcs, listOffcs, removeOffcs, type OffcsRow } from '../utils/dbUtils/offcs'
import { carryAll, wake } from './delivery'
import { begin, write } from './ledger'
import { takeRow } from './tails'
import { readOfflineProgress } from './offlineProgress'

/** A database may never answer: its rows are taken at a later start then. */
const patience = 3000
const inTime = <T>(rows: Promise<T>) =>
  Promise.race([rows, new Promise<undefined>(resolve => setTimeout(resolve, patience))])

/** Older than all that this page has studied. It may come again, with more seconds or the same, as long as it isn't deleted. */
function adopt(row: OffcsRow) {
  const { id, resourceId = '', courseId = '' } = row
  const section = { id, resourceId, courseId }
  const total = Number(row.resourceTotalTime) || 0
  const createTime = Number(row.createTime) || Date.now() - Number(row.studyTime) * 1000
  const studied = Math.floor(Number(row.studyTime))
  const taken = takeRow({ userId: row.userId, section }, { createTime: Number(row.createTime), seconds: studied })
  if (studied > taken) {
    write({
      ...begin(section, row.userId),
      number: 0,
      page: '',
      begunAt: undefined,
      seconds: studied - taken,
      isOpen: undefined,
      createTime: createTime + taken * 1000,
      phoneIsSlow: 0,
      position: total
        ? {
            lessonLocation: Math.floor(Number(row.lessonLocation) || 0),
            resourceTotalTime: total,
            completedLocation: readOfflineProgress(row).completedLocation,
          }
        : undefined,
    })
  }
  removeOffcs(row).catch(error => console.warn('offline records:', error))
}

/** Takes the offline records of a section into the ledger. */
export async function adoptOffline(sectionId: string) {
  const userId = rootVm.global.currentUser?.id
  const row = userId && (await inTime(findOffcs(sectionId, userId)))
  if (row && Number(row.studyTime) > 0) adopt(row)
}

/** Sections that nobody opens again are reported too. */
export async function uploadOfflineStudy() {
  const userId = rootVm.global.currentUser?.id
  if (!userId) return
  try {
    ;(await inTime(listOffcs(userId)))?.forEach(adopt)
  } catch (error) {
    console.warn('offline records:', error)
  }
  wake()
  await carryAll()
}
