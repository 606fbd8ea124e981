import { createRouter, createWebHashHistory } from 'vue-router'
import './types'
import { carryParams } from './carriedParams'
import { installGuard } from './guard'
import { startRoutes } from './routes/start'

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    ...startRoutes,
  ],
})

carryParams(router)
installGuard(router)
