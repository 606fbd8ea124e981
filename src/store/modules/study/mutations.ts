/*
 * Builds the mutations of the study store, mostly from tables that map a mutation's name to the
 * field it replaces. One table aims at the state itself, the other at `state.course`; `settersOf`
 * turns both into functions. What needs more than a replacement, such as merging progress into
 * sections, is written out in `others`. The payload types are derived from the same tables, so a
 * new row brings its type along.
 */
import type { SubjectChapter } from '@/apis/course-study/subjects'
import type { Section } from '@/apis/course-study/types'
import type { StudyState } from './state'

/** Mutations that put their payload into one field. */
const setters = {
  SET_COURSE_INFO: 'courseInfo',
  SET_COURSE_CHAPTERS: 'courseChapters',
  SET_COURSE_ATTACHMENTS: 'courseAttachments',
  SET_COURSE_TOPICS: 'courseTopics',
  SET_ACTIVE_CHAPTER: 'activeChapter',
  SET_ACTIVE_SECTION: 'activeSection',
  SET_ACTIVE_SECTION_DATA: 'activeSectionData',
  SET_CUREENT_SECTION: 'currentSection',
  SET_COURSE_POS_ID: 'coursePosId',
  SET_COURSE_UUID: 'courseUuid',
  SET_COURSE_ENTRANCE: 'entrance',
  SET_LOCAL_CREATE_TIME: 'localCreateTime',
  SET_CANVAS_ARRAY: 'canvasArray',
  SET_TRIAL_WATCH_INFO: 'trialWatchInfo',
  ALI_VIDEO_FLAG: 'alivideoflag',
  SET_PLAYER_OPTIONS: 'playerOptions',
  SET_USENATIVEOPENFLAG: 'useNativeOpenFlag',
  SET_VIDEO_PIP_STATE: 'videoPIPState',
  SET_VIDEO_SWITCH_FLAG: 'videoAndAudioSwitch',
  VIDEO_CHANGE_AUDIO: 'videoChangeAudio',
  SET_VIDOE_TYPE: 'videoType',
  SET_MP3_TYPE: 'mp3Type',
  SET_VIDEO_DISPLAY: 'videoDisplay',
  SET_CUR_MP3_URL: 'curMp3Url',
  SET_AUDIO_OBJECT: 'audioObject',
  SET_CACHE_COURSE_VIDEOTYPE: 'cacheCourseVideoType',
  SET_SCORM_LIST: 'scormList',
  SET_CURRENT_RESOURCEID: 'currentResourceId',
  SET_CLICK_ARRACHMENTFLAG: 'clickAttachmentFlag',
  SET_IS_FACE_CHECK: 'isFaceCheck',
  SET_FACE_CHECK_IS_PASS: 'faceCheckIsPass',
  SET_PLAYER_CONFIG: 'playerConfig',
  SET_RESOURCE_STUDY_CONFIG: 'resourceStudyConfig',
  H5_LANDSCAPE_PLAY_CONFIG: 'landscapePlayConfig',
  SET_APP_FUNCTION_CONFIG: 'appFunctionConfig',
  SUBJECT_SUPERVISE_CONFIG: 'subjectSuperviseConfig',
  SET_SUBJECT_INFO: 'subjectInfo',
  SET_SUBJECT_REGISTERINFO: 'registeredSubject',
  SET_SUBJECT_LIST: 'subjectList',
  SET_SUBJECT_MORE: 'subjectListMore',
  SET_HOT_SUBJECT_LIST: 'hotSubjectList',
  SET_SUBJECT_TOPICS: 'subjectTopics',
  SET_SUBJECT_CATEGORY: 'subjectCategory',
  SET_SUBJECT_RELATED: 'subjectRelated',
  SET_SUBJECT_RANKLIST: 'subjectRankList',
  SET_SUBJECT_CONTENT_ITEMS: 'subjectContentItems',
  TOPIC_TYPE: 'topicTypes',
  TOPIC_LIST: 'topicList',
  SET_TOPICTYPE_ID: 'topicTypeId',
  SET_COMPANY_ID: 'companyId',
  SET_STUDY_COLLECT_ID: 'collectId',
  SET_JOBSTATUS: 'jobStatus',
  SET_SCORE: 'score',
  SET_LEARNING_PACKAGE: 'learningPackage',
  SET_LEARNING_PACKAGE_MEMBERS: 'learningPackageMembers',
  SET_LEARNING_PACKAGE_PUSH_OBJECTS: 'learningPackagePushObjects',
} as const satisfies Record<string, keyof StudyState>

/** Mutations that set a list of the course pages, and the field of each. */
const listSetters = {
  SET_COURSE_LIST: 'courseList',
  SET_COURSE_MORE: 'courseListMore',
  CHANGE_ORDER_BY: 'orderBy',
  CHANGE_CATEGORY_ID: 'categoryId',
  SET_COURSE_CATEGORY: 'category',
  SET_CATEGORY_CHILDREN: 'categoryChildren',
  SET_CATEGORY_LAST: 'categoryLast',
  SET_COURSE_HIERARCHY: 'hierarchy',
  SET_COURSE_TOPIC_TYPES: 'topicTypes',
  SET_TOPIC_LIST: 'topicList',
  SET_COURSE_REGISTERINFO: 'isRegisterCourse',
  SET_LOCAL_VIDEO_PLAYER_LOADING_STATE: 'isLocalVideoPlayerLoading',
} as const satisfies Record<string, keyof StudyState['course']>

/**
 * Each payload has the type of its field: SET_COURSE_INFO takes what `StudyState['courseInfo']`
 * holds.
 */
type Setters = { [Name in keyof typeof setters]: StudyState[(typeof setters)[Name]] }
type ListSetters = { [Name in keyof typeof listSetters]: StudyState['course'][(typeof listSetters)[Name]] }
type Row = Record<string, any>
/**
 * `next` changes the found item in place; what it returns is ignored.
 */
interface ItemChange {
  id: string
  next: (item: Row) => void
}

interface OtherMutations {
  /** `key`: section id; an empty log id forgets the log. */
  SET_STUDY_LOG_ID: { key: string; val: string }
  /** Fields of sections by their `resourceId`. */
  MERGE_SECTIONS: (Partial<Section> & { resourceId: string })[]
  /** The seconds from the first to the last have been watched. */
  MARK_LEARNED: [first: number, last: number]
  SET_SUBJECT_CHAPTERS: SubjectChapter[]
  SET_SUBJECT_CONTENT_ITEMS_CLEAR: void
  UPDATE_COURSE_LIST_ITEM: ItemChange
  UPDATE_SUBJECT_LIST_ITEM: ItemChange
  RESET_LEARNING_PACKAGE: void
}

export interface StudyMutations extends Setters, ListSetters, OtherMutations {}

/**
 * Ids are compared as text, so 7 finds "7". Only the first match is changed, and without a match
 * nothing happens.
 */
const changeItem = (list: Row[], { id, next }: ItemChange) => {
  const item = list.find(item => String(item.id) === String(id))
  if (item) next(item)
}

const others: { [Name in keyof OtherMutations]: (state: StudyState, payload: OtherMutations[Name]) => void } = {
  SET_STUDY_LOG_ID(state, { key, val }) {
    // Deleting the key, rather than storing an empty text, leaves entries only for sections that
    // have a log.
    if (val) state.logIds[key] = val
    else delete state.logIds[key]
  },
  MERGE_SECTIONS(state, changes) {
    // A new list, but of the very section objects in the state, so assigning to them changes the
    // state.
    const sections = state.courseChapters.flatMap(({ courseChapterSections }) => courseChapterSections)
    // Later changes win over earlier ones for the same resource; callers rely on this order.
    for (const change of changes) {
      // No break after a match: a resource that stands in several chapters is changed in each.
      // Fields that the change doesn't name stay as they are.
      for (const section of sections) if (section.resourceId === change.resourceId) Object.assign(section, change)
      // The active section may be an object of its own, outside the chapters, and would otherwise
      // show the former progress.
      if (state.activeSectionData.resourceId === change.resourceId) Object.assign(state.activeSectionData, change)
    }
  },
  MARK_LEARNED(state, [first, last]) {
    // Both ends count: [3, 5] marks 3, 4 and 5. If the first lies behind the last, nothing is
    // marked.
    for (let second = first; second <= last; second++) state.canvasArray[second] = 1
  },
  SET_SUBJECT_CHAPTERS(state, chapters) {
    // Replaces the chapters only; the rest of the subject stays.
    state.subjectInfo.subjectChapters = chapters
  },
  SET_SUBJECT_CONTENT_ITEMS_CLEAR(state) {
    state.subjectContentItems = {}
  },
  UPDATE_COURSE_LIST_ITEM(state, change) {
    changeItem(state.course.courseList, change)
  },
  UPDATE_SUBJECT_LIST_ITEM(state, change) {
    changeItem(state.subjectList, change)
  },
  RESET_LEARNING_PACKAGE(state) {
    // Puts back all three fields of the learning package in one commit.
    Object.assign(state, { learningPackage: {}, learningPackageMembers: [], learningPackagePushObjects: [] })
  },
}

/**
 * Makes one mutation for each row. The row SET_COURSE_MORE: 'courseListMore' with the target
 * `state.course` becomes a function that sets `state.course.courseListMore`.
 */
const settersOf = (names: Record<string, string>, target: (state: StudyState) => Record<string, any>) =>
  Object.fromEntries(
    Object.entries(names).map(([name, field]) => [
      name,
      (state: StudyState, value: unknown) => {
        // The target is looked up at each commit, so it is found even after `state.course` was
        // replaced.
        target(state)[field] = value
      },
    ]),
  )

/**
 * `Object.fromEntries` loses the single names for the type checker; payloads are checked through
 * `StudyMutations` instead. On equal names the later spread would win.
 */
export const studyMutations = {
  ...settersOf(setters, state => state),
  ...settersOf(listSetters, state => state.course),
  ...others,
}
