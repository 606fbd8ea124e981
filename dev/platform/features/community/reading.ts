import { knowledgeOperationAPI } from '../../../../src/api/knowledgeOperation'
import type { ColumnRecord, ContentRecord } from '../../../../src/apis/knowledge-operation'
import { followBy, findTopic, followsOf } from '../ask'
import { sendIds } from '../courseStudy/sendIds'
import { findMember } from '../members'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import type { Article, Mark, StoredColumn } from './seed'

export const findArticle = ({ community }: PlatformState, id: unknown) =>
  community.articles.find(article => article.id === String(id)) ?? refuse(404, 404, 'no such article')
export const findColumn = ({ community }: PlatformState, id: unknown) =>
  community.columns.find(column => column.id === String(id)) ?? refuse(404, 404, 'no such column')
const findAccount = ({ community }: PlatformState, id: unknown) =>
  community.accounts.find(account => account.id === String(id)) ?? refuse(404, 404, 'no such account')

export const subscriptionTo = (
  { community }: PlatformState,
  memberId: string | undefined,
  columnId: string | undefined,
) =>
  community.subscriptions.find(one => one.memberId === memberId && one.columnId === columnId && one.until > Date.now())

const markOf = ({ community }: PlatformState, kind: Mark['kind'], memberId: string | undefined, businessId: string) =>
  community.marks.find(mark => mark.kind === kind && mark.memberId === memberId && mark.businessId === businessId)
export const countOf = ({ community }: PlatformState, kind: Mark['kind'], businessId: string) =>
  community.marks.filter(mark => mark.kind === kind && mark.businessId === businessId).length
/** True when it changed something. */
function setMark(
  state: PlatformState,
  kind: Mark['kind'],
  memberId: string,
  businessId: string,
  isOn: boolean,
  note?: string,
) {
  const mark = markOf(state, kind, memberId, businessId)
  if (Boolean(mark) === isOn) return false
  if (mark) state.community.marks = state.community.marks.filter(one => one !== mark)
  else state.community.marks.push({ kind, memberId, businessId, time: Date.now(), note })
  return true
}
export const isFollowedBy = (state: PlatformState, memberId: string | undefined, accountId: string) =>
  Boolean(markOf(state, 'follow', memberId, accountId))
export const isPraisedBy = (state: PlatformState, memberId: string | undefined, businessId: string) =>
  Number(Boolean(markOf(state, 'praise', memberId, businessId)))

/** Nobody gets more of a paid text than they have paid for. */
function asContent(state: PlatformState, article: Article, memberId?: string): ContentRecord {
  const {
    id,
    at: _at,
    columnId,
    topicIds,
    isFree,
    shareId,
    circleId: _circle,
    sendKey: _key,
    auditStatus: _audit,
    memberId: author,
    content,
    attachmentPath,
    attachmentId,
    enjoyType,
    ...shown
  } = article
  const column = columnId ? findColumn(state, columnId) : undefined
  const mayRead =
    !column?.subscriptionPrice || isFree || author === memberId || Boolean(subscriptionTo(state, memberId, columnId))
  return {
    ...shown,
    id,
    shareId,
    columnId,
    memberId: author,
    enjoyType: enjoyType as ContentRecord['enjoyType'],
    discussId: `9${id.slice(1)}`,
    topics: state.ask.topics
      .filter(topic => topicIds.includes(topic.id))
      .map(topic => ({ id: topic.id, name: topic.name })),
    isAttention: isFollowedBy(state, memberId, shareId),
    isPraise: isPraisedBy(state, memberId, id),
    praise: countOf(state, 'praise', id),
    isCollect: Number(Boolean(markOf(state, 'collect', memberId, id))),
    isSubscribed: Number(mayRead),
    subscriptionPrice: column?.subscriptionPrice,
    isReward: Number(state.community.rewards.some(reward => reward.memberId === memberId && reward.businessId === id)),
    reward: state.community.rewards.filter(({ businessId }) => businessId === id).length,
    ...(mayRead && { content, attachmentPath, attachmentId }),
  }
}

export function asColumn(state: PlatformState, column: StoredColumn): ColumnRecord {
  const { shareId, ...shown } = column
  const { name, headPortraitPath, enjoyType } = findAccount(state, shareId)
  return {
    ...shown,
    comeEnjoyId: shareId,
    comeEnjoyName: name,
    comeEnjoyType: enjoyType as ColumnRecord['comeEnjoyType'],
    headPortraitPath,
    contentNum: state.community.articles.filter(({ columnId }) => columnId === column.id).length,
  }
}

export function communityReadingRoutes(api: Router, { state }: Platform) {
  // The state is made anew between tests.
  const community = () => state.community
  const newest = (one: Article, other: Article) => other.at - one.at
  const hottest = (one: Article, other: Article) => (other.readNum ?? 0) - (one.readNum ?? 0)
  const open = (memberId?: string) =>
    community().articles.filter(({ id, auditStatus }) => auditStatus !== 0 && !markOf(state, 'dislike', memberId, id))
  /** A list that answers its rows alone, without their number. */
  const rows = (request: Request, articles: Article[]) =>
    sendIds(pageOf(request, articles).items.map(article => asContent(state, article, request.memberId)))

  api.get(`/${knowledgeOperationAPI.recommend}`, (request, response) => {
    response.json(rows(request, open(memberOf(request)).sort(Number(request.query.orderType) === 2 ? hottest : newest)))
  })
  api.get(`/${knowledgeOperationAPI.hot}`, (request, response) => {
    response.json(rows(request, open(memberOf(request)).sort(hottest)))
  })
  api.get(`/${knowledgeOperationAPI.followed}`, (request, response) => {
    const memberId = memberOf(request)
    response.json(
      rows(
        request,
        open(memberId)
          .filter(
            ({ shareId, topicIds }) =>
              markOf(state, 'follow', memberId, shareId) || topicIds.some(topic => followBy(state, memberId, topic)),
          )
          .sort(newest),
      ),
    )
  })
  api.get(`/${knowledgeOperationAPI.subscribed}`, (request, response) => {
    const memberId = memberOf(request)
    response.json(
      rows(
        request,
        open(memberId)
          .filter(({ columnId }) => subscriptionTo(state, memberId, columnId))
          .sort(newest),
      ),
    )
  })
  api.get(`/${knowledgeOperationAPI.byIds}`, (request, response) => {
    const ids = String(request.query.ids).split(',')
    response.json(
      sendIds(
        ids
          .flatMap(id => open(memberOf(request)).filter(article => article.id === id))
          .map(article => asContent(state, article, request.memberId)),
      ),
    )
  })
  api.get(`/${knowledgeOperationAPI.contents}`, (request, response) => {
    const { shareId, columnId, topicId, circleId } = request.query
    const isOf = (article: Article) =>
      shareId
        ? article.shareId === shareId
        : columnId
          ? article.columnId === columnId
          : circleId
            ? article.circleId === circleId
            : article.topicIds.includes(String(topicId))
    response.json(rows(request, open(memberOf(request)).filter(isOf).sort(newest)))
  })
  api.get(`/${knowledgeOperationAPI.content}:id`, (request, response) => {
    const article = findArticle(state, request.params.id)
    if (article.auditStatus === 0 && article.memberId !== memberOf(request)) refuse(404, 404, 'no such article')
    response.json(sendIds(asContent(state, article, memberOf(request))))
  })
  api.get(`/${knowledgeOperationAPI.personalSwitch}`, (request, response) => {
    memberOf(request)
    response.json({ result: community().isPersonal })
  })
  api.get(`/${knowledgeOperationAPI.personal}`, (request, response) => {
    const liked = open(memberOf(request))
      .sort(
        (one, other) => countOf(state, 'praise', other.id) - countOf(state, 'praise', one.id) || hottest(one, other),
      )
      .slice(0, 10)
    response.json({ data: liked.map(({ id }) => ({ itemid: BigInt(id) })) })
  })

  api.post(`/${knowledgeOperationAPI.action}`, (request, response) => {
    const memberId = memberOf(request)
    const { actionType, businessType, buryPointPraised } = request.body
    const businessId = String(request.body.businessId)
    if (businessType === 0) findArticle(state, businessId)
    else if (!community().discusses.some(({ id }) => id === businessId)) refuse(404, 404, 'no such comment')
    setMark(
      state,
      actionType === 1 ? 'dislike' : 'praise',
      memberId,
      businessId,
      actionType === 1 || Boolean(buryPointPraised),
    )
    response.json({ result: 1 })
  })
  api.post(`/${knowledgeOperationAPI.follow}`, (request, response) => {
    const memberId = memberOf(request)
    const { businessType, attentionFlag } = request.body
    const businessId = String(request.body.businessId)
    if (businessType === 0) {
      setMark(state, 'collect', memberId, findArticle(state, businessId).id, Boolean(attentionFlag))
    } else if (businessType === 2) {
      const account = findAccount(state, businessId)
      if (setMark(state, 'follow', memberId, businessId, Boolean(attentionFlag)))
        account.attentionNum = (account.attentionNum ?? 0) + (attentionFlag ? 1 : -1)
    } else {
      // Topics are those of the Q&A, and so is who follows them.
      const { id } = findTopic(state, businessId)
      state.ask.follows = state.ask.follows.filter(follow => follow.memberId !== memberId || follow.businessId !== id)
      if (attentionFlag)
        state.ask.follows.push({ id: `follow-${memberId}-${id}`, memberId, businessId: id, time: Date.now() })
    }
    response.json({ result: 1 })
  })
  api.post(`/${knowledgeOperationAPI.report}`, (request, response) => {
    const { businessId, accuseType, accuseNote } = request.body
    if (!accuseType) refuse(400, 400, 'an incomplete report')
    if (!setMark(state, 'report', memberOf(request), findArticle(state, businessId).id, true, accuseNote))
      refuse(422, 20305, 'reported already')
    response.json({ result: 1 })
  })

  const asAccount = (account: ReturnType<typeof findAccount>, memberId?: string) => {
    const own = community().articles.filter(({ shareId }) => shareId === account.id)
    const columns = community().columns.filter(({ shareId }) => shareId === account.id)
    const total = (kind: Mark['kind']) => own.reduce((sum, { id }) => sum + countOf(state, kind, id), 0)
    const { topicIds, at: _at, ...shown } = account
    return {
      ...shown,
      columnNum: columns.length,
      isAttention: isFollowedBy(state, memberId, account.id),
      lstRelationTopic: topicIds.map(topic => ({ id: topic, name: findTopic(state, topic).name })),
      businessTrend: {
        attentionNum: account.attentionNum,
        readNum: own.reduce((sum, { readNum }) => sum + (readNum ?? 0), 0),
        collectNum: total('collect'),
        praiseNum: total('praise'),
        subscribeNum: columns.reduce((sum, { subscribeNum }) => sum + subscribeNum, 0),
      },
    }
  }
  const asTopic = (id: string, memberId?: string) => {
    const { name, coverPath, usedCount } = findTopic(state, id)
    return {
      id,
      name,
      coverPath,
      questionCount: community().articles.filter(({ topicIds }) => topicIds.includes(id)).length,
      hotCount: (usedCount ?? 0) + followsOf(state, id).length,
      isAttention: Boolean(followBy(state, memberId, id)),
    }
  }
  const followed = (memberId: string) =>
    community()
      .marks.filter(mark => mark.kind === 'follow' && mark.memberId === memberId)
      .map(({ businessId }) => findAccount(state, businessId))
  const followedTopics = (memberId: string) =>
    state.ask.follows
      .filter(follow => follow.memberId === memberId && state.ask.topics.some(({ id }) => id === follow.businessId))
      .map(({ businessId }) => asTopic(businessId, memberId))

  api.get(`/${knowledgeOperationAPI.sharer}:id`, (request, response) => {
    // Whether one follows it stands in the list of follows.
    const {
      id: _id,
      isAttention: _follow,
      ...account
    } = asAccount(findAccount(state, request.params.id), memberOf(request))
    response.json(sendIds(account))
  })
  api.get(`/${knowledgeOperationAPI.recommendedSharers}`, (request, response) => {
    response.json(
      sendIds(
        community()
          .accounts.slice(0, 8)
          .map(account => asAccount(account, memberOf(request))),
      ),
    )
  })
  api.get(`/${knowledgeOperationAPI.topic}:id`, (request, response) => {
    response.json(sendIds(asTopic(request.params.id, memberOf(request))))
  })
  api.get(`/${knowledgeOperationAPI.circle}:id`, (request, response) => {
    const { at: _at, ...circle } =
      community().circles.find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such circle')
    response.json(sendIds(circle))
  })
  api.get(`/${knowledgeOperationAPI.followCounts}`, (request, response) => {
    response.json({ sharers: followed(memberOf(request)).length, topics: followedTopics(memberOf(request)).length })
  })
  api.get(`/${knowledgeOperationAPI.follows}`, (request, response) => {
    const memberId = memberOf(request)
    response.json(
      sendIds(
        Number(request.query.businessType) === 2
          ? pageOf(
              request,
              followed(memberId).map(account => asAccount(account, memberId)),
            )
          : pageOf(request, followedTopics(memberId)),
      ),
    )
  })
}

export const nameOf = (state: PlatformState, memberId = '') => findMember({ state }, memberId)?.name
