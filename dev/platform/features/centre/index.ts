import { centreAPI } from '../../../../engine/center/api'
import type { Lesson } from '../../../../engine/center/requests'
import { canvasAPI } from '../../../../src/api/canvas'
import { systemAPI } from '../../../../src/api/system'
import type { Identity } from '../../../../src/apis/system'
import { memberOf, refuse, type Feature } from '../../platform'
import { company } from '../members/organizations'
import { findExpert } from '../experts'
import { satisfiedResearchs } from '../messages/work'
import { studyTasks, todoCounts } from '../widgets/tasks'
import { expertRoutes } from './expert'
import { makePages, type CentrePage } from './layouts'
import { learningRoutes, makeLearned, type Learned } from './learning'
import { rankingRoutes } from './rankings'
import { makeLessons, teachingRoutes } from './teaching'

interface Centre {
  /** What members are beside learners. */
  identities: Record<string, Identity | undefined>
  pages: Record<string, CentrePage>
  learned: Learned[]
  lessons: Lesson[]
  vipCards: Record<string, string | undefined>
}

declare module '../../platform' {
  interface PlatformState {
    centre: Centre
  }
}

const identities: Record<string, Identity | undefined> = {
  wangqiang: { supervisor: true },
  chenjing: { classTeacher: true },
  zhaoming: { lecturer: true },
  gaoyuan: { supervisor: true, classTeacher: true, lecturer: true },
}
const config = '7399'

/** The personal centre: who is what, the pages for each role, and what their panels show. */
export const centre: Feature<'centre'> = {
  key: 'centre',
  seed(state) {
    const now = Date.now()
    const idOf = (account: string) => state.members.members.find(member => member.account === account)!.id
    return {
      identities: Object.fromEntries(
        state.members.members.map(({ id, account }) => [
          id,
          { ...identities[account], ...(findExpert(state, id) && { expert: true }) },
        ]),
      ),
      pages: makePages(),
      learned: makeLearned(state, now),
      lessons: makeLessons(now),
      vipCards: { [idOf('lina')]: '学习会员年卡' },
    }
  },
  routes(api, platform) {
    const { state } = platform
    const at = (path: string) => `/api/v1/${path}`

    api.get(`/${systemAPI.identity}`, (request, response) => {
      response.json(state.centre.identities[memberOf(request)] ?? {})
    })
    const relations = () => ({
      id: config,
      pageRelation: Object.keys(state.centre.pages).map(canvasPageConfigId => ({ canvasPageConfigId })),
    })
    api.get(`/${canvasAPI.pageCenterConfig}/:organizationId`, (request, response) => {
      memberOf(request)
      response.json(request.params.organizationId === company.id ? relations() : refuse(404, 404, 'no centre'))
    })
    api.get(`/${canvasAPI.pageConfig}/:id`, (request, response) => {
      memberOf(request)
      response.json(request.params.id === config ? relations() : refuse(404, 404, 'no such centre'))
    })
    api.get(`/${canvasAPI.batch}`, (request, response) => {
      response.json(
        String(request.query.ids)
          .split(',')
          .flatMap(id => state.centre.pages[id] ?? state.homePages.pages[id] ?? []),
      )
    })

    api.get(at(centreAPI.awaitCount), (request, response) => {
      response.json(todoCounts(state, memberOf(request)).counts)
    })
    api.get(at(centreAPI.monthTasks), (request, response) => {
      const { page = 1, pageSize = 10 } = request.query
      const tasks = studyTasks(state, memberOf(request)).slice(
        (Number(page) - 1) * Number(pageSize),
        Number(page) * Number(pageSize),
      )
      response.json(
        tasks.map(({ businessType, businessId, businessName }) => ({ businessType, businessId, businessName })),
      )
    })
    api.get(at(centreAPI.satisfactionByIds), (request, response) => {
      const ids = String(request.query.ids).split(',')
      response.json(
        satisfiedResearchs(state, memberOf(request))
          .filter(({ id }) => ids.includes(String(id)))
          .map(({ id, classActivity }) => ({ classActivity: { ...classActivity, id } })),
      )
    })
    api.get(at(centreAPI.vipCard), (request, response) => {
      const shortName = state.centre.vipCards[memberOf(request)]
      response.json(shortName ? { shortName } : null)
    })

    learningRoutes(api, platform)
    rankingRoutes(api, platform)
    teachingRoutes(api, platform)
    expertRoutes(api, platform)
  },
}
