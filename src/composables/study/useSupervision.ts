/*
 * Registers sections of a supervised subject when their study log begins, passes reported seconds
 * on to the supervision service, and tells it when the study has ended. Events on rootBus drive
 * this by adding steps to a section's own promise chain, so a report can rely on the record that
 * registration left. Separately, superviseTriggerTimer takes the second of the video, pauses it
 * and opens a check that is due; superviseSubmitSuccess works out the checks anew and plays on.
 * Call prepare first, since sections are ignored until the store holds the settings of this
 * subject.
 */
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { getSubject } from '@/apis/course-study/subjects'
import {
  superviseEndStudy,
  superviseRegisterProgress,
  superviseStudyHour,
  superviseVideoOnHook,
} from '@/apis/course-study/supervise'
import type { Section, SuperviseAnswer, SuperviseInfo } from '@/apis/course-study/types'
import { rootBus } from '@/commons/bus'
import type { Answer } from '@/commons/network/http'
import { isRefusal } from '@/commons/study/commits'
import { isFinished } from '@/commons/study/learningOrder'
import { calcVideoSuperviseTime, type DueChecks } from '@/commons/study/supervisedChecks'
import { isIOS } from '@/commons/utils/env'
import { store } from '@/store'

export interface SupervisionHost {
  subjectId: () => string | undefined
  /** The course can't be studied now; `message` is for the learner. */
  disableStudy: (message?: string) => unknown
  pause: () => void
  continuePlay: () => void
}

/** Kinds of checks. */
const code = 1
const face = 2
const recording = 3
const nothingDue: DueChecks = {
  verificationCodeTimeArr: [],
  faceVerificationTimeArr: [],
  triggerRecordVideoTime: '',
  atStart: false,
}

/** The learner's name couldn't be confirmed, or has studied enough. */
const refusals = ['1', '2']

/** Most subjects aren't supervised, and their settings are refused, too: only the subject tells. */
async function isSupervisedSubject(id: string) {
  const { subjectInfo } = store.state.study
  if (String(subjectInfo.id) === id) return Number(subjectInfo.isSupervise) === 1
  const { body } = await getSubject(id).catch((failure: Answer) => {
    if (isRefusal(failure)) return { body: undefined }
    throw failure
  })
  // A refused request leaves body undefined, and Number(undefined) is NaN, so such a subject
  // counts as unsupervised.
  return Number(body?.isSupervise) === 1
}

/** One section: its requests go one after the other, and the first registers it. */
interface Supervised {
  /**
   * Both steps put on this chain catch their own failures, so a failed request doesn't keep later
   * ones from running.
   */
  work: Promise<unknown>
  /**
   * Missing until the server has accepted the registration; seconds reported before that pile up
   * in studyTime. It has its own subjectId because the page may have moved to another subject by
   * the time it is used.
   */
  record?: { sectionProgressId: string; logId: string; subjectId: string; studyHourLimit?: number }
  /** Seconds that supervision hasn't counted yet. */
  studyTime: number
  lessonLocation: number
  /** Its study has yet to be ended. */
  isOpen: boolean
}

const succeeded = ({ returnCode }: SuperviseAnswer) => String(returnCode) === '0'

/** Subjects may be supervised: their videos ask the learner now and then to prove who is there, and count study themselves. */
export function useSupervision({ subjectId, disableStudy, pause, continuePlay }: SupervisionHost) {
  const { study } = store.state
  // Without the Boolean test, a page with no subject would match a store with none: undefined ===
  // undefined.
  const isSupervise = computed(() => Boolean(subjectId()) && study.subjectSuperviseConfig.subjectId === subjectId())
  const needDisableProgressBar = ref(false)
  const currentSectionStudyTotalTime = ref(0)
  const currentSectionSuperviseInfo = ref<SuperviseInfo>()
  const due = ref(nothingDue)
  const isShowSupervisePop = ref(false)
  const superviseType = ref(code)
  const needTriggerSupervise = computed(
    () =>
      typeof due.value.triggerRecordVideoTime === 'number' ||
      due.value.verificationCodeTimeArr.length + due.value.faceVerificationTimeArr.length > 0,
  )
  const baseParams = computed(() => {
    const { subjectId, courseId, chapterId, sectionId, logId, sectionProgressId, deviceType } =
      study.subjectSuperviseConfig
    return { subjectId, courseId, chapterId, sectionId, logId, sectionProgressId, deviceType }
  })
  // Tells late answers from current ones. If section A took 1 and section B then took 2, A's
  // answer finds 1 !== 2: its record is still kept, but the page's state is left alone.
  let registrations = 0
  const sections = new Map<string, Supervised>()
  const deviceType = isIOS ? 4 : 3

  function openCheck(type: number) {
    superviseType.value = type
    isShowSupervisePop.value = true
    pause()
  }

  function useInfo(info: SuperviseInfo) {
    currentSectionSuperviseInfo.value = info
    due.value = calcVideoSuperviseTime(info, study.subjectSuperviseConfig)
  }

  /** Asks once whether the subject is supervised at all. False: the server doesn't let the learner study. Rejects where nobody knows. */
  async function prepare() {
    const id = subjectId()
    if (!id || isSupervise.value) return true
    try {
      await store.dispatch('getSuperviseSubjectConfig', { subjectId: id, deviceType })
    } catch (failure) {
      const { returnCode, returnMsg, status } = failure as Partial<SuperviseAnswer & Answer>
      // Such a status says nothing about the learner, so the caller gets the failure. A failure
      // without a status goes on to the next test: Number(undefined) is NaN, which isn't >= 500.
      if (status === 0 || Number(status) >= 500) throw failure
      // A listed code blocks study at once. With another code the subject itself is asked, and
      // only an unsupervised one may go on.
      if (!refusals.includes(String(returnCode)) && !(await isSupervisedSubject(id))) return true
      await disableStudy(returnMsg)
      return false
    }
    return true
  }

  /** A section is registered whenever its study log begins. */
  async function getSuperviseRegisterProgress(id: string, section: Section, logId: string, supervised: Supervised) {
    const registration = ++registrations
    const isCurrent = () => registration === registrations
    due.value = nothingDue
    isShowSupervisePop.value = false
    needDisableProgressBar.value = !isFinished(section.finishStatus)
    try {
      const { studyHourLimit } = await store.dispatch('getSuperviseSubjectConfig', { subjectId: id, deviceType })
      const place = { courseId: section.courseId, chapterId: section.chapterId, sectionId: section.id }
      const answer = await superviseRegisterProgress({ subjectId: id, ...place, deviceType })
      const { data } = answer
      // The record is stored before the test for a newer registration: reports queued behind this
      // one need it even when the page has moved on.
      if (succeeded(answer))
        supervised.record = { sectionProgressId: data.id, logId: data.logId ?? logId, subjectId: id, studyHourLimit }
      if (!isCurrent()) return
      if (!succeeded(answer)) return void disableStudy(answer.returnMsg)
      currentSectionStudyTotalTime.value = data.studyTotalTime
      // Has to precede useInfo, which reads these settings; the spread keeps the ones not named
      // here.
      store.commit('SUBJECT_SUPERVISE_CONFIG', {
        ...study.subjectSuperviseConfig,
        ...place,
        sectionProgressId: data.id,
        logId: data.logId ?? logId,
      })
      const { videoOnHook, videoStartFace, videoPlayRecord } = study.subjectSuperviseConfig
      if (!videoOnHook && !videoStartFace && !videoPlayRecord) return
      const checks = await superviseVideoOnHook({ sectionProgressId: data.id, subjectId: id })
      if (!isCurrent()) return
      if (!succeeded(checks)) return void disableStudy(checks.returnMsg)
      useInfo(checks.data)
      if (due.value.atStart) openCheck(face)
    } catch (failure) {
      if (isCurrent()) disableStudy((failure as SuperviseAnswer | undefined)?.returnMsg)
    }
  }

  /** Opens the check that is due at a second of the video. */
  function superviseTriggerTimer(second: number) {
    // One check at a time: while a box is open nothing else opens, and another one that is due
    // waits for a later call.
    if (isShowSupervisePop.value || !needTriggerSupervise.value) return
    const {
      verificationCodeTimeArr: [codeAt],
      faceVerificationTimeArr: [faceAt],
      triggerRecordVideoTime: recordAt,
    } = due.value
    // Codes come before faces, and faces before the recording. An empty list gives undefined, and
    // undefined <= second is false, so that kind is skipped.
    if (codeAt <= second) openCheck(code)
    else if (faceAt <= second) openCheck(face)
    else if (typeof recordAt === 'number' && recordAt <= second) openCheck(recording)
  }

  /** The server tells how many checks the learner has passed by now. */
  function superviseSubmitSuccess(passed: Partial<Pick<SuperviseInfo, 'codeTimes' | 'faceTimes' | 'hasFaceRecord'>>) {
    isShowSupervisePop.value = false
    if (currentSectionSuperviseInfo.value) useInfo({ ...currentSectionSuperviseInfo.value, ...passed })
    continuePlay()
  }

  /** Supervised study is counted along with the study log. */
  async function commitSuperviseVideoProgress(supervised: Supervised, isLast: boolean) {
    const { record, studyTime, lessonLocation } = supervised
    if (!record) return
    try {
      if (studyTime > 0) {
        const answer = await superviseStudyHour({ ...record, lessonLocation, studyTime, deviceType })
        // Subtracted, not set to 0, since reports may add seconds during the request: with 60 sent
        // and 30 added meanwhile, 90 - 60 leaves 30 for the next step. A request that throws skips
        // this line, so its seconds are sent again with the next step.
        supervised.studyTime -= studyTime
        if (succeeded(answer)) await store.dispatch('changeProgress', { progress: [answer.data], isSupervise: true })
        else disableStudy(answer.returnMsg)
      }
      if (!isLast) return
      const ended = await superviseEndStudy({ sectionProgressId: record.sectionProgressId, deviceType })
      if (!succeeded(ended)) disableStudy(ended.returnMsg)
    } catch {
      disableStudy()
    }
  }

  let isGone = false
  const stops = [
    rootBus.on('studyStarted', ({ sectionId, logId }) => {
      // Another page studies it from here on.
      if (isGone) {
        sections.delete(sectionId)
        return stopIfDone()
      }
      const id = subjectId()
      const section = study.courseChapters
        .flatMap(({ courseChapterSections }) => courseChapterSections)
        .find(section => section.id === sectionId)
      if (!isSupervise.value || !id || !section) return
      // A section begun again keeps its entry, and with it the chain and the seconds not yet
      // counted.
      const supervised = sections.get(sectionId) ?? {
        work: Promise.resolve(),
        studyTime: 0,
        lessonLocation: 0,
        isOpen: true,
      }
      sections.set(sectionId, supervised)
      supervised.isOpen = true
      supervised.work = supervised.work.then(() => getSuperviseRegisterProgress(id, section, logId, supervised))
    }),
    rootBus.on('studyReported', ({ sectionId, studyTime, lessonLocation }) => {
      const supervised = sections.get(sectionId)
      if (!supervised) return
      // Seconds are added at once, not in the queue, so one request can take in several reports;
      // the steps after it then find 0 and send no study time.
      Object.assign(supervised, { studyTime: supervised.studyTime + studyTime, lessonLocation, isOpen: true })
      supervised.work = supervised.work.then(() => commitSuperviseVideoProgress(supervised, false))
    }),
    rootBus.on('studyEnded', ({ sectionId }) => {
      const supervised = sections.get(sectionId)
      if (!supervised?.isOpen) return
      // Closed before the request runs, so a second studyEnded sends nothing and stopIfDone sees
      // the new state.
      supervised.isOpen = false
      supervised.work = supervised.work.then(() => commitSuperviseVideoProgress(supervised, true))
      stopIfDone()
    }),
  ]
  /** The last report of a section is often answered when its page is gone. */
  function stopIfDone() {
    if (isGone && ![...sections.values()].some(({ isOpen }) => isOpen)) stops.forEach(stop => stop())
  }
  onScopeDispose(() => {
    isGone = true
    // Makes registration answers still on their way outdated, so they can't disable study or open
    // a box on a page that is gone.
    registrations++
    stopIfDone()
  })

  return reactive({
    isSupervise,
    needDisableProgressBar,
    needTriggerSupervise,
    currentSectionStudyTotalTime,
    currentSectionSuperviseInfo,
    isShowSupervisePop,
    superviseType,
    baseParams,
    prepare,
    superviseTriggerTimer,
    superviseSubmitSuccess,
  })
}
