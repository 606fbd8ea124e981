import { aiAPI } from '@/api/ai'
import { http } from '@/commons/network/http'

interface ProfessorQuery { companyId: string, page: number, pageSize: number, homeConfigId: string }

/** The AI experts that a home offers. */
export const professorList = (params: ProfessorQuery) => 
  http.get<{ items?: { id: string, name: string }[] }>(aiAPI.professors, { params, cacheConfig: { isCache: true, isExpires: 60 } }).then(({ body }) => body)
