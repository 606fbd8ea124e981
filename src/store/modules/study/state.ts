import type {
  Chapter,
  Course,
  CourseAttachment,
  ScormList,
  Section,
  SubjectSuperviseConfig,
} from '@/apis/course-study/types'
import type { Subject } from '@/apis/course-study/subjects'

type Row = Record<string, any>
export interface Named {
  id: string
  name: string
  [field: string]: unknown
}

export interface PlayerConfig {
  autoCut?: { open?: number | string; time?: number | string }
  autoPlay?: { open?: number | string }
  definition?: { select?: string }
  [field: string]: unknown
}

const noCourse = (): Partial<Course> => ({})

/** Lists and filters of the course pages, and what several pages ask of the open course. */
const lists = () => ({
  courseList: [] as Row[],
  courseListMore: false,
  orderBy: 0 as number | string,
  categoryId: '',
  category: [] as Named[],
  categoryChildren: [] as Named[],
  categoryLast: [] as Named[],
  hierarchy: 0,
  topicTypes: [] as Named[],
  topicList: [] as Named[],
  recommendQuestionList: [] as { id?: string; content: string }[],
  /** The member has registered study of the open course. */
  isRegisterCourse: false,
  /** A native player is loading. */
  isLocalVideoPlayerLoading: false,
})

export const emptyStudy = () => ({
  course: lists(),
  courseInfo: noCourse(),
  courseChapters: [] as Chapter[],
  courseAttachments: [] as CourseAttachment[],
  courseTopics: [] as Named[],

  activeChapter: '',
  /** `resourceId` of the selected section. */
  activeSection: '',
  activeSectionData: {} as Partial<Section>,
  /** Id of the section whose study log is open. */
  currentSection: '',
  /** Open study logs by section id. */
  logIds: {} as Record<string, string>,
  /** The section that opens next, whichever is picked. */
  coursePosId: '',
  /** This visit of the course, and the way that led to it. */
  courseUuid: '',
  entrance: '' as string | number,
  /** When the offline record began that the next commit carries, in ms. */
  localCreateTime: 0,
  /** Watched seconds of the open medium: 1 at the index of each. */
  canvasArray: [] as (1 | undefined)[],
  trialWatchInfo: { businessId: '', isCanPreview: false },

  /** The vendor's web player plays, with playlists. */
  alivideoflag: false,
  playerOptions: {} as Row,
  /** A section is open in a native page of the shell. */
  useNativeOpenFlag: false,
  videoPIPState: false,
  videoAndAudioSwitch: 'video' as 'video' | 'audio',
  videoChangeAudio: false,
  videoType: true,
  mp3Type: true,
  videoDisplay: true,
  curMp3Url: '',
  audioObject: {} as Row,
  cacheCourseVideoType: {} as { sectionType?: number; alivideoflag?: boolean },
  scormList: { items: [], courseId: '', sectionId: '', path: '', configId: '' } as ScormList,
  currentResourceId: '',
  clickAttachmentFlag: false,
  isFaceCheck: false,
  faceCheckIsPass: false,

  playerConfig: {} as PlayerConfig,
  resourceStudyConfig: {} as { courseShowRule?: number | string; [field: string]: unknown },
  landscapePlayConfig: {} as Row,
  /** Switches the download button, among others. */
  appFunctionConfig: {} as Row,
  subjectSuperviseConfig: {} as Partial<SubjectSuperviseConfig>,

  subjectInfo: {} as Partial<Subject>,
  /** Id of the subject for which the member's registration is confirmed. */
  registeredSubject: '',
  subjectList: [] as Row[],
  subjectListMore: false,
  hotSubjectList: [] as Row[],
  subjectTopics: [] as Named[],
  subjectCategory: [] as Named[],
  subjectRelated: [] as Row[],
  subjectRankList: [] as Row[],
  subjectContentItems: {} as Row,
  topicTypes: [] as Named[],
  topicList: [] as Named[],
  topicTypeId: '',
  companyId: '',
  collectId: '',
  /** Progress texts and scores of tasks by their ids. */
  jobStatus: {} as Row,
  score: {} as Row,

  learningPackage: {} as Row,
  learningPackageMembers: [] as Row[],
  learningPackagePushObjects: [] as Row[],
})

export type StudyState = ReturnType<typeof emptyStudy>
