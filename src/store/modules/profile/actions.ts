/*
 * Implements the profile's actions, which the neighbouring index imports on demand. Apart from
 * two, they hand their payload, if any, to an API function, unwrapping it where a plain value is
 * wanted, and return the answer. The member's record and the points allowance are committed
 * instead, and both are guarded against answers out of order, each by its own rule.
 */
import * as teacher from '@/apis/center/teacher'
import * as records from '@/apis/learnRecords'
import * as points from '@/apis/points'
import * as service from '@/apis/profile'
import type { Implemented } from '@/store/later'
import type { ProfileActions, ProfileState } from '.'

/** Numbers of the record's loads: an older answer never replaces a newer one. */
let asked = 0
/**
 * Highest number among the loads whose record was committed.
 */
let arrived = 0
/** The allowance belongs to the kind that was asked for last. */
let allowanceAsked = 0

export const profileActions: Implemented<ProfileActions, ProfileState> = {
  async getMySelfMessage({ commit, rootState }) {
    const { authorization } = rootState.login
    const request = ++asked
    const record = await service.fetchMySelf()
    // An older answer is still welcome as long as no newer one has come: load 1 may be stored and
    // then replaced by load 2, but after load 2 it is dropped. A changed authorization means that
    // the login is no longer the one that asked, and its state must not get this record.
    if (request < arrived || rootState.login.authorization !== authorization) return
    arrived = request
    commit('SET_MYSELF_MESSAGE', record)
  },
  getSubordinateList: (_, query) => service.fetchSubordinates(query),
  getApprovalMembers: (_, { ids }) => service.fetchApprovalMembers(ids),
  getImgId: (_, { type }) => service.fetchAdvertisementConfig(type),
  getImgPath: (_, { advertisementConfigId }) => service.fetchAdvertisementPictures(advertisementConfigId),

  getProfileSignList: (_, query) => teacher.fetchTrainSigns(query),
  getProfileSignCount: (_, query) => teacher.fetchTrainSignCounts(query),
  addProfileSign: (_, sign) => teacher.addSign(sign),
  editProfileSign: (_, sign) => teacher.editSign(sign),
  delProfileSign: (_, sign) => teacher.deleteSign(sign),
  signUpdate: (_, sign) => teacher.renewSignStamp(sign),
  getProfileStudentList: (_, query) => teacher.fetchTrainees(query),
  getPosition: (_, query) => teacher.fetchPositions(query),
  getProfileReportList: (_, query) => teacher.fetchArrivals(query),
  getProfileReportInfo: (_, query) => teacher.fetchArrived(query),
  createVote: (_, vote) => teacher.createVote(vote),
  updateVote: (_, change) => teacher.updateVote(change),
  getVoteDetail: (_, vote) => teacher.getVoteDetail(vote),
  getsummaryDetail: (_, query) => teacher.getsummaryDetail(query),

  profileGetLearnTimeAll: (_, period) => records.fetchLearnTime(period),
  getLearnCourseAjaxTimeSelect: (_, query) => records.fetchLearnRecords(query),
  getExamTime: (_, period) => records.fetchExamTime(period),
  getStudyExamTimeDetail: (_, query) => records.fetchExamRecords(query),

  getIntegralGrade: () => points.fetchAspects(),
  getRatingRule: () => points.fetchLevels(),
  exchangeRule: (_, kind) => points.fetchExchangeRules(kind),
  async exchangeAvailable({ commit }, kind) {
    const request = ++allowanceAsked
    // Clears the former kind's number at once; it stays undefined if the request fails.
    commit('SET_AVAILABLE', undefined)
    const { available = 0 } = await points.fetchAllowance(kind)
    // Stricter than for the record, since the kinds differ: asking for one kind (1) and then
    // another (2) drops answer 1 even if it comes first. A missing allowance counts as 0.
    if (request === allowanceAsked) commit('SET_AVAILABLE', Number(available))
  },
  toChange: (_, exchange) => points.exchangePoints(exchange),
  getIntegralExchangeList: (_, query) => points.fetchPointRecords(query),
}
