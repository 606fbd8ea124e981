import { shallowRef } from 'vue'
import {
  createRouter,
  createWebHashHistory,
  type NavigationGuardReturn,
  type RouteLocationNormalized,
  type RouteRecordRaw,
} from 'vue-router'
import { whenQuiet } from '@/commons/network/whenQuiet'
import { launch } from '@/commons/session/launch'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { endLoader } from '@/commons/screen/behindLoader'
import { followVisits, hereNow } from '@/commons/screen/stillHere'
import { store } from '@/store'
import './types'
import { carryParams } from './carriedParams'
import { closeFirst, stepBackOnce, watchStepsBack } from './closeFirst'
import { installGuard, loginChange, startPages } from './guard'
import { accountEntryRoutes } from './routes/accountEntries'
import { keepFlaggedViews } from './keepAlive'
import { errorRoutes } from './routes/errors'
import { examRoutes } from './routes/exam'
import { homeRoutes } from './routes/home'
import { linkedRoutes } from './routes/linked'
import { loginRoutes } from './routes/login'
import { recognitionRouter } from './routes/recognition'
import { signOnRoutes } from './routes/signOn'
import { startRoutes } from './routes/start'
import { studyRoutes } from './routes/study'
import { systemRoutes } from './routes/system'

watchStepsBack()

/** Whoever has gone elsewhere while a page made up its mind isn't led where it would have sent them. */
function inTime(route: RouteRecordRaw): RouteRecordRaw {
  const enter = route.beforeEnter as
    | ((...way: [to: RouteLocationNormalized, from: RouteLocationNormalized]) => Promise<NavigationGuardReturn>)
    | undefined
  if (enter) {
    route.beforeEnter = async (to, from) => {
      const isHere = hereNow()
      // With the session its answer may be lost; then the guard asks for the login.
      const answer = await Promise.race([enter(to, from), loginChange()])
      return isHere() ? answer : undefined
    }
  }
  return route
}

/** What a launch may end on, by itself or by a link. All other routes come afterwards (`features.ts`), so that their number costs it nothing. */
export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    ...homeRoutes,
    ...startRoutes,
    ...errorRoutes,
    ...accountEntryRoutes,
    ...loginRoutes,
    ...recognitionRouter(),
    ...systemRoutes,
    ...signOnRoutes,
    ...studyRoutes,
    ...examRoutes,
    ...linkedRoutes,
  ].map(route => inTime(route)),
})

let features: Promise<void> | undefined
/** Links on the screen lead there once their routes have come. */
const known = shallowRef(false)

/** The other routes, with the store of all features. */
export function loadFeatures() {
  features ??= import('./features').then(({ featureRoutes }) => {
    for (const route of featureRoutes) router.addRoute(inTime(route))
    known.value = true
  })
  features.catch(() => {
    features = undefined
  })
  return features
}

followVisits(router)
closeFirst(router)
stepBackOnce(router)
carryParams(router)

/** A name tells nothing before its routes are there; an address finds its way below. */
const whenKnown =
  (go: typeof router.push): typeof router.push =>
  async to => {
    if (!known.value && typeof to !== 'string' && 'name' in to && to.name && !router.hasRoute(to.name)) {
      const isHere = hereNow()
      try {
        await loadFeatures()
      } catch {
        return void toast($t('componentsStrings.loadError'))
      }
      if (!isHere()) return
    }
    return go(to)
  }
router.push = whenKnown(router.push)
router.replace = whenKnown(router.replace)
const { resolve } = router
router.resolve = ((...target: Parameters<typeof resolve>) => {
  void known.value
  return resolve(...target)
}) as typeof resolve

export const beforeLogin = [...startPages, '/login', '/register']
router.beforeEach(async to => {
  if (known.value || !launch.started() || beforeLogin.includes(to.path)) return
  if (to.matched.length) return void (await import('@/store/features'))
  await loadFeatures()
  // An address that was set, or stepped back to, stands in the history already.
  const stands = router.resolve(router.options.history.location).fullPath === to.fullPath
  return stands ? { path: to.path, query: to.query, hash: to.hash, replace: true } : to.fullPath
})
installGuard(router)

/** Whoever types a password or looks at the first screen isn't kept waiting afterwards. */
const stopWaiting = router.afterEach(({ path }) => {
  if (startPages.includes(path)) return
  stopWaiting()
  whenQuiet(() => {
    loadFeatures().catch(() => {
      /* asked for again */
    })
  })
})

router.afterEach((_to, _from, failure) => {
  if (failure) return
  endLoader()
  rootVm.opening = undefined
  store.commit('UNMASK')
})
keepFlaggedViews(router)
