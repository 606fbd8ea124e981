import { loginAPI } from '@/api/login'
import { rootVm } from '../root'
import { getToken } from '../session/token'
import { getLocalBackendUrl } from '../settings'
import { joinUrl } from '../network/url'

const parse = (address: string) => {
  try {
    return new URL(address, location.href)
  } catch {
    return undefined
  }
}

/** Host and folders as a server reads them: it decodes them and overlooks doubled slashes. */
function placeOf({ hostname, pathname }: URL): string {
  let path = pathname
  try {
    path = decodeURIComponent(pathname)
  } catch {
    /* It stands as it is. */
  }
  const folders: string[] = []
  for (const folder of path.split(/[\\/]+/)) {
    if (folder === '..') folders.pop()
    else if (folder && folder !== '.') folders.push(folder.toLowerCase())
  }
  return `${[hostname, ...folders].join('/')}/`
}

/** Whether an address leads to what people have handed in. As a page it may hold anything. */
export function isStored(address: string): boolean {
  const url = parse(address)
  if (!url) return false
  const { resourceConfigs = [], cloudCdnPreviewAddress } = rootVm.$store.state.sys.settingData
  const previews = [loginAPI.filePreviewUrl, loginAPI.filePreviewUrlForReview].map(path =>
    joinUrl(getLocalBackendUrl(), path),
  )
  const stores = [
    ...resourceConfigs.flatMap(({ viewUrl, cdnViewUrl }) => [viewUrl, cdnViewUrl]),
    cloudCdnPreviewAddress,
    rootVm.global.cdnPreviewAddress,
    ...previews,
  ]
  const place = placeOf(url)
  // A store may be the whole host: the client on it is no file.
  if (place === placeOf(new URL(location.href))) return false
  return stores.some(store => {
    const root = store && parse(store)
    return root && place.startsWith(placeOf(root))
  })
}

/** Whether an address holds the member's login, which the page behind it could read there. */
export function holdsLogin(address: string): boolean {
  const token = getToken(rootVm)
  return ['access_token=', ...(token ? [token, encodeURIComponent(token)] : [])].some(text => address.includes(text))
}

/** The page says itself in which script it is written, in its header or in its head. */
async function textOf(response: Response): Promise<string> {
  const content = await response.arrayBuffer()
  const head = `${response.headers.get('Content-Type')} ${new TextDecoder('latin1').decode(content.slice(0, 1024))}`
  try {
    return new TextDecoder(/charset=["']?([\w-]+)/i.exec(head)?.[1]).decode(content)
  } catch {
    return new TextDecoder().decode(content)
  }
}

const beforeHead = /^\s*(<[?!](?!doctype)[^>]*>\s*)*(<!doctype[^>]*>)?/i

/** A stored page as text. What it names by relative addresses lies beside it; the login goes with none of that. */
export async function fetchPage(address: string): Promise<string> {
  const response = await fetch(address)
  if (!response.ok) throw response
  const { origin, pathname } = new URL(address, location.href)
  return (await textOf(response)).replace(
    beforeHead,
    start => `${start}<base href="${origin}${pathname.replace(/&/g, '&amp;')}">`,
  )
}
