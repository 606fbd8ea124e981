import { medalAPI } from '@/api/medal'
import { http } from '@/commons/network/http'

export interface Medal { memberId?: string, condition?: number | string, imagePath?: string }

/** The medals that the member wears; the first counts. */
export const findWornMedal = () => http.get<Medal[] | null>(medalAPI.worn).then(({ body }) => body)

export interface ObtainedMedal extends Medal { id: string, name?: string, medalName?: string }
/** `isPop` 0: those that the member hasn't been shown yet. */
export const getObtainedMedalList = (params: { isPop?: 0 | 1 }) => http.get<ObtainedMedal[] | null>(medalAPI.obtained, { params }).then(({ body }) => body)
export const medalUpdatePop = (record: { ids: string }) => http.put(medalAPI.popped + record.ids, record)
