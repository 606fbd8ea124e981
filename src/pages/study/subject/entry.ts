import type { RouteLocationNormalized, RouteLocationNormalizedLoaded, RouteLocationRaw } from 'vue-router'
import '@/locales/subject'
import type { Subject } from '@/apis/course-study'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { jumpToUrl } from '@/commons/instanceManager/jumpToUrl'
import { wechatConfig } from '@/commons/jweixinConfig'
import type { Answer } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { loadDialog } from '@/commons/screen/confirmBox'
import { hereNow, type StillHere } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { isRefusal } from '@/commons/study/commits'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { loadStudyRules } from '../course/rules'
import { registerForSubject } from './registration'
import { isItemPage, isSubPage } from './subPages'
import { subjectIdOf, variantOf, type SubjectVariant } from './variants'

type Visit = Pick<RouteLocationNormalizedLoaded, 'name' | 'path' | 'params' | 'query'>

/** What an address of a subject leads to. */
type Found = { subject: Subject } | { elsewhere: RouteLocationRaw } | { address: Subject } | { refusal: string }

const notForPhones = 1
const learningMap = 2
const fromTask = 8

/** How long a tap waits for its page. From then on the page itself shows that it loads. */
const patience = 1500
/** Pages of the launch, to which nobody goes back. */
const launchPages = ['/prestart', '/startAD', '/guide', '/login']

const isHeld = (id: string) =>
  String(store.state.study.subjectInfo.id) === id && Boolean(store.state.study.subjectInfo.subjectChapters)

/** Lists that show the subject count the visit. */
const countVisit = (id: string) =>
  store.commit('UPDATE_SUBJECT_LIST_ITEM', {
    id,
    next: item => {
      item.visits = (Number(item.visits) || 0) + 1
    },
  })

const refusals: Record<string, string | undefined> = { 40205: 'noPower', 40206: 'closed' }
function refusalText(code: string) {
  const own = refusals[code]
  return own
    ? ($t(`studyStrings.subjectInfo.${own}`) as string)
    : (($t('errorCodeStrings') as Record<string, string | undefined>)[code] ??
        ($t('studyStrings.subjectInfo.unavailable') as string))
}

function mapOf({ params, query }: Visit, id: string): RouteLocationRaw {
  const { type, isRequired, sourceId } = params
  return {
    name: 'subject-detail-game',
    params: Number(type) === fromTask ? { id, type, isRequired, sourceId } : { id },
    query: query.resourcesPlat ? { resourcesPlat: 'true' } : {},
  }
}

async function find(variant: SubjectVariant, visit: Visit, here: StillHere): Promise<Found> {
  const id = subjectIdOf(variant, visit)
  const isMap = visit.name === 'subject-detail-game'
  const told = visit.query.subjectType
  // Whether anything is sold here at all: by a link nobody has asked yet.
  const rules = variant.charges && store.state.login.isLogin ? loadStudyRules() : undefined
  // Only the server knows what is kept from phones.
  if (!isMap && (told === undefined || variant.page === 'outside')) {
    const { subjectType, publishClient } = await store
      .dispatch('getSubjectType', id)
      .catch(() => ({ subjectType: 0, publishClient: 0 }))
    // Whoever has gone on may have another subject open: it would lose its place in the store.
    if (!here()) throw new Error('left')
    if (variant.page === 'outside' && publishClient === notForPhones)
      return { elsewhere: { name: 'errorPage', query: { errorTitle: $t('studyStrings.tips.msg8') } } }
    if (subjectType === learningMap)
      return {
        elsewhere: mapOf(variant.page === 'outside' ? { ...visit, query: { resourcesPlat: 'true' } } : visit, id),
      }
  } else if (!isMap && Number(told) === learningMap) return { elsewhere: mapOf(visit, id) }

  try {
    const answer = await store.dispatch('getSubjectInfoDetail', { subjectId: id, ...variant.request(visit) })
    if (answer === 'failed') throw new Error('no subject')
    const { body } = answer
    if (body.url) return { address: body }
    if (Number(body.payFlag ?? 1) === 1) await rules
    // Another subject may have been opened meanwhile.
    if (!isHeld(id)) return { subject: body }
    if (store.state.login.isLogin && body.studyProgress?.id) void registerForSubject(visit)
    countVisit(id)
    void wechatConfig(undefined, {
      imgUrl: getModuleCoverUrl(body.coverPath ?? body.cover, 'subject', true),
      title: body.name,
    })
    return { subject: body }
  } catch (failure) {
    if (isRefusal({ ...(failure as Answer), body: { errorCode: (failure as { errorCode?: string }).errorCode } }))
      return { refusal: refusalText(String((failure as { errorCode: string }).errorCode)) }
    throw failure
  }
}

let running: { path: string; here: StillHere; found: Promise<Found> } | undefined

/** The guard and the page that it lets in share one request; who tries again asks anew. */
function findSubject(variant: SubjectVariant, visit: Visit, anew = false) {
  if (anew || running?.path !== visit.path || !running.here()) {
    const here = hereNow()
    const asked = { path: visit.path, here, found: find(variant, visit, here) }
    running = asked
    const done = () => {
      if (running === asked) running = undefined
    }
    asked.found.then(done, done)
  }
  return running!.found
}

async function openAddress(variant: SubjectVariant, { id, url = '' }: Subject) {
  const here = hereNow()
  if (
    variant.registersAddress &&
    store.state.login.isLogin &&
    (await store.dispatch('registerSubject', { subjectId: id })) === 'failed'
  )
    return toast($t('componentsStrings.loadError'))
  countVisit(id)
  if (here()) await jumpToUrl(url, undefined, $t('studyStrings.subjectInfo.detail') as string, id)
}

async function tellRefusal(message: string) {
  const { showDialog } = await loadDialog()
  await showDialog({
    title: $t('studyStrings.tips.title'),
    message,
    closeOnClickOverlay: false,
    closeOnPopstate: false,
  }).catch(() => {})
}

interface Instead {
  to: RouteLocationRaw | false
  then?: () => unknown
}

/** Where the learner stands instead of on the subject's page, and what happens there. */
function insteadOf(
  variant: SubjectVariant,
  found: Exclude<Found, { subject: Subject }>,
  hasPrevious: boolean,
): Instead {
  if ('elsewhere' in found) return { to: found.elsewhere }
  const stay = hasPrevious ? false : { path: '/', replace: true }
  if ('address' in found) return { to: stay, then: () => openAddress(variant, found.address) }
  if (!hasPrevious) return { to: { name: 'errorPage', query: { errorTitle: found.refusal }, replace: true } }
  return {
    to: false,
    then: () => {
      if (variant.tellsRefusal && store.state.login.isLogin) void tellRefusal(found.refusal)
    },
  }
}

/** Decides before anything changes: some subjects are a map, others a web address, and some aren't for this learner. */
export async function enterSubject(
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
): Promise<RouteLocationRaw | boolean> {
  const variant = variantOf(to)!
  const id = subjectIdOf(variant, to)
  if (isHeld(id) && isSubPage(from)) {
    if (isItemPage(from))
      store
        .dispatch('updateSubjectChapters', { subjectInfo: store.state.study.subjectInfo, subjectId: id })
        .catch(() => {
          /* The catalog shows the former state. */
        })
    return true
  }
  const here = hereNow()
  let hideLoader = () => {}
  const busy = setTimeout(() => {
    if (here()) hideLoader = showLoader()
  }, 250)
  try {
    const found = await Promise.race([
      findSubject(variant, to),
      new Promise<undefined>(resolve => {
        setTimeout(resolve, patience)
      }),
    ])
    if (!found || 'subject' in found) return true
    const { to: target, then } = insteadOf(variant, found, from.matched.length > 0 && !launchPages.includes(from.path))
    // Once this navigation has ended.
    if (then && here()) setTimeout(then, 50)
    return target
  } catch {
    return true
  } finally {
    clearTimeout(busy)
    hideLoader()
  }
}

/** Loads the subject of a page that was let in before it was known. */
export async function loadSubject(
  variant: SubjectVariant,
  visit: Visit,
  { anew, isCurrent }: { anew: boolean; isCurrent: () => boolean },
) {
  if (isHeld(subjectIdOf(variant, visit))) return
  const found = await findSubject(variant, visit, anew)
  const { $router } = rootVm
  // Who went on meanwhile isn't fetched back.
  if ('subject' in found || !isCurrent()) return
  const { to, then } = insteadOf(variant, found, Boolean(history.state?.back))
  const left = new Promise<void>(resolve => {
    const stop = $router.afterEach(() => {
      stop()
      resolve()
    })
  })
  if (to === false) $router.back()
  else void $router.replace(to)
  await left
  await then?.()
}
