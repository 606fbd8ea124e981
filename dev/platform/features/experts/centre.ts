/*
 * Serves the pages where experts see their entries, open questions, points, qualifications and
 * topics, and change their introduction or apply for topics. Two lookups decide whose data is
 * used: `named` takes the expert from the query, `own` the signed-in member, who must be an
 * expert. The three entry lists share one handler, which filters, sorts and pages the items before
 * `asCentreEntry` shapes them. Points are worked out from rewards and praise at each request
 * instead of being stored.
 */
import { askOwnAPI } from '../../../../src/api/askOwn'
import type { CentreEntry } from '../../../../src/apis/ask-bar'
import type { GoodTopics } from '../../../../src/apis/askOwn'
import type { IntegralRecord } from '../../../../src/apis/bigdata'
import { sendIds } from '../courseStudy/sendIds'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findTopic } from '../ask'
import { ItemType, type StoredItem } from '../ask/items'
import { newestFirst, partOf } from '../ask/reading'
import { author, below, plain, questionOf } from '../ask/shown'
import { findExpert, type StoredExpert } from '.'

const day = 86_400_000
/**
 * Keys are the values of the time filter, results are days back from now.
 */
const days: Record<string, number | undefined> = { 1: 365, 2: 30, 3: 7, 4: 1, 5: 91 }
/**
 * An unknown or absent range gives 0, which lets everything through. Range 3 gives the moment 7 ×
 * 86,400,000 ms ago.
 */
const since = (range: unknown) => (days[String(range)] ? Date.now() - days[String(range)]! * day : 0)

function asCentreEntry(state: PlatformState, item: StoredItem): CentreEntry {
  const question = questionOf(state, item)
  // The person answered is the one named in the item, else the author of the discussion it belongs
  // to, else the author of the question.
  const answered =
    item.toMemberId ?? state.ask.items.find(({ id }) => id === item.discussId)?.memberId ?? question.memberId
  // Compares by identity, so `questionOf` has to return the very same object for an item that
  // stands on its own.
  const isBelow = question !== item
  // Picks two fields so that nothing else about the author goes out.
  const named = (memberId: string) => {
    const { fullName, headPortraitPath } = author(state, memberId)
    return { fullName, headPortraitPath }
  }
  // Items below a question are renumbered: 1 for a discussion, 2 for the rest; others keep their
  // stored type. For a comment, `question.id` is the id of the discussion, while type and title
  // still come from the question at the top.
  return {
    id: item.id,
    type: isBelow ? (item.type === ItemType.discussion ? 1 : 2) : item.type,
    title: item.title,
    question: {
      id: isBelow && item.type === ItemType.comment ? item.discussId : question.id,
      type: question.type,
      title: question.title,
    },
    contentTxt: plain(item.content),
    img: item.img,
    videoPath: item.videoPath,
    videoCoverPath: item.videoCoverPath,
    auditStatus: item.auditStatus,
    essenceStatus: item.essenceStatus,
    createTime: item.createTime,
    createMember: { ...named(item.memberId), isExpert: Boolean(findExpert(state, item.memberId)) },
    toMember: isBelow ? { fullName: named(answered).fullName } : undefined,
  }
}

/** What experts see of themselves: their entries, who waits for them, their points, papers and topics. */
export function expertCentreRoutes(api: Router, { state }: Platform) {
  const named = ({ query }: Request) => findExpert(state, query.expertId) ?? refuse(404, 20308, 'no such expert')
  // Works from the session alone, so the routes using it cannot be pointed at another expert by a
  // parameter.
  const own = (request: Request): StoredExpert =>
    findExpert(state, memberOf(request)) ?? refuse(403, 403, 'not an expert')
  const topicsOf = ({ topicId, moreTopicIds = [] }: StoredExpert) => [topicId, ...moreTopicIds]

  // The first two lists split an expert's items by the numeric order of `ItemType`, so new types
  // must be placed with care. The third holds other people's questions with status 0 that share a
  // topic with the expert and have nothing below them written by that expert.
  const lists: [address: string, isListed: (item: StoredItem, expert: StoredExpert) => unknown][] = [
    [askOwnAPI.expertContents, ({ type, memberId }, expert) => memberId === expert.memberId && type <= ItemType.share],
    [
      askOwnAPI.expertDiscussions,
      ({ type, memberId }, expert) => memberId === expert.memberId && type >= ItemType.discussion,
    ],
    [
      askOwnAPI.waitingDiscussions,
      (item, expert) =>
        item.type === ItemType.question &&
        item.memberId !== expert.memberId &&
        item.status === 0 &&
        item.topicIds.some(id => topicsOf(expert).includes(id)) &&
        !below(state, item).some(({ memberId }) => memberId === expert.memberId),
    ],
  ]
  for (const [address, isListed] of lists) {
    api.get(`/${address}`, (request, response) => {
      const expert = named(request)
      // Others see what has passed.
      const isOwn = memberOf(request) === expert.memberId
      // Experts see their own items whatever the audit status. Waiting questions belong to others,
      // so there even the expert gets only those with status 1. Filtering returns a new array,
      // which keeps the sort away from the stored items.
      const rows = state.ask.items
        .filter(
          item =>
            isListed(item, expert) &&
            (item.auditStatus === 1 || (isOwn && item.memberId === expert.memberId)) &&
            item.createTime >= since(request.query.timeType),
        )
        .sort(newestFirst)
      // Cut after sorting, so pages follow on from each other, and only the rows of this page are
      // shaped.
      const { items, recordCount } = partOf(request, rows)
      response.json(sendIds({ recordCount, items: items.map(item => asCentreEntry(state, item)) }))
    })
  }

  api.get(`/${askOwnAPI.qualifications}`, (request, response) => {
    // Only the name differs between experts; the rest is fixed.
    const { fullName } = own(request)
    response.json({
      name: `${fullName}的专家资质`,
      content: `<p>${fullName}，高级培训师，连续三年获评“最受欢迎专家”。</p><img src="x" onerror="window.hacked=1">`,
      attachId: '8811',
      attachName: '门店运营手册.pdf',
      attachType: 1,
    })
  })

  // Points for each single praise.
  const praised = 5
  // Rewards have records of their own, with amounts in hundredths: 250 becomes 2.5 points. Praise
  // is only a count on the item, so its rows are made up from it: a `praiseNum` of 3 gives ids
  // ending in -0, -1 and -2, a minute apart from the item's creation, 5 points each. Being derived
  // from stored values alone, the rows have the same ids and times at every request.
  function earned({ memberId }: StoredExpert, isReward: boolean): IntegralRecord[] {
    if (isReward)
      return state.community.rewards
        .filter(({ toMemberId }) => toMemberId === memberId)
        .map(({ id, memberId: giver, time, amount }) => ({
          id,
          memberFullName: author(state, giver).fullName,
          createTime: time,
          score: amount / 100,
        }))
    // The expert is left out so as not to appear as the giver; the names repeat once there are
    // more praises than other members.
    const others = state.members.members.filter(({ id }) => id !== memberId)
    return state.ask.items
      .filter(item => item.memberId === memberId)
      .flatMap(({ id, praiseNum, createTime }) =>
        Array.from({ length: praiseNum }, (_, index) => ({
          id: `${id}-${index}`,
          memberFullName: others[index % others.length].name,
          createTime: createTime + index * 60_000,
          score: praised,
        })),
      )
  }
  api.get(`/${askOwnAPI.expertIntegral}`, (request, response) => {
    const { memberId, fullName = '', range, expertBusinessType } = request.query
    const expert = own(request)
    // The expert in the query must be the same object as the signed-in one, so an unknown id is
    // refused as well.
    if (findExpert(state, memberId) !== expert) refuse(403, 403, 'points of somebody else')
    // Business type 1 asks for rewards, any other value for praise. Time and name are filtered
    // before paging, so pages are cut from matching rows only.
    const rows = earned(expert, Number(expertBusinessType) === 1).filter(
      row => row.createTime! >= since(range) && row.memberFullName?.includes(String(fullName)),
    )
    response.json(
      sendIds(
        pageOf(
          request,
          rows.sort((one, other) => other.createTime! - one.createTime!),
        ),
      ),
    )
  })

  api.get(`/${askOwnAPI.goodTopics}`, (request, response) => {
    const expert = own(request)
    const asRow = (topicId: string) => ({
      id: `good-${topicId}`,
      topic: { id: topicId, name: findTopic(state, topicId).name },
    })
    // Applying does not move a topic into `manageTopic`; the two lists come from separate fields.
    response.json({
      manageTopic: topicsOf(expert).map(asRow),
      applyedTopic: (expert.appliedTopicIds ?? []).map(asRow),
    } satisfies GoodTopics)
  })
  api.put(`/${askOwnAPI.introduction}`, (request, response) => {
    const expert = own(request)
    const introduce = String(request.body.introduce ?? '').trim()
    // Measured after trimming: blank text is refused, 500 characters pass and 501 do not. Nothing
    // is stored before this check.
    if (!introduce || introduce.length > 500) refuse(400, 400, 'no text, or too long a one')
    Object.assign(expert, { introduce, introduceContent: String(request.body.introduceContent ?? '') })
    response.json({ result: 1 })
  })
  api.post(`/${askOwnAPI.goodTopics}`, (request, response) => {
    const expert = own(request)
    // Empty pieces are dropped, so a trailing comma does no harm, and the id kept is the one of
    // the topic found.
    const ids = String(request.body.topicIds ?? '')
      .split(',')
      .filter(Boolean)
      .map(id => findTopic(state, id).id)
    // Checked before managed topics are taken out, so naming only those still succeeds and adds
    // nothing. With t1 managed and t2 applied for, sending "t1,t2,t3" leaves t2 and t3 as
    // applications.
    if (!ids.length) refuse(400, 400, 'an application for nothing')
    // Asked again, since an answer was lost, it is still one application.
    expert.appliedTopicIds = [
      ...new Set([...(expert.appliedTopicIds ?? []), ...ids.filter(id => !topicsOf(expert).includes(id))]),
    ]
    response.json({ result: 1 })
  })
}
