/** Some courses and subjects tell their codes and seconds as text. */
export function sendTexts(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(sendTexts)
  if (typeof value === 'number') return String(value)
  return typeof value === 'object' && value !== null ? Object.fromEntries(Object.entries(value).map(([key, field]) => [key, sendTexts(field)])) : value
}

/** Ids leave as numbers, which are longer than a double holds. */
export function sendIds<T>(value: T): unknown {
  if (Array.isArray(value)) return value.map(sendIds)
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([key, field]) => [key, /(^id|Id)$/.test(key) && typeof field === 'string' && /^[1-9]\d{16,}$/.test(field) ? BigInt(field) : sendIds(field)]))
}
