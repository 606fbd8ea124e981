import type { CurrentUser } from './root'

export interface ResourceConfig {
  id: string
  viewUrl?: string
  cdnViewUrl?: string
  courseScormWebUrl?: string
  courseScormFileUrl?: string
}

/** The tenant's settings of the signed-in member. */
export interface TenantSettings {
  currentUser?: CurrentUser
  organization?: { id: string; name: string }
  company?: { id: string; name?: string }
  resourceConfigs?: ResourceConfig[]
  /** Encrypted. */
  cdnPreviewAddress?: string
  cloudCdnPreviewAddress?: string
  cloudFileWebUrl?: string
  cloudPaySite?: string
  domainValue?: string
  /** "1": files lie in the tenant's cloud-file store. */
  cloudFileOpen?: string
}
