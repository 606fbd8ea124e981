import type { Prize } from '@/apis/lottery'

/** The slots in the order in which the light runs around the button, as places of a grid of three by three. */
const round = [0, 1, 2, 5, 8, 7, 6, 3]
export const slots = round.length

export interface Cell {
  place: number
  order: number
  prize?: Prize
}

/** The first slot: some services count them from 0. */
export const firstSlot = (prizes: Prize[]) => (prizes.some(({ order }) => Number(order) === 0) ? 0 : 1)

/** The eight cells; a slot without a prize stays blank. */
export function cellsOf(prizes: Prize[]): Cell[] {
  const first = firstSlot(prizes)
  return round.map((place, index) => ({
    place,
    order: index + 1,
    prize: prizes.find(({ order }) => Number(order) === index + first),
  }))
}

/** Steps that the light still takes from a slot until it stands on the drawn one: one more round, so that it can slow down. */
export const stepsTo = (from: number, order: number) => slots + ((order - from + slots) % slots)

/** How long the light stays on a slot, in ms, with so many steps to go. */
export const paceOf = (left: number) => 70 + Math.max(0, 10 - left) * 28
