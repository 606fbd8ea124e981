/** What a section is. Two kinds more come from older servers: `recording` and `kj`. */
export const SectionType = {
  document: 1,
  image: 2,
  url: 3,
  scorm: 4,
  audio: 5,
  video: 6,
  epub: 7,
  task: 8,
  exam: 9,
  other: 10,
  faceToFace: 11,
  survey: 12,
  assessment: 13,
  live: 14,
  onlineVideo: 16,
  recording: 20,
  kj: 21,
} as const
export type SectionTypeCode = (typeof SectionType)[keyof typeof SectionType]

/** 0 not started, 1 studying, 2 and 4 finished; exams and tasks also know 3, 5 and 6. */
export type FinishStatus = 0 | 1 | 2 | 3 | 4 | 5 | 6

export interface Exercise {
  id: string
  timeStart: number
  skipStatus?: 0 | 1
  [field: string]: unknown
}
export interface Segment {
  id: string
  name: string
  timeStart: number
  [field: string]: unknown
}

export interface Section {
  /** Key of study logs. */
  id: string
  /** In previews: the section that this one was made from. */
  initSectionId?: string
  /** What is studied; the catalog's selection key. */
  resourceId: string
  courseId: string
  chapterId: string
  name: string
  sectionType: number
  required?: 0 | 1
  finishStatus?: FinishStatus
  /** Last position, in seconds. */
  lessonLocation?: number | string
  changeDurationTime?: number
  attachmentId?: string
  /** The document that goes with an audio section. */
  subFileId?: string
  subfileName?: string
  aloneSpeed?: number | string
  isCloud?: number | string
  fileType?: string
  url?: string
  totalTime?: number
  studyTotalTime?: number
  /** Percentage watched. */
  completedRate?: number
  /** The section's own required value; -1: the course's. */
  completedRule?: number
  /** JSON text of the watched [start, end] pairs, in seconds. */
  completedLocation?: string
  courseChapterSectionDetail?: { speedSwitch?: 0 | 1 | 2 } | null
  /** Best result of an exam, in hundredths. */
  topScore?: number
  showAnswerRule?: number
  examTimes?: number
  exerciseCount?: number
  segmentCount?: number
  exercise?: Exercise[]
  segment?: Segment[]
  lockIcon?: boolean
  isTrialWatch?: boolean | 0 | 1
  guideStudyFlag?: 0 | 1
  showFront?: 0 | 1
  showFrontBarrage?: 0 | 1
  questionStatus?: number
  showFrontQuestion?: 0 | 1
  /** 3: converted. */
  convertRecordStatus?: number
  convertRecordId?: string
  /** Comma list of file ids. */
  convertFileId?: string
  /** What is listened to, its text, and the second at which the learner left off. */
  mp3Url?: string
  jsonUrl?: string
  broastLocation?: number
}

export interface Chapter {
  id: string
  name: string
  /** 1: the sections must be studied in order. */
  learnSequence?: 0 | 1
  courseChapterSections: Section[]
}

export interface CourseAttachment {
  attachmentId: string
  attachmentType: number
  name: string
  isCloud?: number
  courseId: string
}

export interface Course {
  id: string
  name: string
  cover?: string
  coverPath?: string
  description?: string
  /** Average rating from 0 to 100. */
  avgScore?: number
  /** The member's own rating. */
  courseScore?: number
  /** 10: supplied by an outside resource platform. */
  source?: number
  addType?: number
  /** 1: the chapters must be studied in order, where `addType` is 2. */
  learnSequence?: 0 | 1
  /** 1: not published to the app. */
  publishClient?: number
  /** How the member stands; it may say so before they have registered. */
  studyProgress?: { id?: string; finishStatus?: FinishStatus } | null
  courseChapters?: Chapter[]
  courseAttachments?: CourseAttachment[]
  /** Only topics of group 1 have a page. */
  courseTopics?: { id: string; name: string; group?: 0 | 1 }[]
  visits?: number
  lecturer?: string
  organization?: { id: string; name: string }
  courseHour?: number
  credit?: number
  /** 1: part of the paid content, 0: not; otherwise only its price tells. */
  payFlag?: 0 | 1
  /** 1: the learner's face is checked. */
  faceFlag?: 0 | 1
  [field: string]: unknown
}

/** What the member must do before paid content opens; 1: nothing. */
export type TipStatus = 1 | 2 | 3 | 4 | 5 | 6

export interface PriceInfo {
  tipStatus: TipStatus
  /** In hundredths of the unit, like `discountCoin`. */
  coin?: number
  discountCoin?: number
  goodsType?: 0 | 1 | 2 | 3 | 4
  cardName?: string
}

export interface CourseRule {
  processRule: {
    /** 1: progress counts the watched intervals. */
    ruleSwitch?: number
    sectionRuleSwitch?: number
    /** Percentage of a medium, and seconds of everything else, that complete a section. */
    videoCompletionRule?: number
    courseCompletionRule?: number
  }
}

export interface SectionProgress {
  resourceId: string
  finishStatus?: FinishStatus
  lessonLocation?: number | string
  broastLocation?: number
  studyTotalTime?: number
  timeLimit?: number
  completedRate?: number
  completedLocation?: string
}

export interface MediaCommit {
  encrypt: true
  logId: string
  studyTime: number
  lessonLocation: number
  resourceTotalTime: number
  accessWay: 1 | 2 | 3
  completedLocation?: string
  useNewRule?: boolean
  flush?: boolean
  /** When an offline record was begun. */
  createTime?: number
}

export interface DocumentCommit {
  encrypt: true
  logId: string
  accessWay: 1 | 2 | 3
  isCloud?: number | string
  flush?: boolean
  studyTime?: number
  useNewRule?: boolean
  createTime?: number
}

/** `studyTempLogId`: the log to go on with. `courseTimeOverflowType`: more was studied than counts. */
export interface CommitAnswer {
  studyTempLogId?: string
  courseTimeOverflowType?: number
  courseId?: string
  resourceId?: string
}

export interface FileInfo {
  id?: string
  path: string
  configId: string
  extention: string
  size: number
  contentType: string
  /** Id of the PDF made of an office document. */
  translateId?: string
  translateFlag?: 0 | 1
  filename: string
  source?: number
  isCloud?: number
  cloudConfigId?: number
}

/** `def` 0: standard, 2: high, 4: sound only, 11: original. */
export interface VideoRendition {
  id: string
  def: number
  name?: string
  path: string
  size: number
  m3u8Path?: string
}
export interface ScormItem {
  parentId: string
  id: string
  title: string
  href: string
  attachmentId: string
  scormtype: string
}
export interface ScormList {
  items: ScormNode[]
  courseId: string
  sectionId: string
  path: string
  configId: string
  cloudConfigId?: number
  source?: number
  isCloud?: number | string
}
export interface ScormNode {
  parentId: string
  id: string
  title: string
  url: string
  scormId: string
  page: string
  children?: ScormNode[]
}

/** A second of a video at which the learner's face is checked. */
export interface GatherPoint {
  gatherHour: number
  preGatherHour?: number
  compensateGatherHours?: number[]
  /** 0: due. */
  status: 0 | 1 | boolean
  auditStatus?: number | boolean
  /** Kept by the client: study was reported ahead of the check. */
  hasCommitProgress?: boolean
}

/** What a photo is compared for. `gatherTime`: now; `compensateGatherHours`: joined with commas. */
export interface GatherParams extends Omit<GatherPoint, 'compensateGatherHours'> {
  courseId: string
  sectionId: string
  gatherTime: number
  compensateGatherHours?: string
}
/** `supportRound`: a person may look at the failed comparison. */
export interface FaceComparison {
  success?: boolean
  result?: boolean
  supportRound?: boolean
  errorCode?: number
}

export interface SubjectSuperviseConfig {
  subjectId: string
  deviceType: number
  videoOnHook: 0 | 1 | 2
  videoStartFace: 0 | 1
  videoPlayRecord: 0 | 1
  triggerType: 0 | 1 | 2
  triggerValue: number
  studyHourLimit?: number
  recordVideoTime?: number
  sectionProgressId?: string
  courseId?: string
  chapterId?: string
  sectionId?: string
  logId?: string
}

export interface SuperviseAnswer<Data = unknown> {
  returnCode: string
  returnMsg?: string
  data: Data
}
/** Positions of a video at which checks are due, and the checks passed so far. */
export interface SuperviseInfo {
  config: number[]
  codeTimes: number
  faceTimes: number
  hasFaceRecord?: boolean
  videoStartPoint?: number
}
/** The supervised section that a check belongs to. */
export type SupervisePlace = Partial<
  Pick<
    SubjectSuperviseConfig,
    'subjectId' | 'courseId' | 'chapterId' | 'sectionId' | 'logId' | 'sectionProgressId' | 'deviceType'
  >
>
/** The checks name their data otherwise than the rest of the service. */
export interface SuperviseCheck<Data = unknown> {
  returnCode: string
  returnMsg?: string
  returnData?: Data
}
/** `image`: the code as a picture, for people. */
export interface SuperviseChallenge {
  bizCode: string
  image?: string
}

/** Kinds of what a learning package holds. Those of other clients may hold exams, too. */
export const ContentType = { course: 1, subject: 2, exam: 3, work: 4 } as const
