/** Some courses and subjects tell their codes and seconds as text. */
export function sendTexts(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(sendTexts)
  if (typeof value === 'number') return String(value)
  return typeof value === 'object' && value !== null
    ? Object.fromEntries(Object.entries(value).map(([key, field]) => [key, sendTexts(field)]))
    : value
}

const sendNumeric = (isMeant: RegExp) =>
  function send(value: unknown): unknown {
    if (Array.isArray(value)) return value.map(send)
    if (typeof value !== 'object' || value === null) return value
    return Object.fromEntries(
      Object.entries(value).map(([key, field]) => [
        key,
        /(^id|Id)$/.test(key) && typeof field === 'string' && isMeant.test(field) ? BigInt(field) : send(field),
      ]),
    )
  }

/** Ids leave as numbers, which are longer than a double holds. */
export const sendIds = sendNumeric(/^[1-9]\d{16,}$/)
/** Short ones, too. */
export const sendAllIds = sendNumeric(/^[1-9]\d*$/)
