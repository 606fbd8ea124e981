import { isBrowser } from '../utils/env'
import { openWebPage } from '../files/openWebPage'
import { rootVm } from '../root'
import { getLocalBackendUrl } from '../settings'
import { webAddress } from '../network/url'
import { innerPath } from '../session/innerPath'

/** The client's own route in a full address of the client. */
function ownRoute(address: string): string | undefined {
  const { origin, pathname, hash } = new URL(address)
  const clients = [location.origin + location.pathname, `${getLocalBackendUrl()}/app/wechat/`].map(root =>
    root.replace(/\/(index\.html)?$/, ''),
  )
  if (hash.startsWith('#/') && clients.includes((origin + pathname).replace(/\/(index\.html)?$/, '')))
    return hash.slice(1)
}

const isAppAddress = (address: string) => {
  const { androidSchema, iosSchema } = rootVm.$store.state.sys.appSetingConfig
  return [androidSchema, iosSchema].some(
    schema => schema && address.toLowerCase().startsWith(`${schema.replace(/:.*$/, '').toLowerCase()}://`),
  )
}

/**
 * Opens an address that a user or the server chose: a web page, a route of the client or the company's own app. Anything else opens nothing.
 * True asks the caller to show the address in its own page.
 */
export async function jumpToUrl(
  address: string,
  _vm?: unknown,
  title = '',
  _id?: unknown,
  ownPage?: boolean,
): Promise<boolean> {
  const text = String(address ?? '').trim()
  const url = webAddress(text)
  const route = url ? ownRoute(url) : /^#?\//.test(text) ? innerPath(text) : undefined
  if (route) await rootVm.$router.push(route)
  else if (url && isBrowser && ownPage === true) return true
  else if (url) openWebPage(url, title)
  else if (isAppAddress(text)) location.assign(text)
  return false
}

declare global {
  interface Window {
    jumpToUrl: typeof jumpToUrl
  }
}
window.jumpToUrl = jumpToUrl
