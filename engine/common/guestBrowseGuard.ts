import type { RouteLocationNormalizedLoaded, Router } from 'vue-router'
import { engineHostBinding } from './host'

/** Kinds of resources that a home may open to guests. */
const switches = { 1: 'course', 2: 'subject', 3: 'train', 4: 'skill' } as const
export type BrowsableKind = keyof typeof switches

interface Opener {
  $route: RouteLocationNormalizedLoaded
  $router: Router
  $t: (key: string) => string
}

const state = () => engineHostBinding.store?.state
export const isGuest = () => !state()?.login.isLogin

/** Free for everybody: neither for members only nor to be paid. */
const isOpen = (target: unknown) => Number((target as { label?: unknown } | undefined)?.label ?? 2) === 2

export const mayBrowseAsGuest = (businessType: BrowsableKind | undefined, target?: unknown) =>
  isOpen(target) && Boolean(businessType && state()?.home.enableDetailBrowse?.[switches[businessType]])

async function askToLogIn({ $route, $router, $t }: Opener) {
  const { showConfirmDialog } = await import('vant/es/dialog/function-call')
  await import('vant/es/dialog/style')
  const isConfirmed = await showConfirmDialog({
    title: '',
    message: $t('jux.458481149698772992'),
    confirmButtonText: $t('jux.105045'),
    cancelButtonText: $t('jux.105041'),
    className: 'login-confirm',
  }).then(
    () => true,
    () => false,
  )
  if (isConfirmed) await $router.push({ path: '/login', query: { redirect: $route.fullPath } })
}

/** True for every guest: who may not browse has been asked to log in. `mayBrowseAsGuest` tells the two apart. */
export function guestBrowseGuard(vm: Opener, businessType?: BrowsableKind, target?: unknown): boolean {
  if (!isGuest()) return false
  if (!mayBrowseAsGuest(businessType, target)) {
    void askToLogIn(vm)
    return true
  }
  const { name, params } = vm.$route
  if (['business-home', 'home-more-type', 'newAndHotList'].includes(String(name)))
    engineHostBinding.store!.commit('HOME_SET_PAGE_ID', 'home')
  if (['home-branch-list', 'branch-list'].includes(String(name)))
    engineHostBinding.store!.commit('HOME_SET_PAGE_ID', params.pageId)
  return true
}
