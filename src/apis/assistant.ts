import { assistantAPI } from '@/api/assistant'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import type { StreamMessage } from '@/commons/network/stream'
import type { Page, PageRequest } from '@/commons/paging'
import { newId, readAi as read, readAiPage as readPage, streamAi, writeAi as write } from './aiAnswers'

/** A session at one of the speech services. Its address holds a key: it is never logged. */
export interface VoiceWssData {
  url?: string
  /** The service's vendor. */
  type: number
  appkey?: string
}

export interface VoiceSessionRequest {
  /** One of `voiceServices`. */
  serviceType: number
  ignorePoint: 1
  businessType?: number
  businessId?: string
}

export const getVoiceWss = (params: VoiceSessionRequest) => read<VoiceWssData>(assistantAPI.voiceSession, params)

/** The content of a stored PDF, by its preview address, as base64 text. */
export const getPdfBase64Str = (url: string) =>
  http
    .get<string>(assistantAPI.pdfContent, { params: { url }, dataType: 'text', timeout: 60_000 })
    .then(({ body }) => body)

export interface HistoryMessage {
  role: 'user' | 'assistant'
  content: string
}

/** A question of an exam that the member took; scores in points. */
export interface QuestionInfo {
  questionId: string
  subType: number
  totalScore: number
  /** Missing as long as nobody has marked it. */ memberScore?: number
  memberAnswer: string
  questionNo: number
  question?: string
}

export interface AskRequest {
  businessType: number
  businessName?: string
  question: string
  history: HistoryMessage[]
  /** Empty for a new conversation. */
  sessionId: string
  suggestion?: string
  needIntentionRecognition?: boolean
  knowledgeId?: string
  resourceId?: string
  businessId?: string
  enableThinking?: boolean
  enableWebSearch?: boolean
  questionInfo?: QuestionInfo
  /** The record of the turn that the request goes on with. */
  chatId?: string
  orderNo?: string
  params?: { intentSource?: string; resourceName?: string; isPublicDomain?: number }
  extra?: { sectionId: string; attachmentId: string }
  extension?: object
  publicQueryStatus?: number
}

/** A document that an answer cites. */
export interface CitedSource {
  attachmentId: string
  name: string
}

/** A piece of an answer. What it doesn't name stays as it was. */
export interface AnswerPiece {
  reasoning?: string
  content?: string
  chatId?: string
  orderNo?: string
  sessionId?: string
  rewrittenQuestion?: string
  intentionList?: string[]
  sources?: CitedSource[]
  publicQueryStatus?: number
  finished?: boolean
}
export type AskMessage = StreamMessage<AnswerPiece>

export const getAskResult = ({
  params,
  onMessage,
  onErrorOrClose,
}: {
  params: AskRequest
  onMessage: (message: AskMessage) => void
  onErrorOrClose: (failure?: unknown) => void
}) => streamAi<AnswerPiece>(assistantAPI.ask, { body: params, onMessage, onErrorOrClose })

interface FollowUp {
  orderNo?: string
  chatId?: string
  rewrittenQuestion: string
  businessType: number
}
export interface StudyTaskDetail {
  id: string
  name: string
  businessType: number
  coverPath?: string
}
export interface StudyTaskAnswer {
  isMatch?: boolean
  relationQuestions?: string[]
  studyTaskDetailVos?: StudyTaskDetail[]
}
export const getStudyTasks = (request: FollowUp) => write<StudyTaskAnswer | null>(assistantAPI.studyTasks, request)

export interface TodoCount {
  type: number
  num: number
}
export interface TodoAnswer {
  todoTaskCntList?: TodoCount[]
  relationQuestions?: string[]
  isMatch?: boolean
  keyword?: string
}
export const getTodoTasks = (request: FollowUp) => write<TodoAnswer>(assistantAPI.todoTasks, request)

export interface AnswerExtension {
  keyword?: string
  relationQuestions?: string[]
  resourceTypes?: string[]
}
export const getExtensionQestion = (request: {
  question: string
  businessType: number
  answer: string
  orderNo?: string
}) =>
  write<unknown>(assistantAPI.extension, request).then(answer => {
    const found = payloadOf<Omit<AnswerExtension, 'resourceTypes'> & { resourceTypes?: string | string[] }>(answer)
    return (
      found && { ...found, resourceTypes: found.resourceTypes === undefined ? undefined : [found.resourceTypes].flat() }
    )
  })

/** 1: the company lets its members search public sources. */
export const chatPublicFlag = (params: { businessType: number }) =>
  read<{ result: number }>(assistantAPI.publicSearch, params)

/** A learning resource that the search or the recommendation found. */
export interface FoundResource {
  id: string
  name: string
  resourceType: number
  coverPath?: string
  knowledgeType?: number
  [field: string]: any
}
export const getSearchList = (params: {
  keywords?: string
  resourceTypes?: string[]
  clientType: 2
  chatId?: string
}) => read<FoundResource[]>(assistantAPI.searchResources, { ...params, resourceTypes: params.resourceTypes?.join() })
/** Keeps the resources of a turn, so that they show again with the conversation. */
export const searchRelatedChat = (resources: { chatId?: string; studyExtension: string; searchSource: number }) =>
  write(assistantAPI.resources, resources)

export interface RecommendedResource {
  itemid: string
  cateid: string
  newLive?: 1
  subjectClass?: 1
  stick?: boolean
  [field: string]: any
}
export const aiRecommend = (params: { page: 1; pageSize: number; key: string; resourceCnTypes?: string[] }) =>
  read<unknown>(assistantAPI.recommend, { ...params, resourceCnTypes: params.resourceCnTypes?.join() }).then(
    payloadOf<RecommendedResource[]>,
  )

export interface ChatOfMember {
  memberId: string
  companyId: string
}

/** A stored turn. Several fields are JSON texts. */
export interface HistoryRecord {
  id: string
  businessType?: number
  question: string
  rewriteQuestion?: string
  answer?: string
  reasoning?: string
  intentionType?: string
  studyExtension?: string
  untreatedTask?: string
  studyTask?: string
  source?: string
  pictures?: string
  likeStatus?: number
  favorite?: boolean
  publicDomain?: unknown
  qaRule?: unknown
  searchSource?: number
}
/** A conversation; with `detailType` 2 a favourite turn, that goes on by itself. */
export interface HistorySession {
  id: string
  chatId?: string
  name: string
  businessType: number
  updateTime: number
  detailType?: number
  knowledgeId?: string
  resourceId?: string
  businessName?: string
}

export const getHistoryList = (
  params: PageRequest & { favorite?: 1; businessType?: number; knowledgeId?: string; resourceId?: string },
) => readPage<HistorySession>(assistantAPI.sessions, params)
export const getHistoryListByKnowledgeIdApi = (params: PageRequest & { knowledgeId: string }) =>
  read<HistorySession[]>(assistantAPI.sessionsOfKnowledge, params)
export const getHistoryDetail = (params: ChatOfMember & PageRequest & { sessionId?: string; chatId?: string }) =>
  read<HistoryRecord[]>(assistantAPI.sessionDetail, params)
export const deleteHistory = (id: string) => http.delete(assistantAPI.sessions + encodeURIComponent(id))

/** 0: neither, 1: liked, 2: disliked. */
export const rateAnswer = (rating: { chatId: string; likeStatus: number }) => write(assistantAPI.rating, rating)
export const keepAnswer = (choice: { chatId: string; favorite: boolean }) => write(assistantAPI.favorite, choice)

/** How the company wants sources shown. */
export interface SourceConfig {
  showSource?: boolean
}
export const getSourceConfig = () => read<SourceConfig>(assistantAPI.sourceConfig)
export interface SourceFile {
  name: string
  chatSourceVos?: { page?: number }[]
}
export const getSourceFile = (params: { attachmentId: string; chatId?: string }) =>
  read<SourceFile>(assistantAPI.sourceFile, params)

/** An assistant that one chooses from a menu or list. */
export interface Assistant {
  id: string
  name: string
  path?: string
  isSelfBuild?: boolean
  description?: string
  greetings?: string
  /** Rating out of 100. */
  avgScore?: number
  usefulDescription?: string
  outputFormat?: string
  tagIds?: string[]
  /** The member keeps its knowledge: they may add documents. */
  isOwner?: boolean
}
export interface Scene {
  id: string
  code: string
  icon: string
  name?: string
  i18nDictionaryKey?: string
  description?: string
}
export const getMenuList = (params: PageRequest) => read<Scene[]>(assistantAPI.menu, params)
export const getSceneList = (params: PageRequest) => read<Partial<Page<Scene>>>(assistantAPI.scenes, params)
export const getExperts = (params: PageRequest & { id?: string; name?: string; tagId?: string }) =>
  readPage<Assistant>(assistantAPI.experts, params)
export const getCreations = (params: PageRequest & { id?: string; name?: string; type?: string }) =>
  readPage<Assistant>(assistantAPI.creations, params)
export const getAssistantTags = () => read<{ id: string; name: string }[]>(assistantAPI.tags)

export const getAssRecommendQues = () => read<{ name?: string }[]>(assistantAPI.questions)
export const getTeachQestion = (params: { id: string }) =>
  read<{ content?: string }[]>(assistantAPI.teachingQuestions, params)
/** Without an id the scene isn't set up. */
export const getSceneQestion = (id: string) =>
  read<{ id?: string; questionList?: string[] } | undefined>(assistantAPI.sceneQuestions + encodeURIComponent(id)).then(
    scene => scene || {},
  )

export interface TeachingResource {
  id: string
  knowledgeId: string
  businessName: string
  businessId: string
  businessType: number
}
export const getResourceList = (params: ChatOfMember & PageRequest & { type: number; name?: string }) =>
  read<TeachingResource[]>(assistantAPI.teachingResources, params)
export const getTutorList = (params: { knowledgeId: string }) =>
  read<{ id: string; name: string }[]>(assistantAPI.tutors, params)

/** A question of an exam as the member answered it. Scores in hundredths of a point. */
export interface AnsweredQuestion {
  questionCopyId: string
  type: number
  score: number
  content: string
  rightAnswer?: string
  /** Options to choose from, where the question has some. */
  questionAttrCopys: { name: string; value: string }[]
  answerRecordInfo?: { answer?: string; score?: number }
}
export const getExamAnswer = (params: { knowledgeId: string }) =>
  read<((Omit<AnsweredQuestion, 'questionAttrCopys'> & Partial<AnsweredQuestion>) | undefined)[] | undefined>(
    assistantAPI.examAnswers,
    params,
  ).then(questions =>
    (questions || []).flatMap(question => (question?.content ? { questionAttrCopys: [], ...question } : [])),
  )
export const getChatKnowledgeIdData = (params: { businessType: number }) =>
  read<unknown>(assistantAPI.knowledgeOf, params).then(answer => {
    const found = payloadOf<string | { knowledgeId?: string }>(answer)
    return newId(typeof found === 'object' ? found.knowledgeId : found)
  })

export const coreInfo = (params: { id: string; memberId: string }) =>
  read<{ score?: number }>(assistantAPI.score, params)
export const markScore = (mark: { id: string; memberId: string; companyId: string; score: number }) =>
  write<{ score?: number; avgScore?: number } | undefined>(assistantAPI.score, mark).then(scores => scores || {})

/** A document of an assistant's knowledge. */
export interface KnowledgeFile {
  id: string
  fileName: string
  size: number
  status?: 'waiting' | 'loading' | 'success' | 'error'
}
export const getSpeciFileList = (params: PageRequest & { knowledgeId: string }) =>
  readPage<KnowledgeFile>(assistantAPI.files, params)
export const fileUpload = (file: { id: string; attachmentJson: string }) => write<boolean>(assistantAPI.files, file)
export const analyseAgain = (file: { id: string; knowledgeId: string }) => write(assistantAPI.reanalyse, file)
