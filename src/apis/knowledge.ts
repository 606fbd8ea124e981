import { knowledgeAPI } from '@/api/knowledge'
import { http, type Answer } from '@/commons/network/http'

export interface KnowledgeItem {
  id: string
  name: string
  description?: string
  cover?: string
  fileType?: string | number
  /** 0 video, 1 sound, 2 Word, 3 PDF, 4 spreadsheet, 5 slides, 6 book, 7 text. */
  type?: number
  uploadMemberId?: string
  collectionMemberCount?: number
}

const at = (address: string, id: string) => address + encodeURIComponent(id)

export const getKnowledge = ({ id, homeConfigId }: { id: string, homeConfigId?: string }): Promise<Answer<KnowledgeItem>> => http.get(at(knowledgeAPI.detail, id), { params: { homeConfigId } })
/** From 0 to 10; no body as long as the member hasn't rated the item. */
export const getScore = (id: string): Promise<Answer<{ score: number } | null>> => http.get(at(knowledgeAPI.score, id))
export const setScore = ({ id, score }: { id: string, score: number }): Promise<Answer<{ avg: number } | null>> => http.post(at(knowledgeAPI.score, id), { score })
