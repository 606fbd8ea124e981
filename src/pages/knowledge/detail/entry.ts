import type { RouteLocationNormalized, RouteLocationNormalizedLoaded, RouteLocationRaw } from 'vue-router'
import '@/locales/knowledge'
import type { KnowledgeRecord } from '@/apis/knowledge'
import { errorCodeOf } from '@/commons/network/http'
import { showLoader } from '@/commons/screen/behindLoader'
import { loadDialog } from '@/commons/screen/confirmBox'
import { hereNow, type StillHere } from '@/commons/screen/stillHere'
import { failureText, toastError } from '@/commons/screen/toast'
import { isWayBack } from '@/commons/screen/wayBack'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'
import { types } from './kinds'
import { downloadedItem } from './useKnowledgeDownload'

type Visit = Pick<RouteLocationNormalizedLoaded, 'params' | 'query'>

/** What an item's address leads to. */
export type Found = { item: KnowledgeRecord } | { elsewhere: RouteLocationRaw } | { refusal: string }

/** How long a tap waits for its page. From then on the page itself shows that it loads. */
const patience = 1500
const launchPages = ['/prestart', '/startAD', '/guide', '/login']

async function find({ params, query }: Visit): Promise<Found> {
  try {
    const [{ body: item }] = await Promise.all([
      store.dispatch('getKnowledgeInfo', {
        id: String(params.id),
        homeConfigId: query.homeConfigId ? String(query.homeConfigId) : undefined,
      }),
      // Without an answer the defaults hold.
      store.dispatch('promptlyConfig', ['preventConfig', 'chooseVideo']).catch(() => {}),
    ])
    if (Number(item.type) !== types.h5) return { item }
    const { body: file } = await store.dispatch('getFileInfo', String(item.resourceId))
    return Number(file.translateFlag) === 1
      ? { elsewhere: { name: 'knowledge-url', query: { resourceId: item.resourceId, name: item.name } } }
      : { refusal: $t('knowledgeStrings.onlyInApp') }
  } catch (failure) {
    const kept =
      !isBrowser && (failure as { status?: number }).status === 0 && (await downloadedItem(String(params.id)))
    if (kept) return { item: kept }
    if (errorCodeOf(failure) && Number((failure as { status?: number }).status) < 500)
      return { refusal: failureText(failure) }
    throw failure
  }
}

let asked: { address: string; here: StillHere; found: Promise<Found> } | undefined

/** The guard and the page that it lets in share one request; who tries again asks anew. */
export function findItem(visit: Visit, anew = false): Promise<Found> {
  const address = `${String(visit.params.id)} ${String(visit.query.homeConfigId ?? '')}`
  if (anew || asked?.address !== address || !asked.here()) asked = { address, here: hereNow(), found: find(visit) }
  return asked.found
}

export async function tellRefusal(message: string) {
  const { showDialog } = await loadDialog()
  await showDialog({ message, closeOnPopstate: false }).catch(() => {})
}

/** Decides before anything changes: packages open elsewhere, and who may not see an item stays where they are. */
export async function enterKnowledge(
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
): Promise<RouteLocationRaw | boolean> {
  // Players ask for the tokens of playlists.
  to.query.needM3U8Token = '1'
  const here = hereNow()
  const hasPrevious = from.matched.length > 0 && !launchPages.includes(from.path)
  let hideLoader = () => {}
  const busy = setTimeout(() => {
    if (here()) hideLoader = showLoader()
  }, 250)
  try {
    const found = await Promise.race([
      findItem(to),
      new Promise<undefined>(resolve => {
        setTimeout(resolve, patience)
      }),
    ])
    if (!found || 'item' in found) return true
    if ('elsewhere' in found) return found.elsewhere
    if (!hasPrevious) return { name: 'errorPage', query: { errorTitle: found.refusal }, replace: true }
    // Once this navigation has ended.
    if (here())
      setTimeout(() => {
        void tellRefusal(found.refusal)
      }, 50)
    return isWayBack(to) ? '/' : false
  } catch (failure) {
    // The page offers another try.
    if (hasPrevious && isWayBack(to)) return true
    if (here()) toastError(failure)
    return hasPrevious ? false : { path: '/', replace: true }
  } finally {
    clearTimeout(busy)
    hideLoader()
  }
}
