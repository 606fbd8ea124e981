import type { LocationQuery, LocationQueryRaw } from 'vue-router'
import {
  getChatKnowledgeIdData,
  getCreations,
  getExperts,
  getHistoryDetail,
  getHistoryListByKnowledgeIdApi,
  getResourceList,
  type Assistant,
  type HistorySession,
  type TeachingResource,
} from '@/apis/assistant'
import { ChatType } from '@/api/assistant'
import { store } from '@/store'
import { createConversation, type Conversation } from './conversation'
import { formatHistory } from './formatHistory'

const text = (value: unknown) => (typeof value === 'string' ? value : '')

/** Some callers encode a text once more than the address does. "100% 完成" isn't encoded. */
export function decodedText(value: unknown): string {
  const given = text(value)
  if (!/^[\w\-.!~*'()%]+$/.test(given) || !/%[\da-f]{2}/i.test(given)) return given
  try {
    return decodeURIComponent(given)
  } catch {
    return given
  }
}

const alwaysDetail: number[] = [
  ChatType.COURSE_TEACHING,
  ChatType.TRAIN_TEACHING,
  ChatType.EXAM_TEACHING,
  ChatType.SEARCH,
  ChatType.TASK_ASSISTANT,
]

/** What kind of chat an address opens. */
export function chatTypeOf({ view, fromCourseGuide, businessName, resourceId }: LocationQuery): number {
  if (Number(view)) return Number(view)
  if (fromCourseGuide) return ChatType.COURSE_TEACHING
  // An exam's records name only the exam.
  return businessName && resourceId ? ChatType.EXAM_TEACHING : ChatType.ASSISTANT
}

/** "chat-detail-view": the conversation; else the start or the list from which one begins. */
export const viewOf = (query: LocationQuery) =>
  query.aiType === 'chat-detail-view' ||
  query.fromCourseGuide ||
  query.fromExamQuestion ||
  alwaysDetail.includes(chatTypeOf(query))
    ? 'chat-detail-view'
    : ''

/** A conversation as its address describes it. */
export function conversationOf(query: LocationQuery): Conversation {
  const namesExam =
    !query.fromExamQuestion &&
    !query.fromCourseGuide &&
    !query.session &&
    !query.kept &&
    chatTypeOf(query) === ChatType.EXAM_TEACHING
  return createConversation({
    chatType: chatTypeOf(query),
    knowledgeId: text(query.knowledgeId),
    fromCourseGuide: Boolean(query.fromCourseGuide),
    businessName: text(query.businessName),
    ...(namesExam
      ? { businessId: text(query.businessId) || text(query.resourceId) }
      : { businessId: text(query.businessId), resourceId: text(query.resourceId) }),
    courseGuideParams: query.fromCourseGuide
      ? {
          courseId: text(query.courseId),
          attachmentId: text(query.attachmentId),
          askTime: query.askTime ? Number(query.askTime) : undefined,
          isVideo: Boolean(query.isVideo),
        }
      : undefined,
  })
}

/** What a conversation stands on, for its address: so it is known after a reload, too. */
export function groundsOf({
  chatType,
  knowledgeId,
  businessId,
  resourceId,
  businessName,
  assistant,
  fromCourseGuide,
  courseGuideParams,
}: Conversation): LocationQueryRaw {
  const { courseId, attachmentId, askTime, isVideo } = courseGuideParams ?? {}
  const grounds = {
    view: chatType === ChatType.ASSISTANT ? '' : chatType,
    knowledgeId,
    businessId,
    resourceId,
    businessName,
    assistant: assistant?.id,
    fromCourseGuide: Number(fromCourseGuide),
    courseId,
    attachmentId,
    askTime,
    isVideo: Number(isVideo),
  }
  return Object.fromEntries(Object.entries(grounds).map(([name, value]) => [name, value || undefined]))
}

export const chatOfMember = () => {
  const { currentUser, organization } = store.state.sys.settingData
  return { memberId: String(currentUser?.id ?? ''), companyId: String(organization?.id ?? '') }
}

/** The course, class or exam of some material, or by its own id. */
export async function findTeaching(
  type: number,
  wanted: { knowledgeId?: string; businessId?: string; name?: string },
): Promise<TeachingResource | undefined> {
  const found = await getResourceList({
    type,
    ...chatOfMember(),
    page: 1,
    pageSize: 50,
    ...(wanted.name && { name: wanted.name }),
  }).catch(() => undefined)
  return found?.find(resource =>
    wanted.knowledgeId ? resource?.knowledgeId === wanted.knowledgeId : resource?.businessId === wanted.businessId,
  )
}

/** An expert or a creation assistant by its id, or nothing for other chats. */
async function findAssistant(chatType: number, id: string): Promise<Assistant | undefined> {
  const find = chatType === ChatType.EXPERT ? getExperts : chatType === ChatType.CREATION ? getCreations : undefined
  if (!find || !id) return
  const found = (await find({ page: 1, pageSize: 1, id })).items?.[0]
  if (!found) throw Object.assign(new Error('no such assistant'), { status: 404 })
  return found
}

type Stored = Pick<HistorySession, 'id' | 'chatId' | 'detailType'> & Partial<HistorySession>

/** The turns of a stored conversation, or of a kept one with what followed. */
async function storedTurns({ id, chatId, detailType }: Stored) {
  const records = await getHistoryDetail({
    ...chatOfMember(),
    page: 1,
    pageSize: 50,
    ...(detailType === 2 ? { chatId } : id && { sessionId: id }),
  })
  return (records ?? [])
    .filter(record => record?.question)
    .reverse()
    .flatMap(formatHistory)
}

/** Opens a stored conversation, to go on with it. */
export async function openHistory(session: Stored): Promise<Conversation> {
  const {
    id = '',
    chatId = '',
    businessType = ChatType.ASSISTANT,
    knowledgeId = '',
    resourceId = '',
    businessName = '',
    detailType,
  } = session
  // Mistakes of an exam and summaries of a course are kinds of a turn, not of a chat.
  const chatType =
    businessType === ChatType.EXAM_MISTAKES
      ? ChatType.EXAM_TEACHING
      : businessType === ChatType.COACH_MISTAKES
        ? ChatType.TASK_COACH
        : businessType === 1
          ? ChatType.COURSE_TEACHING
          : businessType
  const [chatList, assistant, exam] = await Promise.all([
    storedTurns(session),
    findAssistant(chatType, chatType === ChatType.EXPERT ? knowledgeId : resourceId),
    chatType === ChatType.EXAM_TEACHING && knowledgeId && !resourceId
      ? findTeaching(chatType, { knowledgeId })
      : undefined,
  ])
  return createConversation({
    chatType,
    knowledgeId,
    businessId: exam?.businessId ?? '',
    resourceId,
    businessName,
    assistant,
    isFavorite: detailType === 2,
    sessionId: id,
    chatId,
    chatList,
    fromCourseGuide: businessType === 1,
  })
}

/** The last talk about a course goes on; what is to be asked now stays. */
export async function initCourseChat(conversation: Conversation) {
  const [session] =
    (await getHistoryListByKnowledgeIdApi({ knowledgeId: conversation.knowledgeId, page: 1, pageSize: 3 })) ?? []
  if (!session) return
  const turns = await storedTurns({ ...session, detailType: 1 })
  Object.assign(conversation, { sessionId: session.id, chatList: [...turns, ...conversation.chatList] })
}

const coachKnowledge = 8
const isCoach = (code: number) => ([ChatType.TASK_COACH, ChatType.COACH_MISTAKES] as number[]).includes(code)

export interface Opening {
  /** Asked by itself, so many milliseconds after the page has opened. */
  question?: { value: string; suggestion?: string; businessType?: number }
  delay: number
  askId?: string
}

/** What an entrance has to fetch before one can ask, and what it asks. Fails when it can't be fetched. */
export async function prepare(conversation: Conversation, query: LocationQuery): Promise<Opening> {
  const isAboutMistakes = isCoach(conversation.chatType) || isCoach(Number(query.fromExamQuestion))
  if (isAboutMistakes && !conversation.knowledgeId)
    conversation.knowledgeId = await getChatKnowledgeIdData({ businessType: coachKnowledge })
  conversation.assistant ??= await findAssistant(conversation.chatType, text(query.assistant))
  if (query.session || query.kept) {
    const [id, chatId] = [text(query.session), text(query.kept)]
    Object.assign(conversation, {
      sessionId: id,
      chatId,
      isFavorite: Boolean(chatId),
      chatList: await storedTurns({ id, chatId, detailType: chatId ? 2 : 1 }),
    })
    return { delay: 0 }
  }
  const value = decodedText(query.content)
  if (query.fromCourseGuide) {
    conversation.replyVal = value
    const { visited, hasAsked, lastAskId } = store.state.assistant
    // Without it one can ask all the same.
    if (conversation.knowledgeId && visited && hasAsked)
      await initCourseChat(conversation).catch(error => console.warn('last talk:', error))
    const askId = text(query.askId)
    return value && askId && askId !== lastAskId ? { question: { value }, delay: 1500, askId } : { delay: 0 }
  }
  if (query.fromExamQuestion) {
    const businessType = Number(query.fromExamQuestion)
    conversation.replyVal = value
    return value
      ? { question: { value, suggestion: decodedText(query.suggestion), businessType }, delay: 0 }
      : { delay: 0 }
  }
  return { delay: 0 }
}

/** A question about a video is kept at its place, for those who watch it later. */
export function handleAsk({ courseGuideParams, chatList }: Conversation) {
  const content = [...chatList].reverse().find(({ role }) => role === 'user')?.content
  if (!courseGuideParams?.isVideo || !content) return
  const { courseId, attachmentId, askTime = 0 } = courseGuideParams
  import('@/apis/course-study/guide')
    .then(({ saveBarrageQuestionApi }) => saveBarrageQuestionApi({ content, askTime, attachmentId, courseId }))
    .catch(error => console.warn('question of a video:', error))
}
