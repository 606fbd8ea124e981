import { medalAPI } from '@/api/medal'
import { http } from '@/commons/network/http'

export interface Medal { memberId?: string, condition?: number | string, imagePath?: string }

/** The medals that the member wears; the first counts. */
export const findWornMedal = () => http.get<Medal[] | null>(medalAPI.worn).then(({ body }) => body)
