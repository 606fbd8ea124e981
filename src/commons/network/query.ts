const valueIn = (query: string, name: string) =>
  new RegExp(`(?:^|&)${name.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')}=([^&]*)`).exec(query)?.[1] ?? null

/** Addresses that shells and scanned codes carry use "%u4e2d" too, which only the old decoder reads. */
const decodeLegacy = (value: string | null) => (value === null ? null : unescape(value))

/** A value of the page's own query. Its first "/" is dropped, as the addresses that carry it expect. */
export function getQueryString(name: string): string | null {
  const value = valueIn(location.search.slice(1), name)
  if (value === null) return null
  try {
    return decodeURI(value).replace('/', '')
  } catch {
    return value
  }
}

/** A value of the text between the address's first and second "?". */
export const getQueryStringByUrl = (name: string, url = ''): string | null =>
  decodeLegacy(valueIn(url?.split('?')[1] ?? '', name))

/** A value of everything behind the address's first "?". */
export const getUrlParam = (name: string, url = ''): string | null =>
  decodeLegacy(valueIn(url.includes('?') ? url.slice(url.indexOf('?') + 1) : '', name))
