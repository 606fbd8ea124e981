import { http } from '@/commons/network/http'
import { getLocalBackendUrl } from '@/commons/settings'
import { dashboardAPI } from '@/api/dashboard'

/** The boards of figures that a member may open. */
export const dashList = (memberId: string) =>
  http.get<{ id: string, name: string }[]>(`${dashboardAPI.ofMember}/${encodeURIComponent(memberId)}`, { params: { uri: 'system/dashboard', callBackUrl: getLocalBackendUrl() } }).then(({ body }) => body)
