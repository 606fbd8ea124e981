/*
 * Seeds the experts of the Q&A community with what they have written, follow and subscribe to, and
 * serves their lists, details and written work. The seed builds the array first, then lets
 * `written` and `community` put matching records into the state of `ask`, so `ask` and `members`
 * must be there before it runs. List routes pick from `state.experts` and shape each record
 * through `expertFor`, which counts follows at the moment of the request instead of storing a
 * total. Articles and answers aren't kept with the expert but found among `ask.items` by the
 * person's id.
 */
import { askAPI } from '../../../../src/api/ask'
import type { ExpertRow } from '../../../../src/apis/askRows'
import type { ExpertDetails } from '../../../../src/apis/ask-bar'
import type { Expert } from '../../../../src/apis/recommend'
import { followBy, followsOf } from '../ask'
import { ItemType, type StoredItem } from '../ask/items'
import { asExpertRow } from '../ask/shown'
import { sendIds } from '../courseStudy/sendIds'
import { portraitAddress } from '../personalInfo/portraits'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Feature, type PlatformState } from '../../platform'
import { expertCentreRoutes } from './centre'

/** `id` is the expert's, `memberId` that of the person. */
export interface StoredExpert {
  id: string
  memberId: string
  fullName: string
  introduce: string
  /** The introduction as its author has formatted it. */
  introduceContent?: string
  topicId: string
  moreTopicIds?: string[]
  /** Topics for which the expert has applied. */
  appliedTopicIds?: string[]
  /**
   * Base figure only: `expertFor` adds the follows on record to it.
   */
  careNum: number
  discussNum: number
  questionCount?: number
  /** Price of a subscription, in points. */
  subscriptionIntegral: number
}

declare module '../../platform' {
  interface PlatformState {
    experts: StoredExpert[]
  }
}

/** Finds an expert by their own id or the person's: lists know either. */
export const findExpert = ({ experts }: PlatformState, id: unknown) =>
  experts.find(expert => expert.id === String(id) || expert.memberId === String(id))

/** An expert as lists show one to a member. */
export function expertFor(
  state: PlatformState,
  { id, memberId: person, fullName, introduce, careNum, discussNum, questionCount }: StoredExpert,
  memberId?: string,
): Expert {
  // With 1260 stored and two follows on record, `careNum` goes out as 1262. `followId` stays
  // undefined when no follow of this member is found.
  return {
    id,
    member: { id: person },
    fullName,
    headPortraitPath: portraitAddress(state, person, fullName),
    introduce,
    discussNum,
    questionCount,
    followId: followBy(state, memberId, id)?.id,
    careNum: careNum + followsOf(state, id).length,
  }
}

/** Lists of the community name the person, and hold the record of the follow. */
export function expertRow(state: PlatformState, expert: StoredExpert, memberId?: string): ExpertRow {
  // Goes through `expertFor` so that both shapes show the same figures, then moves name and
  // portrait into `member`.
  const { id, member, fullName, headPortraitPath, introduce, careNum, discussNum, questionCount, followId } = expertFor(
    state,
    expert,
    memberId,
  )
  // `createMemberId` is filled only along with a follow, so without one both fields of `attention`
  // are undefined.
  return {
    id,
    member: { ...member, fullName, headPortraitPath },
    introduce,
    careNum,
    discussNum,
    questionCount,
    attention: { id: followId, createMemberId: followId && memberId },
  }
}

/**
 * The place in this list decides topic, introduction, price and figures in the seed, and a member
 * of the same name becomes the expert. Reordering it changes all of these.
 */
const names = ['郑好', '吴晓', '钱文博', '孙丽', '林一诺', '何建国', '唐宁', '马骏', '许晴', '罗成', '高远', '韩雪']
const introductions = ['十五年门店运营经验', '供应链与冷链专家', '让数据开口说话', '研究陈列与顾客动线']

/**
 * The first author gets all three titles, the second the last two, because `written` slices by
 * place.
 */
const articles = ['新店开业前三十天做什么', '冷链交接的五个细节', '一张排班表怎样让周末不慌']
/** Answers by the question's beginning. */
const answers = [
  [
    ['门店盘点', '差异超过千分之三，当天就报；先复盘一次，再附上两次的清单。'],
    ['晚班交接', '交接本只留三栏：没做完的、要小心的、谁来跟进。'],
  ],
  [['直播课', '可以，直播结束第二天就有回放，在课程页里找。']],
]

/** What the best known experts have written, some time ago. */
function written({ ask }: PlatformState, memberIds: string[]) {
  // Ids count on from the number of items, which grows with each push, so none repeats within this
  // function. Ages start at 60 days, plus one hour for each item already there. `more` is spread
  // last and overrides the defaults.
  const add = (more: Partial<StoredItem>) =>
    ask.items.push({
      id: longId('question', 40_000 + ask.items.length),
      type: ItemType.article,
      memberId: '',
      title: '',
      content: '',
      createTime: Date.now() - (60 * 24 + ask.items.length) * 3_600_000,
      topicIds: [],
      tags: [],
      auditStatus: 1,
      status: 0,
      essenceStatus: 0,
      praiseNum: 3,
      praises: {},
      ...more,
    })
  // `answers` is read by place and has two entries, so a third author would make the inner loop
  // fail.
  memberIds.forEach((memberId, place) => {
    for (const title of articles.slice(place))
      add({ memberId, title, content: '<p>先列清单，再定负责人，最后约好检查的日子。</p>' })
    // A question beginning with this text must already be among the items, or reading its id
    // throws and the seed stops.
    for (const [title, content] of answers[place])
      add({
        type: ItemType.discussion,
        memberId,
        content: `<p>${content}</p>`,
        questionId: ask.items.find(item => item.type === ItemType.question && item.title.startsWith(title))!.id,
      })
  })
}

/** The experts among the members take part themselves. */
function community({ ask, members: { members } }: PlatformState, experts: StoredExpert[]) {
  // Experts whose person isn't a registered member have nobody to sign in as, so they get no
  // follows or subscriptions of their own.
  const own = experts.filter(({ memberId }) => members.some(({ id }) => id === memberId))
  const questions = ask.items.filter(({ type, auditStatus }) => type === ItemType.question && auditStatus === 1)
  // `place` counts within `own`, not within all experts.
  own.forEach((expert, place) => {
    const { memberId } = expert
    // Needs a topic at index 6 for the first of them, 7 for the second, and so on.
    expert.appliedTopicIds = [ask.topics[6 + place].id]
    // With the base at zero, the number shown is exactly that of the follows pushed below.
    expert.careNum = 0
    // The id is made of both sides, so a repeated pair would repeat the id.
    const follow = (businessId: string, follower = memberId, daysAgo = 12) =>
      ask.follows.push({
        id: `follow-${follower}-${businessId}`,
        memberId: follower,
        businessId,
        time: Date.now() - daysAgo * 86_400_000,
      })
    // The followers found are spread over time: 8, 29, 50, 71 and 92 days ago for five of them.
    members
      .filter(({ account }) => ['chenjing', 'zhoujie', 'xinren', 'hejia', 'qianwei'].includes(account))
      .forEach(({ id }, index) => follow(expert.id, id, 8 + index * 21))
    // Each kind of thing that can be followed is covered. The first expert takes the questions of
    // others at 3 to 5, topics 0 to 3 and experts 0 to 2; the next one moves on by one.
    for (const { id } of [
      ...questions.filter(item => item.memberId !== memberId).slice(place + 3, place + 6),
      ...ask.topics.slice(place, place + 4),
      ...experts.slice(place, place + 3),
    ])
      follow(id)
    // The first subscribes to four others, the second to five, the newest three days ago and each
    // further one a day earlier.
    experts
      .filter(one => one !== expert)
      .slice(0, 4 + place)
      .forEach(({ id: expertId }, index) =>
        ask.subscriptions.push({ memberId, expertId, time: Date.now() - (index + 3) * 86_400_000 }),
      )
  })
  // Takes the third expert of the whole list, so the list needs at least three.
  ask.frozenExperts.add(experts[2].id)
}

/** Members who answer in the Q&A community. */
export const experts: Feature<'experts'> = {
  key: 'experts',
  seed(state) {
    const {
      ask: { topicTypes, topics },
      members: { members },
    } = state
    // Names without a member get a made-up person id. Index 0 starts at 1260 and 86, and index 11
    // ends at 270 and 31, so a much longer list would run below zero. `questionCount` is left out
    // at 0, 5 and 10, which gives lists a case without it. Each of the first three topic types
    // needs at least one topic.
    const all = names.map((fullName, index): StoredExpert => ({
      id: longId('expert', index),
      memberId: members.find(({ name }) => name === fullName)?.id ?? longId('colleague', index),
      fullName,
      topicId: topics.find(({ typeId }) => typeId === topicTypes[index % 3].id)!.id,
      introduce: introductions[index % 4],
      careNum: 1260 - index * 90,
      discussNum: 86 - index * 5,
      questionCount: index % 5 ? 40 - index : undefined,
      subscriptionIntegral: [0, 50, 120][index % 3],
    }))
    written(
      state,
      all.slice(0, 2).map(({ memberId }) => memberId),
    )
    // Changes the records of `all` in place, so it has to come before they are returned.
    community(state, all)
    return all
  },
  routes(api, platform) {
    const { state } = platform
    expertCentreRoutes(api, platform)
    // Offers just the topics that are some expert's `topicId`; `moreTopicIds` don't count here.
    api.get(`/${askAPI.expertTopics}`, (_request, response) => {
      response.json(
        state.ask.topics
          .filter(({ id }) => state.experts.some(({ topicId }) => topicId === id))
          .map(({ id, name }) => ({ id, name })),
      )
    })
    api.get(`/${askAPI.experts}`, (request, response) => {
      const memberId = memberOf(request)
      // Filtering comes before paging, so the page is cut from the matching experts. Without a
      // `topicId` everyone matches.
      const { items, ...page } = pageOf(
        request,
        state.experts.filter(({ topicId }) => !request.query.topicId || topicId === request.query.topicId),
      )
      response.json(sendIds({ ...page, items: items.map(expert => expertRow(state, expert, memberId)) }))
    })
    api.get(`/${askAPI.expert.details}/:id`, (request, response) => {
      // Passed on as it is: `expertFor` accepts a missing member and then works without one.
      const { memberId } = request
      const expert = findExpert(state, request.params.id) ?? refuse(404, 20308, 'no such expert')
      const { memberId: person, fullName, introduce, subscriptionIntegral } = expert
      const { careNum, followId } = expertFor(state, expert, memberId)
      response.json(
        sendIds({
          id: expert.id,
          member: { id: person, fullName, headPortraitPath: portraitAddress(state, person, fullName) },
          introduce,
          subscriptionIntegral,
          careNum,
          attention: { id: followId },
        } satisfies ExpertDetails),
      )
    })
    // Only checks that the visit names an expert and has type '6', compared as text; nothing is
    // recorded.
    api.post(`/${askAPI.expert.attentionApi}`, (request, response) => {
      if (!findExpert(state, request.query.businessId) || request.query.businessType !== '6')
        refuse(400, 400, 'a visit to whom?')
      response.json({ result: 1 })
    })
    // Both lists work alike and differ only in address and item type.
    for (const [address, type] of [
      [askAPI.expert.answers, ItemType.discussion],
      [askAPI.expert.articles, ItemType.article],
    ] as const) {
      api.get(`/${address}`, (request, response) => {
        const { id, start, pageSize } = request.query
        // The person's id, not the expert's.
        const { memberId } =
          state.experts.find(expert => expert.memberId === id) ?? refuse(404, 20308, 'no such expert')
        // `filter` makes a new array, so sorting it newest first leaves the order of `ask.items`
        // alone.
        const written = state.ask.items
          .filter(item => item.memberId === memberId && item.type === type && item.auditStatus === 1)
          .sort((one, other) => other.createTime - one.createTime)
        // `start` is an offset, not a page number: 10 with a `pageSize` of 10 gives the items at
        // 10 to 19.
        const items = written
          .slice(Number(start), Number(start) + Number(pageSize))
          .map(item => asExpertRow(state, item, request.memberId))
        // The count is taken before the cut, so it covers all pages.
        response.json(sendIds({ recordCount: written.length, items }))
      })
    }
  },
}
