/*
 * Assembles the study module from its state, its mutations and two groups of actions. State and
 * mutations are there from the start, while course and subject actions are fetched by dynamic
 * imports through `later`. The names of the actions are therefore listed here, apart from their
 * code.
 */
import type { Module } from 'vuex'
import { later, type ActionNames } from '@/store/later'
import { studyMutations, type StudyMutations } from './mutations'
import type { CourseActions, StudyActions, SubjectActions } from './signatures'
import { emptyStudy, type StudyState } from './state'

export type { StudyState }

/**
 * Adds the payload types of this module to the store's common types, so that commits and
 * dispatches elsewhere are checked against them.
 */
declare module '@/commons/storeTypes' {
  interface Mutations extends StudyMutations {}
  interface Actions extends StudyActions {}
}

/**
 * A new course action needs its signature in `CourseActions`, its code in `courseActions` and its
 * name here: the names must be known before the code is loaded.
 */
const ofCourses: ActionNames<CourseActions> = {
  validateCourseInfo: 'opens',
  getCourseInfo: 1,
  getPriceInfo: 1,
  getCourseRule: 1,
  getOldCourseRule: 1,
  promptlyConfig: 1,
  preventConfig: 1,
  chooseVideo: 1,
  getDownloadBtnConfig: 1,
  getRuleForSocket: 1,
  registerStudy: 1,
  startProgress: 1,
  commitDocProgress: 1,
  commitVideoProgress: 1,
  changeProgress: 1,
  updateClientProgress: 1,
  updateCourseProgress: 1,
  courseHasFinished: 1,
  checkCourseJump: 1,
  getExerciseList: 1,
  getSegmentList: 1,
  getCourseWare: 1,
  getCourseScorm: 1,
  getFileInfo: 1,
  getFileInfoWithCloud: 1,
  getMp4FileInfoWithCloud: 1,
  getVideoUrlNew: 1,
  getFileArr: 1,
  getScormTree: 1,
  createM3u8TokenForMedia: 1,
  validatePassword: 1,
  offlineCount: 1,
  getRecommendList: 1,
  getCourseRelated: 1,
  getStudyCollect: 1,
  collect: 1,
  cancelCollect: 1,
  uploadOfflineInfo: 1,
}
/**
 * Kept apart from the course actions because their code is a separate import.
 */
const ofSubjects: ActionNames<SubjectActions> = {
  getSuperviseSubjectConfig: 1,
  getSubjectType: 1,
  getSubjectInfoDetail: 1,
  registerSubject: 1,
  newRegisterSubject: 1,
  updateSubjectChapters: 1,
  getSubjectList: 1,
  getSubjectHotList: 1,
  getSubjectRankMore: 1,
  getTopic: 1,
}

/** The open course and subject. Its actions come with the first use: the home needs none of them. */
export const study: Module<StudyState, unknown> = {
  state: emptyStudy,
  mutations: studyMutations,
  actions: {
    ...later<CourseActions>(ofCourses, async () => (await import('./courseActions')).courseActions),
    ...later<SubjectActions>(ofSubjects, async () => (await import('./subjectActions')).subjectActions),
  },
}
