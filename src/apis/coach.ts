import { coachAPI } from '@/api/coach'
import { http } from '@/commons/network/http'
import { uncountedPage, type Page, type PageRequest } from '@/commons/paging'
import { companyMoment } from '@/commons/utils/companyTime'
import { readAi as read, readAiPage, writeAi as write } from './aiAnswers'

export interface CoachProject {
  id: string
  name: string
  coverPath?: string
  endTime?: number
  /** 1 open, 2 ended. */
  status?: number
  /** 2: the member hasn't begun it. */
  isMe?: number
  isFinish?: number
}

export interface ProjectInfo extends CoachProject {
  bankId?: string
  questionNumber?: number
  answerCount?: number
  answerRightCount?: number
  errorCount?: number
  /** Percent. */
  questionAccuracy?: number
  masteryDegree?: number
}

/** A point of a project: what it teaches, and how well the member knows it. */
export interface MasteryNode {
  id: string
  parentId?: string
  name: string
  /** Points of level type 2 share the guidance of the one above. */
  levelType?: number
  order?: number
  /** 3 good, 2 fair, 1 weak. */
  masteryDegree: number
  /** Percent. */
  accuracy?: number
  questionCount?: number
  answerCount?: number
  guidanceFlag?: number
  /** Where it stands in the file that it was taken from. */
  pageNo?: number
  textbookCopyId?: string
}

export interface CoachOption {
  id?: string
  /** What an answer holds. */
  name: string
  /** Rich text; of an essay the model answer. */
  value?: string
  /** 0: correct. */
  type?: number
}

/** An option's name, the names of several, or a text. */
export type CoachAnswer = string | string[]

export interface CoachQuestion {
  /** Id of the copy that was handed out. */
  id: string
  /** In the bank. */
  questionId: string
  /** 1 single choice, 2 multiple choice, 3 true or false, 5 essay. */
  type: number
  content?: string
  attrs: CoachOption[]
  answer?: CoachAnswer
  /** The AI's analysis that is stored with a wrong answer. */
  result?: string
  parsing?: string

  isSubmit?: boolean
  /** 2: the AI is still marking. */
  isRight?: 0 | 1 | 2
  standardAnswer?: string
  myAnswer?: string
  /** The answer is on its way. */
  loading?: boolean
  aiLoading?: boolean
  aiParsingText?: string
  aiParsingError?: boolean
}

/** One run through questions of a project. */
export interface RecordInfo {
  recordId: string
  unansweredQuestionNum?: number
  unansweredQuestionSequence?: number[]
  bankCopyId?: string
  bankId?: string
}

interface ProjectQuery extends PageRequest {
  status: string
  endTimeOrder: string | number
}

/** A project whose end is a moment, also when it was sent as a text. */
const dated = <T extends CoachProject>(project: T): T => ({
  ...project,
  endTime: typeof project.endTime === 'string' ? companyMoment(project.endTime) : project.endTime,
})

/** A page of projects; the service doesn't say how many there are. */
const readProjects = (path: string, { page, pageSize, ...filters }: ProjectQuery): Promise<Page<CoachProject>> =>
  read<{ items?: CoachProject[] } | undefined>(path, { page, pageSize, ...filters }).then(answer =>
    uncountedPage(
      (answer?.items ?? []).map(project => project && dated(project)),
      { page, pageSize },
    ),
  )
export const getCoachList = (query: ProjectQuery) => readProjects(coachAPI.projects, query)
export const getMyCoachList = (query: ProjectQuery) => readProjects(coachAPI.ownProjects, query)
export const getCoachRecommend = () =>
  read<CoachProject[] | undefined>(coachAPI.recommended).then(projects =>
    (projects ?? []).map(project => project && dated(project)),
  )

export const getCoachInfo = (params: { projectId: string; businessId?: string; type?: string }) =>
  read<ProjectInfo | undefined>(coachAPI.project, params).then(project => project && dated(project))
export const getCoachMapList = (projectId: string) => read<MasteryNode[]>(coachAPI.mastery, { projectId })
/** What a step or a point of a project teaches. */
export const getCoachProjectGuidance = (id: string) =>
  read<{ content?: string }>(coachAPI.guidance + encodeURIComponent(id))

export interface RecordQuery {
  projectId: string
  type: string
  recordId?: string
  questionNumber?: string
  knowledgeMapId?: string
}
export const getRecordInfo = (params: RecordQuery) => read<RecordInfo>(coachAPI.record, params)
export const getExamQuestion = (params: {
  recordId: string
  isOld: 1
  questionSequences: string
  bankCopyId?: string
  projectId: string
}) => read<CoachQuestion[]>(coachAPI.questions, params)
/** Ends the open run of a project. */
export const coachPracticeBatch = (projectId: string) => http.post(coachAPI.close, { projectId }, { keepalive: true })

export interface Submission {
  recordId: string
  projectId: string
  questionId: string
  oriQuestionId: string
  type: number
  answer: string
}
/** The server takes the first answer to a question of a run: `answer` is the one that counts. */
export const submitAnswer = (submission: Submission) =>
  write<{ answer?: string; parsing?: string }>(coachAPI.answer, submission)

/** `aiStatus`: 0 done, 1 still marking, anything else failed. */
export interface Marking {
  aiStatus: number
  aiParsingText?: string
  isRight?: 0 | 1
}
export const getPracticeAnswer = (params: { questionId: string; originalQuestionId: string; projectId: string }) =>
  read<Marking>(coachAPI.marking, params)

export interface WrongEntry {
  id: string
  /** The AI's analysis of the wrong answer. */
  parsing?: string
  answer?: string
  questionCopy: {
    id: string
    originalQuestionId: string
    type: number
    content?: string
    attrs?: CoachOption[]
    parsing?: string
  }
}
export const getWrongBook = (params: PageRequest & { projectId: string }) =>
  readAiPage<WrongEntry>(coachAPI.wrongBook, params)
/** `preCharged`: begins at the first one again. Not every server says how many there are, and what run they belong to. */
export const getWrongEnter = (params: { projectId: string; projectName: string; preCharged: boolean }) =>
  read<{ items?: WrongEntry[]; recordCount?: number; practiceRecordId?: string } | undefined>(coachAPI.wrongNext, {
    page: 1,
    pageSize: 1,
    ...params,
  }).then(answer => answer || {})

export interface WrongSubmission {
  id: string
  questionId: string
  answer: string
  projectId: string
  type: number
  oriQuestionId: string
  practiceRecordId?: string
}
export interface WrongResult {
  isPass?: boolean
  aiParsing?: string
  parsing?: string
  attrs?: CoachOption[]
}
export const submitWrong = (submission: WrongSubmission) => write<WrongResult>(coachAPI.wrongAnswer, submission)
/** What came of an answer whose marking took longer than a request lives. */
export const coachWrongRecord = (params: { questionCopyId: string; projectId: string }) =>
  read<WrongResult | undefined>(coachAPI.wrongResult, params)

/** `status`: 0 none yet, 1 being written, 2 ready. */
export interface CoachReport {
  status: number
  report?: string
  createTime?: number
}
/** `retry`: has it written anew. */
export const getIntelligentReport = (params: { projectId: string; retry?: 1 }) =>
  read<CoachReport | undefined>(coachAPI.report, params).then((report): CoachReport => report || { status: 0 })

export interface CoachRanking {
  items?: { memberName: string; headPortrait?: string; rightCount?: number }[]
  current?: { rankNo?: number; headPortrait?: string }
}
export const getCoachRankList = (params: { memberId: string; projectId: string; companyId: string; limit: number }) =>
  read<CoachRanking>(coachAPI.ranking, params)

export const coachQuestionFeedback = (feedback: {
  questionId: string
  bankId: string
  projectId: string
  content: string
  /** Sent again under the same key, it is stored once. */ sendKey: string
}) => http.post(coachAPI.feedback, feedback)

interface GuideRun {
  guideStudyId: string
  recordId: string
}
/** Options name their question and themselves otherwise than those of a project. */
export type GuideQuestion = Omit<CoachQuestion, 'attrs'> & {
  sequence?: number
  attrs?: (Omit<CoachOption, 'name'> & { index: string | number; questionId?: string })[]
}
export const getCoursePracticeListApi = (params: GuideRun) => read<GuideQuestion[]>(coachAPI.guideQuestions, params)
export const resetCoursePracticeApi = (run: GuideRun) => http.post(coachAPI.guideReset, run)
