const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && [Object.prototype, null].includes(Object.getPrototypeOf(value))

/** The platform writes each field of a record, the empty ones as `null`: those that are undefined, and those that only other rows of the list have. */
export function withNulls(value: unknown): unknown {
  if (Array.isArray(value)) {
    const fields = Object.fromEntries(
      value.filter(isRecord).flatMap(row => Object.keys(row).map(name => [name, undefined])),
    )
    return value.map(row => withNulls(isRecord(row) ? { ...fields, ...row } : row))
  }
  if (!isRecord(value)) return value
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, member === undefined ? null : withNulls(member)]),
  )
}

/** What badly kept data looks like: each list has an empty row, and its first one nothing but an id. */
export function withBrokenRows(value: unknown): unknown {
  if (Array.isArray(value)) {
    const rows = value.map(withBrokenRows)
    if (!rows.some(row => isRecord(row) && 'id' in row)) return rows
    const [first, ...others] = rows as Record<string, unknown>[]
    return [
      null,
      { ...Object.fromEntries(Object.keys(first).map(name => [name, null])), id: first.id },
      first,
      ...others,
    ]
  }
  return isRecord(value)
    ? Object.fromEntries(Object.entries(value).map(([name, member]) => [name, withBrokenRows(member)]))
    : value
}
