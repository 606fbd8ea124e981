type Identified = { id?: unknown } | null | undefined

/** What a row is told apart by, where it has an id. */
export const rowId = (row: unknown) => {
  const id = (row as Identified)?.id
  return id === undefined || id === null ? undefined : String(id)
}

const hasId = (row: unknown) => rowId(row) !== undefined
/** Something to read and to open. */
const hasMore = (row: unknown) =>
  typeof row !== 'object' ||
  Object.entries(row!).some(([name, value]) => name !== 'id' && value !== null && value !== undefined)

/** The rows that can be shown: a server's list may hold an empty one, or one that lacks the id, or all but the id, which the others have. */
export function soundRows<T>(rows: readonly (T | null | undefined)[] | null | undefined): T[] {
  // An answer without a body arrives as an empty text.
  const present = (Array.isArray(rows) ? rows : []).filter(row => row !== null && row !== undefined) as T[]
  return [hasId, hasMore].reduce((sound, test) => (sound.some(test) ? sound.filter(test) : sound), present)
}
