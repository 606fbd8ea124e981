import { ChatType } from '@/api/assistant'

/** Where a kind of chat begins. Experts and writers are chosen from a list, the others can be asked at once. */
export function addressOf(chatType: number, id = '') {
  const query: Record<string, string | number> = { view: chatType }
  if (chatType === ChatType.EXPERT || chatType === ChatType.CREATION) Object.assign(query, { tab: 1, search: 'false' })
  if (id) query.menu = id
  if (chatType === ChatType.SEARCH || chatType === ChatType.TASK_ASSISTANT || id === 'AI_RECOMMEND')
    query.aiType = 'chat-detail-view'
  return { path: '/aigc', query: chatType === ChatType.ASSISTANT && !id ? {} : query }
}
