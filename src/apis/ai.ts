import { aiAPI } from '@/api/ai'
import { http } from '@/commons/network/http'
import type { PageRequest } from '@/commons/paging'

interface ProfessorQuery extends PageRequest {
  companyId: string
  homeConfigId: string
}

/** Whether the company has an AI feature, such as "AI_COACH". */
export const getAIAppValid = (params: { app: string }) =>
  http.get<{ result?: boolean } | undefined>(aiAPI.appValid, { params }).then(({ body }) => body)

/** The AI experts that a home offers. */
export const professorList = (params: ProfessorQuery) =>
  http
    .get<{ items?: { id: string; name: string }[] }>(aiAPI.professors, {
      params,
      cacheConfig: { isCache: true, isExpires: 60 },
    })
    .then(({ body }) => body)

export interface AiAppConfig {
  /** Picture or video that greets the member on the home. */
  appImagePath?: string
  /** What a tap on it opens; the assistant itself when there is none. */
  linkAddress?: string
}
/** What the company has set up of the AI assistant for a member. */
export const getAigcAppConfig = (params: { memberId: string }) =>
  http.get<AiAppConfig | null>(aiAPI.appConfig, { params }).then(({ body }) => body)
