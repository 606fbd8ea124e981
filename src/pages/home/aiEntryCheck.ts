/*
 * Decides whether the assistant's entry is shown for a route. The member's permission is fetched
 * and kept in the store first, and only where it allows the entry on a home is the list of experts
 * asked for.
 */
import type { RouteLocationNormalized } from 'vue-router'
import { getMemberPermissions } from '@/apis/home'
import { professorList } from '@/apis/ai'
import { showAiEnter } from '@/commons/screen/aiEntry'
import { store } from '@/store'
import { isHome } from './footerTabs'

async function getMemberPermissionFn() {
  const { isLogin } = store.state.login
  // Only a plain no keeps a member out.
  store.commit('SET_USER_PERMISSION', isLogin && Number((await getMemberPermissions())?.ai ?? 1) !== 0)
}

async function hasExperts(homeId: unknown) {
  const {
    settingData: { company },
    organizationSelect,
  } = store.state.sys
  if (!company?.id) return false
  const { items } = await professorList({
    companyId: company.id,
    page: 1,
    pageSize: 10,
    homeConfigId: String(organizationSelect.id || homeId || company.id),
  })
  return Boolean(items?.length)
}

let latest = 0

/** The assistant's entry floats over homes that have AI experts, for members who may use it. */
export async function checkAiEntry({ name, query }: Pick<RouteLocationNormalized, 'name' | 'query'>) {
  // Each call takes a number, and an answer counts only while its number is the latest, so a slow
  // check can't overrule that of a later route.
  const check = ++latest
  if (name && !isHome(name)) showAiEnter(false)
  try {
    await getMemberPermissionFn()
    if (check !== latest) return
    const shown = (!name || isHome(name)) && store.state.home.userPermission && (await hasExperts(query.id))
    if (check === latest) showAiEnter(shown)
  } catch (error) {
    // After a failure the entry stays as it was last set.
    console.warn('AI entry:', error)
  }
}
