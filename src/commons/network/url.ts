/** Joins two parts of an address with exactly one slash. */
export const joinUrl = (root: string, path: string) =>
  root ? `${root.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path

export const isHttpUrl = (url: string) => /^http:\/\//i.test(url)
/** Only for callers from outside. */
export const isHttpsUrl = (url: string) => /^https:\/\//i.test(url)
export const isAbsoluteUrl = (url: string) => /^([a-z][a-z\d+.-]*:|\/\/)/i.test(url)

/** The address when it is an absolute http or https one, else nothing: the only kind that may open outside the client. */
export function webAddress(text: unknown): string | undefined {
  if (typeof text !== 'string' || !/^https?:\/\//i.test(text.trim())) return
  try {
    const { hostname, href } = new URL(text.trim())
    return hostname ? href : undefined
  } catch {
    /* not an address */
  }
}

/**
 * The path of an address that somebody else wrote, as browsers and servers read it: they drop control characters, decode
 * it and overlook doubled slashes. It only serves to judge the address: none is built from it.
 */
export const pathAsRead = (address: string) =>
  address
    .split(/[?#]/, 1)[0]
    .replace(/[\s\p{Cc}]/gu, '')
    .replace(/%([0-7][\da-f])/gi, (_code, number: string) => String.fromCharCode(parseInt(number, 16)))
    .replace(/[\\/]+/g, '/')
    .toLowerCase()

/** Whether an address leads out of its folder, to what its writer chose. */
export const climbs = (address: string) => /(^|\/)\.\.([/;]|$)/.test(pathAsRead(address))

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
