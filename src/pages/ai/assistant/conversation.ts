import { reactive } from 'vue'
import type {
  AnswerExtension,
  AnsweredQuestion,
  AskRequest,
  Assistant,
  CitedSource,
  FoundResource,
  HistoryMessage,
  QuestionInfo,
  RecommendedResource,
  StudyTaskDetail,
  TodoCount,
} from '@/apis/assistant'
import { ChatType } from '@/api/assistant'

/** What is said while an answer is on its way. */
export type LoadingType = 'think' | 'searchSource' | 'search' | 'create' | 'course' | 'courseware'

/** How resources were found; it decides what is said of them. */
export type KeyType =
  | ''
  | 'AI_RECOMMEND_NO_RESOURCES'
  | 'AI_RECOMMEND_NO_KEYWORDS'
  | 'AI_RECOMMEND_NO_KEYWORDS_RESOURCES'
  | 'AI_SYSTEM_SEARCH_KEY'
  | 'AI_SYSTEM_SEARCH_NO_KEY'
  | 'AI_SYSTEM_SEARCH_NOT'
  | 'AI_RECOMMEND_HOME'

export type HeldResource = (FoundResource | RecommendedResource) & { typeName?: string; imgType?: string }

/** The learning resources of an answer. */
export interface Finds {
  status: 'loading' | 'failed' | 'done'
  keyType: KeyType
  allItem: HeldResource[]
}

/** One entry of a conversation. Steps that come late write into the entry that they belong to. */
export interface ChatItem {
  key: number
  role?: 'user' | 'assistant'
  content?: string
  /** The question of an exam that the message is about. */
  chip?: string
  /** Stands for the content in later history. */
  suggestion?: string
  notHistory?: boolean
  reasoning_delta?: string
  thinking?: boolean
  /** Seconds. */
  thinkingTime?: number
  isAbort?: boolean
  finished?: boolean
  waiting?: LoadingType
  /** Why there is no answer, or not all of it. */
  failure?: string
  /** What was asked for, to ask again. */
  request?: AskRequest
  chatId?: string
  orderNo?: string
  sessionId?: string
  businessType?: number
  rewrittenQuestion?: string
  intentionList?: string[]
  /** The intention that was taken. */
  intention?: string
  intentionType?: string
  type?: 'resourceFirst' | 'todoTask'
  extension?: AnswerExtension & {
    studyTaskDetailVos?: StudyTaskDetail[]
    isMatch?: boolean
    studyExtension?: HeldResource[]
  }
  finds?: Finds
  enableThinking?: boolean
  enableWebSearch?: boolean
  history?: HistoryMessage[]
  replayLoading?: boolean
  publicQueryStatus?: number
  /** Where the question about public sources stands; `chosen` is the answer's text. */
  publicQuery?: { status: 'loading' | 'failed' | 'open' | 'closed'; chosen?: string }
  taskItem?: TodoCount[]
  isMatch?: boolean
  keyword?: string
  source?: CitedSource[]
  likeStatus?: number
  favorite?: boolean
  historyPics?: string[]
  searchSource?: number
  fromHistory?: boolean
  creation?: boolean
  publicDomain?: unknown
  qaRule?: unknown
}

export interface Turn {
  isStopped: boolean
  controller?: AbortController
}

/**
 * One conversation with all that belongs to it. Each entrance begins a new one, so nothing of a former course,
 * exam or favourite gets into its questions.
 */
export interface Conversation {
  /** Tells the conversations of a page apart. */
  key: number
  chatType: number
  sessionId: string
  chatId: string
  /** The conversation was opened from the favourites, and goes on there. */
  isFavorite: boolean
  businessName: string
  knowledgeId: string
  resourceId: string
  businessId: string
  /** The chosen assistant. */
  assistant?: Assistant
  fromCourseGuide: boolean
  /** Where a course's question was asked. */
  courseGuideParams?: { courseId: string; attachmentId: string; askTime?: number; isVideo: boolean }
  /** The exam's answers, and the question of them that the next message is about. */
  answerInfo?: AnsweredQuestion[]
  questionInfo?: QuestionInfo
  chip: string
  enableThinking: boolean
  enableWebSearch: boolean
  chatList: ChatItem[]
  /** The turn that runs; no new question is taken meanwhile. */
  turn?: Turn
  /** The text in the input. */
  replyVal: string
}

let keys = 0
export const newItem = (item: Omit<ChatItem, 'key'>): ChatItem => ({ ...item, key: ++keys })

export const createConversation = (start: Partial<Conversation> = {}): Conversation =>
  reactive({
    key: ++keys,
    chatType: ChatType.ASSISTANT,
    sessionId: '',
    chatId: '',
    isFavorite: false,
    businessName: '',
    knowledgeId: '',
    resourceId: '',
    businessId: '',
    fromCourseGuide: false,
    chip: '',
    enableThinking: false,
    enableWebSearch: false,
    chatList: [],
    replyVal: '',
    ...start,
  })

/** Adds an entry and hands back the one that screens watch. */
export function addItem({ chatList }: Conversation, item: Omit<ChatItem, 'key'>): ChatItem {
  chatList.push(newItem(item))
  return chatList[chatList.length - 1]
}
