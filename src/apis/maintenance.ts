import { systemAPI } from '@/api/system'
import { http, type Answer } from '@/commons/network/http'

/** The platform answers nothing at all while it is being upgraded, not even its open settings. */
export const isUnderMaintenance = () =>
  http.get(systemAPI.customModules, { anyLogin: true }).then(
    () => false,
    ({ status }: Answer) => status === 503,
  )
