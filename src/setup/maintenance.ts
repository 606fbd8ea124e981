import { isUnderMaintenance } from '@/apis/maintenance'
import type { Answer, Interceptor } from '@/commons/network/http'
import { router } from '@/router'

let asking = false

/** One service that is down is that screen's trouble; only when the whole platform is down does the maintenance page open. */
export const noticeMaintenance: Interceptor = (request, next) =>
  next(request).catch(async (failure: Answer) => {
    if (failure.status === 503 && !asking) {
      asking = true
      void isUnderMaintenance().then(down => {
        asking = false
        if (down && router.currentRoute.value.name !== 'maintenance') void router.push({ name: 'maintenance' })
      })
    }
    throw failure
  })
