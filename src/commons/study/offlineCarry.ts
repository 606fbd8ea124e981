import { rootBus } from '../bus'
import { errorCodeOf } from '../network/http'
import { rootVm } from '../root'
import { findOffcs, listOffcs, removeOffcs, type OffcsRow } from '../utils/dbUtils/offcs'
import { isRefusal, sendCommit, takenOver } from './commits'
import { readOfflineProgress } from './offlineProgress'
import { recordUnsent } from './unsentStudy'

/** By login and section: requests of a former login are never answered. */
const carrying = new Map<string, Promise<void>>()

/** The row goes once the server has counted it, or will never do so. */
async function report(row: OffcsRow) {
  const { $store } = rootVm
  const opened = $store.state.study.currentSection
  const logId = await $store.dispatch('startProgress', row.id)
  $store.commit('SET_CUREENT_SECTION', opened)
  const total = Number(row.resourceTotalTime) || 0
  const position = total ? { lessonLocation: Math.floor(Number(row.lessonLocation) || 0), resourceTotalTime: total, completedLocation: readOfflineProgress(row).completedLocation } : undefined
  try {
    await sendCommit({ logId, studyTime: Number(row.studyTime), position, createTime: Number(row.createTime) || undefined, flush: !position })
  } catch (failure) {
    if (errorCodeOf(failure) === takenOver) rootBus.emit('antiBrushingCourse')
    if (!isRefusal(failure) || errorCodeOf(failure) === takenOver) throw failure
  }
  $store.commit('SET_STUDY_LOG_ID', { key: row.id, val: '' })
  await removeOffcs(row)
}

/** Carries what was studied of a section without a network. A second call joins the first. */
export function carryOffline(sectionId: string): Promise<void> {
  const userId = rootVm.global.currentUser?.id
  if (!userId) return Promise.resolve()
  const key = `${rootVm.$store.state.login.authorization}/${sectionId}`
  const running = carrying.get(key)
  if (running) return running
  const carry = (async () => {
    await recordUnsent()
    const row = await findOffcs(sectionId, userId)
    if (row && Number(row.studyTime) > 0) await report(row)
  })().finally(() => { carrying.delete(key) })
  carrying.set(key, carry)
  return carry
}

/** Sections that nobody opens again are reported too. What fails stays for the next time. */
export async function uploadOfflineStudy() {
  const userId = rootVm.global.currentUser?.id
  if (!userId) return
  await recordUnsent()
  for (const { id } of await listOffcs(userId)) {
    try { await carryOffline(id) } catch (failure) { if (!isRefusal(failure)) return }
  }
}
