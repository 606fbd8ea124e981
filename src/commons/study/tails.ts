import { storage } from '../storage'
import type { Batch } from './ledger'

/** What is remembered of a section when its batches have gone. */
interface Tail {
  /** A fraction of a second that goes to the next batch. */
  rest: number
  /** The earliest and the latest beginning that were used in a row. */
  first?: number
  last?: number
  /** Where the section was left, as far as the server may know it by this phone. */
  places?: number[]
  /** The offline record that was taken last. */
  row?: { createTime: number; seconds: number }
}
const mostSections = 50
const mostPlaces = 20
const keyOf = (userId: string) => `studyTails_${userId}`
type Of = Pick<Batch, 'userId' | 'section'>

const readTails = (userId: string) => storage.json<Record<string, Tail>>(keyOf(userId)) ?? {}

export function changeTail({ userId, section }: Of, change: (tail: Tail) => void) {
  const { [section.id]: tail = { rest: 0 }, ...others } = readTails(userId)
  change(tail)
  const kept = [...Object.entries(others).slice(1 - mostSections), [section.id, tail]]
  storage.set(keyOf(userId), JSON.stringify(Object.fromEntries(kept)))
}

export const addRest = (of: Of, seconds: number) =>
  changeTail(of, tail => {
    tail.rest += seconds
  })

export function takeRest(of: Of): number {
  let seconds = 0
  changeTail(of, tail => {
    ;[seconds, tail.rest] = [tail.rest, 0]
  })
  return seconds
}

/** `isCertain`: the server has this place, and no other any more. */
export const keepPlace = (of: Of, second: number, isCertain = false) =>
  changeTail(of, tail => {
    if (isCertain) tail.places = [second]
    else tail.places = tail.places && [...tail.places.slice(1 - mostPlaces), second]
  })
/** Whether the server has a place from another phone. */
export const isFromElsewhere = ({ userId, section }: Of, second: number) =>
  readTails(userId)[section.id]?.places?.includes(second) === false

/** Seconds of an offline record that were taken already: its database may have failed to delete it. */
export function takeRow(of: Of, row: { createTime: number; seconds: number }): number {
  let taken = 0
  changeTail(of, tail => {
    if (tail.row?.createTime === row.createTime) taken = tail.row.seconds
    tail.row = row
  })
  return taken
}
