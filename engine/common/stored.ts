import { storage } from '@packages/utils/storage'

/** A JSON text from storage or from a rule of the server: a damaged one counts as none, a field that is `null` as missing. */
export function readJson<T extends object>(text: unknown): Partial<T> {
  if (typeof text !== 'string') return {}
  try {
    const value = JSON.parse(text, (_name, member) => member ?? undefined)
    return typeof value === 'object' && value ? value : {}
  } catch {
    return {}
  }
}
export const storedJson = <T extends object>(key: string) => readJson<T>(storage.get(key))
