import type { RouteLocationNormalized } from 'vue-router'
import type { FooterTab } from '@/apis/home'

/** An entry without `show` is shown. */
export const shownTabs = (tabs: FooterTab[]) => tabs.filter(({ show }) => show === undefined || show === null || Number(show) === 1)

const homes = ['home-index', 'business-home']

export const isHome = (name: unknown) => homes.includes(String(name))

export const isActiveTab = (url: string, { path, name }: Pick<RouteLocationNormalized, 'path' | 'name'>) =>
  url === '/home' ? isHome(name) : path === url || path.startsWith(`${url}/`)
