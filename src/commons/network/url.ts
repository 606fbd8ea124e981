/** Joins two parts of an address with exactly one slash. */
export const joinUrl = (root: string, path: string) =>
  root ? `${root.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path

export const isHttpUrl = (url: string) => /^http:\/\//i.test(url)
export const isHttpsUrl = (url: string) => /^https:\/\//i.test(url)
export const isAbsoluteUrl = (url: string) => /^([a-z][a-z\d+.-]*:|\/\/)/i.test(url)

/** The address when it is an absolute http or https one, else nothing: the only kind that may open outside the client. */
export function webAddress(text: unknown): string | undefined {
  if (typeof text !== 'string' || !/^https?:\/\//i.test(text.trim())) return
  try {
    const { hostname, href } = new URL(text.trim())
    return hostname ? href : undefined
  } catch { /* not an address */ }
}

const decoded = (text: string): string => {
  try {
    const once = decodeURIComponent(text)
    return once === text ? text : decoded(once)
  } catch { return text }
}

/** The client's own routes to foreign pages; who hands a path on may decode it once more. */
const leadsOutside = (path: string) => /^\/*(home\/+)?jumpout(page)?(?![\w-])/i.test(decoded(path))

/** A path inside the client from what an address carried, or nothing when it would lead elsewhere. */
export function innerPath(text: unknown): string | undefined {
  if (typeof text !== 'string') return
  const path = text.trim().replace(/^#/, '')
  if (!path || isAbsoluteUrl(path) || leadsOutside(path) || /^[\\/]{2}|^\\|[\u0000-\u001f]/.test(path)) return
  return path.startsWith('/') ? path : `/${path}`
}

export function toQuery(params: object): string {
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(params)) {
    if (value === undefined || value === null) continue
    for (const item of Array.isArray(value) ? value : [value]) {
      query.append(name, typeof item === 'object' ? JSON.stringify(item) : String(item))
    }
  }
  return query.toString()
}

export const withQuery = (url: string, params?: object) => {
  const query = params ? toQuery(params) : ''
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}
