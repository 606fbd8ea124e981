import { extensionBizApi } from '@/api/extension-biz'
import { http, type Answer, type ErrorAnswer } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { dataRangeMap } from '@/mapper'

/** A colleague in a ranking. `dataTotal` counts minutes, hours, points, credits or courses. */
export interface RankedMember {
  id: string
  rank: number
  name: string
  headPortraitPath?: string
  organizationName?: string
  dataTotal?: number
}
/** `mine`: where the member stands, also below the page. */
export type MemberRanking = Partial<Page<RankedMember>> & { mine?: RankedMember }
/** Failures arrive like answers: whoever shows a ranking looks for the code first. */
export type RankingAnswer = MemberRanking & ErrorAnswer

export interface RankingQuery extends PageRequest {
  homeConfigId?: string
  companyId?: string
  dataSource?: string
}
export interface RankedKnowledge {
  id: string
  name: string
  type: number
  avgScore?: number
  downloadMemberCount?: number
  dataTotal?: number
}

/** An unknown period is the whole time. */
const segment = (period: unknown) => dataRangeMap()[Number(period)] ?? dataRangeMap()[0]

const cacheConfig = { isStorage: 'juxStore', isCache: true, isExpires: 5 } as const
const noAnswer: ErrorAnswer = { errorCode: 3 }

const ranking =
  (address: string) =>
  (period: unknown, params: RankingQuery): Promise<RankingAnswer> =>
    http.get<MemberRanking>(address + segment(period), { params, cacheConfig }).then(
      ({ body }) => body ?? {},
      ({ body }: Answer<ErrorAnswer>) => (body?.errorCode ? body : noAnswer),
    )

export const getCourseStudyTimeListNew = ranking(extensionBizApi.studyTime)
export const getCreditListNew = ranking(extensionBizApi.credit)
export const getCourseHourListNew = ranking(extensionBizApi.courseHour)
export const getIntegralListNew = ranking(extensionBizApi.integral)
export const getCourseListNew = ranking(extensionBizApi.finishedCourses)

export const getHotKnowledgeList = (period: unknown, params: RankingQuery & { more?: boolean }) =>
  http
    .get<Partial<Page<RankedKnowledge>>>(extensionBizApi.readKnowledge + segment(period), { params })
    .then(({ body }) => body)

/** Who takes part in a class, and who has completed it. */
export const classJoinrate = (params: object) =>
  http.get<Page>(extensionBizApi.classJoin, { params }).then(({ body }) => body)
export const classGraduateDetail = (params: object) =>
  http.get<Page>(extensionBizApi.classGraduate, { params }).then(({ body }) => body)
