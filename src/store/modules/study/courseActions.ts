/*
 * Carries out the course actions of the study store: it loads a course with its rules and files,
 * logs and commits study, and keeps progress and favourites current. Answers either go back to the
 * caller or reach the state by commits, some do both. A course must be in the state before a log
 * is started or progress is renewed, as both read its id from there. The counters below are shared
 * by all calls and keep late answers from replacing newer ones.
 */
import type { ActionContext } from 'vuex'
import { courseAPI } from '@/api/study'
import * as service from '@/apis/course-study/course'
import * as guide from '@/apis/course-study/guide'
import * as files from '@/apis/course-study/sections'
import { getRulesConfig } from '@/apis/system'
import { keepWatermarks, watermarkKey } from '@/apis/watermarks'
import { localforageKeys } from '@/commons/localforageKeys'
import { http } from '@/commons/network/http'
import { payloadOf, tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { hereNow } from '@/commons/screen/stillHere'
import { tabStorage } from '@/commons/storage'
import { accessWay } from '@/commons/study/accessWay'
import { hearPlaces, unsentPlaces } from '@/commons/study/ledger'
import { withSections } from './chapters'
import { openCourse } from './openCourse'
import type { Implemented } from '@/store/later'
import type { CourseActions } from './signatures'
import type { StudyState } from './state'

type Context = ActionContext<StudyState, unknown>

const organizationId = () => rootVm.$store.state.sys.settingData.currentUser?.organization?.id

/**
 * Grows with each `getCourseInfo`. If course A takes 1 and course B takes 2 before A is answered,
 * A finds 1 against 2 and leaves the store alone.
 */
let lastOpening = 0
/** Requests for progress are answered in any order. */
let lastAsked = 0
/**
 * Highest number of a progress request whose answer was taken over.
 */
let lastAnswered = 0

async function loadRule({ commit }: Context, old: boolean) {
  const rule = await service.getRule(old)
  commit('SET_COURSE_RULE', rule)
  return rule
}

/** A subject that is held shows how its course stands, too. */
async function renewSubject({ dispatch, state: { subjectInfo } }: Context, courseId: string) {
  const holdsCourse = subjectInfo.subjectChapters?.some(({ courseChapterSections }) =>
    courseChapterSections?.some(({ resourceId }) => resourceId === courseId),
  )
  if (holdsCourse)
    await dispatch('updateSubjectChapters', { subjectInfo, subjectId: String(subjectInfo.id) }).catch(() => {
      /* It shows the former state. */
    })
}

/** When an offline record was begun: told with one commit only. */
function takeCreateTime({ commit, state }: Context) {
  // Zero stands for no offline record and becomes undefined.
  const createTime = state.localCreateTime || undefined
  if (createTime) commit('SET_LOCAL_CREATE_TIME', 0)
  return createTime
}

export const courseActions: Implemented<CourseActions, StudyState> = {
  validateCourseInfo: (_, payload) => openCourse(payload),
  async getCourseInfo({ commit }, { courseId, ...query }) {
    const opening = ++lastOpening
    const here = hereNow()
    const course = await service.getCourse(courseId, query)
    // Done before anything walks the chapters: `flatMap` over a missing list would yield undefined
    // in place of a section, and reading its `resourceId` would throw.
    if (course.courseChapters) course.courseChapters = withSections(course.courseChapters)
    // Who has gone back stands before another course again.
    if (opening !== lastOpening || !here()) return course
    // The lists have fields of their own in the state. A missing one becomes empty, so that the
    // former course's entries don't stay.
    const { courseChapters = [], courseAttachments = [], courseTopics = [], ...courseInfo } = course
    // What other organisations lend has no price.
    commit('SET_COURSE_INFO', query.resourcesPlat ? { ...courseInfo, payFlag: 0 } : courseInfo)
    // Must precede MERGE_SECTIONS, which changes the sections of the chapters held in the state.
    commit('SET_COURSE_CHAPTERS', courseChapters)
    hearPlaces(courseChapters.flatMap(({ courseChapterSections }) => courseChapterSections))
    // Places that are still unsent are laid over what the server has just told.
    commit('MERGE_SECTIONS', unsentPlaces())
    commit('SET_COURSE_ATTACHMENTS', courseAttachments)
    commit('SET_COURSE_TOPICS', courseTopics)
    // Who may have registered already does so once more.
    commit('SET_COURSE_REGISTERINFO', Boolean(course.studyProgress?.id || course.studyProgress?.finishStatus))
    // The caller gets the whole answer, with its lists and its own `payFlag`, also when the store
    // was left alone.
    return course
  },
  getPriceInfo: (_, courseId) => service.getPriceInfo(courseId),
  getCourseRule: context => loadRule(context, false),
  getOldCourseRule: context => loadRule(context, true),
  async promptlyConfig({ dispatch }, loaders) {
    // The loaders run side by side and get no payload. The first rejection rejects the whole,
    // while the others run on.
    await Promise.all(loaders.map(name => dispatch(name)))
  },
  /** What idle timers and watermarks read later. Without an answer the last known rules hold. */
  async preventConfig() {
    const antiBrush = localforageKeys.rule.ANTI_BRUSH_COURSE_MECHANISM
    try {
      const rules = await getRulesConfig({ keys: `${antiBrush},${watermarkKey}`, orgId: organizationId() })
      // A rule without a value is kept as an empty object, which replaces an older one; only a
      // failed request leaves the old text in place.
      tabStorage.set(antiBrush, rules[antiBrush]?.value || '{}')
      keepWatermarks(rules)
    } catch {
      /* Study goes on. */
    }
  },
  async chooseVideo({ commit }, payload) {
    // The organisation is taken from the payload, else from the root, else "1".
    const { aliVideo } = await service.getPlayerKind(payload?.id ?? rootVm.global.organization?.id ?? '1')
    commit('ALI_VIDEO_FLAG', Boolean(aliVideo))
  },
  async getDownloadBtnConfig({ commit }, { key, organizationId: orgId }) {
    const settings = tryJson<Record<string, any>>((await getRulesConfig({ keys: key, orgId }))[key]?.value, {})
    commit('SET_APP_FUNCTION_CONFIG', settings)
    return settings
  },
  getRuleForSocket: (_, { keys, organizationId: orgId }) => getRulesConfig({ keys, orgId }),
  async registerStudy({ commit }, payload) {
    await service.register(payload)
    commit('SET_COURSE_REGISTERINFO', true)
  },
  async startProgress({ commit, state }, sectionId) {
    const { id } = await service.startLog({
      sectionId,
      courseId: state.courseInfo.id,
      courseUuid: state.courseUuid,
      entrance: state.entrance,
      accessWay: accessWay(),
    })
    // Kept by section id, so that several sections can each have a log.
    commit('SET_STUDY_LOG_ID', { key: sectionId, val: id })
    commit('SET_CUREENT_SECTION', sectionId)
    return id
  },
  // The spread comes first: a `createTime` inside the payload gives way to the one from the state,
  // even if that is undefined.
  commitDocProgress: (context, payload) => service.commitDocument({ ...payload, createTime: takeCreateTime(context) }),
  commitVideoProgress: (context, payload) => service.commitMedia({ ...payload, createTime: takeCreateTime(context) }),
  async changeProgress({ commit }, { progress }) {
    commit('MERGE_SECTIONS', progress)
  },
  updateClientProgress: (_, payload) => service.recompute(payload),
  async updateCourseProgress(context, fromExam) {
    const { commit, state } = context
    const courseId = state.courseInfo.id
    // Without an open course there is nothing to ask for.
    if (!courseId) return
    const asked = ++lastAsked
    // Started before the progress is asked for, so both run at once. It handles the failure of its
    // dispatch itself, so it may be left unawaited by the early return below.
    const subject = renewSubject(context, courseId)
    const { finishStatus, sections } = await service.getProgress(courseId, fromExam)
    // Drops answers for a course that was left, and overtaken ones: if request 2 is answered
    // first, `lastAnswered` is 2 and answer 1 is ignored. If 1 comes first, it is shown until 2
    // arrives.
    if (state.courseInfo.id !== courseId || asked < lastAnswered) return
    lastAnswered = asked
    hearPlaces(sections)
    // Changes are applied in order, so unsent places come last and win over the server's for the
    // same resource.
    commit('MERGE_SECTIONS', [...sections, ...unsentPlaces()])
    // An answer without a status keeps the known one. The copies keep the other fields of the
    // course and of its progress.
    if (finishStatus !== undefined)
      commit('SET_COURSE_INFO', {
        ...state.courseInfo,
        studyProgress: { ...state.courseInfo.studyProgress, finishStatus },
      })
    await subject
  },
  courseHasFinished: (_, payload) => service.hasFinished(payload),
  checkCourseJump: (_, payload) => service.getNextCourse(payload),
  getExerciseList: (_, payload) => files.getExercises(payload),
  getSegmentList: (_, payload) => files.getSegments(payload),
  getCourseWare: (_, resourceId) => files.getCourseware(resourceId),
  getCourseScorm: (_, payload) => files.openScormRecord(payload),
  getFileInfo: (_, id) => files.getFile(id),
  getFileInfoWithCloud: (_, { params, id }) => files.getFile(id, params),
  getMp4FileInfoWithCloud: (_, { params, id }) => files.getRenditions(id, params),
  getVideoUrlNew: (_, payload) => files.getCloudRenditions(payload),
  getFileArr: (_, resourceIds) => files.getFileRecords(resourceIds),
  getScormTree: (_, attachmentId) => files.getScormItems(attachmentId),
  async createM3u8TokenForMedia(_, { params, useCloudFile }) {
    const { createM3u8Token, createCloudFileM3u8Token } = courseAPI()
    const { body } = await http.get(useCloudFile ? createCloudFileM3u8Token : createM3u8Token, { params })
    // Only guests need its text: for members it is enough that it was made.
    const token = payloadOf<string | { access_token?: string }>(body)
    // The answer may be the token's text or an object around it; an object without the token gives
    // an empty text.
    return typeof token === 'object' ? (token.access_token ?? '') : String(token ?? '')
  },
  validatePassword: (_, payload) => service.validatePassword(payload),
  offlineCount: (_, courseId) => service.countOffline(courseId),
  async getRecommendList({ state }, payload) {
    state.course.recommendQuestionList = await guide.getRecommended(payload)
  },
  getCourseRelated: (_, payload) => service.getRelated(payload),
  async getStudyCollect({ commit }, businessId) {
    const { body } = await http.get<{ id?: string } | null>(courseAPI().systemCollectUrl, { params: { businessId } })
    // An empty id means that the item isn't among the favourites.
    commit('SET_STUDY_COLLECT_ID', body?.id ?? '')
  },
  async collect({ commit }, payload) {
    const { body } = await http.post<{ id: string }>(courseAPI().systemCollectUrl, payload)
    commit('SET_STUDY_COLLECT_ID', body.id)
  },
  async cancelCollect({ commit }, collectId) {
    // The id is part of the path here, hence the encoding. The state is cleared only after the
    // server has agreed.
    await http.delete(`${courseAPI().systemCollectUrl}/${encodeURIComponent(collectId)}`)
    commit('SET_STUDY_COLLECT_ID', '')
  },
  async uploadOfflineInfo() {
    await (await import('@/commons/study/offlineCarry')).uploadOfflineStudy()
  },
}
