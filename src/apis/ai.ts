import { aiAPI } from '@/api/ai'
import { http } from '@/commons/network/http'

interface ProfessorQuery { companyId: string, page: number, pageSize: number, homeConfigId: string }

/** The text of a step or of a point of a coach project. */
export const getCoachProjectGuidance = (id: string) => http.get<{ content?: string }>(aiAPI.coachGuidance + encodeURIComponent(id)).then(({ body }) => body)

/** The AI experts that a home offers. */
export const professorList = (params: ProfessorQuery) => 
  http.get<{ items?: { id: string, name: string }[] }>(aiAPI.professors, { params, cacheConfig: { isCache: true, isExpires: 60 } }).then(({ body }) => body)
