/*
 * Puts the community's routes together and serves the lists that widgets show: accounts, circles
 * and shared contents. All three go through `asked`, which sorts by the query's type and cuts out
 * a page; they differ in their rows and in the figure that counts as heat. Writing, reading,
 * paying, discussing and recommending are registered from their own modules on the same state.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { knowledgeOperationAPI } from '../../../../src/api/knowledgeOperation'
import { sendIds } from '../courseStudy/sendIds'
import type { Feature, PlatformState, Request } from '../../platform'
import { communityDiscussRoutes } from './discusses'
import { communityPayingRoutes } from './paying'
import { communityReadingRoutes, findArticle } from './reading'
import { communityRecommendingRoutes } from './recommending'
import { makeCommunity, type Community } from './seed'
import { communityWritingRoutes } from './writing'

export { findArticle }

declare module '../../platform' {
  interface PlatformState {
    community: Community
  }
}

/** Rows by the query type that every list of the community sends. */
function asked<T extends { id: string; at: number }>(
  { community: { chosen } }: PlatformState,
  rows: T[],
  heat: (row: T) => number,
  { query }: Request,
) {
  const { page = 1, pageSize = 10 } = query
  const isChosen = (row: T) => chosen.includes(row.id)
  const newest = (list: T[]) => [...list].sort((a, b) => b.at - a.at)
  // Each order is a function, so just the one asked for is worked out. Rows are copied or filtered
  // before sorting, because `sort` would otherwise reorder the state itself. Types 3 and 4 both
  // show chosen rows: 3 by date, 4 in the order of `chosen`, so with ['b', 'a'] row b comes first
  // however old it is.
  const byType: Record<string, () => T[]> = {
    1: () => [...rows].sort((a, b) => heat(b) - heat(a)),
    2: () => newest(rows),
    3: () => newest(rows.filter(isChosen)),
    4: () => rows.filter(isChosen).sort((a, b) => chosen.indexOf(a.id) - chosen.indexOf(b.id)),
  }
  // An unknown or missing type leaves the rows in stored order. Page 2 of size 10 takes rows 10 to
  // 19, counted from zero; a page past the end is empty.
  return sendIds(
    (byType[String(query.type)] ?? (() => rows))().slice(
      (Number(page) - 1) * Number(pageSize),
      Number(page) * Number(pageSize),
    ),
  )
}

/** The sharer community: accounts, their circles and what they publish. */
export const community: Feature<'community'> = {
  key: 'community',
  seed: makeCommunity,
  routes(api, platform) {
    const { state } = platform
    communityWritingRoutes(api, platform)
    communityReadingRoutes(api, platform)
    communityPayingRoutes(api, platform)
    communityDiscussRoutes(api, platform)
    communityRecommendingRoutes(api, platform)
    const at = (path: string) => `/api/v1/${path}`
    api.get(at(widgetAPI.enjoyAccounts), (request, response) => {
      response.json(asked(state, state.community.accounts, ({ attentionNum }) => attentionNum ?? 0, request))
    })
    api.get(at(widgetAPI.circles), (request, response) => {
      response.json(asked(state, state.community.circles, ({ popluarNum }) => popluarNum ?? 0, request))
    })
    api.get(at(widgetAPI.sharedContents), (request, response) => {
      // Articles with `auditStatus` 0 stay out; those without any status are shown.
      response.json(
        asked(
          state,
          state.community.articles.filter(({ auditStatus }) => auditStatus !== 0),
          ({ readNum }) => readNum ?? 0,
          request,
        ),
      )
    })
    // Widget and app count reads on the same article, and a missing figure starts from zero.
    api.post([at(widgetAPI.read), `/${knowledgeOperationAPI.read}`], ({ body }, response) => {
      const article = findArticle(state, body.businessId)
      article.readNum = (article.readNum ?? 0) + 1
      response.json({ data: true })
    })
  },
}
