declare global {
  interface Window {
    /** What the start page has asked for while the scripts were loading, by address. */
    _firstRequests?: Record<string, { token: string; xhr: XMLHttpRequest } | undefined>
  }
}

/** A home opened later asks anew, whatever a launch has left lying. */
const longestLaunch = 30_000

/** Such a request serves once, and only the login with which it was sent. One that failed is sent anew. */
export function takeFirstRequest(address: string, token: string | null): XMLHttpRequest | undefined {
  const first = window._firstRequests?.[address]
  if (!first) return
  delete window._firstRequests![address]
  const { xhr } = first
  if (performance.now() < longestLaunch && first.token === (token ?? '') && !(xhr.readyState === 4 && !xhr.status))
    return xhr
}
