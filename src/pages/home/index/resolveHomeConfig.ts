/*
 * Finds a home's record in stages: a chosen id is tried by itself, and only a refusal leads on to
 * the query by company and, for members, organisation. That query object is shared by the first
 * attempt and its repeat.
 */
import { getBranch, getHomeConfig, getUserDefaultHomeApi, type HomeConfigRecord, type HomeFirstData } from '@/apis/home'
import type { Answer } from '@/commons/network/http'
import { storage, storageKeys } from '@/commons/storage'
import { store } from '@/store'

const isRefusal = ({ status }: Answer) => status >= 400 && status < 500

/** The home that a user sees: the chosen one while it exists, else the member's default, else the company's. */
export async function resolveHomeConfig(chosenId?: string): Promise<HomeConfigRecord> {
  if (chosenId) {
    try {
      return await getBranch({ id: chosenId })
    } catch (failure) {
      // A 404 clears the choice and goes on below; a 503, or a failure without a status, is
      // rethrown and leaves the choice stored.
      if (!isRefusal(failure as Answer)) throw failure
      store.commit('SYSTEM_SET_ORGANIZATION_ID_SELECT', {})
    }
  }
  const { isLogin } = store.state.login
  const company = storage.json<HomeFirstData>(storageKeys.userData)?.currentUser?.rootOrganization
  const query: { companyId?: string; orgId?: string } = { companyId: company?.id }
  try {
    if (isLogin)
      query.orgId = ((await getUserDefaultHomeApi()) as { organizationId?: string } | undefined)?.organizationId ?? ''
    const home = await getHomeConfig(query)
    store.commit('HOME_SET_SELECT_HOME_ORGANIZATION_TYPE', home.organizationType)
    store.commit('SET_AI_LOGO', home.aiLogoPath ?? '')
    return home
  } catch (failure) {
    if (!isLogin) throw failure
    // If the lookup of the default failed, `orgId` is still unset, so the company alone decides.
    return getHomeConfig(query)
  }
}
