import type { RouteLocationNormalized, RouteLocationRaw } from 'vue-router'
import '@/locales/jobs'
import { openWebPage } from '@/commons/files/openWebPage'
import { showLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

/** A protected manual opens under an address of its own: whoever asked for it stays where they are. */
export async function checkManual(
  { params }: RouteLocationNormalized,
  from: RouteLocationNormalized,
): Promise<RouteLocationRaw | boolean> {
  const here = hereNow()
  const title = $t('profileStrings.myJobs.jobInstructions') as string
  const hideLoader = showLoader()
  try {
    const { url } = await store.dispatch('getDownEncodeAuthAction', { id: String(params.id), title, fromZS: true })
    if (!url) return true
    if (here()) openWebPage(url, title)
    return from.matched.length && from.path !== '/prestart' ? false : '/home'
  } catch {
    // The page has its own words for a document that can't be loaded, and another try.
    return true
  } finally {
    hideLoader()
  }
}
