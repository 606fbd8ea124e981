/*
 * Builds the state of the Q&A community and hangs the routes of the neighbouring modules on one
 * router. `seed` fills `state.ask` step by step, each step using what the earlier ones made, and
 * the routes then read and change that one object. The lookups exported here are shared by those
 * modules: a missing topic or entry ends the request with 404, whereas a missing follow is simply
 * undefined. Topic groups and the following and unfollowing of things are served here directly.
 */
import { widgetAPI } from '../../../../packages/service/api'
import { askAPI } from '../../../../src/api/ask'
import { recommendAPI } from '../../../../src/api/recommend'
import type { Notice } from '../../../../src/apis/ask-bar'
import type { TopicGroup } from '../../../../src/apis/recommend'
import { sendIds } from '../courseStudy/sendIds'
import { findExpert } from '../experts'
import { memberOf, refuse, type Feature, type PlatformState } from '../../platform'
import { auditRoutes, makeReports, makeWaiting, type StoredReport } from './audit'
import { ItemType, makeItems, type StoredItem } from './items'
import { outsidePages } from './outside'
import { outsideSiteRoutes } from './outsideSite'
import { ownRoutes } from './own'
import { readingRoutes } from './reading'
import { sharingRoutes, type Share } from './sharing'
import { subscriptionRoutes } from './subscriptions'
import { makeTalk } from './talk'
import { makeTopics, type StoredTopic } from './topics'
import { writingRoutes } from './writing'

/** `businessId`: a topic, an expert or another member. */
interface Follow {
  /**
   * Given out as `follow-1`, `follow-2` and so on; unfollowing asks for this id, not for what is
   * followed.
   */
  id: string
  memberId: string
  /**
   * Ids of entries stand here too: the list of followed contents looks its items up by them.
   */
  businessId: string
  time: number
}

/**
 * Merges `ask` into the platform's own interface, so that every module that takes a
 * `PlatformState` sees it typed.
 */
declare module '../../platform' {
  interface PlatformState {
    ask: {
      topicTypes: Omit<TopicGroup, 'topics'>[]
      topics: StoredTopic[]
      items: StoredItem[]
      follows: Follow[]
      shares: Share[]
      /**
       * Appended in order of time, the oldest first; the list for managers depends on that.
       */
      reports: StoredReport[]
      subscriptions: { memberId: string; expertId: string; time: number }[]
      /** When a member last gave the password for a payment. */
      checkedAt: Record<string, number>
      notice: Notice | null
      /** Members who may not write, and those whose texts are read before others see them. */
      muted: Set<string>
      /**
       * New comments of these members start with `auditStatus` 0 instead of 1.
       */
      reviewed: Set<string>
      /**
       * Ids of experts, not of members; they are shown with `activeStatus` 2.
       */
      frozenExperts: Set<string>
      /** Counts what gets an id of its own. */
      /** Words that members have added as tags. */
      ownTags: string[]
      /**
       * Raised before use, so the first praise is `praise-1`. Taking a praise back does not lower
       * it, which keeps ids from being given twice.
       */
      praiseCount: number
      /**
       * Added to 50000 for the number behind a new comment's id, and raised after use.
       */
      written: number
    }
  }
}

export const findTopic = ({ ask }: PlatformState, id: unknown) =>
  ask.topics.find(topic => topic.id === String(id)) ?? refuse(404, 404, 'no such topic')
/**
 * Finds entries in any audit state, also waiting and refused ones. Whoever calls it has to check
 * whether the member may see or change the result.
 */
export const findItem = ({ ask }: PlatformState, id: unknown) =>
  ask.items.find(item => item.id === String(id)) ?? refuse(404, 404, 'no such entry')
/** Questions that everybody may read. */
export const openQuestions = ({ ask }: PlatformState) =>
  ask.items.filter(({ type, auditStatus }) => type === ItemType.question && auditStatus === 1)

export const followsOf = ({ ask }: PlatformState, businessId: string) =>
  ask.follows.filter(follow => follow.businessId === businessId)
/**
 * Without a member the result is undefined, because each stored follow has a member's id.
 */
export const followBy = (state: PlatformState, memberId: string | undefined, businessId: string) =>
  followsOf(state, businessId).find(follow => follow.memberId === memberId)

/** The Q&A community: what members ask, answer and write, under which topics, and whom and what they follow. */
export const ask: Feature<'ask'> = {
  key: 'ask',
  // The order matters: items look up topics by name, and what is added later looks up questions by
  // title. Reports come last, since they need an answer that has already passed.
  seed(state) {
    const { types, topics } = makeTopics()
    const items = makeItems(state, topics, Date.now())
    makeTalk(state, items)
    makeWaiting(state, topics, items)
    // Turns account names into a set of member ids. An account that is not among the members makes
    // seeding fail at once.
    const of = (...accounts: string[]) =>
      new Set(accounts.map(account => state.members.members.find(member => member.account === account)!.id))
    // `slice(2, 4)` takes the third and fourth topic. It copies the array but not the topics, so
    // the managers end up on the stored ones.
    for (const topic of topics.slice(2, 4)) topic.managerIds = [...of('sunli', 'gaoyuan')]
    return {
      topicTypes: types,
      topics,
      items,
      follows: [],
      shares: [],
      reports: makeReports(state, items),
      subscriptions: [],
      checkedAt: {},
      muted: of('qianwei'),
      reviewed: of('xinren'),
      frozenExperts: new Set(),
      ownTags: [],
      praiseCount: 0,
      written: 0,
      notice: {
        content: '<p>订阅后可以向专家提问，并在第一时间看到专家的新内容。订阅一年有效，积分不退还。</p>',
        attachId: '8811',
        attachName: '门店运营手册.pdf',
      },
    }
  },
  site: outsidePages,
  routes(api, platform) {
    const { state } = platform
    sharingRoutes(api, platform)
    readingRoutes(api, platform)
    subscriptionRoutes(api, platform)
    writingRoutes(api, platform)
    ownRoutes(api, platform)
    auditRoutes(api, platform)
    outsideSiteRoutes(api, platform)
    api.get(`/${recommendAPI.topicGroups}`, (_request, response) => {
      response.json(
        state.ask.topicTypes.map((type): TopicGroup => ({
          ...type,
          topics: state.ask.topics.filter(({ typeId }) => typeId === type.id),
        })),
      )
    })

    // Takes ids separated by commas and answers only for those the member follows: for `a,b` with
    // a follow on `b` alone, one row comes back. Without the parameter the list is empty.
    api.get(`/api/v1/${widgetAPI.topicFollows}`, (request, response) => {
      const memberId = memberOf(request)
      response.json(
        String(request.query.hotTopics)
          .split(',')
          .flatMap(businessId => {
            const follow = followBy(state, memberId, businessId)
            return follow ? [{ id: follow.id, businessId }] : []
          }),
      )
    })
    let next = 1
    api.post(`/${askAPI.attention}`, (request, response) => {
      const memberId = memberOf(request)
      const asked = String(request.body.businessId)
      // Experts are followed as such, whichever of their ids a list knows.
      const businessId = findExpert(state, asked)?.id ?? asked
      let follow = followBy(state, memberId, businessId)
      // Following the same thing again adds nothing and answers with the id of the existing
      // follow.
      if (!follow) state.ask.follows.push((follow = { id: `follow-${next++}`, memberId, businessId, time: Date.now() }))
      // Sends back the id that was asked for, even where the follow is stored under the expert's
      // other id, so that the caller can match the answer.
      response.json(sendIds({ id: follow.id, businessId: asked, result: 1 }))
    })
    api.delete(`/${askAPI.attention}/:id`, (request, response) => {
      const memberId = memberOf(request)
      // Id and owner must both fit; somebody else's follow is answered like one that does not
      // exist.
      const index = state.ask.follows.findIndex(
        ({ id, memberId: owner }) => id === request.params.id && owner === memberId,
      )
      if (index < 0) refuse(404, 404, 'no such follow')
      state.ask.follows.splice(index, 1)
      response.json({ result: 1 })
    })
  },
}
