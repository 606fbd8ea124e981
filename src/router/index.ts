import { createRouter, createWebHashHistory } from 'vue-router'
import { launch } from '@/commons/session/launch'
import { rootVm } from '@/commons/root'
import { endLoader } from '@/commons/screen/behindLoader'
import { followVisits } from '@/commons/screen/stillHere'
import { store } from '@/store'
import './types'
import { carryParams } from './carriedParams'
import { installGuard, startPages } from './guard'
import { accountRoutes } from './routes/account'
import { accountEntryRoutes } from './routes/accountEntries'
import { keepFlaggedViews } from './keepAlive'
import { errorRoutes } from './routes/errors'
import { homeRoutes } from './routes/home'
import { loginRoutes } from './routes/login'
import { recognitionRouter } from './routes/recognition'
import { signOnRoutes } from './routes/signOn'
import { startRoutes } from './routes/start'
import { systemRoutes } from './routes/system'

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    ...homeRoutes,
    ...startRoutes,
    ...errorRoutes,
    ...accountRoutes,
    ...accountEntryRoutes,
    ...loginRoutes,
    ...recognitionRouter(),
    ...systemRoutes,
    ...signOnRoutes,
  ],
})

let features: Promise<void> | undefined
let known = false

/** Routes and store of all features. Start screens and login do without them. */
export function loadFeatures() {
  features ??= import('./features').then(({ featureRoutes }) => {
    for (const route of featureRoutes) router.addRoute(route)
    known = true
  })
  features.catch(() => { features = undefined })
  return features
}

followVisits(router)
carryParams(router)
router.beforeEach(async to => {
  if (known || !launch.started() || [...startPages, '/login', '/register'].includes(to.path)) return
  await loadFeatures()
  // Until now the address may have led nowhere.
  const { matched } = router.resolve(to.fullPath)
  if (matched[matched.length - 1] !== to.matched[to.matched.length - 1]) return to.fullPath
})
installGuard(router)

/** Whoever types a password isn't kept waiting afterwards. */
router.afterEach(to => { if (to.path === '/login') setTimeout(() => loadFeatures().catch(() => { /* asked for again */ }), 3000) })

router.afterEach((_to, _from, failure) => {
  if (failure) return
  endLoader()
  rootVm.opening = undefined
  store.commit('UNMASK')
})
keepFlaggedViews(router)
