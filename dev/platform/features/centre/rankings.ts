import { extensionBizApi } from '../../../../src/api/extension-biz'
import type { RankedMember } from '../../../../src/apis/extension-biz'
import { dataRangeMap } from '../../../../packages/service/api'
import { memberOf, pageOf, type Platform, type PlatformState, type Router } from '../../platform'
import { organizationOf } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { total } from './learning'

const days = [Infinity, 365, 30, 7, 1, 91]
const finished = ({ centre }: PlatformState, memberId: string, period: number) =>
  centre.learned.filter(one => one.memberId === memberId && one.at >= Date.now() - days[period] * 86_400_000).length

const measures: [path: string, measure: (state: PlatformState, memberId: string, period: number) => number][] = [
  [extensionBizApi.studyTime, (state, id, period) => total(state, id, 'minutes', period)],
  [extensionBizApi.credit, (state, id, period) => total(state, id, 'credit', period)],
  [extensionBizApi.courseHour, (state, id, period) => total(state, id, 'hours', period)],
  [extensionBizApi.integral, (state, id, period) => total(state, id, 'points', period)],
  [extensionBizApi.finishedCourses, finished],
]

/** Colleagues by what they have learned in a period. */
export function rankingRoutes(api: Router, platform: Platform) {
  const { state } = platform
  for (const [path, measure] of measures) {
    dataRangeMap.forEach((segment, period) =>
      api.get(`/${path}${segment}`, (request, response) => {
        const own = memberOf(request)
        const ranked = state.members.members
          .map(({ id, name, organizationId }): RankedMember => ({
            id,
            rank: 0,
            name,
            headPortraitPath: portraitOf(state, id, name),
            organizationName: organizationOf(platform, organizationId).name,
            dataTotal: measure(state, id, period),
          }))
          .filter(({ dataTotal }) => dataTotal)
          .sort((one, other) => other.dataTotal! - one.dataTotal!)
        ranked.forEach((member, index) => {
          member.rank = index + 1
        })
        response.json({ ...pageOf(request, ranked), mine: ranked.find(({ id }) => id === own) })
      }),
    )
  }
}
