import { medalAPI } from '@/api/medal'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'

export interface Medal {
  /** Whose it is, on medals that are shown for others. */
  memberId?: string
  /** 1 to 12, or 13 for the special medal. */
  condition?: number | string
  imagePath?: string
  level?: number
  name?: string
  /** Stands in for an empty `name`. */
  medalName?: string
  /** What the level asks for. */
  levelQuantity?: number
  upperLimitUnit?: string
  /** The member's place among all who have it. */
  rankingPosition?: number
}

/** One level that was earned. */
export interface ObtainedMedal extends Medal {
  id: string
  createTime?: number
}

/** A medal in the highest level that was earned; one that is still open shows its first. */
export interface WallMedal extends Medal {
  /** The record of what was earned. */
  id?: string
  /** How far the member has come, and what the next level asks for. */
  quantity?: number
  nextQuantity?: number
}

export interface MedalSummary {
  medalNum?: number
  growthValue?: number
  rankingPosition?: number
}
export interface Growth {
  id: string
  name?: string
  growthValue?: number
  createTime?: number
}
export interface GrowthRank {
  memberId: string
  fullName?: string
  headPortraitPath?: string
  organizationName?: string
  growthValue?: number
  medalNum?: number
  rankingPosition?: number
}

const ask = <T>(address: string, params?: object) => http.get<T>(address, { params }).then(({ body }) => settled(body))

export const getMedalWall = () => ask<WallMedal[] | null>(medalAPI.wall)
export const findSummaryInfo = () => ask<MedalSummary>(medalAPI.summary)
/** `isPop` 0: those that the member hasn't been shown yet. */
export const getObtainedMedalList = (params: { isPop?: 0 | 1 }) =>
  ask<ObtainedMedal[] | null>(medalAPI.obtained, params)
export const findPersonMedal = (params: PageRequest) => ask<Page<ObtainedMedal>>(medalAPI.ofPerson, params)
export const findPersonGrowth = (params: PageRequest) => ask<Page<Growth>>(medalAPI.growth, params)
export const findGrowthRanking = (params: PageRequest) => ask<Page<GrowthRank>>(medalAPI.growthRanking, params)
export const findMembersMedal = (params: PageRequest & { memberId: string }) =>
  ask<Page<ObtainedMedal>>(medalAPI.ofMember, params)
/** The medals that the member wears; the first counts. */
export const findWornMedal = () => ask<Medal[] | null>(medalAPI.worn)

export const medalUpdateWear = (record: { id: string; isWear: 0 | 1 }) =>
  http.put(medalAPI.wear, record).then(({ body }) => body)
export const medalUpdatePop = (record: { ids: string }) =>
  http.put(medalAPI.popped + record.ids, record).then(({ body }) => body)
