import { sparringAPI as address } from '@/api/sparring'
import { http } from '@/commons/network/http'
import type { StreamOptions } from '@/commons/network/stream'
import type { ListRequest } from '@/commons/paging'
import { newId, readAi as read, readAiPage, streamAi, writeAi as write } from './aiAnswers'

const named =
  <T>(url: string) =>
  (id: string) =>
    read<T>(url + encodeURIComponent(id))

/** The best that was reached: of 100 points; missing or below 0 without a practice. */
interface Reached {
  maxScore?: number
  /** 1: passed. */ isPass?: number
}

export interface SparringProject extends Reached {
  id: string
  name: string
  endTime?: number
  abilityCount?: number
  sceneCount?: number
}
export interface SparringAbility extends Reached {
  id: string
  abilityName: string
  sceneCount?: number
}
export interface SceneRow extends Reached {
  id: string
  sceneName: string
  sceneDesc?: string
}
export interface ProjectDetail extends SparringProject {
  description?: string
  isOver?: boolean
  abilities?: SparringAbility[]
}
export interface AbilityDetail extends SparringAbility {
  projectId: string
  projectName?: string
  description?: string
  scenes?: SceneRow[]
}

export const getSparringProjects = ({ page, pageSize }: ListRequest) =>
  readAiPage<SparringProject>(address.projects, { page, pageSize })
export const getSparringProject = named<ProjectDetail>(address.project)
export const getSparringAbility = named<AbilityDetail>(address.ability)

/** A partner, or with type 2 the coach. `config`: JSON with what is known of them. */
export interface SceneRelation {
  id: string | number
  type?: number
  config?: string
}

export interface SparringScene extends Reached {
  id: string
  projectId: string
  abilityId: string
  sceneName: string
  sceneDesc?: string
  target?: string
  /** 0: the trainee; 1: the partner. */
  firstSpeaker?: number
  /** Seconds for the whole practice. */
  timeLimit?: number
  /** Which of the looks. */
  fileColor?: number
  /** JSON: when a practice ends. */
  endDialogRule?: string
  sparringOpenRelationConfigDtoList?: SceneRelation[]
  /** JSON: the files that belong to the scene. */
  coursewareList?: string
  /** The project's time is over: nobody practises any more. */
  isOver?: boolean
}
export const getSparringScene = named<SparringScene>(address.scene)

export interface OpenedRecord {
  id: string
  [field: string]: unknown
}
export const openTraineeRecordV2 = (fields: { projectId: string; abilityId: string; sceneId: string; manId: string }) =>
  write<OpenedRecord>(address.record, fields)
/** The practice is over: its report is written from what was answered. */
export const submitOpenChat = ({ id }: { id: string }) =>
  http.post(address.submit + encodeURIComponent(id), {}, { keepalive: true })
/** The answer's id. One that is sent again is the same answer. */
export const submitOpenAnswer = (fields: object) => write(address.answer, fields).then(newId)

export interface TextEnd {
  id?: string
  score?: number
  fileId?: string
  /** Seconds. */ duration?: number
  /** There is nothing more to say. */ isEnd?: boolean
}
/** A piece of a streamed text; the last one says what else belongs to it. */
export interface TextPiece extends TextEnd {
  delta?: string
  finished?: boolean
}
type Stream = Pick<StreamOptions<TextPiece>, 'onMessage' | 'onErrorOrClose'>
const stream = (url: string) => (body: object, callbacks: Stream) => streamAi<TextPiece>(url, { body, ...callbacks })
export const generateUtterance = stream(address.utterance)
export const generateEvaluation = stream(address.evaluation)
export const generateCoachReply = stream(address.coach)
export const getCoachQuestions = (recordId: string) =>
  read<string[] | undefined>(address.questions + encodeURIComponent(recordId)).then(questions => questions || [])

interface StoredText extends TextEnd {
  content: string
}
/** A round as it was: what was answered, how it was judged, and what came next. */
export interface ReviewRound {
  id: string
  answer?: { answerId: string; content: string; duration?: number; fileId?: string }
  evaluate?: StoredText
  question?: StoredText
}
export type ReviewEntry =
  (ReviewRound & { type: 'DialogItem' }) | { id: string; type: 'CoachHelp'; dialogueList: ReviewRound[] }
export interface PracticeReview {
  id: string
  sceneId?: string
  manId?: string
  entries?: ReviewEntry[]
}
export const getSparringReview = named<PracticeReview>(address.review)

/** JSON: points of 100 for each dimension. */
export interface Scored {
  name?: string
  ruleScore?: string
}
export interface ReportData extends Reached, Scored {
  id?: string
  code?: number
  useTime?: number
  recordCreateTime?: number
  reloading?: number
  sceneName?: string
  sceneDesc?: string
  target?: string
  manName?: string
  analysis?: string
  suggestion?: string
  sparringOpenAbilityDtoList?: (Reached & { item: string; abilityName: string })[]
  sparringOpenSceneDtoList?: (Reached & {
    id: string
    sceneName: string
    sparringOpenTraineeRegisterDtoList?: Scored[]
  })[]
  /** Practices of a scene. */
  sparringOpenTraineeRegisterDtoList?: (SparringRecord & Scored)[]
  sceneId?: string
  manId?: string
  /** False: it can't be practised any more. */
  again?: boolean
}
export type ReportLevel = 'practice' | 'scene' | 'ability' | 'project'
export const getSparringReport = (level: ReportLevel, id: string) =>
  read<ReportData>(`${address.report}${level}/${encodeURIComponent(id)}`)
export const rewriteSparringReport = (level: ReportLevel, id: string) =>
  write(`${address.report}${level}/${encodeURIComponent(id)}`)

export interface SparringRecord {
  id: string
  code?: number
  isPass?: number
  score?: number
  sceneName?: string
  abilityName?: string
  /** JSON: the partner. */ config?: string
  createTime?: number
}
const records =
  (url: string) =>
  ({ id, page, pageSize }: ListRequest & { id: string }) =>
    readAiPage<SparringRecord>(url, { id, page, pageSize })
export const openProjectRecord = records(address.projectRecords)
export const openSceneRecord = records(address.sceneRecords)

export interface RankedTrainee {
  id?: string
  name?: string
  headPortraitPath?: string
  rank?: number
  score?: number
  useTime?: number
}
export interface SparringRanking {
  rankingVoForCurrentMember?: RankedTrainee
  rankingVoList?: RankedTrainee[]
  rankingVoListForTop3?: RankedTrainee[]
}
const rank =
  (level: string) =>
  ({ id }: { id: string }) =>
    read<SparringRanking | undefined>(`${address.rank}${level}/${encodeURIComponent(id)}`)
export const openProjectRank = rank('project')
export const openAbilityRank = rank('ability')
export const openSceneRank = rank('scene')
