import { knowledgeAPI } from '../../../../src/api/knowledge'
import { sendIds } from '../courseStudy/sendIds'
import { memberOf, refuse, type Feature, type PlatformState } from '../../platform'
import { makeKnowledge, type StoredKnowledge } from './seed'

declare module '../../platform' {
  /** `scores`: ratings from 0 to 10 as "member/item". */
  interface PlatformState { knowledge: { items: StoredKnowledge[], scores: Map<string, number> } }
}

export const findKnowledge = ({ knowledge }: PlatformState, id: unknown) => knowledge.items.find(item => item.id === String(id)) ?? refuse(404, 40301, 'no such item')
/** What has passed its review. */
export const listedKnowledge = ({ knowledge }: PlatformState) => knowledge.items.filter(({ auditStatus }) => auditStatus === 1)

/** Whatever the company knows, as files and pages. */
export const knowledge: Feature<'knowledge'> = {
  key: 'knowledge',
  seed: state => ({ items: makeKnowledge(state, Date.now()), scores: new Map() }),
  routes(api, { state }) {
    api.get(`/${knowledgeAPI.detail}:id`, (request, response) => {
      memberOf(request)
      response.json(sendIds(findKnowledge(state, request.params.id)))
    })
    api.get(`/${knowledgeAPI.score}:id`, (request, response) => {
      const score = state.knowledge.scores.get(`${memberOf(request)}/${request.params.id}`)
      response.json(score === undefined ? null : { score })
    })
    api.post(`/${knowledgeAPI.score}:id`, (request, response) => {
      const { scores } = state.knowledge
      const { id } = findKnowledge(state, request.params.id)
      const key = `${memberOf(request)}/${id}`
      const score = Number(request.body.score)
      if (scores.has(key) || !(score > 0 && score <= 10)) refuse(422, 40302, 'rated already, or no score')
      scores.set(key, score)
      const given = [...scores].filter(([rated]) => rated.endsWith(`/${id}`)).map(([, value]) => value)
      response.json({ avg: given.reduce((sum, value) => sum + value, 0) / given.length })
    })
  },
}
