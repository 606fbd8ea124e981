/*
 * Lists, adds and deletes what readers say about an article, and keeps the article's own count in
 * step. Comments and replies share one flat list; a reply carries the id of its top comment in
 * `discussId`, and `shown` nests it there again. Where comments are reviewed, new ones are stored
 * as waiting and are left out of lists and of the count.
 */
import { knowledgeOperationAPI } from '../../../../src/api/knowledgeOperation'
import { holdsBlockedWord, refuseMuted } from '../ask/reading'
import { sendIds } from '../courseStudy/sendIds'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Platform, type Request, type Router } from '../../platform'
import { countOf, findArticle, isPraisedBy, nameOf } from './reading'
import type { StoredDiscuss } from './seed'

const longest = 500
/** Length of a text without its markup; each face counts as one. */
const lengthOf = (html: string) => html.replace(/<[^>]+>/g, '').replace(/&#x?\w+;/g, '1').length

/** What readers say about a content, and to each other. */
export function communityDiscussRoutes(api: Router, { state }: Platform) {
  // Read anew on each call, because deleting puts a new array into the state and a kept reference
  // would go on showing the old one.
  const all = () => state.community.discusses
  // The discussion's id becomes the article's by swapping the first digit for 7: '9123' finds
  // article '7123'.
  const articleOf = (discussId: unknown) => findArticle(state, `7${String(discussId).slice(1)}`)
  // Calls itself for the replies. Those posted here hang under a top comment, so for them it stops
  // one level down.
  const shown = (discuss: StoredDiscuss, request: Request): object => ({
    id: discuss.id,
    memberId: discuss.memberId,
    memberName: nameOf(state, discuss.memberId),
    toMemberName: nameOf(state, discuss.toMemberId),
    content: discuss.content,
    createTime: discuss.createTime,
    isSelf: discuss.memberId === request.memberId,
    isPraise: isPraisedBy(state, request.memberId, discuss.id),
    praise: countOf(state, 'praise', discuss.id),
    replies: all()
      .filter(({ discussId, waits }) => discussId === discuss.id && !waits)
      .map(reply => shown(reply, request)),
  })

  api.get(`/${knowledgeOperationAPI.discuss}`, (request, response) => {
    const article = articleOf(request.query.discussId)
    // Replies are skipped as rows, since `shown` sends them within their comment; otherwise they
    // would appear twice.
    const rows = all()
      .filter(({ articleId, discussId, waits }) => articleId === article.id && !discussId && !waits)
      .sort((one, other) => other.createTime - one.createTime)
    const { items, ...page } = pageOf(request, rows)
    response.json(sendIds({ ...page, items: items.map(discuss => shown(discuss, request)) }))
  })
  api.get(`/${knowledgeOperationAPI.discussStatus}`, (_request, response) => {
    response.json({ status: Number(state.community.reviewsComments) })
  })
  api.post(`/${knowledgeOperationAPI.discuss}`, (request, response) => {
    const memberId = memberOf(request)
    const { questionId, discussId, discussType, content, toMemberId, sendKey } = request.body
    const article = findArticle(state, questionId)
    refuseMuted(state, memberId)
    if (!content?.trim() || lengthOf(content) > longest) refuse(400, 400, 'no comment of this length')
    if (holdsBlockedWord(content)) refuse(422, 20302, 'blocked word')
    // With type 2, `discussId` names the comment being answered. Otherwise it names the article's
    // discussion, and has to lead to the same article as `questionId`.
    const target =
      discussType === 2
        ? (all().find(({ id }) => id === String(discussId)) ?? refuse(404, 404, 'no such comment'))
        : undefined
    if (!target && articleOf(discussId) !== article) refuse(400, 400, 'that belongs to something else')
    // A text sent again under the same key isn't stored twice, yet gets the same answer as the
    // first.
    if (!all().some(one => one.memberId === memberId && one.sendKey === sendKey)) {
      const waits = state.community.reviewsComments
      // An answer to a reply is filed under that reply's top comment, so the tree never grows
      // deeper than two levels; `toMemberId` still tells who was addressed.
      all().push({
        id: longId('community', 40_000 + all().length),
        articleId: article.id,
        memberId,
        content,
        createTime: Date.now(),
        discussId: target && (target.discussId ?? target.id),
        toMemberId: target && String(toMemberId),
        waits,
        sendKey,
      })
      if (!waits) article.discuss = (article.discuss ?? 0) + 1
    }
    response.json({ result: 1 })
  })
  api.delete(`/${knowledgeOperationAPI.discuss}/:id`, (request, response) => {
    const discuss = all().find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such comment')
    if (discuss.memberId !== memberOf(request)) refuse(403, 403, 'written by somebody else')
    // Deleting a comment takes its replies along. One with three replies lowers the article's
    // count by 4, though never below zero.
    const left = all().filter(({ id, discussId }) => id !== discuss.id && discussId !== discuss.id)
    const article = findArticle(state, discuss.articleId)
    article.discuss = Math.max(0, (article.discuss ?? 0) - (all().length - left.length))
    state.community.discusses = left
    response.json({ result: 1 })
  })
}
