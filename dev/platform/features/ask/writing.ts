/*
 * Takes in new and changed questions, articles, shares and answers, and keeps the tags that go
 * with them. Each writing route refuses muted members, passes the text through checked, and then
 * lets publish add an item or change alter one in the shared list. The reply holds the item's id
 * and audit status. Tags have no store of their own beyond ownTags: the rest are gathered from the
 * items and topics on every request.
 */
import { askWritingAPI } from '../../../../src/api/askWriting'
import { sendIds } from '../courseStudy/sendIds'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findItem } from '.'
import { ItemType, type StoredItem } from './items'
import { holdsBlockedWord, refuseMuted } from './reading'
import { asTag, manages } from './shown'

const longestTitle = 60
const mostTopics = 5
const mostPictures = 9
const tagStart = 'tag-'

/** A text as it may stand in the community: others read it, so it must not open anything in its author's name. */
function checked({ body }: Request) {
  const { title = '', content = '', topicIds = '' } = body
  // The whole body is searched as one string, so a login or blocked word is found in any field,
  // not just in title and content.
  const all = JSON.stringify(body)
  const ids = String(topicIds).split(',').filter(Boolean)
  if (all.includes('access_token')) refuse(400, 400, 'the text holds a login')
  // Splitting at n pictures gives n + 1 pieces, hence the - 1: nine pictures pass and a tenth is
  // refused.
  if (title.length > longestTitle || ids.length > mostTopics || content.split('<img').length - 1 > mostPictures)
    refuse(400, 400, 'too long')
  if (!title.trim() && !content.trim()) refuse(400, 400, 'a text of nothing')
  if (holdsBlockedWord(all)) refuse(422, 20302, 'blocked word')
  // Topics and free tags arrive in one comma-separated list and are told apart by prefix:
  // "8100,tag-复盘" gives topicIds ["8100"] and tags ["复盘"].
  return {
    topicIds: ids.filter(id => !id.startsWith(tagStart)),
    tags: ids.filter(id => id.startsWith(tagStart)).map(id => id.slice(tagStart.length)),
  }
}

/**
 * The trip through JSON drops keys that are undefined. Without it, a field left out of the request
 * would overwrite the default in publish or the stored value in change.
 */
const fieldsOf = ({
  title,
  content,
  img,
  videoId,
  videoPath,
  videoCoverPath,
  shareObjectId,
  shareType,
}: Request['body']) =>
  JSON.parse(
    JSON.stringify({ title, content, img, videoId, videoPath, videoCoverPath, shareObjectId, shareType }),
  ) as Partial<StoredItem>

/**
 * Status 0 keeps the texts of members in the reviewed set out of the counts in shown, where only 1
 * passes.
 */
const auditOf = ({ ask }: PlatformState, memberId: string) => (ask.reviewed.has(memberId) ? 0 : 1)

/** Asking, answering, and changing what one has written. */
export function writingRoutes(api: Router, { state }: Platform) {
  const answer = ({ id, auditStatus }: StoredItem) => sendIds({ id, auditStatus })

  /** A text that comes again, since its first answer was lost, isn't published twice. */
  function publish(request: Request, item: Partial<StoredItem> & Pick<StoredItem, 'type'>) {
    const memberId = memberOf(request)
    const { sendKey } = request.body
    // Testing sendKey first matters: without a key on either side, undefined would equal undefined
    // and the member's earlier text would be returned. A repeated key gives back the stored item
    // unchanged, even if the new text differs.
    const known = state.ask.items.find(one => sendKey && one.memberId === memberId && one.sendKey === sendKey)
    if (known) return known
    // The caller's fields are spread last and win over the defaults. Callers pick them by name, so
    // a body can't set praise, status or time.
    const written: StoredItem = {
      id: longId('question', 60_000 + state.ask.written++),
      memberId,
      title: '',
      content: '',
      createTime: Date.now(),
      topicIds: [],
      tags: [],
      status: 0,
      essenceStatus: 0,
      praiseNum: 0,
      praises: {},
      auditStatus: auditOf(state, memberId),
      sendKey,
      ...item,
    }
    state.ask.items.push(written)
    return written
  }
  function change(request: Request, types: ItemType[], fields: Partial<StoredItem>) {
    const memberId = memberOf(request)
    const item = findItem(state, request.params.id)
    // The types keep the routes apart: the id of an answer sent to the route for questions is
    // answered as not found.
    if (!types.includes(item.type)) refuse(404, 404, 'that is something else')
    // A lock holds for everybody, including the writer and those who manage the topic.
    if (item.isLocked || (item.memberId !== memberId && !manages(state, item, memberId))) refuse(403, 403, 'not yours')
    // The stored item itself is altered and returned. Its audit status is set anew according to
    // whoever makes the change, which may be a manager and not the writer.
    return Object.assign(item, fields, { auditStatus: auditOf(state, memberId) })
  }

  api.post(`/${askWritingAPI.items}`, (request, response) => {
    refuseMuted(state, memberOf(request))
    const { type, title = '', shareObjectId } = request.body
    // A share needs the object it shares and may go without a title; a question or article needs a
    // title that isn't blank.
    if (
      ![ItemType.question, ItemType.article, ItemType.share].includes(type) ||
      (type === ItemType.share ? !shareObjectId : !title.trim())
    )
      refuse(400, 400, 'incomplete')
    // checked runs while the arguments are built, so a refused text never reaches the list.
    response.json(answer(publish(request, { type, ...fieldsOf(request.body), ...checked(request) })))
  })
  api.put(`/${askWritingAPI.items}/:id`, (request, response) => {
    refuseMuted(state, memberOf(request))
    // checked always yields topicIds and tags, so unlike the other fields these are emptied when
    // the request leaves them out.
    response.json(
      answer(
        change(request, [ItemType.question, ItemType.article, ItemType.share], {
          ...fieldsOf(request.body),
          ...checked(request),
        }),
      ),
    )
  })
  api.post(`/${askWritingAPI.answers}`, (request, response) => {
    refuseMuted(state, memberOf(request))
    const question = findItem(state, request.body.questionId)
    if (question.status === 1) refuse(422, 20304, 'closed')
    // Called only for its refusals; the topics it returns aren't used, and a new answer starts
    // with none.
    checked(request)
    response.json(
      answer(publish(request, { type: ItemType.discussion, questionId: question.id, content: request.body.content })),
    )
  })
  api.put(`/${askWritingAPI.answers}/:id`, (request, response) => {
    refuseMuted(state, memberOf(request))
    checked(request)
    response.json(answer(change(request, [ItemType.discussion], { content: request.body.content })))
  })

  // The Set removes tags that were both added by name and used on items, keeping the first place
  // of each.
  const ownTags = () => [...new Set([...state.ask.ownTags, ...state.ask.items.flatMap(({ tags }) => tags)])]
  const allTags = () => [...state.ask.topics.map(({ id, name }) => ({ id, name, group: 1 })), ...ownTags().map(asTag)]
  // Topics precede tags in the list, so a free tag appears here only when there are fewer than
  // eight topics.
  api.get(`/${askWritingAPI.popularTags}`, (_request, response) => {
    response.json(sendIds(allTags().slice(0, 8)))
  })
  api.get(`/${askWritingAPI.tags}`, (request, response) => {
    // Without a name the search text is empty, which every name includes, so the full list is
    // paged.
    const found = allTags().filter(({ name }) => name.includes(String(request.query.name ?? '')))
    response.json(sendIds(pageOf(request, found)))
  })
  api.post(`/${askWritingAPI.tags}`, (request, response) => {
    refuseMuted(state, memberOf(request))
    const name = String(request.body.name ?? '').trim()
    if (!name || name.length > 10) refuse(400, 400, 'no name')
    if (holdsBlockedWord(name)) refuse(422, 20302, 'blocked word')
    // Topics are searched too: asking for a tag named like a topic returns that topic with group
    // 1, and nothing is added.
    const known = allTags().find(tag => tag.name === name)
    if (!known) state.ask.ownTags.push(name)
    response.json(sendIds(known ?? asTag(name)))
  })
}
