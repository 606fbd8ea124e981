import { $t } from '../texts/i18n'
import { toast } from '../screen/toast'

type Field = 'homeViewPage' | 'homeIndexPage' | 'resourcePage' | 'profilePage'
interface Guarded {
  element: Element
  handler: (event: Event) => void
}

/** A main tab; the guard keeps what it guards there. */
export type GuardedScreen = { $route: { name?: unknown } } & Partial<Record<Field, Guarded | undefined>>

const fields: Field[] = ['homeViewPage', 'homeIndexPage', 'resourcePage', 'profilePage']

function classesOf(routeName: string): Partial<Record<Field, string>> {
  if (routeName.includes('home-index')) return { homeViewPage: 'at-home', homeIndexPage: 'app-home-page' }
  if (routeName.includes('resource')) return { homeViewPage: 'at-home', resourcePage: 'app-page-resource' }
  if (routeName === 'profile') return { homeViewPage: 'at-home', profilePage: 'app-profile-page' }
  return {}
}

/** Downloads play without a network; whatever else is tapped would only fail. */
function stopOffline(event: Event) {
  if ((event.target as Element).closest('[class*="myDownLoad"]')) {
    location.hash = '#/profile/myDownload'
    return
  }
  event.stopPropagation()
  toast($t('homeStrings.noNet'), 'bottom', 1000)
}

function remove(screen: GuardedScreen) {
  for (const field of fields) {
    const guarded = screen[field]
    guarded?.element.removeEventListener('click', guarded.handler, true)
    screen[field] = undefined
  }
}

/** Guards a main tab while the device is offline, or takes the guard away. */
export function testCache(takeAway: boolean, screen: GuardedScreen) {
  remove(screen)
  const { name } = screen.$route
  if (takeAway || !name) return
  for (const [field, className] of Object.entries(classesOf(String(name))) as [Field, string][]) {
    const element = document.querySelector(`.${className}`)
    if (!element) continue
    element.addEventListener('click', stopOffline, true)
    screen[field] = { element, handler: stopOffline }
  }
}
