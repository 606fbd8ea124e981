import { webAddress } from '@/commons/network/url'

/** Whether a link leads to a host or below it. Its address alone counts: any site can carry the host's name in a path. */
export function leadsTo(host: string, link: unknown) {
  const address = webAddress(link)
  if (!host || !address) return false
  const { hostname } = new URL(address)
  return hostname === host || hostname.endsWith(`.${host}`)
}

const ownKinds: Record<string, string> = { '5-0': 'nolBanner', '5-1': 'vesBanner' }

/** Kind of the cover for a banner without a picture. */
export const bannerKind = (id: unknown, type: string) => ownKinds[String(id)] ?? type
