import type { Module } from 'vuex'
import { studyMutations, type StudyMutations } from './mutations'
import type { CourseActions, StudyActions, SubjectActions } from './signatures'
import { emptyStudy, type StudyState } from './state'

export type { StudyState }

declare module '@/commons/storeTypes' {
  interface Mutations extends StudyMutations {}
  interface Actions extends StudyActions {}
}

/** Every name once: the store must know them before the actions themselves are loaded. */
const ofCourses: Record<keyof CourseActions, 1> = {
  validateCourseInfo: 1, getCourseInfo: 1, getPriceInfo: 1, getCourseRule: 1, getOldCourseRule: 1, promptlyConfig: 1, preventConfig: 1, chooseVideo: 1,
  getDownloadBtnConfig: 1, getRuleForSocket: 1, registerStudy: 1, startProgress: 1, commitDocProgress: 1, commitVideoProgress: 1, changeProgress: 1,
  updateClientProgress: 1, updateCourseProgress: 1, courseHasFinished: 1, checkCourseJump: 1, getExerciseList: 1, getSegmentList: 1, getCourseWare: 1,
  getCourseScorm: 1, getFileInfo: 1, getFileInfoWithCloud: 1, getMp4FileInfoWithCloud: 1, getVideoUrlNew: 1, getFileArr: 1, getScormTree: 1,
  createM3u8TokenForMedia: 1, validatePassword: 1, offlineCount: 1, getRecommendList: 1, getCourseRelated: 1, getStudyCollect: 1, collect: 1,
  cancelCollect: 1, uploadOfflineInfo: 1,
}
const ofSubjects: Record<keyof SubjectActions, 1> = {
  getSuperviseSubjectConfig: 1, getSubjectType: 1, getSubjectInfoDetail: 1, registerSubject: 1, newRegisterSubject: 1, updateSubjectChapters: 1,
  getSubjectList: 1, getSubjectHotList: 1, getSubjectRankMore: 1, getTopic: 1,
}

type Loaded = Record<string, (...args: any[]) => unknown>

/** Once loaded, an action begins at once: the last commit of a page that closes has no time to wait. */
function later(names: object, load: () => Promise<unknown>) {
  let loaded: Loaded | undefined
  return Object.fromEntries(Object.keys(names).map(name => [name, (context: unknown, payload: unknown) =>
    loaded ? loaded[name](context, payload) : load().then(actions => (loaded = actions as Loaded)[name](context, payload))]))
}

/** The open course and subject. Its actions come with the first use: the home needs none of them. */
export const study: Module<StudyState, unknown> = {
  state: emptyStudy,
  mutations: studyMutations,
  actions: {
    ...later(ofCourses, async () => (await import('./courseActions')).courseActions),
    ...later(ofSubjects, async () => (await import('./subjectActions')).subjectActions),
  },
}
