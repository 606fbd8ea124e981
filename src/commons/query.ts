const valueIn = (query: string, name: string) =>
  new RegExp(`(?:^|&)${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}=([^&]*)`).exec(query)?.[1] ?? null

/** A value of the page's own query. Its first "/" is dropped, as the addresses that carry it expect. */
export function getQueryString(name: string): string | null {
  const value = valueIn(location.search.slice(1), name)
  if (value === null) return null
  try { return decodeURI(value).replace('/', '') } catch { return value }
}
