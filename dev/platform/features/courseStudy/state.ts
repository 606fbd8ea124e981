import type { NoteAudit, StoredNote } from './notes'
import type {
  Chapter,
  Course,
  FinishStatus,
  GatherPoint,
  Section,
  SubjectSuperviseConfig,
  SuperviseInfo,
} from '../../../../src/apis/course-study/types'

export interface Progress {
  finishStatus: FinishStatus
  lessonLocation: number
  /** Second at which listening to a document ended. */
  broastLocation?: number
  studyTotalTime: number
  /** Watched [start, end] pairs, joined. */
  intervals: [number, number][]
  /** Study that was counted, by when it began. */
  counted: { from: number; seconds: number }[]
}

export interface StudyLogRecord {
  id: string
  memberId: string
  courseId: string
  sectionId: string
  openedAt: number
  lastAt: number
  /** Login of the client that opened it. */
  token: string
  state: 'open' | 'closed' | 'overtaken'
}

export interface StoredCourse extends Course {
  courseChapters: Chapter[]
}

export interface CourseStudyState {
  /** Made when first asked for. */
  courses: Map<string, StoredCourse>
  files: Map<string, string>
  /** Registrations as "member/course". */
  registrations: Map<string, { id: string; at: number }>
  /** Progress as "member/section". */
  progress: Map<string, Progress>
  logs: Map<string, StudyLogRecord>
  /** Paid as "member/course". */
  paid: Set<string>
  /** The member's own rating, as "member/course". */
  scores: Map<string, number>
  /** The course that each client looked at last. */
  opened: Map<string, string>
  recomputed: Map<string, number>
  /** Checks of faces as "member/section", and who is known by their real name. */
  faces: Map<string, GatherPoint[]>
  realNames: Set<string>
  /** What the next commits answer besides their own result. */
  overflow: number[]
  renewals: number
  /** Answers that get lost on their way. */
  lostAnswers: number
  /** Sections that take no more progress. */
  refused: Set<string>
  /** Courses of each subject, in its order. */
  subjects: Map<string, string[]>
  /** Settings of supervised subjects, and the checks passed by member and section. */
  supervised: Map<string, Omit<SubjectSuperviseConfig, 'subjectId' | 'deviceType'>>
  supervision: Map<string, SuperviseInfo>
  /** Supervised study as "member-section": the seconds counted, and whether it was ended. */
  supervisedTimes: Map<string, { seconds: number; isEnded: boolean }>
  /** Notes by the `resourceId` of their section. */
  notes: Map<string, StoredNote[]>
  noteAudits: NoteAudit[]
  /** Codes that supervised learners were shown, by the id of the question. */
  codes: Map<string, string>
}

declare module '../../platform' {
  interface PlatformState {
    courseStudy: CourseStudyState
  }
}

export const emptyState = (): CourseStudyState => ({
  courses: new Map(),
  files: new Map(),
  registrations: new Map(),
  progress: new Map(),
  logs: new Map(),
  paid: new Set(),
  scores: new Map(),
  opened: new Map(),
  recomputed: new Map(),
  faces: new Map(),
  realNames: new Set(),
  overflow: [],
  renewals: 0,
  lostAnswers: 0,
  refused: new Set(),
  subjects: new Map(),
  supervised: new Map(),
  supervision: new Map(),
  supervisedTimes: new Map(),
  codes: new Map(),
  notes: new Map(),
  noteAudits: [],
})

export type { Section }
