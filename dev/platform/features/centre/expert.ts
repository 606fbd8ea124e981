import type { Entry, MemberRow, TopicRow } from '../../../../engine/center/expert/entries'
import type { InterestRow } from '../../../../engine/center/requests'
import { centreAPI } from '../../../../engine/center/api'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findTopic, followBy, followsOf } from '../ask'
import { ItemType, type StoredItem } from '../ask/items'
import { removeItem } from '../ask/reading'
import { below } from '../ask/shown'
import { sendIds } from '../courseStudy/sendIds'
import { findExpert } from '../experts'
import { findMember, organizationOf } from '../members'
import { recordOf } from '../personalInfo'
import { portraitOf } from '../personalInfo/portraits'

/** A question or discussion as its author's centre shows it. */
function entryOf(state: PlatformState, item: StoredItem): Entry {
  const {
    id,
    type,
    memberId,
    title,
    content,
    auditStatus,
    status,
    isLocked,
    questionId,
    praises,
    topicIds,
    tags,
    createTime,
    praiseNum,
    rewardCount,
  } = item
  const talk = below(state, item).length
  const author = (member: string) => {
    const fullName = findMember({ state }, member)?.name
    return { id: member, fullName, headPortraitPath: portraitOf(state, member, fullName) }
  }
  const question = state.ask.items.find(({ id }) => id === questionId)
  return {
    id,
    subjectType: type === ItemType.discussion ? 2 : 1,
    title,
    auditStatus,
    businessStatus: status ? 4 : auditStatus,
    status,
    isManager: !isLocked,
    createMember: isLocked ? undefined : author(memberId),
    question: question && { id: question.id, title: question.title, createMember: author(question.memberId) },
    content: content && '1',
    contentText: content,
    createTime,
    praiseNum,
    discussNum: talk,
    replyNum: talk,
    rewardCount,
    praiseId: Object.keys(praises).find(id => praises[id] === memberId),
    topics: [
      ...topicIds.map(topicId => ({ id: topicId, name: findTopic(state, topicId).name, group: 1 })),
      ...tags.map(name => ({ id: `tag-${name}`, name, group: 0 })),
    ],
  }
}

const hour = 3_600_000

export function expertRoutes(api: Router, platform: Platform) {
  const { state } = platform
  const at = (path: string) => `/api/v1/${path}`
  const expertOf = (request: Request) => {
    const member = memberOf(request)
    if (!state.centre.identities[member]?.expert) refuse(403, 403, 'not an expert')
    return member
  }
  /** Lists that count from an offset. */
  const partOf = <T>({ query }: Request, rows: T[]) => ({
    items: rows.slice(Number(query.start) || 0, (Number(query.start) || 0) + (Number(query.pageSize) || 10)),
    recordCount: rows.length,
  })
  const entriesOf = (owner: string) =>
    state.ask.items.filter(
      ({ memberId, type }) => memberId === owner && (type === ItemType.question || type === ItemType.discussion),
    )
  const own = (request: Request) =>
    entriesOf(expertOf(request)).find(({ id }) => id === request.params.id) ??
    refuse(404, 404, 'no such entry of this member')

  api.get(at(centreAPI.entries), (request, response) => {
    const { items, ...page } = pageOf(
      request,
      entriesOf(expertOf(request)).filter(
        ({ type }) =>
          !request.query.subjectType || Number(request.query.subjectType) === (type === ItemType.discussion ? 2 : 1),
      ),
    )
    response.json(sendIds({ ...page, items: items.map(item => entryOf(state, item)) }))
  })
  api.delete(at(`${centreAPI.entries}/:id`), (request, response) => {
    removeItem(state, own(request))
    response.json({ result: 1 })
  })
  api.put(at(`${centreAPI.entries}/:id/status`), (request, response) => {
    own(request).status = Number(request.body.status) ? 1 : 0
    response.json({ result: 1 })
  })
  const topics = (): TopicRow[] =>
    state.ask.topics.slice(0, 12).map(({ id, name, coverPath }, index) => ({
      id,
      topicId: id,
      name,
      watchedCount: 1200 - index * 83,
      expertCount: 12 - index,
      articleCount: 240 - index * 17,
      topic: { name, attachmentIdPath: index % 3 ? coverPath : '' },
    }))
  api.get(at(centreAPI.followedTopics), (request, response) => {
    const member = memberOf(request)
    response.json(
      partOf(
        request,
        topics().filter(({ id }) => followBy(state, member, id)),
      ),
    )
  })
  api.get(at(centreAPI.managedTopics), (request, response) => {
    const member = memberOf(request)
    response.json(
      pageOf(
        request,
        topics()
          .filter(({ id }) => findTopic(state, id).managerIds?.includes(member))
          .map(row => ({ ...row, id: `managed-${row.id}` })),
      ),
    )
  })

  const people = (request: Request) => state.members.members.filter(({ id }) => id !== memberOf(request))
  const day = 24 * hour
  const days = (time: number) => Math.max(1, Math.ceil((Date.now() - time) / day))
  const wanted = ({ query }: Request, { fullName = '' }: MemberRow) => fullName.includes(String(query.fullName ?? ''))
  const asRow = (id: string, fullName?: string): MemberRow => {
    const written = state.ask.items.filter(({ memberId, auditStatus }) => memberId === id && auditStatus === 1)
    return {
      id,
      fullName,
      expertId: findExpert(state, id)?.id,
      member: { id, fullName, headPortraitPath: portraitOf(state, id, fullName) },
      discussNum: written.filter(({ type }) => type === ItemType.discussion).length,
      articleCount: written.filter(({ type }) => type <= ItemType.share).length,
    }
  }
  api.get(at(centreAPI.myExpert), (request, response) => {
    response.json(sendIds({ id: findExpert(state, expertOf(request))!.id }))
  })
  api.get(at(centreAPI.followers), (request, response) => {
    if (request.query.businessId !== findExpert(state, expertOf(request))!.id) refuse(400, 400, 'whose followers?')
    const rows = followsOf(state, String(request.query.businessId)).map(({ memberId, time }) => ({
      ...asRow(memberId, findMember(platform, memberId)?.name),
      attentionDays: days(time),
    }))
    response.json(
      partOf(
        request,
        rows.filter(row => wanted(request, row)),
      ),
    )
  })
  api.get(at(centreAPI.subscriptions), (request, response) => {
    const member = expertOf(request)
    const rows = state.ask.subscriptions
      .filter(({ memberId }) => memberId === member)
      .map(({ expertId, time }): MemberRow => {
        const { id, memberId, fullName } = findExpert(state, expertId)!
        return { ...asRow(memberId, fullName), id, subscriptionDays: days(time) }
      })
    response.json(
      sendIds(
        pageOf(
          request,
          rows.filter(row => wanted(request, row)),
        ),
      ),
    )
  })
  api.get(at(centreAPI.expertIntegral), (request, response) => {
    const member = expertOf(request)
    const entries = entriesOf(member)
    response.json({
      integral: entries.reduce((sum, { praiseNum = 0, rewardCount = 0 }) => sum + praiseNum * 5 + rewardCount * 50, 0),
      followers: followsOf(state, findExpert(state, member)!.id).length,
      contents: entries.length,
    })
  })

  api.get(at(centreAPI.followMe), (request, response) => {
    const member = memberOf(request)
    // 李娜 follows nobody.
    const rows = people(request)
      .filter(({ account }) => account !== 'lina')
      .slice(0, 7)
      .map(({ id, name, organizationId }, index): InterestRow => {
        const expert = findExpert(state, id)
        const follow = followBy(state, member, expert?.id ?? id)
        return {
          member: {
            id,
            fullName: name,
            headPortraitPath: portraitOf(state, id, name),
            organization: organizationOf(platform, organizationId),
          },
          sameAttentionExpertCount: index % 3,
          businessType: index % 2 ? 6 : 1,
          updateTime: Date.now() - index * 20 * hour,
          expert: Boolean(expert),
          attentionStatus: follow ? 1 : 0,
        }
      })
    response.json(
      pageOf(
        request,
        rows.sort((first, second) => Number(second.expert) - Number(first.expert)),
      ),
    )
  })
  api.get(at(centreAPI.members), (request, response) => {
    memberOf(request)
    const ids = JSON.parse(String(request.query.memberIds)) as string[]
    response.json(ids.map(id => recordOf(platform, id)).map(({ id, majoyPosition }) => ({ id, majoyPosition })))
  })
}
