/*
 * Serves the reading side of the community: streams, experts, replies and comments, topics, and
 * the small actions on them such as praise, pinning, closing and reporting. Lists mostly take the
 * same path: filter `state.ask`, sort, cut out a part, shape each row for the member who asks.
 * Actions look the entry up first and check kind and rights before they change it in place.
 * Paging, sorting, muting and praise are exported as helpers that share the same state.
 */
import { askAPI } from '../../../../src/api/ask'
import { sendIds } from '../courseStudy/sendIds'
import { expertFor, expertRow, findExpert } from '../experts'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findItem, findTopic, followBy } from '.'
import { ItemType, type StoredItem } from './items'
import { asDetail, asEntry, asListedTopic, asReply, asTopic, below, manages, questionOf } from './shown'

/** Lists that count from an offset. */
export const partOf = <T>({ query }: Request, rows: T[]) => {
  // A missing or unreadable `start` becomes 0.
  const start = Number(query.start) || 0
  // `size` goes before `pageSize`, and 10 is taken when neither gives a number above or below 0.
  // With `start=20` and `size=5` rows 20 to 24 are sent, while `recordCount` still counts all
  // rows.
  return { items: rows.slice(start, start + (Number(query.size ?? query.pageSize) || 10)), recordCount: rows.length }
}
/**
 * Sorts in place, so callers hand it a filtered copy and not the stored array.
 */
export const newestFirst = (one: StoredItem, other: StoredItem) => other.createTime - one.createTime
const blockedWords = ['加微信', '代考']

/**
 * Looks for the words anywhere in the text, also inside longer ones.
 */
export const holdsBlockedWord = (text: unknown) => blockedWords.some(word => String(text).includes(word))
/** Those who have been muted read and praise, but write nothing. */
export const refuseMuted = ({ ask }: PlatformState, memberId: string) => {
  if (ask.muted.has(memberId)) refuse(403, 20303, 'muted')
}

/**
 * One praise per member and item. `praiseNum` is kept beside `praises` because seeded items start
 * with a number but no names: 32 with an empty record becomes 33 with one entry. The returned id
 * is needed to take the praise back.
 */
export function givePraise({ ask }: PlatformState, item: StoredItem, memberId: string) {
  if (Object.values(item.praises).includes(memberId)) refuse(422, 422, 'praised already')
  const id = `praise-${++ask.praiseCount}`
  item.praises[id] = memberId
  item.praiseNum++
  return { id, praiseNum: item.praiseNum }
}
export function takePraise({ ask }: PlatformState, id: string, memberId: string) {
  // The id must belong to this member; another member's praise is answered with 404 and stays.
  const item = ask.items.find(({ praises }) => praises[id] === memberId) ?? refuse(404, 404, 'no such praise')
  delete item.praises[id]
  item.praiseNum--
}

/** What stands below goes with it. */
export function removeItem({ ask }: PlatformState, item: StoredItem) {
  // Comments carry the ids of both their question and their answer, so removing a question takes
  // both levels and removing an answer takes its comments. The array is replaced, not changed, so
  // read `state.ask.items` afresh afterwards.
  ask.items = ask.items.filter(one => one !== item && one.questionId !== item.id && one.discussId !== item.id)
}

export function readingRoutes(api: Router, platform: Platform) {
  const { state } = platform
  // Decides what the streams show: passed entries, no comments, and answers only from 5 praises
  // on. An answer with 4 is still found under its question.
  const isListed = ({ type, auditStatus, praiseNum }: StoredItem) =>
    auditStatus === 1 && type !== ItemType.comment && (type !== ItemType.discussion || praiseNum >= 5)
  // The first `partOf` supplies `recordCount`; its raw items are then replaced by the shaped ones.
  const listed = (request: Request, rows: StoredItem[]) =>
    sendIds({
      ...partOf(request, rows),
      items: partOf(request, rows).items.map(item => asEntry(state, item, request.memberId)),
    })

  api.get(`/${askAPI.dynamics}`, (request, response) => {
    response.json(listed(request, state.ask.items.filter(isListed).sort(newestFirst)))
  })
  api.get(`/${askAPI.myDynamics}`, (request, response) => {
    const member = memberOf(request)
    // An entry concerns members who wrote it, who follow its question or who asked that question.
    const concerns = (item: StoredItem) =>
      item.memberId === member ||
      followBy(state, member, questionOf(state, item).id) ||
      questionOf(state, item).memberId === member
    // The count is of no use here.
    response.json({
      ...(listed(
        request,
        state.ask.items
          .filter(item => item.auditStatus === 1 && item.type !== ItemType.comment && concerns(item))
          .sort(newestFirst),
      ) as object),
      recordCount: undefined,
    })
  })
  // `isWanted` may return anything truthy, so a found follow serves as a yes. Experts keep the
  // order in which they are stored.
  const experts = (request: Request, isWanted: (id: string) => unknown) =>
    partOf(
      request,
      state.experts.filter(({ id }) => isWanted(id)).map(expert => expertRow(state, expert, request.memberId)),
    )
  api.get(`/${askAPI.activeExperts}`, (request, response) => {
    response.json(sendIds(experts(request, () => true).items))
  })
  api.get(`/${askAPI.followedExperts}`, (request, response) => {
    // Without `topicId` all followed experts are listed, otherwise those of that one topic.
    const { items, ...page } = experts(
      request,
      id =>
        followBy(state, memberOf(request), id) &&
        (!request.query.topicId || findExpert(state, id)!.topicId === request.query.topicId),
    )
    // The answer says whose follow it is, not which.
    response.json(
      sendIds({
        ...page,
        items: items.map(({ introduce: _words, attention, ...expert }) => ({
          ...expert,
          attention: { createMemberId: attention?.createMemberId },
        })),
      }),
    )
  })
  api.get(`/${askAPI.myExpert}`, (request, response) => {
    const expert = findExpert(state, memberOf(request))
    // Not being an expert is a normal answer here, null, and not an error.
    if (!expert) return void response.json(null)
    const { id, introduce, introduceContent } = expert
    response.json(
      sendIds({
        id,
        auditStatus: 1,
        activeStatus: state.ask.frozenExperts.has(id) ? 2 : 1,
        careNum: expertFor(state, expert).careNum,
        introduceContent: introduceContent ?? `<p>${introduce}</p>`,
      }),
    )
  })

  api.get(`/${askAPI.replies}`, (request, response) => {
    const question = findItem(state, request.query.id)
    // Pinned replies come first. Where both are pinned or neither is, the difference is 0 and the
    // newer one goes first.
    const rows = below(state, question).sort(
      (one, other) => (other.topStatus ?? 0) - (one.topStatus ?? 0) || newestFirst(one, other),
    )
    const { items, ...page } = pageOf(request, rows)
    response.json(sendIds({ ...page, items: items.map(item => asReply(state, item, request.memberId)) }))
  })
  api.get(`/${askAPI.comments}`, (request, response) => {
    const { items, recordCount } = partOf(
      request,
      below(state, findItem(state, request.query.discussId)).sort(newestFirst),
    )
    response.json(sendIds({ recordCount, items: items.map(item => asReply(state, item, request.memberId)) }))
  })
  api.post(`/${askAPI.comments}`, (request, response) => {
    const memberId = memberOf(request)
    const text = String(request.body.contentText ?? '').trim()
    const target = findItem(state, request.body.discussId)
    const question = questionOf(state, target)
    refuseMuted(state, memberId)
    if (question.status === 1) refuse(422, 20304, 'closed')
    if (!text || holdsBlockedWord(text)) refuse(422, 20302, 'blocked word')
    const { sendKey } = request.body
    // A text sent again with the same key is answered with the comment stored the first time, so a
    // repeated send does not double it. Without a key nothing matches. The checks above run first,
    // so a repeat is refused once the question is closed.
    const known = state.ask.items.find(one => sendKey && one.memberId === memberId && one.sendKey === sendKey)
    if (known) return void response.json(sendIds({ id: known.id, auditStatus: known.auditStatus }))
    // Comments stay on one level: a comment on another comment is stored under the same answer,
    // and `toMemberId` keeps whom it addresses.
    const isReply = target.type === ItemType.discussion
    const comment: StoredItem = {
      id: longId('question', 50_000 + state.ask.written++),
      type: ItemType.comment,
      memberId,
      title: '',
      content: text,
      createTime: Date.now(),
      topicIds: [],
      tags: [],
      status: 0,
      essenceStatus: 0,
      praiseNum: 0,
      praises: {},
      questionId: question.id,
      discussId: isReply ? target.id : target.discussId,
      toMemberId: isReply ? undefined : target.memberId,
      auditStatus: state.ask.reviewed.has(memberId) ? 0 : 1,
      sendKey,
    }
    state.ask.items.push(comment)
    response.json(sendIds({ id: comment.id, auditStatus: comment.auditStatus }))
  })

  // Praise requests number the kinds differently from `ItemType`: a question is 1 there and 4
  // here.
  const objectTypes: Record<number, number> = {
    [ItemType.question]: 4,
    [ItemType.article]: 3,
    [ItemType.share]: 5,
    [ItemType.discussion]: 1,
    [ItemType.comment]: 2,
  }
  api.post(`/${askAPI.praise}`, (request, response) => {
    const { objectId, objectType } = request.body
    const item = findItem(state, objectId)
    // Compared strictly, so the kind must come as a number and fit the entry that was found.
    if (objectTypes[item.type] !== objectType) refuse(400, 400, 'that is something else')
    response.json(givePraise(state, item, memberOf(request)))
  })
  api.delete(`/${askAPI.praise}/:id`, (request, response) => {
    takePraise(state, String(request.params.id), memberOf(request))
    response.json({ result: 1 })
  })

  /** Authors and managers of a topic. `isManagers`: only these. */
  function ownItem(request: Request, isReply: boolean, isManagers = false) {
    const memberId = memberOf(request)
    const item = findItem(state, request.params.id)
    // Keeps the two addresses apart: answers and comments are replies, the other kinds are not.
    if ((item.type === ItemType.discussion || item.type === ItemType.comment) !== isReply)
      refuse(404, 404, 'that is something else')
    // Normally the author or a manager may pass. With `isManagers` being the author is not enough,
    // so authors cannot mark or pin their own entries unless they manage the topic.
    if ((isManagers || item.memberId !== memberId) && !manages(state, questionOf(state, item), memberId))
      refuse(403, 403, 'not yours')
    return item
  }
  for (const [address, isReply] of [
    [askAPI.question, false],
    [askAPI.discuss, true],
  ] as const) {
    api.get(`/${address}:id`, (request, response) => {
      const item = findItem(state, request.params.id)
      const isBelow = item.type === ItemType.discussion || item.type === ItemType.comment
      // Waiting and refused entries can be read by their author alone; everybody else gets the
      // same 404 as for an unknown id.
      if (isBelow !== isReply || (item.auditStatus !== 1 && item.memberId !== request.memberId))
        refuse(404, 404, 'no such entry')
      response.json(sendIds((isReply ? asReply : asDetail)(state, item, request.memberId)))
    })
    // Everything below the entry is removed with it.
    api.delete(`/${address}:id`, (request, response) => {
      removeItem(state, ownItem(request, isReply))
      response.json({ result: 1 })
    })
    api.post(`/${address}:id/essence`, (request, response) => {
      ownItem(request, isReply, true).essenceStatus = request.body.essenceStatus ? 1 : 0
      response.json({ result: 1 })
    })
  }
  api.post(`/${askAPI.question}:id/status`, (request, response) => {
    const item = ownItem(request, false)
    // Closing is open to muted members too, but reopening, where `status` is empty or 0, is
    // refused to them.
    if (!request.body.status) refuseMuted(state, memberOf(request))
    item.status = request.body.status ? 1 : 0
    response.json({ result: 1 })
  })
  api.post(`/${askAPI.discuss}:id/top`, (request, response) => {
    // Only marks the entry; the list of replies reads the mark when it sorts.
    ownItem(request, true, true).topStatus = request.body.topStatus ? 1 : 0
    response.json({ result: 1 })
  })
  api.post(`/${askAPI.report}`, (request, response) => {
    const { businessId, type, accuseNote = '' } = request.body
    if (!type) refuse(400, 400, 'an incomplete report')
    const memberId = memberOf(request)
    // Ids are stored as text, hence `String` for one sent as a number. The member's earlier report
    // counts even after it was judged, so nobody reports the same thing twice.
    if (state.ask.reports.some(report => report.memberId === memberId && report.businessId === String(businessId)))
      refuse(422, 20305, 'reported already')
    // `findItem` runs before `push` does, so an unknown id is refused and nothing is stored.
    // Appending keeps the reports in order of time.
    state.ask.reports.push({
      memberId,
      businessId: findItem(state, businessId).id,
      type,
      accuseNote,
      createTime: Date.now(),
      auditStatus: 0,
    })
    response.json({ result: 1 })
  })
  api.post(`/${askAPI.readPoints}`, (request, response) => {
    // Called only to refuse unknown ids; nothing is recorded.
    findItem(state, request.body.id)
    response.json({ result: 1 })
  })

  api.get(`/${askAPI.topicTypes}`, (request, response) => {
    response.json(pageOf(request, state.ask.topicTypes))
  })
  // Both filters must fit; without an `id` topics of any type do.
  const ofType = ({ query }: Request) =>
    state.ask.topics.filter(
      ({ typeId, name }) => (!query.id || typeId === query.id) && name.includes(String(query.name ?? '')),
    )
  api.get(`/${askAPI.topics}`, (request, response) => {
    const { items, recordCount } = partOf(request, ofType(request))
    response.json(sendIds({ recordCount, items: items.map(topic => asListedTopic(state, topic, request.memberId)) }))
  })
  api.get(`/${askAPI.followedTopics}`, (request, response) => {
    // The position in `follows` tells how recent a follow is, since new ones are appended. Topics
    // without a follow give -1 and are filtered out, and the latest follow is listed first.
    const place = (id: string) => state.ask.follows.indexOf(followBy(state, memberOf(request), id)!)
    const { items, ...page } = pageOf(
      request,
      ofType(request)
        .filter(({ id }) => place(id) >= 0)
        .sort((one, other) => place(other.id) - place(one.id)),
    )
    response.json(sendIds({ ...page, items: items.map(topic => asListedTopic(state, topic, request.memberId)) }))
  })
  api.get(`/${askAPI.topic}:id`, (request, response) => {
    response.json(sendIds(asTopic(state, findTopic(state, request.params.id), request.memberId)))
  })
  // Topics are read from the question, so an answer appears under the topics of what it answers.
  // An unknown topic is refused with 404.
  const under = ({ query }: Request) => {
    const { id } = findTopic(state, query.topicId)
    return state.ask.items
      .filter(item => isListed(item) && questionOf(state, item).topicIds.includes(id))
      .sort(newestFirst)
  }
  api.get(`/${askAPI.topicTrend}`, (request, response) => {
    response.json(listed(request, under(request)))
  })
  // Narrows the topic's stream to open questions with nothing below them yet; closed ones have
  // `status` 1 and are left out.
  api.get(`/${askAPI.topicWaitReply}`, (request, response) => {
    response.json(
      listed(
        request,
        under(request).filter(item => item.type === ItemType.question && !item.status && !below(state, item).length),
      ),
    )
  })
}
