import type { Section } from '@/apis/course-study/types'
import { rootVm } from '../root'
import { storage } from '../storage'
import { runningTime } from '../utils/runningTime'
import { isExact, serverNow } from '../utils/serverClock'
import type { MediaPosition } from './commits'
import { isFromElsewhere, keepPlace } from './tails'

/** What is studied, as far as its records need to know. */
export type StudiedSection = Pick<Section, 'id' | 'resourceId' | 'courseId' | 'isCloud'>

/** One piece of study. It stays in the ledger until the server has answered to it, and is never joined with another. */
export interface Batch {
  id: string
  /** Place of the batch in the order of study. */
  number: number
  userId: string
  section: StudiedSection
  /** Whole once it is closed. */
  seconds: number
  /** When it began, in ms: by this the server knows it again. */
  createTime: number
  /** `createTime` isn't sure yet: by so much the phone's clock was taken to be slow, in ms. */
  phoneIsSlow?: number
  /** When it began by the running clock of its page. */
  begunAt?: number
  /** No other batch has this beginning. */
  isSettled?: boolean
  /** So it had to be another than the true one. */
  isMoved?: boolean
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
export const isOwn = ({ page }: Pick<Batch, 'page'>) => page === thisPage

/** A page that studies writes each second: who has been silent for longer is gone. */
const silence = 5000
/** As long as a request may take. */
const longestRequest = 30_000
const isWithin = (span: number, since = -Infinity) => Date.now() - since < span && Date.now() >= since

const currentUser = () => String(rootVm.global.currentUser?.id ?? '')
const prefix = (userId: string) => `study_${userId}_`
const keyOf = ({ userId, id }: Batch) => prefix(userId) + id

/** Where media were left last, by member and section, and the number of the batch that says so. */
const places = new Map<string, { number: number; second: number }>()
const placeOf = (userId: string, sectionId: string) => places.get(`${userId}/${sectionId}`)

export const countsParts = () => rootVm.$store.state.persistence.courseRule.processRule?.ruleSwitch === 1 || undefined

let lastNumber = 0

export const begin = (section: StudiedSection, userId = currentUser()): Batch => {
  const { id, resourceId, courseId, isCloud } = section
  lastNumber = Math.max(lastNumber, ...unanswered(userId).map(({ number }) => number)) + 1
  return {
    number: lastNumber,
    id: `${Date.now()}${Math.random().toString(36).slice(2, 8)}`,
    userId,
    section: { id, resourceId, courseId, isCloud },
    seconds: 0,
    createTime: serverNow(),
    phoneIsSlow: isExact() ? undefined : serverNow() - Date.now(),
    begunAt: runningTime(),
    useNewRule: countsParts(),
    isOpen: true,
    writtenAt: Date.now(),
    page: thisPage,
  }
}

function notePlace({ userId, section, position, number }: Batch) {
  if (position && number >= (placeOf(userId, section.id)?.number ?? 0))
    places.set(`${userId}/${section.id}`, { number, second: position.lessonLocation })
}

export function write(batch: Batch): Batch {
  notePlace(batch)
  storage.set(keyOf(batch), JSON.stringify(batch))
  return batch
}

export const remove = (batch: Batch) => storage.remove(keyOf(batch))

/** All that the server hasn't answered to, in the order in which it was studied. */
function unanswered(userId: string): Batch[] {
  const batches: Batch[] = []
  for (const key of storage.keys()) {
    if (!key.startsWith(prefix(userId))) continue
    const batch = storage.json<Batch>(key)
    if (batch) batches.push({ ...batch, number: batch.number ?? 0 })
    else storage.remove(key)
  }
  return batches.sort((first, second) => first.number - second.number || first.createTime - second.createTime)
}

/** Another page may still study, or wait for its answer. */
const isBusy = (batch: Batch) =>
  batch.isOpen ? isOwn(batch) || isWithin(silence, batch.writtenAt) : isWithin(longestRequest, batch.sentAt)

/** What can be reported now, and whether something else will be later. */
export function waiting(sectionId?: string, userId = currentUser()) {
  const batches = unanswered(userId).filter(({ section }) => !sectionId || section.id === sectionId)
  const ready = batches.filter(batch => !isBusy(batch))
  return { ready, isMoreToCome: batches.some(batch => isBusy(batch) && !(batch.isOpen && isOwn(batch))) }
}

type Place = Pick<Section, 'resourceId' | 'lessonLocation'>
/** The server's places, by resource, as it told them last. */
const heard = new Map<string, number>()

/**
 * The server has told where sections were left. What another phone has told it meanwhile is newer than what earlier pages
 * of this one have left unsent.
 */
export function hearPlaces(sections: Place[]) {
  for (const { resourceId, lessonLocation } of sections) heard.set(String(resourceId), Number(lessonLocation) || 0)
  const unsent = unanswered(currentUser()).filter(({ position }) => position)
  for (const batch of unsent) {
    const second = heard.get(batch.section.resourceId)
    const isStudiedHere = unsent.some(other => isOwn(other) && other.section.id === batch.section.id)
    if (second !== undefined && !isStudiedHere && isFromElsewhere(batch, second))
      places.set(`${batch.userId}/${batch.section.id}`, { number: batch.number + 0.5, second })
  }
}

/** To be called when study begins: the place that the server has by now isn't another phone's. */
export function keepHeardPlace(batch: Batch) {
  const second = heard.get(batch.section.resourceId)
  if (second !== undefined)
    keepPlace(batch, second, !unanswered(batch.userId).some(({ section }) => section.id === batch.section.id))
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

/** Newest places of all sections with unsent study, to be laid over what the server says. */
export const unsentPlaces = () =>
  unanswered(currentUser())
    .filter(({ position }) => position)
    .map(({ section }) => ({ resourceId: section.resourceId, lessonLocation: newestPlace(section) }))

/** What a report says about the place: an older piece of study never brings the learner back. */
export const placeToReport = (batch: Batch): number => {
  notePlace(batch)
  return placeOf(batch.userId, batch.section.id)!.second
}

/** Ends a batch: its seconds are whole from here on. */
export const finish = (batch: Batch) => write({ ...batch, seconds: Math.floor(batch.seconds), isOpen: undefined })
