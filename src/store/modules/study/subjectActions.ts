/*
 * Fetches subjects, their chapters and supervision settings; some answers go into the study state,
 * others only back to the caller. Counters outside the store keep late answers from replacing
 * newer ones, by two rules: a subject's details count only for the latest opening, while a chapter
 * list counts until a later request has been answered.
 */
import * as service from '@/apis/course-study/subjects'
import * as supervise from '@/apis/course-study/supervise'
import { errorCodeOf } from '@/commons/network/http'
import { hereNow } from '@/commons/screen/stillHere'
import { withSections } from './chapters'
import type { Implemented } from '@/store/later'
import type { SubjectActions } from './signatures'
import type { StudyState } from './state'

let lastOpening = 0
/** Requests for chapters are answered in any order. */
let lastAsked = 0
/**
 * Number of the newest request whose chapters were committed. If request 2 is answered before
 * request 1, this becomes 2 and the late 1 is dropped; in the order 1, 2 both are committed.
 */
let lastAnswered = 0

export const subjectActions: Implemented<SubjectActions, StudyState> = {
  async getSuperviseSubjectConfig({ commit }, payload) {
    const answer = await supervise.getSuperviseConfig(payload)
    if (String(answer.returnCode) !== '0') throw answer
    // The payload is spread last, so its fields win over those of the same name in the answer.
    const config = { ...answer.data, ...payload }
    commit('SUBJECT_SUPERVISE_CONFIG', config)
    return config
  },
  getSubjectType: (_, subjectId) => service.getSubjectKind(subjectId),
  async getSubjectInfoDetail({ commit }, { subjectId, ...query }) {
    const opening = ++lastOpening
    const here = hereNow()
    const answer = await service.getSubject(subjectId, query).catch(failure => {
      throw { ...failure, errorCode: errorCodeOf(failure) }
    })
    // A rejected request throws above; an answer without `ok` or a body resolves to 'failed'
    // instead, so callers have both cases to handle.
    if (!answer.ok || !answer.body) return 'failed'
    if (answer.body.subjectChapters) answer.body.subjectChapters = withSections(answer.body.subjectChapters)
    // Who has gone back stands before another subject again.
    if (opening === lastOpening && here()) commit('SET_SUBJECT_INFO', answer.body)
    return answer
  },
  registerSubject: (_, { subjectId }) => service.registerForSubject({ subjectId }).catch(() => 'failed'),
  // Only an explicit `false` counts as refused, so an empty answer gives true; a rejected request
  // passes through to the caller, unlike in `registerSubject`.
  newRegisterSubject: async (_, payload) => (await service.registerForSubject(payload))?.result !== false,
  async updateSubjectChapters({ commit, state }, { subjectId }) {
    const asked = ++lastAsked
    const chapters = await service.getSubjectChapters(subjectId)
    // Another subject may have been opened during the request; its chapters must not be replaced
    // by these.
    if (String(state.subjectInfo.id) !== subjectId || asked < lastAnswered) return
    lastAnswered = asked
    commit('SET_SUBJECT_CHAPTERS', withSections(chapters))
  },
  getSubjectList: (_, { params }) => service.getSubjects(params),
  getSubjectHotList: () => service.getHotSubjects(),
  getSubjectRankMore: (_, payload) => service.getSubjectRank(payload),
  getTopic: (_, topicTypeId) => service.getTopics(topicTypeId),
}
