import { messageApi } from '@/api/message'
import { http } from '@/commons/network/http'

export interface UnreadCounts {
  todoCount?: number
  innerCount?: number
  atCount?: number
}

/** Every home asks for them, without the other services of the messages. */
export const getUnreadCounts = () => http.get<UnreadCounts>(messageApi.unread).then(({ body }) => body)
