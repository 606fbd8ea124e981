/*
 * Loads a course together with the settings it needs, then hands over to the `entered` callback.
 * `status` tells the page how far that got: `loadingDetail`, empty once loaded, or the name of a
 * failure. Loading starts as soon as the composable is called and can be repeated through `load`.
 * Leaving notes the target route, and the next activation uses that note to choose between loading
 * anew and only refreshing progress.
 */
import { computed, onActivated, ref } from 'vue'
import {
  onBeforeRouteLeave,
  useRouter,
  type RouteLocationNormalized,
  type RouteLocationNormalizedLoaded,
} from 'vue-router'
import type { Answer } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { hereNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { isRefusal } from '@/commons/study/commits'
import { $t } from '@/commons/texts/i18n'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'
import { loadStudyRules } from './rules'
import { isExam, studiesNothing } from './subPages'
import type { CourseVariant } from './variants'

const notForPhones = 1

/**
 * A failure that isn't a refusal stays a `loadError`. Among refusals, status 403 gives `noPower`
 * and any other gives `noResources`; only these two have an entry in `reasons`, so a `loadError`
 * never sends the learner away.
 */
const statusOf = (failure: unknown) => {
  if (!isRefusal(failure)) return 'loadError'
  return (failure as Answer).status === 403 ? 'noPower' : 'noResources'
}

const reasons: Record<string, string | undefined> = {
  noPower: 'studyStrings.noPermission',
  noResources: 'studyStrings.unavailable',
}

/**
 * Loads the course of a page. All course pages share one place in the store: a page that is shown again takes the progress
 * made meanwhile, and loads anew when another course lies there.
 */
export function useCourseLoad(variant: CourseVariant, visit: RouteLocationNormalizedLoaded, entered: () => unknown) {
  const { study, login } = store.state
  const router = useRouter()
  const id = String(visit.params[variant.idParam])
  const status = ref('loadingDetail')
  const isHeld = computed(() => String(study.courseInfo.id) === id)
  let leftFor: RouteLocationNormalized | undefined
  let loads = 0
  /** Who left before the visit had begun begins it anew. */
  let hasBegun = false

  // A failed configuration request is swallowed, so the course still opens without it. A rejection
  // of `loadStudyRules` isn't caught here and fails the whole load.
  const settings = () =>
    Promise.all([
      loadStudyRules(variant.page === 'outside' ? String(visit.params.orgId) : undefined),
      login.isLogin &&
        store
          .dispatch('promptlyConfig', [
            'preventConfig',
            'chooseVideo',
            variant.page === 'preview' ? 'getCourseRule' : 'getOldCourseRule',
          ])
          .catch(() => {}),
      store
        .dispatch('getDownloadBtnConfig', {
          key: 'APP_FUNCTION_CONFIG',
          organizationId: rootVm.global.organization?.id ?? '1',
        })
        .catch(() => {}),
    ])

  /** Who came by a link has nothing to go back to. */
  function stayOut(reason: string) {
    const text = $t(login.isLogin ? reason : 'studyStrings.unavailable') as string
    if (!history.state?.back) return router.replace({ name: 'errorPage', query: { errorTitle: text } })
    toast(text)
    router.back()
  }

  async function load() {
    const request = ++loads
    const here = hereNow()
    // Only the latest request may go on: if a second `load` raises `loads` to 2 while the first
    // still waits, the first holds 1 and ends without touching `status`.
    const isCurrent = () => request === loads && here()
    hasBegun = false
    status.value = 'loadingDetail'
    try {
      const [course] = await Promise.all([
        store.dispatch('getCourseInfo', { courseId: id, ...variant.request(visit) }),
        settings(),
      ])
      if (!isCurrent()) return
      if (Number(course.publishClient) === notForPhones)
        return void router.replace({ name: 'errorPage', query: { errorTitle: $t(tipsMap.msg7) } })
      status.value = ''
      // A throw in `entered` lands in the catch below, too; `hasBegun` then stays false, so the
      // next return loads anew.
      await entered()
      if (isCurrent()) hasBegun = true
    } catch (failure) {
      if (!isCurrent()) return
      const found = statusOf(failure)
      const reason = variant.staysOut && reasons[found]
      if (reason) void stayOut(reason)
      else status.value = found
    }
  }

  onBeforeRouteLeave(to => {
    leftFor = to
  })
  onActivated(() => {
    const from = leftFor
    leftFor = undefined
    // The first activation comes with mounting and has no leave before it, so the load started
    // below isn't doubled.
    if (!from) return
    if (!hasBegun || !isHeld.value) return load()
    if (variant.registers && login.isLogin && !studiesNothing(from))
      store.dispatch('updateCourseProgress', isExam(from)).catch(() => {
        /* The catalog shows the former state. */
      })
  })
  void load()

  return { id, status, isHeld, load }
}
