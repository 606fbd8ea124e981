type Identified = { id?: unknown } | null | undefined

/** What a row is told apart by, where it has an id. */
export const rowId = (row: unknown) => {
  const id = (row as Identified)?.id
  return id === undefined || id === null ? undefined : String(id)
}

/** The rows that can be shown: a server's list may hold an empty one, or one that lacks the id which all others have. */
export function soundRows<T>(rows: readonly (T | null | undefined)[] | null | undefined): T[] {
  const present = (rows ?? []).filter(row => row !== null && row !== undefined) as T[]
  const haveIds = present.some(row => rowId(row) !== undefined)
  return haveIds ? present.filter(row => rowId(row) !== undefined) : present
}
