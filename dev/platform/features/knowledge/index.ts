import { knowledgeAPI } from '../../../../src/api/knowledge'
import type { KnowledgeItem } from '../../../../src/apis/knowledge'
import { memberOf, refuse, type Feature } from '../../platform'

declare module '../../platform' {
  /** `scores`: ratings from 0 to 10 as "member/item". */
  interface PlatformState { knowledge: { items: KnowledgeItem[], scores: Map<string, number> } }
}

export const knowledge: Feature<'knowledge'> = {
  key: 'knowledge',
  seed: ({ members }) => ({
    items: [{ id: '5201', name: '门店应急处置要点', description: '遇到停电、漏水和顾客受伤时先做什么。', type: 3, fileType: 4, uploadMemberId: members.members[1].id, collectionMemberCount: 18 }],
    scores: new Map(),
  }),
  routes(api, { state }) {
    const find = (id: string) => state.knowledge.items.find(item => item.id === id) ?? refuse(404, 40301, 'no such item')
    api.get(`/${knowledgeAPI.detail}:id`, (request, response) => {
      memberOf(request)
      response.json(find(request.params.id))
    })
    api.get(`/${knowledgeAPI.score}:id`, (request, response) => {
      const score = state.knowledge.scores.get(`${memberOf(request)}/${request.params.id}`)
      response.json(score === undefined ? null : { score })
    })
    api.post(`/${knowledgeAPI.score}:id`, (request, response) => {
      const { scores } = state.knowledge
      const { id } = find(request.params.id)
      const key = `${memberOf(request)}/${id}`
      const score = Number(request.body.score)
      if (scores.has(key) || !(score > 0 && score <= 10)) refuse(422, 40302, 'rated already, or no score')
      scores.set(key, score)
      const given = [...scores].filter(([rated]) => rated.endsWith(`/${id}`)).map(([, value]) => value)
      response.json({ avg: given.reduce((sum, value) => sum + value, 0) / given.length })
    })
  },
}
