import type { Section } from '@/apis/course-study/types'
import { rootVm } from '../root'
import { isExact, serverNow } from '../utils/serverClock'
import type { MediaPosition } from './commits'

/** What is studied, as far as its records need to know. */
export type StudiedSection = Pick<Section, 'id' | 'resourceId' | 'courseId' | 'isCloud'>

/** One piece of study. It stays in the ledger until the server has answered to it, and is never joined with another. */
export interface Batch {
  id: string
  userId: string
  section: StudiedSection
  /** Whole once it is closed. */
  seconds: number
  /** When it began, in ms: by this the server knows it again. */
  createTime: number
  /** `createTime` isn't sure yet: by so much the phone's clock was taken to be slow, in ms. */
  phoneIsSlow?: number
  /** Without one it is a document that was read. */
  position?: MediaPosition
  /** Progress goes by the watched parts. */
  useNewRule?: boolean
  /** It still grows. */
  isOpen?: boolean
  /** Since when a first report of it is under way, by the phone's clock. */
  sentAt?: number
  writtenAt: number
  /** The page that studies. */
  page: string
}

const thisPage = `${Date.now()}${Math.random().toString(36).slice(2, 8)}`
export const isOwn = ({ page }: Batch) => page === thisPage

/** A page that studies writes each second: who has been silent for longer is gone. */
const silence = 5000
/** As long as a request may take. */
const longestRequest = 30_000
const isWithin = (span: number, since = -Infinity) => Date.now() - since < span && Date.now() >= since

const currentUser = () => String(rootVm.global.currentUser?.id ?? '')
const prefix = (userId: string) => `study_${userId}_`
const keyOf = ({ userId, id }: Batch) => prefix(userId) + id

/** Storage may be full or switched off: what this page studies is also known here. */
const own = new Map<string, Batch>()
/** Where media were left last, by member and section. */
const places = new Map<string, { at: number, second: number }>()
const placeOf = (userId: string, sectionId: string) => places.get(`${userId}/${sectionId}`)

export const countsParts = () => rootVm.$store.state.persistence.courseRule.processRule?.ruleSwitch === 1 || undefined

export const begin = (section: StudiedSection, userId = currentUser()): Batch => {
  const { id, resourceId, courseId, isCloud } = section
  return {
    id: `${Date.now()}${Math.random().toString(36).slice(2, 8)}`, userId, section: { id, resourceId, courseId, isCloud },
    seconds: 0, createTime: serverNow(), phoneIsSlow: isExact() ? undefined : serverNow() - Date.now(), useNewRule: countsParts(), isOpen: true, writtenAt: Date.now(), page: thisPage,
  }
}

function notePlace({ userId, section, position, writtenAt }: Batch) {
  if (position && writtenAt >= (placeOf(userId, section.id)?.at ?? 0)) places.set(`${userId}/${section.id}`, { at: writtenAt, second: position.lessonLocation })
}

export function write(batch: Batch): Batch {
  own.set(keyOf(batch), batch)
  notePlace(batch)
  try { localStorage.setItem(keyOf(batch), JSON.stringify(batch)) } catch (error) { console.warn('study ledger:', error) }
  return batch
}

export function remove(batch: Batch) {
  own.delete(keyOf(batch))
  try { localStorage.removeItem(keyOf(batch)) } catch { /* Nothing was kept. */ }
}

/** All that the server hasn't answered to, in the order in which it was studied. */
function unanswered(userId: string): Batch[] {
  const batches = new Map([...own].filter(([, batch]) => batch.userId === userId))
  try {
    for (const key of Object.keys(localStorage)) {
      if (!key.startsWith(prefix(userId)) || batches.has(key)) continue
      try { batches.set(key, JSON.parse(localStorage.getItem(key) ?? '') as Batch) } catch { localStorage.removeItem(key) }
    }
  } catch { /* What this page knows has to do. */ }
  return [...batches.values()].sort((first, second) => first.createTime - second.createTime)
}

/** Another page may still study, or wait for its answer. */
const isBusy = (batch: Batch) => (batch.isOpen ? isOwn(batch) || isWithin(silence, batch.writtenAt) : isWithin(longestRequest, batch.sentAt))

/** What can be reported now, and whether something else will be later. */
export function waiting(sectionId?: string, userId = currentUser()) {
  const batches = unanswered(userId).filter(({ section }) => !sectionId || section.id === sectionId)
  const ready = batches.filter(batch => !isBusy(batch))
  return { ready, isMoreToCome: batches.some(batch => isBusy(batch) && !(batch.isOpen && isOwn(batch))) }
}

/**
 * The second at which a section was left last. What this phone has studied and the server doesn't know yet is newer than
 * the server's place.
 */
export function newestPlace({ id, lessonLocation }: Pick<Section, 'id' | 'lessonLocation'>): number {
  const unsent = unanswered(currentUser()).filter(({ section, position }) => section.id === id && position)
  if (!unsent.length) return Number(lessonLocation) || 0
  unsent.forEach(notePlace)
  return placeOf(currentUser(), id)!.second
}

/** The same for all sections with unsent study, to be laid over what the server says. */
export const unsentPlaces = () => unanswered(currentUser()).filter(({ position }) => position)
  .map(({ section }) => ({ resourceId: section.resourceId, lessonLocation: newestPlace(section) }))

/** What a report says about the place: an older piece of study never brings the learner back. */
export const placeToReport = (batch: Batch): number => {
  notePlace(batch)
  return placeOf(batch.userId, batch.section.id)!.second
}

/** The end of what was studied of a section lately: a fraction of a second that goes to the next batch, and when batches began. */
interface Tail { rest: number, beginnings: number[] }
const tailsKey = (userId: string) => `studyTails_${userId}`
const mostSections = 50
const mostBeginnings = 20

function changeTail(userId: string, sectionId: string, change: (tail: Tail) => void) {
  let tails: Record<string, Tail> = {}
  try { tails = JSON.parse(localStorage.getItem(tailsKey(userId)) ?? '{}') as typeof tails } catch { /* Begins anew. */ }
  const { [sectionId]: tail = { rest: 0, beginnings: [] }, ...others } = tails
  change(tail)
  const kept = [...Object.entries(others).slice(1 - mostSections), [sectionId, tail]]
  try { localStorage.setItem(tailsKey(userId), JSON.stringify(Object.fromEntries(kept))) } catch { /* Less than a second is lost. */ }
}

export const addRest = ({ userId, section }: Batch, seconds: number) => changeTail(userId, section.id, tail => { tail.rest += seconds })

export function takeRest({ userId, section }: Batch): number {
  let seconds = 0
  changeTail(userId, section.id, tail => { [seconds, tail.rest] = [tail.rest, 0] })
  return seconds
}

/** The server takes study that began within a few seconds for the same. */
const apart = 5000

/** Ends a batch: its seconds are whole from here on, and no other batch of its section has its beginning. */
export function finish(batch: Batch): { batch: Batch, isMoved: boolean } {
  const seconds = Math.floor(batch.seconds)
  const began = inServerTime(batch)
  let { createTime } = began
  if (seconds) {
    changeTail(batch.userId, batch.section.id, ({ beginnings }) => {
      for (let near: number | undefined; (near = beginnings.find(other => Math.abs(other - createTime) < apart)) !== undefined;) createTime = near - apart
      beginnings.push(createTime)
      beginnings.splice(0, beginnings.length - mostBeginnings)
    })
  }
  return { batch: write({ ...began, seconds, createTime, isOpen: undefined }), isMoved: createTime !== began.createTime }
}

export function inServerTime(batch: Batch): Batch {
  if (batch.phoneIsSlow === undefined || !isExact()) return batch
  return { ...batch, phoneIsSlow: undefined, createTime: batch.createTime + serverNow() - Date.now() - batch.phoneIsSlow }
}
