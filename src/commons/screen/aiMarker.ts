import { aiAPI } from '@/api/ai'
import { http } from '../network/http'

let round = 0

/** Whether the AI assistant is set up for a course (2), a training class (3) or an exam (4). Other kinds have no code. */
export async function getAiMarker(type: number | undefined, id: string, _flag?: boolean): Promise<boolean> {
  if (!type) return false
  const { body } = await http.get(aiAPI.marker, {
    params: { type, id },
    cacheConfig: { isCache: true, isExpires: 600, skey: String(round) },
  })
  return body === true
}

/** The next question goes to the server again. */
export const clearAiMarker = () => {
  round++
}
