import { getNavigation, type HomeNavigation } from '@/apis/home'
import { cacheStorage } from '@/commons/network/requestCache'
import { $t } from '@/commons/texts/i18n'
import { keptNavigation, type KeptNavigation } from '@/commons/session/innerPath'
import { storage, storageKeys } from '@/commons/storage'
import { store } from '@/store'

/** The ways that are there in every company. */
const bare = (): HomeNavigation => ({
  homeTopNavs: {},
  homeOrgNavConfig: {},
  homeBottomNavConfig: [
    { id: 'home', url: '/home', name: $t('shellStrings.homeTab'), img: 'icon-com-home', isIcon: 'icon' },
    { id: 'me', url: '/home/center', name: $t('shellStrings.myTab'), img: 'icon-com-my', isIcon: 'icon' },
  ],
})

/** Loads footer and strip of a home, and keeps them for starts on which they don't come. A lost answer is asked for again. */
export async function loadNavigation(homeConfigId: string, isCurrent: () => boolean, pause = 2000): Promise<void> {
  const navigation = await getNavigation({ homeConfigId }).catch(() => undefined)
  if (!isCurrent()) return
  if (!navigation) {
    await new Promise(resolve => setTimeout(resolve, pause))
    return isCurrent() && pause < 60_000 ? loadNavigation(homeConfigId, isCurrent, pause * 3) : undefined
  }
  store.commit('HOME_SET_NAVIGATION', navigation)
  storage.set(
    storageKeys.homeNavigation,
    JSON.stringify({ owner: cacheStorage.owner, navigation } satisfies KeptNavigation),
  )
}

/** Nobody is left without a way on while the navigation is awaited: the last one of this login shows at once, else a bare one soon. */
export function bridgeNavigation() {
  const isMissing = () => !store.state.home.homeBottomNavConfig.length
  if (!isMissing()) return
  const kept = keptNavigation()
  if (kept) return store.commit('HOME_SET_NAVIGATION', kept)
  setTimeout(() => {
    if (isMissing()) store.commit('HOME_SET_NAVIGATION', bare())
  }, 3000)
}
