import { widgetAPI } from '../../../../packages/service/api'
import { askAPI } from '../../../../src/api/ask'
import { recommendAPI } from '../../../../src/api/recommend'
import type { TopicGroup } from '../../../../src/apis/recommend'
import { sendIds } from '../courseStudy/sendIds'
import { findExpert } from '../experts'
import { memberOf, refuse, type Feature, type PlatformState } from '../../platform'
import { ItemType, makeItems, type StoredItem } from './items'
import { sharingRoutes, type Share } from './sharing'
import { makeTopics, type StoredTopic } from './topics'

/** `businessId`: a topic, an expert or another member. */
interface Follow { id: string, memberId: string, businessId: string }

declare module '../../platform' {
  interface PlatformState {
    ask: { topicTypes: Omit<TopicGroup, 'topics'>[], topics: StoredTopic[], items: StoredItem[], follows: Follow[], shares: Share[] }
  }
}

export const findTopic = ({ ask }: PlatformState, id: unknown) => ask.topics.find(topic => topic.id === String(id)) ?? refuse(404, 404, 'no such topic')
export const findItem = ({ ask }: PlatformState, id: unknown) => ask.items.find(item => item.id === String(id)) ?? refuse(404, 404, 'no such entry')
/** Questions that everybody may read. */
export const openQuestions = ({ ask }: PlatformState) => ask.items.filter(({ type, auditStatus }) => type === ItemType.question && auditStatus === 1)

export const followsOf = ({ ask }: PlatformState, businessId: string) => ask.follows.filter(follow => follow.businessId === businessId)
export const followBy = (state: PlatformState, memberId: string | undefined, businessId: string) => followsOf(state, businessId).find(follow => follow.memberId === memberId)

/** The Q&A community: what members ask, answer and write, under which topics, and whom and what they follow. */
export const ask: Feature<'ask'> = {
  key: 'ask',
  seed(state) {
    const { types, topics } = makeTopics()
    return { topicTypes: types, topics, items: makeItems(state, topics, Date.now()), follows: [], shares: [] }
  },
  routes(api, platform) {
    const { state } = platform
    sharingRoutes(api, platform)
    api.get(`/${recommendAPI.topicGroups}`, (_request, response) => {
      response.json(state.ask.topicTypes.map((type): TopicGroup => ({ ...type, topics: state.ask.topics.filter(({ typeId }) => typeId === type.id) })))
    })

    api.get(`/api/v1/${widgetAPI.topicFollows}`, (request, response) => {
      const memberId = memberOf(request)
      response.json(String(request.query.hotTopics).split(',').flatMap(businessId => {
        const follow = followBy(state, memberId, businessId)
        return follow ? [{ id: follow.id, businessId }] : []
      }))
    })
    let next = 1
    api.post(`/${askAPI.attention}`, (request, response) => {
      const memberId = memberOf(request)
      const asked = String(request.body.businessId)
      // Experts are followed as such, whichever of their ids a list knows.
      const businessId = findExpert(state, asked)?.id ?? asked
      let follow = followBy(state, memberId, businessId)
      if (!follow) state.ask.follows.push(follow = { id: `follow-${next++}`, memberId, businessId })
      response.json(sendIds({ id: follow.id, businessId: asked, result: 1 }))
    })
    api.delete(`/${askAPI.attention}/:id`, (request, response) => {
      const memberId = memberOf(request)
      const index = state.ask.follows.findIndex(({ id, memberId: owner }) => id === request.params.id && owner === memberId)
      if (index < 0) refuse(404, 404, 'no such follow')
      state.ask.follows.splice(index, 1)
      response.json({ result: 1 })
    })
  },
}
