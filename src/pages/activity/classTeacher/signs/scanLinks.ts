import { rootVm } from '@/commons/root'
import { settings } from '@/commons/settings'

interface Of {
  classId: string
  signId?: string
  timeStamp?: number | string
}

/** Codes of companies that share one site lead into that site's own client, where a class page signs in. */
const sharedBase = () => (window._domain_.includes('/saas/') ? window._domain_.split('app')[0] : undefined)

/**
 * What the code of an arrival or, with a sign-in and its stamp, of that sign-in says. Other clients read these texts: nothing in them is encoded,
 * and each keeps its odd beginning.
 */
export function classScanLink({ classId, signId, timeStamp }: Of, isShared = false): string {
  const organization = rootVm.global.currentUser?.rootOrganization?.id ?? ''
  const base = isShared ? sharedBase() : undefined
  if (base !== undefined)
    return `${base}app/wechat/#/qrScan?businessId=${signId ?? classId}&businessType=6&organization=${organization}&company_id=${window.companyId}`
  const start = `${settings().global.backendUrl}/app/wechat/#/qrScan?`
  return signId
    ? `${start}signId=${signId}&timeStamp=${timeStamp}&businessId=${classId}&businessType=8&organization=${organization}`
    : `${start}&businessId=${classId}&businessType=9&organization=${organization}`
}
