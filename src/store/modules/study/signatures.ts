/*
 * Describes payload and result of each study action, apart from the code. The module's index takes
 * its lists of names and the store's common types from here, and the implementations are checked
 * against the same interfaces, so a changed signature shows up in all of them. Some actions give
 * their result to the caller, while those that resolve to nothing may leave it in the state.
 */
import type { getTopics, RankedLearner, SectionOfCourse, Subject, SubjectQuery } from '@/apis/course-study'
import type {
  CommitAnswer,
  Course,
  CourseRule,
  DocumentCommit,
  Exercise,
  FileInfo,
  MediaCommit,
  PriceInfo,
  ScormItem,
  SectionProgress,
  Segment,
  SubjectSuperviseConfig,
  VideoRendition,
} from '@/apis/course-study/types'
import type { Answer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import type { RuleConfigMap } from '../sys'

type Row = Record<string, any>

export interface CourseActions {
  /** Opens the course page, or says why it can't be opened. */
  validateCourseInfo: (payload: {
    courseId: string
    /**
     * Accepted from callers, but `openCourse` doesn't read it.
     */
    vm?: unknown
    entrance?: number | string
    homeConfigId?: string
    subjectId?: string
  }) => Promise<void>
  /** Loads the open course. Of several at once, the one asked for last stays in the store. */
  getCourseInfo: (payload: {
    /**
     * Everything besides this id is sent along as the query.
     */
    courseId: string
    type?: number | string
    isRequired?: number | string
    sourceId?: string
    /**
     * If set, the store holds the course with `payFlag` 0, while the returned course keeps its
     * own.
     */
    resourcesPlat?: boolean
    isPerview?: boolean
  }) => Promise<Course>
  /** What the member must pay; a course outside the paid content costs nothing. Rejects when it can't be told. */
  getPriceInfo: (courseId: string) => Promise<PriceInfo>
  /**
   * This and the old rule end up in the same field of the state, so the one answered last stays.
   */
  getCourseRule: () => Promise<CourseRule>
  getOldCourseRule: () => Promise<CourseRule>
  /**
   * The loaders are called without a payload, so `chooseVideo` falls back to the organisation of
   * the root.
   */
  promptlyConfig: (loaders: ('preventConfig' | 'chooseVideo' | 'getCourseRule' | 'getOldCourseRule')[]) => Promise<void>
  /**
   * Resolves even if the rules can't be loaded.
   */
  preventConfig: () => Promise<void>
  chooseVideo: (payload?: { id: string }) => Promise<void>
  /**
   * The settings are both returned and put into the state. If the rule has no value, they are an
   * empty object.
   */
  getDownloadBtnConfig: (payload: { key: string; organizationId: string }) => Promise<Row>
  getRuleForSocket: (payload: { keys: string; organizationId?: string }) => Promise<RuleConfigMap>
  /**
   * Marks the course as registered only after the server has accepted; a failure rejects and
   * leaves the mark as it was.
   */
  registerStudy: (payload: {
    courseId: string
    type?: number | string
    isRequired?: number | string
    sourceId?: string
    homeConfigId?: string
  }) => Promise<void>
  /** Opens a study log for a section; gives its id. */
  startProgress: (sectionId: string) => Promise<string>
  /**
   * The time at which an offline record was begun is added from the state, for media as well.
   */
  commitDocProgress: (payload: DocumentCommit) => Promise<CommitAnswer>
  commitVideoProgress: (payload: MediaCommit) => Promise<CommitAnswer>
  /**
   * Changes the sections in the store only and sends nothing; `isSupervise` isn't read.
   */
  changeProgress: (payload: { progress: SectionProgress[]; isSupervise?: boolean }) => Promise<void>
  updateClientProgress: (payload: {
    resourceId: string
    resourceType: number
    type: number
  }) => Promise<{ finishStatus?: number }>
  /**
   * Does nothing without an open course. It also renews the chapters of a held subject that
   * contains this course.
   */
  updateCourseProgress: (fromExam?: boolean) => Promise<void>
  courseHasFinished: (payload: {
    resourceId: string
    sectionType: string
    courseId: string
  }) => Promise<{ success: boolean }>
  checkCourseJump: (payload: {
    resourceId: string
    courseId: string
    knowledgePaymentEnable?: unknown
  }) => Promise<{ resourceId: string }>
  getExerciseList: (payload: SectionOfCourse) => Promise<Exercise[]>
  /**
   * Like the exercises, these are returned only and not kept in the state.
   */
  getSegmentList: (payload: SectionOfCourse) => Promise<Segment[]>
  getCourseWare: (resourceId: string) => Promise<{ viewUrl: string }>
  getCourseScorm: (
    payload: SectionOfCourse & { scormId: string; clientType: number },
  ) => Promise<Answer<{ id: string }>>
  getFileInfo: (id: string) => Promise<Answer<FileInfo>>
  getFileInfoWithCloud: (payload: { params: { isCloud?: number | string }; id: string }) => Promise<Answer<FileInfo>>
  getMp4FileInfoWithCloud: (payload: {
    params: { isCloud?: number | string; businessId: string; clientType?: number }
    id: string
  }) => Promise<Answer<VideoRendition[]>>
  getVideoUrlNew: (payload: {
    isCloud?: number | string
    businessId: string
    attachmentId: string
    appFlag: 1
  }) => Promise<Answer<VideoRendition[]>>
  getFileArr: (resourceIds: string) => Promise<FileInfo[]>
  getScormTree: (attachmentId: string) => Promise<Answer<ScormItem[]>>
  /**
   * `useCloudFile` chooses which of two services makes the token.
   */
  createM3u8TokenForMedia: (payload: { params: { attachmentId: string }; useCloudFile?: boolean }) => Promise<string>
  validatePassword: (payload: { accessSecret: string; encrypt: true }) => Promise<{ status: number }>
  offlineCount: (courseId: string) => Promise<void>
  /**
   * The questions are found in `course.recommendQuestionList` of the state afterwards.
   */
  getRecommendList: (payload: { id: string; isRefresh?: boolean }) => Promise<void>
  getCourseRelated: (payload: { topicIds: string; courseId: string; pageSize: number; page: number }) => Promise<Page>
  /**
   * Leaves the favourite's id in `collectId`, or an empty text if there is none.
   */
  getStudyCollect: (businessId: string) => Promise<void>
  collect: (payload: {
    businessId: string
    businessType: string
    collectName: string
    [field: string]: unknown
  }) => Promise<void>
  /**
   * Takes the favourite's own id, as `getStudyCollect` or `collect` left it in the state, not the
   * `businessId`.
   */
  cancelCollect: (collectId: string) => Promise<void>
  /** Reports what was studied without a network, one section after the other. */
  uploadOfflineInfo: (vm?: unknown) => Promise<void>
}

export interface SubjectActions {
  /** Rejects with `returnCode` "1" (real name not confirmed), "2" (study time used up) or another with its `returnMsg`. */
  getSuperviseSubjectConfig: (payload: { subjectId: string; deviceType: number }) => Promise<SubjectSuperviseConfig>
  getSubjectType: (subjectId: string) => Promise<{ subjectType?: number; publishClient?: number }>
  /** Loads the open subject. Of several at once, the one asked for last stays in the store. */
  getSubjectInfoDetail: (payload: { subjectId: string } & SubjectQuery) => Promise<Answer<Subject> | 'failed'>
  registerSubject: (payload: { subjectId: string }) => Promise<unknown>
  newRegisterSubject: (payload: {
    subjectId: string
    type?: unknown
    isRequired?: unknown
    sourceId?: string
  }) => Promise<boolean>
  /**
   * Course progress calls this with the subject from the state and goes on if it rejects; the
   * subject then shows its former state.
   */
  updateSubjectChapters: (payload: { subjectInfo: Partial<Subject>; subjectId: string }) => Promise<void>
  getSubjectList: (payload: { params: object }) => Promise<Page>
  getSubjectHotList: () => Promise<Row[]>
  getSubjectRankMore: (payload: PageRequest & { businessId: string }) => Promise<Answer<Page<RankedLearner>>>
  getTopic: (topicTypeId: string) => ReturnType<typeof getTopics>
}

/**
 * Joins both groups for the store's common action types, while each group keeps its own list of
 * names and its own import.
 */
export interface StudyActions extends CourseActions, SubjectActions {}
