import type { AskRequest, HistoryMessage } from '@/apis/assistant'
import { ChatType } from '@/api/assistant'
import type { ChatItem, Conversation } from './conversation'

const mostHistory = 6

/** What was said before the last entry, as the service takes it. */
export const historyBefore = (chatList: ChatItem[]): HistoryMessage[] =>
  chatList
    .filter(({ role, content, notHistory }) => role && content && !notHistory)
    .map(({ role, content, suggestion }) => ({ role: role!, content: suggestion || content! }))
    .slice(-mostHistory - 1, -1)

/** The fields that a turn has by the kind of its chat. */
export function chatTypeFields({
  chatType,
  assistant,
  knowledgeId,
  resourceId,
  businessId,
  fromCourseGuide,
}: Conversation): Partial<AskRequest> {
  const fields: Partial<AskRequest> = fromCourseGuide && !knowledgeId ? { businessType: 1 } : {}
  switch (chatType) {
    case ChatType.CREATION:
      return { ...fields, resourceId: assistant?.id, history: [] }
    case ChatType.COURSE_TEACHING:
    case ChatType.TRAIN_TEACHING:
      return { ...fields, knowledgeId }
    case ChatType.EXAM_TEACHING:
      return { ...fields, resourceId, knowledgeId, businessId }
    case ChatType.EXAM_MISTAKES:
    case ChatType.TASK_COACH:
    case ChatType.COACH_MISTAKES:
      return { ...fields, resourceId, knowledgeId }
    case ChatType.EXPERT:
      return { ...fields, knowledgeId: assistant?.id }
    default:
      return fields
  }
}

export const switchesOf = ({
  enableThinking,
  enableWebSearch,
}: Pick<ChatItem, 'enableThinking' | 'enableWebSearch'>) => ({ enableThinking, enableWebSearch })

/** Chats in which the service first finds out what the person wants. */
export const isOpenToIntentions = (chatType: number) =>
  ([ChatType.ASSISTANT, ChatType.COURSE_TEACHING, ChatType.SEARCH, ChatType.TASK_ASSISTANT] as number[]).includes(
    chatType,
  )
