import type { Entry, MemberRow, TopicRow } from '../../../../engine/center/expert/entries'
import type { InterestRow } from '../../../../engine/center/requests'
import { centreAPI } from '../../../../engine/center/api'
import { pictureAddress } from '../../pictures'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { organizationOf } from '../members'
import { recordOf } from '../personalInfo'

export interface StoredEntry extends Entry { owner: string, /** Who praised it, by the praise's id. */ praises: Record<string, string> }

const hour = 3_600_000

/** Others' texts are not to be trusted. */
const hostile = `<p>陈列图请看：<img src='/files/pictures/${encodeURIComponent('陈列样板')}.svg?x=" onerror="window.hacked=1' onerror="window.hacked=1"></p><img src="x" onerror="window.hacked=1"><script>window.hacked=1</script>`

export function makeEntries({ members: { members }, home: { topics } }: PlatformState, now: number): StoredEntry[] {
  const experts = members.filter(({ account }) => ['sunli', 'gaoyuan'].includes(account))
  const tags = (...places: number[]) => places.map(place => ({ ...topics[place], group: 1 }))
  const rows: [title: string, more: Partial<Entry>][] = [
    ['门店陈列有哪些一看就会的要点？', { contentText: hostile, rewardCount: 2, praiseNum: 16, discussNum: 5, topics: [...tags(0, 3, 1, 4, 7, 6), { id: 'temporary', name: '视线高度', group: 0 }] }],
    ['新人总是记不住卖点，怎么教更快？', { subjectType: 2, question: { title: '新人总是记不住卖点，怎么教更快？', createMember: { fullName: '李娜' } }, contentText: '<p>先让他自己试一次，再补一句“因为”。&#xemoji7;</p>', praiseNum: 8, replyNum: 3, topics: tags(2) }],
    ['怎样读懂每天的销售日报？', { auditStatus: 0, businessStatus: 0, contentText: '<p>从客单价和连带率开始。</p>', topics: tags(5) }],
    ['生鲜损耗高，先查哪一步？', { auditStatus: 2, businessStatus: 2, contentText: '<p>收货温度记录。</p>' }],
    ['值班交接表大家怎么用？', { status: 1, businessStatus: 4, praiseNum: 1, discussNum: 12 }],
    ['会员日排班有什么经验？', { isManager: false, createMember: undefined, praiseNum: 0 }],
    ['盘点差异怎样申报？', { praiseNum: 3 }],
  ]
  return experts.flatMap(({ id: owner, name }, expert) => rows.map(([title, more], index): StoredEntry => ({
    id: String(9700 + expert * 20 + index), owner, praises: {}, subjectType: 1, auditStatus: 1, businessStatus: 1, status: 0, isManager: true, createMember: { id: owner, fullName: name },
    title, content: more.contentText ? '1' : undefined, createTime: now - (index * 20 + 1) * hour, ...more,
  })))
}

export function expertRoutes(api: Router, platform: Platform) {
  const { state } = platform
  const at = (path: string) => `/api/v1/${path}`
  const expertOf = (request: Request) => {
    const member = memberOf(request)
    if (!state.centre.identities[member]?.expert) refuse(403, 403, 'not an expert')
    return member
  }
  /** Lists that count from an offset. */
  const partOf = <T>({ query }: Request, rows: T[]) => ({ items: rows.slice(Number(query.start) || 0, (Number(query.start) || 0) + (Number(query.pageSize) || 10)), recordCount: rows.length })
  const own = (request: Request) => {
    const owner = expertOf(request)
    return state.centre.entries.find(entry => entry.id === request.params.id && entry.owner === owner) ?? refuse(404, 404, 'no such entry of this member')
  }
  const seen = ({ owner: _owner, praises, ...entry }: StoredEntry, member: string): Entry => ({ ...entry, praiseId: Object.keys(praises).find(id => praises[id] === member) })

  api.get(at(centreAPI.entries), (request, response) => {
    const member = expertOf(request)
    const { items, ...page } = pageOf(request, state.centre.entries.filter(({ owner }) => owner === member))
    response.json({ ...page, items: items.map(entry => seen(entry, member)) })
  })
  api.delete(at(`${centreAPI.entries}/:id`), (request, response) => {
    const { entries } = state.centre
    entries.splice(entries.indexOf(own(request)), 1)
    response.json({ result: 1 })
  })
  api.put(at(`${centreAPI.entries}/:id/status`), (request, response) => {
    own(request).status = Number(request.body.status)
    response.json({ result: 1 })
  })
  let next = 1
  api.post(at(centreAPI.praise), (request, response) => {
    const member = memberOf(request)
    const entry = state.centre.entries.find(({ id }) => id === String(request.body.businessId)) ?? refuse(404, 404, 'no such entry')
    const id = `praise-${next++}`
    if (Object.values(entry.praises).includes(member)) refuse(422, 422, 'praised already')
    entry.praises[id] = member
    entry.praiseNum = (entry.praiseNum ?? 0) + 1
    response.json({ id })
  })
  api.delete(at(`${centreAPI.praise}/:id`), (request, response) => {
    const id = String(request.params.id)
    const entry = state.centre.entries.find(({ praises }) => praises[id] === memberOf(request)) ?? refuse(404, 404, 'no such praise')
    delete entry.praises[id]
    entry.praiseNum!--
    response.json({ result: 1 })
  })

  const topics = (): TopicRow[] => state.home.topics.map(({ id, name }, index) =>
    ({ id, topicId: id, name, watchedCount: 1200 - index * 83, expertCount: 12 - index, articleCount: 240 - index * 17, topic: { name, attachmentIdPath: index % 3 ? pictureAddress(name) : '' } }))
  api.get(at(centreAPI.followedTopics), (request, response) => {
    const chosen = state.home.followedTopics[expertOf(request)] ?? state.home.topics.slice(0, 4).map(({ id }) => id)
    response.json(partOf(request, topics().filter(({ id }) => chosen.includes(id))))
  })
  api.get(at(centreAPI.managedTopics), (request, response) => {
    expertOf(request)
    response.json(pageOf(request, topics().slice(2, 4).map(row => ({ ...row, id: `managed-${row.id}` }))))
  })

  const people = (request: Request) => state.members.members.filter(({ id }) => id !== memberOf(request))
  const asRow = ({ id, name }: { id: string, name: string }, index: number): MemberRow => ({ id, fullName: name, member: { id, fullName: name }, discussNum: 5 + index * 3, articleCount: 2 + index, attentionDays: 8 + index * 21 })
  api.get(at(centreAPI.myExpert), (request, response) => { response.json({ id: `expert-${expertOf(request)}` }) })
  api.get(at(centreAPI.followers), (request, response) => {
    if (request.query.businessId !== `expert-${expertOf(request)}`) refuse(400, 400, 'whose followers?')
    response.json(partOf(request, people(request).slice(0, 5).map(asRow)))
  })
  api.get(at(centreAPI.subscriptions), (request, response) => {
    const subscribed = state.members.members.filter(({ id }) => state.centre.identities[id]?.expert)
    response.json(pageOf(request, subscribed.map((member, index) => ({ ...asRow(member, index), attentionDays: undefined, subscriptionDays: 30 + index }))))
  })
  api.get(at(centreAPI.expertIntegral), (request, response) => {
    const member = expertOf(request)
    const entries = state.centre.entries.filter(({ owner }) => owner === member)
    response.json({ integral: entries.reduce((sum, { praiseNum = 0, rewardCount = 0 }) => sum + praiseNum * 5 + rewardCount * 50, 0), followers: Math.min(5, people(request).length), contents: entries.length })
  })

  api.get(at(centreAPI.followMe), (request, response) => {
    const member = memberOf(request)
    // 李娜 follows nobody.
    const rows = people(request).filter(({ account }) => account !== 'lina').slice(0, 7).map(({ id, name, organizationId }, index): InterestRow => {
      const follow = state.topicFollows.find(({ memberId, topicId }) => memberId === member && topicId === id)
      return {
        id: `interest-${id}`, member: { id, fullName: name, organization: organizationOf(platform, organizationId) }, sameAttentionExpertCount: index % 3, businessType: index % 2 ? 6 : 1, updateTime: Date.now() - index * 20 * hour,
        expert: Boolean(state.centre.identities[id]?.expert), attentionStatus: follow ? 1 : 0, followId: follow?.id,
      }
    })
    response.json(pageOf(request, rows.sort((first, second) => Number(second.expert) - Number(first.expert))))
  })
  api.get(at(centreAPI.members), (request, response) => {
    memberOf(request)
    const ids = JSON.parse(String(request.query.memberIds)) as string[]
    response.json(ids.map(id => recordOf(platform, id)).map(({ id, majoyPosition }) => ({ id, majoyPosition })))
  })
}
