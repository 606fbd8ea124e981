/*
 * Serves a member's own side of the community: what they wrote, follow and subscribe to, and the
 * rewards they gave or received. Each route filters the shared state by the member of the request,
 * sorts the newest first, cuts out a page and shapes the rows for that list. Nothing here changes
 * the state. Rewards come from `state.community` and not from `state.ask`.
 */
import { askOwnAPI } from '../../../../src/api/askOwn'
import type { RewardRecord, SubscribedExpert } from '../../../../src/apis/askOwn'
import { sendIds } from '../courseStudy/sendIds'
import { findExpert } from '../experts'
import { portraitAddress } from '../personalInfo/portraits'
import { memberOf, pageOf, type Platform, type Request, type Router } from '../../platform'
import { followBy } from '.'
import { ItemType, type StoredItem } from './items'
import { newestFirst, partOf } from './reading'
import type { FlatEntry } from '../../../../src/apis/askRows'
import { asOwnRow, author, plain } from './shown'

/**
 * The kinds that stand on their own; answers and comments hang below another entry and are left
 * out.
 */
const isItem = ({ type }: StoredItem) =>
  type === ItemType.question || type === ItemType.article || type === ItemType.share

/** What a member has written, follows, subscribes to, has given and received. */
export function ownRoutes(api: Router, { state }: Platform) {
  // Serves two ways of paging: with `page` in the query the rows are cut by page, otherwise by an
  // offset. Rows are shaped after the cut, so only those sent pass through `show`.
  const listed = (request: Request, rows: StoredItem[], show: (item: StoredItem) => FlatEntry) => {
    const { items, recordCount } = request.query.page ? pageOf(request, rows) : partOf(request, rows)
    return sendIds({ recordCount, items: items.map(show) })
  }
  // Includes waiting and refused entries, which authors may see in their own lists; what is meant
  // for others must be filtered by `auditStatus`.
  const writtenBy = (memberId: string) => state.ask.items.filter(item => item.memberId === memberId).sort(newestFirst)
  // Keeps only entries that have passed, so a followed entry disappears from list and count once
  // it is refused.
  const followed = (memberId: string) =>
    state.ask.items
      .filter(item => isItem(item) && item.auditStatus === 1 && followBy(state, memberId, item.id))
      .sort(newestFirst)

  api.get(`/${askOwnAPI.entries}`, (request, response) => {
    const type = Number(request.query.type)
    // `type=4` gives the answers alone. A missing or unreadable type becomes NaN, which counts as
    // none, and then questions, articles and shares are listed together.
    const rows = writtenBy(memberOf(request)).filter(item => (type ? item.type === type : isItem(item)))
    response.json(
      listed(request, rows, item => {
        const row = asOwnRow(state, item, request.memberId)
        if (type) return row
        // The list of everything names the kinds otherwise, and says less.
        const {
          id,
          type: businessType,
          status,
          auditStatus,
          title,
          content,
          contentTxt,
          img,
          videoId,
          videoPath,
          videoCoverPath,
        } = row
        // Here `businessType` carries what the lists of one kind call `type`.
        return {
          id,
          businessType,
          status,
          auditStatus,
          title,
          content,
          contentTxt,
          img,
          videoId,
          videoPath,
          videoCoverPath,
          question: { title, contentTxt, img },
        }
      }),
    )
  })
  api.get(`/${askOwnAPI.contentCount}`, (request, response) => {
    // Counts in every audit state, as the list of everything does, so the two agree.
    response.json({ myContentCount: writtenBy(memberOf(request)).filter(isItem).length })
  })
  api.get(`/${askOwnAPI.followedContents}`, (request, response) => {
    response.json(
      listed(request, followed(memberOf(request)), ({ id, status, type, title, content, img }) => ({
        id,
        status,
        question: { type, title, contentTxt: plain(content), img },
      })),
    )
  })
  api.get(`/${askOwnAPI.followCounts}`, (request, response) => {
    const member = memberOf(request)
    // Goes through the existing topics or experts and not through the follows, so a follow on
    // something that no longer exists is not counted.
    const count = (rows: { id: string }[]) => rows.filter(({ id }) => followBy(state, member, id)).length
    response.json({
      contentCount: followed(member).length,
      topicCount: count(state.ask.topics),
      expertCount: count(state.experts),
    })
  })

  api.get(`/${askOwnAPI.subscriptions}`, (request, response) => {
    const member = memberOf(request)
    // Subscriptions whose expert cannot be found are dropped before paging; the lookup for each
    // row below relies on that.
    const rows = state.ask.subscriptions
      .filter(({ memberId, expertId }) => memberId === member && findExpert(state, expertId))
      .sort((one, other) => other.time - one.time)
    const { items, ...page } = pageOf(request, rows)
    response.json(
      sendIds({
        ...page,
        items: items.map(({ expertId }): SubscribedExpert => {
          const { id, memberId, fullName, introduce } = findExpert(state, expertId)!
          // Sorted newest first, so the first element gives the latest time, or none if nothing is
          // published. Answers count for that time, but not for `questionCount`.
          const published = writtenBy(memberId).filter(
            ({ auditStatus, type }) => auditStatus === 1 && type !== ItemType.comment,
          )
          return {
            id,
            member: { id: memberId, fullName, headPortraitPath: portraitAddress(state, memberId, fullName) },
            introduce,
            questionCount: published.filter(isItem).length,
            recentlyPublishTime: published[0]?.createTime,
            activeStatus: state.ask.frozenExperts.has(id) ? 2 : 1,
          }
        }),
      }),
    )
  })

  /** Given in the sharer community, to contents and to experts, in hundredths of a coin. */
  const rewardsOf = (member: string, type: unknown) =>
    state.community.rewards.filter(({ memberId, toMemberId }) => (type === 'given' ? memberId : toMemberId) === member)
  // Adds up hundredths and divides once at the end: 250 and 50 make 3.
  const sum = (rewards: ReturnType<typeof rewardsOf>) => rewards.reduce((total, { amount }) => total + amount, 0) / 100
  api.get(`/${askOwnAPI.rewardTotals}`, (request, response) => {
    const member = memberOf(request)
    response.json({ received: sum(rewardsOf(member, 'received')), given: sum(rewardsOf(member, 'given')) })
  })
  api.get(`/${askOwnAPI.rewards}`, (request, response) => {
    // Every `type` other than `given` lists what was received.
    const { items, ...page } = pageOf(
      request,
      rewardsOf(memberOf(request), request.query.type).sort((one, other) => other.time - one.time),
    )
    // Both sides are named in each record, whichever list was asked for. Only a reward for a
    // content carries a `businessId`; one for an expert has none.
    response.json(
      sendIds({
        ...page,
        items: items.map(({ memberId, toMemberId, businessId, title, amount, time }): RewardRecord => ({
          title,
          createTime: time,
          integral: amount / 100,
          member: author(state, memberId),
          rewardMember: author(state, toMemberId),
          ...(!findExpert(state, businessId) && { businessId, businessType: 1 }),
        })),
      }),
    )
  })
}
