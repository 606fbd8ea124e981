import { h, onScopeDispose, ref } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { rootBus } from '@/commons/bus'
import { callHandler } from '@/commons/bridge'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import { leavePage } from '@/commons/screen/leavePage'
import { hereNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { storage, storageKeys } from '@/commons/storage'
import { connect } from '@/commons/study/socket'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { useHeldClock } from '@/composables/useHeldClock'
import { store } from '@/store'

export interface StudySocketHost {
  /** Whether a route shows the course itself. */
  isCourse: (route: RouteLocationNormalizedLoaded) => boolean
  /** Whether it shows what a course opens to be studied in a page of its own. */
  isViewer: (route: RouteLocationNormalizedLoaded) => boolean
  /** Study ends here: players, pictures, face checks and the idle timer stop. */
  stop: () => void
}

const rules = { mechanism: 'ANTI_BRUSH_COURSE_MECHANISM', limit: 'ONLINE_USER_NUMBER_CONTROL' }
const step = 600
/** Until a full course is left; the last one shows 0. */
const limitSeconds = 6

async function isWatched() {
  const user = storage.json<{ currentUser?: { organization?: { id: string } } }>(storageKeys.userData)
  const organizationId = (user ?? store.state.sys.settingData).currentUser?.organization?.id
  const answer = await store.dispatch('getRuleForSocket', { keys: Object.values(rules).join(','), organizationId })
  const read = (key: string) => tryJson<Record<string, unknown> | null>(answer[key]?.value, null) ?? {}
  const { courseDetailMaxNumber: most } = read(rules.limit)
  return (
    Number(read(rules.mechanism).enableUnique) === 1 ||
    (most !== undefined && most !== null && most !== '' && !Number.isNaN(Number(most)))
  )
}

/** A learner studies on one client at a time, and a course may hold only so many learners at once. */
export function useStudySocket({ isCourse, isViewer, stop }: StudySocketHost) {
  /** Study was taken over by another client. */
  const multipleClient = ref(false)
  let stepping: number | undefined
  let isFull = false
  // Also while a page of the course lies over it.
  const { remainTime, start: leaveIn, clear: stay } = useHeldClock(() => leaveFull(), undefined, true)
  let isGone = false
  let disconnect = () => {}
  /** The first visit asks while its course loads, together with the course's other rules. */
  let watched = store.state.login.isLogin ? isWatched() : undefined
  watched?.catch(() => {
    /* told by the visit */
  })

  const route = () => rootVm.$router.currentRoute.value

  /** Goes back as long as such a page is shown. */
  function stepBack(leaves: (route: RouteLocationNormalizedLoaded) => boolean) {
    clearInterval(stepping)
    const check = () => {
      if (!leaves(route()) || !store.state.login.isLogin || store.state.study.videoPIPState)
        return clearInterval(stepping)
      leavePage()
    }
    stepping = window.setInterval(check, step)
    check()
  }

  function handleAntiBrushingCourse() {
    if (multipleClient.value) return
    multipleClient.value = true
    stop()
    stepBack(isViewer)
    // The log of what is open there ends when the shell has closed it.
    if (store.state.study.useNativeOpenFlag && !isBrowser) void callHandler('colseNativePage')
    toast($t('jux.103333'), 'bottom', 1000)
  }

  async function closeLimitBox() {
    isFull = false
    stay()
    const { closeDialog } = await loadDialog()
    closeDialog()
  }

  function leaveFull() {
    void closeLimitBox()
    if (!isGone) stepBack(route => isCourse(route) || isViewer(route))
  }

  async function studyCountOver() {
    if (isFull) return
    isFull = true
    stop()
    leaveIn(limitSeconds)
    const here = hereNow()
    const { showDialog } = await loadDialog()
    if (!isFull) return
    await showDialog({
      title: $t('jux.105046'),
      message: () => h('div', [$t('jux.103335'), h('br'), `${Math.max(0, remainTime.value - 1)}s`]),
      confirmButtonText: $t('jux.105045'),
      closeOnClickOverlay: false,
      closeOnPopstate: false,
    }).catch(() => {})
    if (isFull && here()) leaveFull()
  }

  /** A new visit: study may begin here again. */
  async function setsocketIo() {
    multipleClient.value = false
    disconnect()
    if (!store.state.login.isLogin) return
    const answer = watched ?? isWatched()
    watched = undefined
    try {
      if (!(await answer) || isGone) return
      disconnect = connect({
        multipleClientStudy: handleAntiBrushingCourse,
        otherClientStudy: () => toast($t('jux.103334'), 'bottom', 500),
        studyCountOver: () => {
          void studyCountOver()
        },
      })
    } catch (failure) {
      console.warn('study socket:', failure)
    }
  }

  const stopListening = rootBus.on('antiBrushingCourse', handleAntiBrushingCourse)
  onScopeDispose(() => {
    isGone = true
    stopListening()
    clearInterval(stepping)
    if (isFull) void closeLimitBox()
    // The floating window goes on playing without its page.
    if (!store.state.study.videoPIPState) disconnect()
  })

  return { multipleClient, setsocketIo, handleAntiBrushingCourse }
}
