/*
 * Reads competitions and their works, as pages for lists and as arrays for look-ups by ids. Most
 * reads choose between a member and a guest address when called, while the look-ups of works by
 * ids and of judged works keep one address for everybody.
 */
import { widgetAPI } from './api'
import { findByIds, findInQuery, forGuests, readList, readPage } from './request'

export interface Competition {
  id: string
  name: string
  coverPath?: string
  competitionBegin?: number
  competitionEnd?: number
  holdName?: string
  scjoinMemberCount?: number
  uploadCount?: number
  currentStatus?: number
}
export interface Work {
  id: string
  name: string
  coverPath?: string
  competitionPrize?: { name?: string }
  competitionName?: string
  competitionInfo?: { name?: string }
  member?: { fullName?: string }
  praiseTotal?: number
  browseTotal?: number
}

/**
 * Fits only services whose guest address is the usual one plus `/guest`. It must run inside the
 * call: evaluated at import, the choice would be frozen before the host is installed.
 */
const orGuest = (path: string) => forGuests(path, `${path}/guest`)

export const getAdminHomeMatchInfoById = findByIds(widgetAPI.competitions)
export const getStuCompetitionApi = (params: object) =>
  readPage<Competition>(orGuest(widgetAPI.poolCompetitions), params)
export const getStuWorksApi = (params: object) => readPage<Work>(orGuest(widgetAPI.poolWorks), params)
export const getAdminMatchInfoById = (params: { ids: string }) =>
  readList<Competition>(orGuest(widgetAPI.competitionsByIds), params)
export const getAdminWorkInfoById = (params: { ids: string }) => readList<Work>(widgetAPI.worksByIds, params)
/**
 * Takes the joined ids as a bare string, unlike the look-ups above, which take `{ ids }`.
 */
export const getWorksJuryByIds = findInQuery<{ id: string }>(widgetAPI.judgedWorks)
