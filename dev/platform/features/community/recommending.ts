import { knowledgeCommunityApi } from '../../../../src/api/knowledge'
import { sendIds } from '../courseStudy/sendIds'
import { memberOf, pageOf, type Platform, type Router } from '../../platform'
import { asColumn, isFollowedBy, subscriptionTo } from './reading'

const anyOf = <T>(rows: T[]): T | undefined => rows[Math.floor(Math.random() * rows.length)]

/** Circles, and what a member may not know yet. */
export function communityRecommendingRoutes(api: Router, { state }: Platform) {
  const circles = () =>
    state.community.circles.map(({ at: _at, ...circle }, index) => ({
      ...circle,
      read: (circle.popluarNum ?? 0) * 3,
      attention: Number(index < 3),
      joinStatus: Number(index < 3),
    }))

  api.get(`/${knowledgeCommunityApi.squarePages}`, (request, response) => {
    response.json(sendIds(pageOf(request, circles())))
  })
  api.get(`/${knowledgeCommunityApi.myAttention}`, (request, response) => {
    memberOf(request)
    response.json(
      sendIds(
        pageOf(
          request,
          circles().filter(({ attention }) => attention),
        ),
      ),
    )
  })
  api.get(`/${knowledgeCommunityApi.recommendedAccount}`, (request, response) => {
    const {
      at: _at,
      topicIds: _topics,
      ...account
    } = anyOf(state.community.accounts.filter(({ id }) => !isFollowedBy(state, memberOf(request), id))) ?? ({} as never)
    response.json(sendIds(account))
  })
  api.get(`/${knowledgeCommunityApi.recommendedColumn}`, (request, response) => {
    const column = anyOf(
      state.community.columns
        .filter(({ id }) => !subscriptionTo(state, memberOf(request), id))
        .map(one => asColumn(state, one)),
    )
    response.json(column ? sendIds(column) : {})
  })
  api.get(`/${knowledgeCommunityApi.recommendedCircle}`, (_request, response) => {
    response.json(sendIds(anyOf(circles().filter(({ attention }) => !attention)) ?? {}))
  })
}
