import { createRouter, createWebHashHistory } from 'vue-router'
import './types'
import { carryParams } from './carriedParams'
import { installGuard, startPages } from './guard'
import { accountRoutes } from './routes/account'
import { accountEntryRoutes } from './routes/accountEntries'
import { activityRoutes } from './routes/activities'
import { examRoutes } from './routes/exam'
import { galleryRoutes } from './routes/gallery'
import { errorRoutes, newsRouter } from './routes/news'
import { keepFlaggedViews } from './keepAlive'
import { homeRoutes } from './routes/home'
import { notThereYetRoutes } from './routes/notThereYet'
import { listeningRoutes } from './routes/listening'
import { loginRoutes } from './routes/login'
import { recognitionRouter } from './routes/recognition'
import { signOnRoutes } from './routes/signOn'
import { startRoutes } from './routes/start'
import { studyRoutes } from './routes/study'
import { systemRoutes } from './routes/system'

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    ...notThereYetRoutes,
    ...homeRoutes,
    ...startRoutes,
    ...newsRouter(),
    ...activityRoutes,
    ...examRoutes,
    ...studyRoutes,
    ...listeningRoutes,
    ...errorRoutes,
    ...galleryRoutes,
    ...accountRoutes,
    ...accountEntryRoutes,
    ...loginRoutes,
    ...recognitionRouter(),
    ...systemRoutes,
    ...signOnRoutes,
  ],
})

carryParams(router)
installGuard(router)

const loadFeatures = () => import('@/store/features')
const firstPages = [...startPages, '/login', '/register']
router.beforeEach(async to => { if (!firstPages.includes(to.path)) await loadFeatures() })
/** Whoever types a password isn't kept waiting afterwards. */
router.afterEach(to => { if (to.path === '/login') setTimeout(() => loadFeatures().catch(() => { /* asked for again */ }), 3000) })

keepFlaggedViews(router)
