import { watch } from 'vue'
import type { RouteLocationNormalized, RouteLocationRaw, Router } from 'vue-router'
import { getNavigation } from '@/apis/home'
import { loadDialog } from '@/commons/screen/confirmBox'
import { isBrowser } from '@/commons/utils/env'
import { launch } from '@/commons/session/launch'
import { hasPlace } from '@/commons/screen/wayBack'
import { getUrlParam } from '@/commons/network/query'
import { isResourcePlatform, isResourceSide } from '@/commons/network/resourceLogin'
import { store } from '@/store'
import { checkPreview, mayBePreview } from './preview'

const openPaths = [
  '/login',
  '/home',
  '/wechatLogin',
  '/resetPass',
  '/recognition',
  '/recognitionLogin',
  '/home/center',
  '/business-home',
  '/accredit',
]
const openNames = ['activity-gensee-share', 'activity-genseeQN']

const fixedView =
  'width=device-width,initial-scale=1.0,minimum-scale=1.0,maximum-scale=1.0,user-scalable=no, viewport-fit=cover'
const zoomableView = 'width=device-width,initial-scale=1.0, user-scalable=yes, viewport-fit=cover'

/** The scan page's route for a scanned query that names its target in `routerPath`. */
export function scanRoute(query = ''): string | undefined {
  if (!/(^|&)routerPath=/.test(query)) return
  const [own, inner] = query.split('?')
  const firstValue = (text: string) => /=([^=&]*)/.exec(text)?.[1] ?? ''
  const target =
    inner === undefined ? firstValue(own) : `${encodeURIComponent(own)}&path2=${encodeURIComponent(firstValue(inner))}`
  const organization = getUrlParam('organization', `?${query}`) ?? getUrlParam('company_id', `?${query}`)
  return `/qrScan?path1=${target}${organization ? `&organization=${organization}` : ''}`
}

export const needsLogin = (to: Pick<RouteLocationNormalized, 'path' | 'name' | 'meta'>) =>
  to.meta.auth !== false && !openPaths.includes(to.path) && !openNames.includes(String(to.name))

/** The login, which leads on to the wanted page. It lies over the page of a guest's tap, and takes the place of an address that has one already. */
export function loginFor(to: RouteLocationNormalized, from?: RouteLocationNormalized): RouteLocationRaw {
  const isTapped = Boolean(from?.matched.length) && !['/login', ...startPages].includes(from!.path) && !hasPlace(to)
  return { path: '/login', replace: !isTapped, query: { redirect: to.fullPath } }
}

/** Where a guest has to go first; nothing when the page is open to them. */
export function askForLogin(to: RouteLocationNormalized, from?: RouteLocationNormalized): RouteLocationRaw | undefined {
  // Only a member has a password to change.
  if (!store.state.login.isLogin && to.path === '/resetPass') return { path: '/login', replace: true }
  if (store.state.login.isLogin || !needsLogin(to) || checkPreview(to) || isResourceSide() || isResourcePlatform())
    return
  return loginFor(to, from)
}

export function guard(to: RouteLocationNormalized, from: RouteLocationNormalized): RouteLocationRaw | boolean {
  document
    .querySelector('meta[name="viewport"]')
    ?.setAttribute('content', to.meta.content === 'pdf' ? zoomableView : fixedView)
  const { isLogin } = store.state.login

  const launched = scanRoute(location.search.slice(1))
  if (launched) {
    location.replace(`${location.origin}${location.pathname.replace(/\/$/, '')}/#${launched}`)
    return false
  }
  const scanned = scanRoute(to.fullPath.split('?').slice(1).join('?'))
  if (scanned) return scanned
  if (!launch.started() && to.path !== '/prestart') {
    launch.begin(to.redirectedFrom?.fullPath ?? to.fullPath)
    return { path: '/prestart', replace: true }
  }
  if (!isLogin && to.path === '/accredit' && isBrowser && location.pathname !== '/') {
    location.assign(`${location.protocol}//${location.host}/#${to.fullPath}`)
    return false
  }
  const login = askForLogin(to, from)
  if (login) return login
  if (isLogin && (to.path === '/login' || to.path === '/register')) {
    return from.matched.length ? false : { path: '/', replace: true }
  }
  document.getElementById('eRecBox')?.remove()
  if (document.querySelector('.van-dialog:not([style*="display: none"])'))
    void loadDialog().then(({ closeDialog }) => closeDialog())
  store.commit('SET_EXAMPWD_POPUP_VISIBLE', false)
  return true
}

export const startPages = ['/prestart', '/startAD', '/guide', '/resetPass']

/** What a login that ends has asked for never arrives. */
export const loginChange = () =>
  new Promise<void>(resolve => {
    watch(
      () => store.state.login.authorization,
      () => resolve(),
      { once: true, flush: 'sync' },
    )
  })

/** By a link a guest may be quicker than the home. Without an answer they are asked to log in. */
async function switchesFirst(to: RouteLocationNormalized) {
  if (!launch.started() || !mayBePreview(to)) return
  const homeConfigId = String(to.query.homeConfigId ?? store.state.home.homeSelectConfigId)
  const answer = getNavigation({ homeConfigId }).then(
    navigation => store.commit('HOME_SET_NAVIGATION', navigation),
    () => {},
  )
  await Promise.race([answer, loginChange()])
}

/** A restored login comes without its settings, from which screens build addresses. It may also prove to be over. */
export async function settingsFirst(
  to: RouteLocationNormalized,
  from?: RouteLocationNormalized,
): Promise<RouteLocationRaw | boolean> {
  const { login, sys } = store.state
  if (startPages.includes(to.path)) return true
  if (login.isLogin && !sys.settingData.currentUser) {
    const settings = store.dispatch('getSettingAction').catch(() => {})
    // A server that doesn't send them holds up the first page, not each.
    if (login.askedSettings !== login.authorization) await Promise.race([settings, loginChange()])
  }
  if (login.isLogin && sys.settingData.currentUser?.initialPassword) return { path: '/resetPass', replace: true }
  return askForLogin(to, from) ?? true
}

export function installGuard(router: Router) {
  router.beforeEach(switchesFirst)
  router.beforeEach(guard)
  router.beforeResolve(settingsFirst)
}
