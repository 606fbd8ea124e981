import type { RouteLocationNormalized } from 'vue-router'
import type { FooterTab } from '@/apis/home'

/** An entry without `show` is shown, one that leads nowhere is not. */
export const shownTabs = (tabs: FooterTab[]) =>
  tabs.filter(({ url, show }) => url && (show === undefined || show === null || Number(show) === 1))

const homes = ['home-index', 'business-home']

export const isHome = (name: unknown) => homes.includes(String(name))

/** An entry that shows an outside page names it in its query. */
export function isActiveTab(
  url: string,
  { path, name, query }: Pick<RouteLocationNormalized, 'path' | 'name'> & { query?: RouteLocationNormalized['query'] },
) {
  if (url === '/home') return isHome(name)
  const [place, more] = url.split('?')
  const address = new URLSearchParams(more).get('address')
  return (path === place || path.startsWith(`${place}/`)) && (!address || query?.address === address)
}
