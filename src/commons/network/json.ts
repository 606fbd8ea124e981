export { settledBody, settledBy, withNumbers, withTextIds } from '@packages/utils/settled'

/** What may be an id past 2^53, with what a value has around it. */
const longNumbers = /(^|[:,[\s])(-?[1-9]\d{15,})(?=[\s,\]}]|$)/g

/** Reads JSON; integers past 2^53 become text, so that long ids survive. */
export function readJson(text: string): unknown {
  let isText = false,
    place = 0
  return JSON.parse(
    text.replace(longNumbers, (found: string, before: string, digits: string, start: number) => {
      for (; place < start; place++) {
        if (text[place] === '\\') place++
        else if (text[place] === '"') isText = !isText
      }
      return isText || Number.isSafeInteger(Number(digits)) ? found : `${before}"${digits}"`
    }),
  )
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/**
 * Servers write `null` for an empty field: it is taken out, so that defaults hold. Empty rows of a list go, too; among plain values
 * a `null` keeps its place, and a page without its `items` is an empty one. `meant` names the fields whose `null` says something else than a missing one.
 */
export function withoutNulls(value: unknown, meant: string[] = []): unknown {
  if (Array.isArray(value)) {
    const rows = value.every(entry => typeof entry === 'object') ? value.filter(entry => entry !== null) : value
    return rows.map(entry => withoutNulls(entry, meant))
  }
  if (!isRecord(value)) return value
  for (const [name, member] of Object.entries(value)) {
    if (member === null && name === 'items') value[name] = []
    else if (member === null && !meant.includes(name)) delete value[name]
    else if (isRecord(member)) value[name] = withoutNulls(member, meant)
  }
  return value
}

/** The value of a JSON text, read as answers are: without its `null`s. The fallback when it is none. */
export function tryJson<T>(text: unknown, fallback: T): T {
  if (typeof text !== 'string') return fallback
  try {
    return (withoutNulls(readJson(text)) as T) ?? fallback
  } catch {
    return fallback
  }
}

/** What an answer brings: some services hand it over as it is, others wrap it in `data`. Nothing for an empty answer. */
export function payloadOf<T>(body: unknown): T | undefined {
  let value = body
  while (isRecord(value) && 'data' in value) value = value.data
  return value === '' || value === null ? undefined : (value as T)
}
