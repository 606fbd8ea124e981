import { pointsAPI } from '../../../../src/api/points'
import type { CreditRecord } from '../../../../src/apis/points'
import { memberOf, pageOf, type PlatformState, type Router } from '../../platform'
import { pointsOf } from '../points'

/** Credits and course hours of a member: what was learned, and what points were exchanged for. */
export function creditRoutes(api: Router, state: PlatformState) {
  api.get(`/${pointsAPI.credits}`, (request, response) => {
    const memberId = memberOf(request)
    const kind = Number(request.query.type)
    const learned = state.centre.learned
      .filter(one => one.memberId === memberId)
      .map(({ id, name, at: createTime, businessType: type, ...worth }): CreditRecord => ({
        id,
        name,
        createTime,
        type,
        score: kind ? worth.hours : worth.credit,
      }))
    const exchanged = pointsOf(state, memberId).flatMap(({ id, name, time: createTime, exchanged }): CreditRecord[] =>
      exchanged?.type === kind ? [{ id, name, createTime, type: '积分兑换', score: exchanged.num }] : [],
    )
    response.json(
      pageOf(
        request,
        [...learned, ...exchanged].sort((first, second) => second.createTime - first.createTime),
      ),
    )
  })
}
