const info = { sponsor: '', undertake: '', hotline: '', appName: 'Oravel' }

/** A fixed fact about this application. Asking for one that isn't set is an error of the caller. */
export function get(key: string): string {
  const value = (info as Record<string, string>)[key]
  if (!value) throw new Error(`Key [${key}] is not defined`)
  return value
}
