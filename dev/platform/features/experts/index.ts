import { askAPI } from '../../../../src/api/ask'
import type { Expert } from '../../../../src/apis/recommend'
import { followBy, followsOf } from '../ask'
import { sendIds } from '../courseStudy/sendIds'
import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, type Feature, type PlatformState } from '../../platform'

/** `id` is the expert's, `memberId` that of the person. */
export interface StoredExpert {
  id: string
  memberId: string
  fullName: string
  headPortraitPath: string
  introduce: string
  topicId: string
  careNum: number
  discussNum: number
  questionCount?: number
  /** Price of a subscription, in points. */
  subscriptionIntegral: number
}

declare module '../../platform' {
  interface PlatformState { experts: StoredExpert[] }
}

/** By the expert's own id or the person's: lists know either. */
export const findExpert = ({ experts }: PlatformState, id: unknown) => experts.find(expert => expert.id === String(id) || expert.memberId === String(id))

/** An expert as lists show one to a member. */
export function expertFor(state: PlatformState, { id, fullName, headPortraitPath, introduce, careNum, discussNum, questionCount }: StoredExpert, memberId?: string): Expert {
  return { id, fullName, headPortraitPath, introduce, discussNum, questionCount, followId: followBy(state, memberId, id)?.id, careNum: careNum + followsOf(state, id).length }
}

const names = ['郑好', '吴晓', '钱文博', '孙丽', '林一诺', '何建国', '唐宁', '马骏', '许晴', '罗成', '高远', '韩雪']
const introductions = ['十五年门店运营经验', '供应链与冷链专家', '让数据开口说话', '研究陈列与顾客动线']

/** Members who answer in the Q&A community. */
export const experts: Feature<'experts'> = {
  key: 'experts',
  seed: ({ ask: { topicTypes, topics }, members: { members } }) => names.map((fullName, index): StoredExpert => ({
    id: longId('expert', index), memberId: members.find(({ name }) => name === fullName)?.id ?? longId('colleague', index), fullName, headPortraitPath: index % 3 ? pictureAddress(fullName) : '',
    topicId: topics.find(({ typeId }) => typeId === topicTypes[index % 3].id)!.id, introduce: introductions[index % 4],
    careNum: 1260 - index * 90, discussNum: 86 - index * 5, questionCount: index % 5 ? 40 - index : undefined, subscriptionIntegral: [0, 50, 120][index % 3],
  })),
  routes(api, { state }) {
    api.get(`/${askAPI.expertTopics}`, (_request, response) => {
      response.json(state.ask.topics.filter(({ id }) => state.experts.some(({ topicId }) => topicId === id)).map(({ id, name }) => ({ id, name })))
    })
    api.get(`/${askAPI.experts}`, (request, response) => {
      const memberId = memberOf(request)
      const { items, ...page } = pageOf(request, state.experts.filter(({ topicId }) => !request.query.topicId || topicId === request.query.topicId))
      response.json(sendIds({ ...page, items: items.map(expert => expertFor(state, expert, memberId)) }))
    })
  },
}
