/*
 * Loads what surrounds a live class through independent requests that write into one reactive
 * object, and changes booking and favourite on the server before showing the change there. load
 * takes its class as an argument, while the three actions read it from live() and need one to be
 * present. Flags in the same object keep a second change from starting while one is under way.
 * withStanding joins exam results to the tasks on their way in.
 */
import { reactive } from 'vue'
import * as service from '@/apis/live'
import { getTopics } from '@/apis/exam'
import { orArrived } from '@/commons/network/orArrived'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import { showLoader } from '@/commons/screen/behindLoader'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { dateTime } from '@/commons/utils/time'
import { useStillHere } from '@/composables/useStillHere'
import { store } from '@/store'

const text = (key: string, params?: Record<string, string>) => $t(`activityStrings.gensee.${key}`, params) as string

/** What stands around a live class and belongs to the member: booking, favourite, tasks, rating. A piece that fails is missing, never the page. */
export function useSideData(live: () => service.LiveDetail | undefined, isNewer: boolean) {
  const { hereNow } = useStillHere()
  const side = reactive({
    subStatusData: {} as Partial<service.Booking>,
    hasCollect: false,
    collectData: {} as { id?: string },
    studentBusiness: [] as service.LinkedBusiness[],
    relGensees: [] as service.LiveDetail[],
    gReviews: [] as service.LiveReview[],
    bTopics: [] as { id: string; name: string }[],
    /** The member's own rating out of 100. */
    score: undefined as number | undefined,
    avgScore: undefined as number | undefined,
    /** The member teaches it. */
    isLecturer: false,
    /** A change of these is on its way. */
    isBooking: false,
    isCollecting: false,
  })

  // Tasks of businessType 0 are exams and need a second request for their results. Without exams
  // it isn't made, and if it fails the plain tasks are still returned.
  async function loadTasks(id: string) {
    const { body } = await store.dispatch('getStudentBusiness', id)
    const exams = body
      .filter(({ genseeBusiness }) => Number(genseeBusiness.businessType) === 0)
      .map(({ genseeBusiness }) => genseeBusiness.businessId)
    if (!exams.length) return body
    const found = await store.dispatch('getExamInfo', exams).catch(() => undefined)
    return found ? body.map(task => withStanding(task, found)) : body
  }

  const fetchBooking = (id: string) => (isNewer ? service.getBookLiveStatusApi(id) : service.fetchBooking(id))
  function load({ id, businessTopics }: Pick<service.LiveDetail, 'id' | 'businessTopics'>) {
    // Taken before the requests go out, so that each answer can be checked against the moment load
    // was called.
    const here = hereNow()
    const take = <T>(request: Promise<T>, keep: (answer: NonNullable<T>) => void) => {
      request.then(
        answer => {
          // An empty answer, such as null or false, isn't kept: the field stays as it was.
          if (here() && answer) keep(answer)
        },
        failure => console.warn('live:', failure),
      )
    }
    // A booking that can't be fetched counts as not booked, so this piece gets a value even on
    // failure.
    take(
      fetchBooking(id).catch(() => ({ subStatus: 0 as const })),
      answer => {
        side.subStatusData = answer
      },
    )
    // An answer without an id means no favourite. The answer is kept whole because collect needs
    // its id to remove the favourite.
    take(service.fetchFavourite(id), answer =>
      Object.assign(side, { hasCollect: Boolean(answer.id), collectData: answer }),
    )
    take(loadTasks(id), answer => {
      side.studentBusiness = answer
    })
    take(service.fetchRelated(id), answer => {
      side.relGensees = answer
    })
    take(service.fetchReviews(id), answer => {
      side.gReviews = answer
    })
    // A score of 0 or none becomes undefined, meaning not rated; "80" becomes 80.
    take(service.getLiveScoreApi(id), ({ score, avgScore }) =>
      Object.assign(side, { score: Number(score) || undefined, avgScore }),
    )
    take(store.dispatch('validateLecturer', { id }), isLecturer => {
      side.isLecturer = isLecturer
    })
    if (businessTopics?.length)
      take(getTopics(businessTopics.map(({ topicId }) => topicId)), answer => {
        side.bTopics = answer
      })
  }

  // Gives the booking if it stands as wanted, otherwise false. submitSub asks for 1 and
  // submitCancelSub for 0.
  async function bookingIf(id: string, wanted: service.Booking['subStatus']) {
    const booking = await fetchBooking(id)
    return booking.subStatus === wanted && booking
  }
  async function submitSub() {
    const { id, subject, startTime } = live()!
    // Booking and cancelling share this flag, so neither can start while the other runs. It is set
    // before the first await, which leaves no gap for a second tap.
    if (side.isBooking) return
    side.isBooking = true
    const here = hereNow()
    const hideLoader = showLoader()
    try {
      await orArrived(
        isNewer ? service.bookLiveApi({ id }) : store.dispatch('submitSub', id).then(({ body }) => body),
        () => bookingIf(id, 1),
      )
      // Set from the known outcome without fetching the booking again, and even if the member has
      // moved on; only the messages depend on here().
      side.subStatusData = { subStatus: 1 }
      // The loader goes before the dialog comes. The dialog isn't awaited, so isBooking is
      // released while it is still open.
      hideLoader()
      const { showDialog } = await loadDialog()
      if (here())
        void showDialog({
          title: text('subTitle'),
          message: text('subSuccess', { subject, time: dateTime(startTime) }),
          confirmButtonText: text('iKnow'),
        }).catch(() => {})
    } catch (failure) {
      hideLoader()
      if (here()) toastError(failure)
    } finally {
      side.isBooking = false
    }
  }
  async function submitCancelSub() {
    const { id } = live()!
    if (side.isBooking) return
    side.isBooking = true
    const here = hereNow()
    const hideLoader = showLoader()
    try {
      await orArrived(
        isNewer ? service.cancelBookLiveApi({ id }) : store.dispatch('submitCancelSub', id).then(({ body }) => body),
        () => bookingIf(id, 0),
      )
      side.subStatusData = { subStatus: 0 }
      if (here()) toast(text('cancelSigupSucc'), 'bottom', 1000)
    } catch (failure) {
      if (here()) toastError(failure)
    } finally {
      hideLoader()
      side.isBooking = false
    }
  }

  /** Gives back what was said of it. */
  async function collect() {
    const { id, subject, coverPath = '' } = live()!
    if (side.isCollecting) return
    side.isCollecting = true
    let said: string
    if (side.hasCollect) {
      // Both outcomes become a boolean instead of an exception, so isCollecting is reset below
      // without a finally.
      const isGone = await store.dispatch('delCollect', side.collectData.id!).then(
        () => true,
        () => false,
      )
      // On failure hasCollect stays true, and the next tap tries the removal again.
      if (isGone) side.hasCollect = false
      said = text(isGone ? 'deleteCollectionSuccess' : 'deleteCollectionError')
    } else {
      rootVm.basePointNetRequest({ action_type: 'collect', business_type: 'live', itemid: id })
      const answer = await store
        .dispatch('saveCollect', { businessId: id, businessType: 5, collectName: subject, cover: coverPath })
        .catch(() => undefined)
      // The saved answer replaces collectData, which is where a later removal takes its id from.
      if (answer) Object.assign(side, { hasCollect: true, collectData: answer.body })
      said = text(answer ? 'collectionSuccess' : 'collectionError')
    }
    side.isCollecting = false
    toast(said, 'bottom', 1000)
    return said
  }

  return { side, load, submitSub, submitCancelSub, collect }
}

/** How the member stands with an exam, put beside the task that it is. */
export function withStanding(
  task: service.LinkedBusiness,
  exams: (service.ExamStanding & { examRegist?: Partial<service.ExamStanding> })[],
): service.LinkedBusiness {
  // Tasks that aren't exams are returned untouched.
  if (Number(task.genseeBusiness.businessType) !== 0) return task
  // Ids are compared as text, so 12 matches "12". An exam that isn't found, or has no examRegist,
  // leaves the fields concerned undefined instead of throwing.
  const {
    examRegist = {},
    allowExamTimes,
    isOverByPassExam,
    showAnswerRule,
  } = exams.find(({ id }) => String(id) === String(task.genseeBusiness.businessId)) ??
  ({} as Partial<service.ExamStanding & { examRegist: Partial<service.ExamStanding> }>)
  const { topScore, examTimes, isReset, passStatus } = examRegist
  // A new object is returned; the task passed in isn't changed.
  return { ...task, topScore, examTimes, isReset, passStatus, allowExamTimes, isOverByPassExam, showAnswerRule }
}
