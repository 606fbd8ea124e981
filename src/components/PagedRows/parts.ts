/** Rows that stand next to each other: they are drawn, and left undrawn while they are far from the screen, together. */
export interface Part<T> {
  id: number
  begin: number
  rows: T[]
  keys: PropertyKey[]
}

/** Browsers go through all that stands in a list at each step of a finger: a tenth of it is quick, and so is drawing so many rows. */
export const partSize = 12

/**
 * Divides a list. Rows stay in the part where they were, so that what comes or goes elsewhere doesn't draw them anew.
 * Parts that a further page leaves as they are, are the same objects.
 */
export function inParts<T>(
  rows: readonly T[],
  keyOf: (row: T, index: number) => PropertyKey,
  former: Part<T>[] = [],
): Part<T>[] {
  const homes = new Map(former.flatMap(part => part.keys.map(key => [key, part.id] as const)))
  const free = new Set(former.map(part => part.id))
  let next = Math.max(-1, ...free) + 1
  const parts: Part<T>[] = []
  let part: Part<T> | undefined
  for (const [index, row] of rows.entries()) {
    const key = keyOf(row, index)
    const home = homes.get(key)
    const isMoved = home === undefined || home !== part?.id
    if (!part || (isMoved && (free.has(home!) || part.rows.length >= partSize))) {
      part = { id: free.delete(home!) ? home! : next++, begin: index, rows: [], keys: [] }
      parts.push(part)
    }
    part.rows.push(row)
    part.keys.push(key)
  }
  // Another order has torn them apart.
  if (former.length && parts.length > (2 * rows.length) / partSize + partSize) return inParts(rows, keyOf)
  const shown = former.reduce((sum, { rows: { length } }) => sum + length, 0)
  const hasGrown =
    rows.length > shown &&
    former.every(({ begin, rows: old }) => old.every((row, index) => row === rows[begin + index]))
  return hasGrown
    ? parts.map((now, index) => (former[index]?.rows.length === now.rows.length ? former[index] : now))
    : parts
}
