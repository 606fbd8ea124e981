/*
 * Handles taps on the application grid and bundles the handlers that widgets receive by their
 * code. A tap runs through toLink: the identity is requested if the store holds none, the entry's
 * roles are held against its flags, and the table of targets turns the entry into a route to push.
 * Apart from that, one entrance depends on a remote rule that is asked for before it may show.
 */
import { showDialog } from 'vant/es/dialog/function-call'
import 'vant/es/dialog/style'
import type { RouteLocationRaw } from 'vue-router'
import { getRuleConfig } from '@/apis/canvas'
import { $t } from '@/commons/texts/i18n'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { openingNow } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'
import { store } from '@/store'
import { openRecommended } from '@/composables/opening/resources'
import type { Identity } from '@/store/modules/system'

interface GridEntry {
  key: string
  role?: string[]
  i18nKey?: string
  name?: string
}

/**
 * A role without a line here has no flag, so it admits nobody.
 */
const flagOfRole: Record<string, keyof Identity | undefined> = {
  teacher: 'classTeacher',
  director: 'supervisor',
  lecturer: 'lecturer',
  expert: 'expert',
}
const openToAll = ['my-matchs', 'my-liked']

const titled =
  (name: string) =>
  ({ i18nKey = '' }: GridEntry) => ({ name, query: { routeTitle: $t(i18nKey) } })
const named =
  (route: string) =>
  ({ name }: GridEntry) => ({ name: route, query: { routeTitle: name } })
/**
 * The title is a segment of the path and must be encoded: "A/B" with kind 5 ends in
 * A%2FB/5?range=0, while a bare slash would add a segment.
 */
const statistics =
  (kind: number) =>
  ({ i18nKey = '' }: GridEntry) =>
    `/center/lecturer/dashboard-detail/${encodeURIComponent($t(i18nKey))}/${kind}?range=0`

const targets: Record<string, ((entry: GridEntry) => RouteLocationRaw) | undefined> = {
  'class-notice': titled('noticeList'),
  'live-management': titled('liveList'),
  'class-lottery': titled('drawList'),
  'class-voting': titled('voteList'),
  'position-map': named('profileJob'),
  'push-learning': named('directorSendLearningPackage'),
  lessons: statistics(5),
  'online-courses': statistics(7),
  live: statistics(6),
  'topic-application': ({ i18nKey = '' }) => ({ path: '/topics/apply', query: { routeTitle: $t(i18nKey) } }),
  'my-matchs': () => '/match/my-join',
  'my-liked': () => '/match/match-my/zan',
}

/** Opens an entry of the application grid for those whose role it is meant for. */
async function toLink(entry: GridEntry) {
  const { login, system } = store.state
  const here = openingNow()
  if (login.isLogin && !Object.keys(system.identity).length && !openToAll.includes(entry.key)) {
    try {
      await store.dispatch('system/getIdentity')
    } catch (failure) {
      return here() ? toastError(failure) : undefined
    }
  }
  // Asked again after the wait, so that a late answer opens neither a dialog nor a route.
  if (!here()) return
  // Taken from the store after the request: an object read earlier could be the empty one.
  const { identity } = system
  // One matching role is enough: ['director', 'expert'] passes with just the expert flag set. An
  // entry without roles is refused unless its key is open to all.
  const isMeant =
    openToAll.includes(entry.key) || entry.role?.some(role => flagOfRole[role] && identity[flagOfRole[role]])
  if (!isMeant)
    return void showDialog({ message: $t('homeStrings.noEntry'), confirmButtonText: $t('jux.common.110620') })
  const target = targets[entry.key]?.(entry)
  if (target) void rootVm.$router.push(target)
}

/** Extra properties of a layout's widgets, by widget code. */
export const createCubeActions = () => ({
  AppApplication: { toLink },
  AppRecommendGrid: { openEntry: openRecommended },
})

async function showLiveApplyEnter(): Promise<boolean> {
  try {
    // The string '1' alone counts as on; the number 1 does not, and a failed request hides the
    // entrance.
    return tryJson<{ switchOpen?: unknown }>((await getRuleConfig('LIVE_ENTRANCE_SWITCH')).value, {}).switchOpen === '1'
  } catch {
    return false
  }
}

/** Whether an entrance that hangs on a switch of the company may show. Only for callers from outside. */
export const componentValidate = async (key: string) => key !== 'into-apply-live' || showLiveApplyEnter()
