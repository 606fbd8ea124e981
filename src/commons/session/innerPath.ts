import type { RouteLocation } from 'vue-router'
import type { HomeNavigation } from '@/apis/home'
import { cacheStorage } from '../network/requestCache'
import { isAbsoluteUrl } from '../network/url'
import { rootVm } from '../root'
import { storage, storageKeys } from '../storage'

export interface KeptNavigation {
  owner: string
  navigation: HomeNavigation
}

/** The home's navigation as this login last saw it: a launch knows no other yet. */
export function keptNavigation(): HomeNavigation | undefined {
  const kept = storage.json<KeptNavigation>(storageKeys.homeNavigation)
  return kept?.owner === cacheStorage.owner ? kept.navigation : undefined
}

/** The company itself has put this address into its home. */
export function isTab(
  { path, query }: Pick<RouteLocation, 'path' | 'query'>,
  tabs = keptNavigation()?.homeBottomNavConfig ?? [],
) {
  return tabs.some(({ url }) => {
    const tab = url?.startsWith('/') ? rootVm.$router.resolve(url) : undefined
    return tab?.path === path && Boolean(query.address) && tab.query.address === query.address
  })
}

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Some routes show an address that they are given. Who hands a path on may decode it once more. */
function leadsOutside(path: string): boolean {
  const route = rootVm.$router.resolve(path)
  if (route.meta.showsAddress) return !isTab(route)
  const once = decoded(path)
  return once !== path && leadsOutside(once.replace(/^\/*/, '/'))
}

/** A path inside the client from what an address carried, or nothing when it would lead elsewhere. */
export function innerPath(text: unknown): string | undefined {
  if (typeof text !== 'string') return
  const path = text.trim().replace(/^#/, '')
  if (!path || isAbsoluteUrl(path) || /^[\\/]{2}|^\\|[\u0000-\u001f]/.test(path)) return
  const inside = path.startsWith('/') ? path : `/${path}`
  return leadsOutside(inside) ? undefined : inside
}
