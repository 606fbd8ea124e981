/*
 * Puts a course page together: loading, prices, order, registration, supervision and the opener of
 * sections meet here. `useCourseLoad` calls `nextDeal` once the course is in the store; that
 * starts a visit, waits for supervision and the first price, and opens a section unless something
 * was tapped or opened meanwhile. Sections are opened through `beginLearning` of the opener, which
 * is given `mayOpen` to ask for permission. Components below reach the same state through the
 * provided `host`.
 */
import { computed, effectScope, provide, reactive, ref, shallowRef, watch } from 'vue'
import { useRouter, type RouteLocationNormalizedLoaded } from 'vue-router'
import type { Chapter, Section } from '@/apis/course-study/types'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { wechatConfig } from '@/commons/jweixinConfig'
import { hereNow } from '@/commons/screen/stillHere'
import { toast } from '@/commons/screen/toast'
import { isFinished, isPlayable } from '@/commons/study/learningOrder'
import { $t } from '@/commons/texts/i18n'
import { useStudySocket } from '@/composables/study/useStudySocket'
import { store } from '@/store'
import { findSection, hasListenVersion, nextToStudy, type Place } from './catalog/catalog'
import { entranceCode, visitId } from './entrance'
import { useOpener } from './opening/useOpener'
import type PlayerArea from './player/PlayerArea.vue'
import { courseHostKey, playbackKey, previewQuery, type CourseHost } from './playing'
import { useCourseLoad } from './useCourseLoad'
import { useDocumentDownload } from './useDocumentDownload'
import { useFees } from './useFees'
import { useOrder } from './useOrder'
import { useRegistration } from './useRegistration'
import { useSectionEnd } from './useSectionEnd'
import { useFloatingWindow } from './useFloatingWindow'
import { useLeaving } from './useLeaving'
import { isViewer } from './subPages'
import { variantOf, type CourseVariant } from './variants'

/** Links open their section once; who comes back to the course chooses anew. */
const followed = new Set<string>()

/** One visit of one course: what is open, what may open, and who learns of it. */
export function useCoursePage(variant: CourseVariant, visit: RouteLocationNormalizedLoaded) {
  const { study, login } = store.state
  const router = useRouter()
  const guest = computed(() => !login.isLogin)
  const isOpenPreview = computed(() => guest.value && !variant.openToGuests)
  const courseFaceOpen = computed(() => Number(study.courseInfo.faceFlag) === 1)
  const hasConvert = computed(() => !guest.value && hasListenVersion(study.courseChapters))

  const { multipleClient, setsocketIo } = useStudySocket({
    isCourse: route => variantOf(route) !== undefined,
    isViewer,
    // `opener` is created further down, so this closure must not run before that line has.
    stop: () => opener.clear(),
  })
  const fees = useFees(String(visit.params[variant.idParam]), variant.charges, () =>
    Boolean(visit.query.isCoursePreview),
  )
  // Study counts only when the page registers learners, somebody is logged in, `multipleClient` is
  // off and the price allows study. As a function it gives the present answer at every call.
  const reports = () => variant.registers && !guest.value && !multipleClient.value && fees.mayStudy
  const registerCourse = useRegistration(visit, reports)
  const order = useOrder(() => variant.ordered && !guest.value)
  const { downloaded, downloadDoc } = useDocumentDownload()

  const refuse = (text: string) => {
    toast($t(text))
    return false
  }

  /** A tap before the price was known: its section opens with it, unless there was another tap since. */
  let awaited: object | undefined
  async function openWhenKnown(chapter: Chapter, section: Section) {
    // A fresh object marks each tap, so identity tells whether it is still the latest. Tap A
    // waits, tap B replaces `awaited`; when the price arrives, A finds a different object and
    // gives up, and B opens its section.
    const tap = (awaited = {})
    const goesOn = await fees.whenKnown()
    if (awaited !== tap) return
    awaited = undefined
    if (goesOn) void beginLearning(undefined, chapter, section)
  }

  // False can also mean "later". Refusals with a toast come first, then payment, then order; a
  // section that passes these but may not play yet waits in `openWhenKnown`, which starts over
  // with `beginLearning`.
  function mayOpen(chapter: Chapter, section: Section) {
    if (multipleClient.value) return refuse('jux.103333')
    if (isOpenPreview.value) return refuse('studyStrings.loginFirst')
    // From here on this tap replaces an older waiting one, even if payment or order stops it.
    awaited = undefined
    if (fees.mustPay(section)) fees.askToPay()
    else if (order.isInOrder(chapter, section)) {
      if (fees.mayPlay(section)) return true
      void openWhenKnown(chapter, section)
    }
    return false
  }

  const jump = {
    attachmentId: visit.params.attachmentId as string | undefined,
    startPosition: visit.params.startPosition as string | undefined,
  }
  const opener = useOpener({
    jump,
    mayOpen,
    reports,
    facesOpen: () => courseFaceOpen.value,
    register: registerCourse,
    downloadDoc,
  })
  const { playing, beginLearning } = opener
  const area = ref<InstanceType<typeof PlayerArea>>()
  const subjectId = (visit.params.sourceId ?? visit.query.subjectId) as string | undefined
  /** Few subjects are supervised: what that takes comes with them. */
  const supervision = shallowRef<CourseHost['supervision']>()
  // Created during setup, so it ends with the page's own scope. Running the composable inside it
  // gives `onScopeDispose` an active scope, which is no longer there after the `await` of the
  // import.
  const ofSubject = effectScope()
  /** Media are reported from then on: supervision counts along. */
  let supervised: Promise<boolean> | undefined
  // Resolves to whether the learner may study, and to true where there is nothing to supervise. A
  // later load calls this again and keeps the supervision that already exists.
  async function superviseSubject() {
    if (!subjectId || !variant.inSubject || guest.value) return true
    const { useSupervisedCourse } = await import('./supervision/useSupervisedCourse')
    supervision.value ??= ofSubject.run(() =>
      useSupervisedCourse({ subjectId, panel: () => area.value?.player, clear: opener.clear }),
    )
    return supervision.value?.prepare() ?? true
  }
  const { playEnd, scoreCantClose, prepareEnd, playerEnded } = useSectionEnd(variant, visit, {
    openSection: (chapter, section) => beginLearning(undefined, chapter, section),
    playAgain: opener.playAgain,
  })

  // Unlike `mayOpen`, this shows no toast and asks for no payment, so the computed below can run
  // it over the catalog.
  const isAllowed = ({ chapter, section }: Place) =>
    !isOpenPreview.value && !fees.mustPay(section) && !order.isLocked(chapter, section)
  const proposed = computed(() => nextToStudy(study.courseChapters, isAllowed))

  /** Who follows a link to a section gets it; who has begun the course goes on with its video or sound. */
  function openFirst() {
    const { attachmentId } = jump
    const linked =
      attachmentId && !followed.has(attachmentId)
        ? findSection(study.courseChapters, section => section.attachmentId === attachmentId)
        : undefined
    // A linked section wins over the proposal. Without a link, only a registered learner gets an
    // automatic start, and only if `isPlayable` accepts the proposed section.
    const first =
      linked ??
      (study.course.isRegisterCourse && proposed.value && isPlayable(proposed.value.section)
        ? proposed.value
        : undefined)
    // Noted before the check below, so a link is spent even when its section may not open.
    if (linked) followed.add(attachmentId!)
    if (first && isAllowed(first) && fees.mayPlay(first.section))
      return beginLearning(undefined, first.chapter, first.section)
  }

  function setProgressParams() {
    store.commit('SET_COURSE_UUID', visitId())
    store.commit('SET_COURSE_ENTRANCE', entranceCode(visit))
  }

  function leaveCourse() {
    opener.clear()
    if (history.state?.back) router.back()
    else void router.replace('/')
  }

  /** A new visit, once its course is there. */
  async function nextDeal() {
    const { id, cover, coverPath, name = '' } = study.courseInfo
    // Taken before the waiting begins: a learner who has moved on meanwhile must not be sent back
    // by `leaveCourse` or get a section opened.
    const here = hereNow()
    setProgressParams()
    store.commit('SET_FACE_CHECK_IS_PASS', false)
    opener.clear()
    if (variant.registers) void setsocketIo()
    store.commit('UPDATE_COURSE_LIST_ITEM', {
      id: String(id),
      // A missing or unreadable count is taken as 0, so this visit makes it 1; a count of 4
      // becomes 5.
      next: item => {
        item.visits = (Number(item.visits) || 0) + 1
      },
    })
    void wechatConfig(undefined, { imgUrl: getModuleCoverUrl(coverPath ?? cover, 'course', true), title: name })
    // The promise is stored before it is awaited, so that `registerCourse` of the host can wait
    // for the same preparation.
    const [mayStudy] = await Promise.all([(supervised = superviseSubject()), fees.firstPrice()])
    if (!here()) return
    if (!mayStudy) leaveCourse()
    // What was tapped meanwhile goes first.
    else if (!awaited && !playing.section) void openFirst()
  }
  const { id, status, isHeld, load } = useCourseLoad(variant, visit, nextDeal)
  useLeaving(variant.page === 'outside')
  useFloatingWindow()

  // Finds the section by its id in the present catalog rather than using the object passed in;
  // when it isn't there, nothing opens.
  const openAgain = ({ id: sectionId }: Section) => {
    const place = findSection(study.courseChapters, ({ id }) => id === sectionId)
    return place && beginLearning(undefined, place.chapter, place.section)
  }

  /** What was open for trial goes on as study once the course is paid. */
  watch(
    () => fees.mayStudy,
    mayStudy => {
      // A waiting tap will open its own section, so it isn't disturbed. `isHeld` keeps this page
      // from searching the catalog of another course.
      if (mayStudy && !awaited && isHeld.value && playing.options) void openAgain(playing.section!)
    },
  )

  const start = () => {
    if (proposed.value) void beginLearning(undefined, proposed.value.chapter, proposed.value.section)
  }

  /** Sound of a video that must still be watched is not on offer. */
  const isShowAudioIcon = computed(() => {
    const { section, video, options } = playing
    if (!section || guest.value) return false
    // An unfinished section must be watched if `courseFaceOpen` is set, or if it has exercises and
    // `skipStatus` is set. This hides the icon only while the video player is active.
    const mustBeWatched =
      !isFinished(section.finishStatus) && (courseFaceOpen.value || (section.exerciseCount && options?.skipStatus))
    if (playing.activePlayer === 'c-video' && mustBeWatched) return false
    return section.sectionType === 5 ? hasConvert.value : Boolean(video?.sound)
  })

  /** A document that has been downloaded opens from the phone. */
  function reopen(section: Section) {
    downloaded.value = undefined
    void openAgain(section)
  }

  const listen = ({ id: sectionId }: Section) =>
    router.push({
      path: `/study/broast/list/${id}`,
      query: { sectionId, courseFaceOpen: Number(courseFaceOpen.value), ...previewQuery(variant.page) },
    })

  async function switchMedia(kind: 'video' | 'audio', currentTime: number) {
    const { section } = playing
    if (!fees.mayStudy || guest.value) return toast($t('jux.103345'))
    if (!section) return
    // For a registered learner a `currentTime` of 90 carries over to the other medium; otherwise
    // it becomes 0.
    const location = study.course.isRegisterCourse ? currentTime : 0
    Object.assign(section, { lessonLocation: location, changeDurationTime: section.changeDurationTime || 0 })
    // Without a listen version the opener switches the medium here. With one, registration is
    // tried first, and the learner goes to the listening page whatever its result.
    if (!hasConvert.value) return opener.onSwitchVideoAndAudio(kind, location)
    await registerCourse()
    await listen(section)
  }

  const second = ref(0)
  watch(
    () => playing.key,
    () => {
      second.value = 0
    },
  )

  /** Links into a medium don't lead past what has to be watched. */
  function playFrom(resourceId: string, from: number) {
    const panel = area.value?.player
    if (panel && playing.section?.resourceId === resourceId) {
      panel.seek(from)
      return panel.continuePlay()
    }
    const place = findSection(study.courseChapters, section => section.resourceId === resourceId)
    if (!place) return
    const reached = Number(place.section.lessonLocation) || 0
    // With 120 reached in an unfinished section, a link to 300 starts at 120 and a link to 60
    // starts at 60. Once the section is finished, 300 is taken as it is.
    place.section.lessonLocation = isFinished(place.section.finishStatus) ? from : Math.min(from, reached)
    void beginLearning(undefined, place.chapter, place.section)
  }

  // `reactive` unwraps the refs and computeds, so consumers read `host.second` without `.value`
  // and still follow its changes.
  const host: CourseHost = reactive({
    page: variant.page,
    course: computed(() => study.courseInfo as CourseHost['course']),
    registered: computed(() => study.course.isRegisterCourse || !reports()),
    reports: computed(reports),
    guest,
    mayStudy: computed(() => fees.mayStudy),
    trial: computed(() => !fees.mayStudy && Boolean(playing.section?.isTrialWatch)),
    courseFaceOpen,
    supervision,
    isShowAudioIcon,
    multipleClient,
    open: computed(() => (study.activeSectionData.resourceId ? (study.activeSectionData as Section) : undefined)),
    second,
    playFrom,
    // Registration waits until supervision is prepared; before the first visit `supervised` is
    // undefined and doesn't hold it up.
    registerCourse: async () => {
      await supervised
      return registerCourse()
    },
    leaveCourse,
  })
  provide(courseHostKey, host)
  provide(playbackKey, host)

  return {
    area,
    second,
    id,
    status,
    isHeld,
    load,
    host,
    guest,
    isOpenPreview,
    multipleClient,
    courseFaceOpen,
    hasConvert,
    fees,
    opener,
    playing,
    proposed,
    start,
    listen,
    switchMedia,
    playEnd,
    scoreCantClose,
    prepareEnd,
    playerEnded,
    downloaded,
    reopen,
  }
}
