/*
 * Reads the pages of longer lists: accounts, circles, shared contents, rankings, courses,
 * branches, lecturers and companions. The exported readers all go through one helper that brings
 * differing answers into a single page shape with a count. The rankings and the course list first
 * translate a period code, and the course list then sends a second request for labels and merges
 * them into its rows. Nothing is kept between calls, so the caller holds the page number and the
 * rows gathered so far.
 */
import { moreListAPI } from '@/api/moreLists'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { dataRangeMap } from '@/mapper'
import { widgetAPI } from '@packages/service/api'
import type { CourseLabel, RankedCourse, RankedTopic } from '@packages/service/extension-biz'
import type { CircleCard, EnjoyAccount, SharedContentCard } from '@packages/service/knowledge-operation'
import type { LecturerRow } from '@packages/service/training'
import { settled } from '@packages/utils/settled'

export type { CircleCard, EnjoyAccount, LecturerRow, RankedTopic, SharedContentCard }

/**
 * Takes a page object as well as a bare list, and turns a null answer into a page without rows.
 * The path goes in without its "api/v1/" prefix. A failed request rejects, and the caller has to
 * handle that.
 */
async function readPage<T>(path: string, params: PageRequest & Record<string, unknown>): Promise<Page<T>> {
  const { body } = await http.get(`api/v1/${path}`, { params })
  const answer = payloadOf<Page<T> | T[]>(settled(body)) ?? []
  const { items = [], recordCount } = Array.isArray(answer)
    ? ({ items: answer } as Partial<Page<T>>)
    : (answer as Partial<Page<T>>)
  // Some services, rankings among them, tell no count: a full page may have another one behind it.
  const { page, pageSize } = params
  // Pages count from 1. With a page size of 10, a full page 2 without a count gives 10 + 10 + 1 =
  // 21, so a pager goes on to page 3; 4 rows there give 20 + 4 + 0 = 24 and end the list. A count
  // that was sent wins, even 0.
  return { items, recordCount: recordCount ?? (page - 1) * pageSize + items.length + (items.length < pageSize ? 0 : 1) }
}

interface CommunityQuery extends PageRequest {
  moduleConfigId: string
  organizationId?: string
  type?: string
}
/**
 * The spread is needed for the types: an interface has no index signature, so the query itself
 * wouldn't fit Record<string, unknown>.
 */
export const getAccounts = (query: CommunityQuery) => readPage<EnjoyAccount>(widgetAPI.enjoyAccounts, { ...query })
export const getCircles = (query: CommunityQuery) => readPage<CircleCard>(widgetAPI.circles, { ...query })
export const getSharedContents = (query: CommunityQuery) =>
  readPage<SharedContentCard>(widgetAPI.sharedContents, { ...query })

interface RankingQuery extends PageRequest {
  homeConfigId?: string
  companyId?: string
  more?: boolean
}
/** An unknown period is the whole time. */
const period = (code: unknown) => dataRangeMap()[Number(code)] ?? dataRangeMap()[0]
/**
 * The period becomes the end of the address here, while the course list sends it as a parameter.
 * An undefined code turns into NaN, finds no entry and so falls back to entry 0.
 */
export const getTopicRanking = (dataRange: unknown, query: RankingQuery) =>
  readPage<RankedTopic>(widgetAPI.hotTopics + period(dataRange), { ...query })
export const getQuestionRanking = (dataRange: unknown, query: RankingQuery) =>
  readPage<{ id: string; title: string; dataTotal?: number }>(widgetAPI.hotQuestions + period(dataRange), { ...query })

export interface ListedCourse extends RankedCourse {
  resourceLabel?: string
  visits?: number
}
export interface CourseQuery extends PageRequest {
  /** 0 newest, 1 hottest. */
  orderBy: number
  /** 0 courses, 2 subjects. */
  businessType?: string
  dataRange?: string
  companyId?: string
  homeConfigId?: string
}

/**
 * Without rows no request is made. A refused request gives no labels instead of an error, so the
 * courses still show. The answer may be a list or a single label; both end up as a list.
 */
async function labelsOf(rows: ListedCourse[], homeConfigId?: string) {
  if (!rows.length) return []
  const ids = rows.map(({ businessId }) => businessId).join(',')
  return http.get(`api/v1/${widgetAPI.courseLabels}`, { params: { homeConfigId, ids } }).then(
    ({ body }) => [payloadOf<CourseLabel[]>(settled(body)) ?? []].flat(),
    () => [],
  )
}

/** Courses or subjects with their ribbons, which may be missing. */
export async function getNewAndHot({ orderBy, dataRange, ...query }: CourseQuery): Promise<Page<ListedCourse>> {
  // `orderBy` only chooses the address and isn't sent; any value but 1 means the newest.
  const { items, recordCount } = await readPage<ListedCourse>(
    orderBy === 1 ? widgetAPI.hotCourses : widgetAPI.newCourses,
    { ...query, dataRange: period(dataRange) },
  )
  // Has to wait for the page, because the request names the ids of its rows.
  const labels = await labelsOf(items, query.homeConfigId)
  // Ids are compared as text, so 7 matches "7". `visits` takes over `dataTotal` where a row has no
  // visits of its own, and is 0 without either. No row is dropped, so the count stays valid.
  return {
    items: items.map(row => ({
      ...row,
      visits: row.visits ?? row.dataTotal ?? 0,
      resourceLabel: labels.find(({ id }) => String(id) === String(row.businessId))?.resourceLabel,
    })),
    recordCount,
  }
}

export interface Branch {
  id: string
  name: string
  logoPath?: string
}
export const getBranches = (query: PageRequest & { orgHomeConfigId?: string; moduleConfigId?: string }) =>
  readPage<Branch>(widgetAPI.branchShow, { ...query, clientType: 2 })

export const getLecturers = (query: PageRequest & { moduleHomeConfigId: string }) =>
  readPage<LecturerRow>(widgetAPI.lecturers, { ...query })

export interface CompanionRow {
  id: string
  coverPath?: string
  businessName?: string
  name?: string
  viewNumber?: number
  visits?: number
}
/** Courses or classes with an AI companion, which a module of a home presents. */
export const getCompanions = (type: 'course' | 'class', query: PageRequest & { moduleHomeConfigId?: string }) =>
  readPage<CompanionRow>(moreListAPI.companions[type], { ...query })
