import { createRouter, createWebHashHistory } from 'vue-router'
import './types'
import { carryParams } from './carriedParams'
import { installGuard } from './guard'
import { notThereYetRoutes } from './routes/notThereYet'
import { startRoutes } from './routes/start'

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    ...notThereYetRoutes,
    ...startRoutes,
  ],
})

carryParams(router)
installGuard(router)
