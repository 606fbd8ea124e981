import type { RouteLocationNormalized, RouteLocationRaw, Router } from 'vue-router'
import { closeDialog } from 'vant/es/dialog/function-call'
import { isBrowser } from '@/commons/env'
import { getQueryString } from '@/commons/query'
import { isResourcePlatform, isResourceSide } from '@/commons/resourceLogin'
import { store } from '@/store'
import { launch } from './launch'

const openPaths = ['/login', '/home', '/wechatLogin', '/resetPass', '/recognition', '/recognitionLogin', '/home/center', '/business-home', '/accredit']
const openNames = ['activity-gensee-share', 'activity-genseeQN']

const fixedView = 'width=device-width,initial-scale=1.0,minimum-scale=1.0,maximum-scale=1.0,user-scalable=no, viewport-fit=cover'
const zoomableView = 'width=device-width,initial-scale=1.0, user-scalable=yes, viewport-fit=cover'

/** The scan page's address for a launch address that names its target in `routerPath`; nothing when there is none to make. */
export function scanPageAddress(address: string, organization: string | null): string | undefined {
  if (!address.includes('routerPath') || address.includes('/qrScan?path1=')) return
  const parts = address.split('?')
  const firstValue = (query = '') => /=([^=&]*)/.exec(query)?.[1] ?? ''
  const target = parts.length <= 2
    ? firstValue(parts[1])
    : `${encodeURIComponent(parts[1])}&path2=${encodeURIComponent(firstValue(parts[2]))}`
  const root = parts[0].split('#')[0].replace(/\/$/, '')
  return `${root}/#/qrScan?path1=${target}${organization ? `&organization=${organization}` : ''}`
}

export const needsLogin = (to: Pick<RouteLocationNormalized, 'path' | 'name' | 'meta'>) =>
  to.meta.auth !== false && !openPaths.includes(to.path) && !openNames.includes(String(to.name))

export function guard(to: RouteLocationNormalized): RouteLocationRaw | boolean {
  document.querySelector('meta[name="viewport"]')?.setAttribute('content', to.meta.content === 'pdf' ? zoomableView : fixedView)
  const { isLogin } = store.state.login

  const scanPage = scanPageAddress(location.href, getQueryString('organization') ?? getQueryString('company_id'))
  if (scanPage) {
    location.replace(scanPage)
    return false
  }
  if (!launch.started() && to.path !== '/prestart') {
    launch.begin(to.fullPath)
    return { path: '/prestart', replace: true }
  }
  if (!isLogin && to.path === '/accredit' && isBrowser && location.pathname !== '/') {
    location.assign(`${location.protocol}//${location.host}/#${to.fullPath}`)
    return false
  }
  if (!isLogin && needsLogin(to) && !isResourceSide() && !isResourcePlatform()) {
    return { path: '/login', replace: true, query: { redirect: to.fullPath } }
  }
  if (isLogin && (to.path === '/login' || to.path === '/register')) {
    return history.state?.back || history.state?.current ? false : { path: '/', replace: true }
  }
  document.getElementById('eRecBox')?.remove()
  closeDialog()
  store.commit('SET_EXAMPWD_POPUP_VISIBLE', false)
  return true
}

export const installGuard = (router: Router) => { router.beforeEach(guard) }
