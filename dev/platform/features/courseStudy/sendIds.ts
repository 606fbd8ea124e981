/** Ids leave as numbers, which are longer than a double holds. */
export function sendIds<T>(value: T): unknown {
  if (Array.isArray(value)) return value.map(sendIds)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, /(^id|Id)$/.test(key) && typeof field === 'string' && /^[1-9]\d{16,}$/.test(field) ? BigInt(field) : sendIds(field)]))
}
