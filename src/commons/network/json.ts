import { parse } from 'lossless-json'

const readNumber = (digits: string) =>
  /^-?\d+$/.test(digits) && !Number.isSafeInteger(Number(digits)) ? digits : Number(digits)

/** Reads JSON; integers past 2^53 become text, so that long ids survive. */
export const readJson = (text: string): unknown =>
  /\d{16}/.test(text) ? parse(text, undefined, readNumber) : JSON.parse(text)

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
  try { return (withoutNulls(readJson(text)) as T) ?? fallback } catch { return fallback }
}

/** Short ids may arrive as numbers, long ones as text: for records whose ids are compared, all become text. */
export function withTextIds<T>(value: T): T {
  if (Array.isArray(value)) value.forEach(withTextIds)
  else if (isRecord(value)) {
    for (const [name, member] of Object.entries(value)) {
      if (typeof member === 'number' && /^id$|Id$/.test(name)) (value as Record<string, unknown>)[name] = String(member)
      else withTextIds(member)
    }
  }
  return value
}

/** Codes, counts and times may arrive as text: those fields become numbers. What is none stays as it came. */
export function withNumbers<T>(value: T, names: ReadonlySet<string>): T {
  if (Array.isArray(value)) value.forEach(member => withNumbers(member, names))
  else if (isRecord(value)) {
    for (const [name, member] of Object.entries(value)) {
      if (typeof member === 'string' && names.has(name) && member.trim() && Number.isFinite(Number(member))) (value as Record<string, unknown>)[name] = Number(member)
      else withNumbers(member, names)
    }
  }
  return value
}

/** What an answer brings: some services hand it over as it is, others wrap it in `data`. Nothing for an empty answer. */
export function payloadOf<T>(body: unknown): T | undefined {
  let value = body
  while (isRecord(value) && 'data' in value) value = value.data
  return value === '' || value === null ? undefined : value as T
}
