/*
 * Carries out the actions of the class module, which `index.ts` imports on demand. Most pass a
 * query to the service and return its promise. Entering a class and checking the membership also
 * write roles to the state, while sign-ins and arrivals answer through a callback and then raise
 * the counter that pages watch.
 */
import * as life from '@/apis/classLife'
import * as service from '@/apis/train'
import { rootVm } from '@/commons/root'
import { toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { Implemented } from '@/store/later'
import type { ClassActions, ClassState } from '.'

/**
 * Turns a promise into one call of `cb`. The successful call stands outside the `try`, so an error
 * thrown by the callback itself is not taken for a failed request and does not call it a second
 * time.
 */
async function answerTo<Answer>(cb: (failed: boolean, answer?: Answer) => void, request: Promise<Answer>) {
  let answer: Answer
  try {
    answer = await request
  } catch (failure) {
    toastError(failure, 2000, $t('errorCodeStrings')[3])
    return cb(true)
  }
  cb(false, answer)
}

export const classActions: Implemented<ClassActions, ClassState> = {
  /** The route asks whether one may enter, and where those go who are not trainees yet. */
  async before_goto_class({ commit }, { key: { id, isLecturer, isTeacher }, branchId }) {
    // Written before the push, so the role is already in the state when the route is resolved.
    // Only true flags are committed: a missing or false one leaves what is known of the class.
    if (isLecturer) commit('SET_IS_LECTURER', { classId: id, value: true })
    if (isTeacher) commit('SET_IS_C_TEACHER', { classId: id, value: true })
    await rootVm.$router.push({ path: `/classdetails/${id}`, query: { branchId } })
  },
  async qrSign({ commit }, { signId, classId, timeStamp, cb }) {
    await answerTo(cb, service.signInToClass({ signId, classId, timeStamp }))
    // Comes after `cb` has been called, so the callback still sees the old count.
    commit('NOTE_CLASS_SIGN')
  },
  async qrReport({ commit }, { classId, cb }) {
    await answerTo(cb, service.reportToClass(classId))
    commit('NOTE_CLASS_SIGN')
  },

  // From here to `getgroupDiscussClockIn` nothing is committed or caught: the caller gets the
  // service's promise, rejections included.
  classDetailsInitAction: (_, id) => service.fetchClass(id),
  getStepAssessment: (_, query) => service.fetchStageAssessment(query),
  getAssessment: (_, query) => service.fetchAssessment(query),
  getStepAssessmentList: (_, query) => service.fetchStages(query),
  getStepChapterActivitys: (_, query) => service.fetchStageActivities(query),
  courseDetails: (_, query) => service.fetchCourseCovers(query),
  genseeDetails: (_, query) => service.fetchLiveCovers(query),
  getClassCheck: (_, query) => service.checkActivity(query),
  getBusinessList: (_, query) => service.fetchActivities(query),
  getClassTimeByIdFn: (_, query) => service.fetchActivityDays(query),
  getSignListFn: (_, query) => service.fetchSigns(query),
  getClassTeacher: (_, id) => service.fetchTeachers(id),
  getTopicsAction: (_, ids) => service.fetchTopics(ids),
  getNoticeAction: (_, id) => service.fetchNotices(id),
  activityNoticeHintAction: (_, id) => service.fetchHints(id),
  afterReadAction: (_, read) => service.readNotices(read),
  getisShowMedal: (_, query) => service.countMedals(query),
  getNotFinishNum: (_, id) => service.fetchUnfinished(id),
  getMyTasks: (_, query) => service.fetchTasks(query),
  getMySectionTasks: (_, query) => service.fetchSectionTasks(query),
  classSignupBusinessListAction: (_, query) => service.fetchToday(query),
  activityForecast: (_, query) => service.fetchForecast(query),
  getNewClassRankList: (_, query) => life.fetchRanking(query),
  getClassPhotoData: (_, query) => life.fetchPhotos(query),
  getMedalList: (_, query) => life.fetchMedals(query),
  getOtherMedalList: (_, query) => life.fetchOtherMedals(query),
  getDebateInfoFn: (_, query) => life.fetchDebate(query),
  postDebateSide: (_, choice) => life.takeSide(choice),
  postReSetAt: (_, business) => life.noteSpoken(business),
  getgroupDiscussClockIn: (_, query) => life.fetchClockIns(query),
  async student_plusCheck({ commit }, { classId }) {
    const answer = await service.fetchMembership({ classId })
    // Without a body all three are undefined. `change` in the module drops undefined values, so a
    // role known earlier stays.
    const { classStudent, isLecturer, isTeacher } = answer.body ?? {}
    // With status 2 and `isLecturer` true, both staff flags still become false and the trainee's
    // id is kept. With another status the flags are taken as answered.
    const isTrainee = classStudent?.status === 2
    // Who learns in a class is its trainee there, whatever led them in.
    commit('SET_CLASS_ROLE', {
      classId,
      role: isTrainee
        ? { sIsLecturer: false, sIsTeacher: false, classStudentId: classStudent.id }
        : { sIsLecturer: isLecturer, sIsTeacher: isTeacher },
    })
    // The whole answer goes back, so callers can read more from it than the role.
    return answer
  },
}
