import { h, onScopeDispose, ref } from 'vue'
import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { rootBus } from '@/commons/bus'
import { callHandler } from '@/commons/bridge'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import { leavePage } from '@/commons/screen/leavePage'
import { toast } from '@/commons/screen/toast'
import { storage, storageKeys } from '@/commons/storage'
import { connect } from '@/commons/study/socket'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'

export interface StudySocketHost {
  /** Whether a route shows the course itself. */
  isCourse: (route: RouteLocationNormalizedLoaded) => boolean
  /** Study ends here: players, pictures, face checks and the idle timer stop. */
  stop: () => void
}

const rules = { mechanism: 'ANTI_BRUSH_COURSE_MECHANISM', limit: 'ONLINE_USER_NUMBER_CONTROL' }
const step = 600
const limitSeconds = 5

/** What a course opens to be studied in a page of its own. Tasks, exams and posts are left alone: something may be half written there. */
const viewers = ['CoursePDF', 'CourseUrl', 'study-epub', 'study-audio-pdf', 'AudioSceen', 'broast-list', 'open-file']

async function isWatched() {
  const user = storage.json<{ currentUser?: { organization?: { id: string } } }>(storageKeys.userData)
  const organizationId = (user ?? store.state.sys.settingData).currentUser?.organization?.id
  const answer = await store.dispatch('getRuleForSocket', { keys: Object.values(rules).join(','), organizationId })
  const read = (key: string) => tryJson<Record<string, unknown> | null>(answer[key]?.value, null) ?? {}
  const { courseDetailMaxNumber: most } = read(rules.limit)
  return Number(read(rules.mechanism).enableUnique) === 1 || (most !== undefined && most !== null && most !== '' && !Number.isNaN(Number(most)))
}

/** A learner studies on one client at a time, and a course may hold only so many learners at once. */
export function useStudySocket({ isCourse, stop }: StudySocketHost) {
  /** Study was taken over by another client. */
  const multipleClient = ref(false)
  const count = ref(limitSeconds)
  let stepping: number | undefined
  let timerCount: number | undefined
  let isGone = false
  let disconnect = () => {}
  /** The first visit asks while its course loads, together with the course's other rules. */
  let watched = store.state.login.isLogin ? isWatched() : undefined
  watched?.catch(() => { /* told by the visit */ })

  const route = () => rootVm.$router.currentRoute.value

  /** Goes back as long as such a page is shown. */
  function stepBack(leaves: (route: RouteLocationNormalizedLoaded) => boolean) {
    clearInterval(stepping)
    const check = () => {
      if (!leaves(route()) || !store.state.login.isLogin || store.state.study.videoPIPState) return clearInterval(stepping)
      leavePage()
    }
    stepping = window.setInterval(check, step)
    check()
  }
  const isViewer = ({ name }: RouteLocationNormalizedLoaded) => viewers.includes(String(name))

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
    clearInterval(timerCount)
    timerCount = undefined
    count.value = limitSeconds
    const { closeDialog } = await loadDialog()
    closeDialog()
  }

  async function studyCountOver() {
    if (timerCount) return
    stop()
    const leaveCourse = () => {
      void closeLimitBox()
      if (!isGone) stepBack(route => isCourse(route) || isViewer(route))
    }
    timerCount = window.setInterval(() => { if (--count.value < 0) leaveCourse() }, 1000)
    const { showDialog } = await loadDialog()
    if (!timerCount) return
    await showDialog({
      title: $t('jux.105046'), message: () => h('div', [$t('jux.103335'), h('br'), `${Math.max(0, count.value)}s`]),
      confirmButtonText: $t('jux.105045'), closeOnClickOverlay: false, closeOnPopstate: false,
    }).catch(() => {})
    if (timerCount) leaveCourse()
  }

  /** A new visit: study may begin here again. */
  async function setsocketIo() {
    multipleClient.value = false
    disconnect()
    if (!store.state.login.isLogin) return
    const answer = watched ?? isWatched()
    watched = undefined
    try {
      if (!await answer || isGone) return
      disconnect = connect({ multipleClientStudy: handleAntiBrushingCourse, otherClientStudy: () => toast($t('jux.103334'), 'bottom', 500), studyCountOver: () => { void studyCountOver() } })
    } catch (failure) {
      console.warn('study socket:', failure)
    }
  }

  const stopListening = rootBus.on('antiBrushingCourse', handleAntiBrushingCourse)
  onScopeDispose(() => {
    isGone = true
    stopListening()
    clearInterval(stepping)
    if (timerCount) void closeLimitBox()
    // The floating window goes on playing without its page.
    if (!store.state.study.videoPIPState) disconnect()
  })

  return { multipleClient, setsocketIo, handleAntiBrushingCourse }
}
