/*
 * Keeps comments, their replies and praises in one list, `state.comments`, and serves it to
 * several kinds of page. Lists filter that list by business, leave out comments that wait for
 * review, sort, cut a page and pass it through `shown`, which strips internal fields. Writing goes
 * through `written` for the length check and `cameBefore` for texts sent twice. Replies sit inside
 * their comment, so praising and deleting first have to find the right holder.
 */
import { isForbidden } from '../../../../packages/app/home/discussion/forbidden'
import { widgetAPI } from '../../../../packages/service/api'
import { commentAPI } from '../../../../src/api/comment'
import { holdsBlockedWord } from '../ask/reading'
import { findMember } from '../members'
import { portraitOf } from '../personalInfo/portraits'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { sendIds, sendTexts } from '../courseStudy/sendIds'
import { makeId, type Reply, type StoredComment } from './seed'

declare module '../../platform' {
  interface PlatformState {
    comments: StoredComment[]
  }
}

const longest = 3000

export const comments: Feature<'comments'> = {
  key: 'comments',
  seed: () => [],
  routes(api, { state }) {
    // Looks among top comments, not among replies; the id is made a text first because stored ids
    // are texts.
    const find = (id: unknown) =>
      state.comments.find(comment => comment.id === String(id)) ?? refuse(404, 40401, 'no such comment')
    const nameOf = (id = '') => findMember({ state }, id)?.name

    // Turns a stored text into what the asking member sees. `praises` is a Map, which JSON would
    // write as an empty object, so its size and the member's own praise id go out instead. That id
    // is empty if the member hasn't praised, and it is what taking a praise back asks for.
    const shown = ({ praises, sendKey: _key, ...item }: Reply, request: Request) => ({
      ...item,
      memberName: nameOf(item.memberId),
      headPhoto: portraitOf(state, item.memberId, nameOf(item.memberId)),
      toMemberName: nameOf(item.toMemberId),
      praiseCount: praises.size,
      praiseId: praises.get(request.memberId ?? '') ?? '',
    })
    // Replies are sent as a count here; their texts have a route of their own.
    const shownComment = ({ replies, ...comment }: StoredComment, request: Request) => ({
      ...shown(comment, request),
      replyCount: replies.length,
    })

    const written = (request: Request): Reply => {
      const content = String(request.body.content ?? '')
      // Blank text is judged after trimming, but length is measured on the text as sent: 3000
      // characters pass, 3001 are refused. The text is stored untrimmed.
      if (!content.trim() || content.length > longest) refuse(400, 400, 'no comment of this length')
      return {
        id: makeId(),
        memberId: memberOf(request),
        content,
        createTime: Date.now(),
        praises: new Map(),
        sendKey: request.body.sendKey,
      }
    }
    // Finds an earlier copy of a text sent twice. The author has to match as well as the key, so
    // equal keys of two members don't collide, and a text without a key never counts as a repeat.
    const cameBefore = (list: Reply[], { body, memberId }: Request) =>
      list.find(({ sendKey, memberId: author }) => sendKey && sendKey === body.sendKey && author === memberId)

    api.get(`/${commentAPI.list}`, (request, response) => {
      const { businessId, businessType } = request.query
      // `businessId` may name several things, joined by commas. The type is compared as text, so a
      // request without one finds nothing. `filter` makes a new array, which is why the sort below
      // leaves the stored order alone.
      const found = state.comments.filter(
        comment =>
          !comment.waits &&
          String(businessId).split(',').includes(String(comment.businessId)) &&
          String(comment.businessType) === businessType,
      )
      response.json(
        sendIds(
          pageOf(
            request,
            found
              .sort((one, other) => other.createTime - one.createTime)
              .map(comment => shownComment(comment, request)),
          ),
        ),
      )
    })
    // Competitions ask here, without a kind.
    api.get(`/${commentAPI.comment}`, (request, response) => {
      const businesses = String(request.query.businessId).split(',')
      const found = state.comments.filter(
        comment =>
          !comment.waits && Number(comment.businessType) === 9 && businesses.includes(String(comment.businessId)),
      )
      response.json(
        sendIds(
          pageOf(
            request,
            found
              .sort((one, other) => other.createTime - one.createTime)
              .map(comment => shownComment(comment, request)),
          ),
        ),
      )
    })
    api.get(`/${commentAPI.replies}`, (request, response) => {
      response.json(
        sendIds(
          pageOf(
            request,
            find(request.query.commentId).replies.map(reply => shown(reply, request)),
          ),
        ),
      )
    })
    api.get(`/${commentAPI.detail}:id`, (request, response) => {
      const stored = find(request.params.id)
      const { businessId, businessType } = stored
      // Both fields are blanked first, and undefined fields vanish in JSON. They are put back for
      // each type except 10 and 11.
      const comment = { ...shownComment(stored, request), businessId: undefined, businessType: undefined }
      // Posts on a home don't tell on which, and their figures are texts.
      response.json(
        sendIds(
          [10, 11].includes(Number(businessType)) ? sendTexts(comment) : { ...comment, businessId, businessType },
        ),
      )
    })

    api.get([`/${commentAPI.posts}`, `/api/v1/${widgetAPI.comments}`], (request, response) => {
      const rows = state.comments.filter(
        comment => !comment.waits && String(comment.businessId) === request.query.businessId,
      )
      const newest = (one: StoredComment, other: StoredComment) => other.createTime - one.createTime
      // Order 2 puts the most replied posts first; any other value, or none, gives the newest
      // first.
      rows.sort(
        Number(request.query.orderBy) === 2 ? (one, other) => other.replies.length - one.replies.length : newest,
      )
      // Here the number of replies goes out as `commentCount`, and `replyCount` is blanked so that
      // it doesn't appear too.
      response.json(
        sendIds(
          pageOf(
            request,
            rows.map(comment => ({
              ...shownComment(comment, request),
              replyCount: undefined,
              avatarId: '',
              commentCount: comment.replies.length,
            })),
          ),
        ),
      )
    })
    api.post([`/${commentAPI.comment}`, `/${commentAPI.posts}`], (request, response) => {
      const { businessType, businessId, ext, commentImage = [] } = request.body
      // The whole body is searched as text, so a login is found in any field, such as a picture's
      // address, and not just in the content.
      if (!businessId || JSON.stringify(request.body).includes('access_token'))
        refuse(400, 400, 'a comment on nothing, or with a login')
      // Two paths share this handler, and the path's ending tells them apart: the ban by type
      // holds for posts alone.
      if (
        request.path.endsWith(commentAPI.posts) &&
        isForbidden(state.rules.FORBIDDEN_WORDS?.value, Number(businessType))
      )
        refuse(403, 20303, 'closed')
      // Has to run before anything is stored: a text sent again gets the id of its first copy, and
      // no second comment appears.
      const known = cameBefore(state.comments, request)
      if (known) return void response.json(sendIds({ result: 21, id: known.id }))
      const comment: StoredComment = { ...written(request), businessType, businessId, ext, commentImage, replies: [] }
      // A blocked word in a comment is answered with result 23 and a normal status, and nothing is
      // stored. Replies differ: they are refused with 422.
      if (holdsBlockedWord(comment.content)) return void response.json({ result: 23 })
      // For an author under review the comment is stored but stays out of the lists. The reply
      // then says `auditStatus` 0, with result 22 on the comment path; otherwise it is 1 and 21.
      comment.waits = state.ask.reviewed.has(comment.memberId)
      state.comments.push(comment)
      response.json(
        sendIds({
          ...(!request.path.endsWith(commentAPI.posts) && { result: comment.waits ? 22 : 21 }),
          auditStatus: comment.waits ? 0 : 1,
          id: comment.id,
        }),
      )
    })
    api.post(`/${commentAPI.reply}`, (request, response) => {
      const { replies } = find(request.body.commentId)
      if (holdsBlockedWord(request.body.content)) refuse(422, 20302, 'blocked word')
      const known = cameBefore(replies, request)
      // A repeat reuses the stored reply and its id, and skips `written`, so length is checked for
      // new replies only.
      const reply = known ?? { ...written(request), toMemberId: String(request.body.toMemberId) }
      if (!known) replies.push(reply)
      response.json(sendIds({ id: reply.id }))
    })

    /** Only authors take back what they wrote. */
    const remove = <T extends Reply>(list: T[], id: unknown, request: Request) => {
      // `splice` below works on the list itself, so callers have to hand over the stored array; on
      // a copy the deletion would be lost.
      const index = list.findIndex(item => item.id === String(id))
      if (index < 0) refuse(404, 40401, 'no such comment')
      if (list[index].memberId !== memberOf(request)) refuse(403, 40402, 'written by somebody else')
      list.splice(index, 1)
    }
    api.delete(`/${commentAPI.delete}:id`, (request, response) => {
      remove(state.comments, request.params.id, request)
      response.json({ result: 1 })
    })
    api.delete(`/${commentAPI.deleteReply}:id`, (request, response) => {
      // The request names just the reply, so its comment is searched for. If none holds it,
      // `remove` gets an empty list and refuses with 404.
      const comment = state.comments.find(({ replies }) => replies.some(({ id }) => id === request.params.id))
      remove(comment?.replies ?? [], request.params.id, request)
      response.json({ result: 1 })
    })

    api.post(`/${commentAPI.praise}`, (request, response) => {
      const memberId = memberOf(request)
      const id = String(request.body.objectId)
      // Comments and replies take their ids from the same counter, so one flat search serves both.
      const item =
        state.comments.flatMap(comment => [comment, ...comment.replies]).find(item => item.id === id) ??
        refuse(404, 40401, 'no such comment')
      // A second praise would overwrite the id of the first, and the member could no longer take
      // the first back by the id they were given.
      if (item.praises.has(memberId)) refuse(422, 40403, 'praised already')
      item.praises.set(memberId, makeId())
      response.json(sendIds({ id: item.praises.get(memberId)! }))
    })
    api.delete(`/${commentAPI.praise}/:id`, (request, response) => {
      const memberId = memberOf(request)
      // Looks up the praise under the asking member's own key, so the id of somebody else's praise
      // finds nothing and ends in 404.
      const item =
        state.comments
          .flatMap(comment => [comment, ...comment.replies])
          .find(({ praises }) => praises.get(memberId) === request.params.id) ?? refuse(404, 40401, 'no such praise')
      item.praises.delete(memberId)
      response.json({ result: 1 })
    })
    api.post(`/${commentAPI.sensitiveWords}`, (request, response) => {
      if (holdsBlockedWord(request.body.text)) refuse(422, 20302, 'blocked word')
      response.json({ result: 1 })
    })
    api.post(`/${commentAPI.accuse}`, (request, response) => {
      memberOf(request)
      const { type, businessId, objectId } = request.body
      // The report is checked for being complete and then answered; nothing of it is kept.
      if (!type || !businessId || !objectId) refuse(400, 400, 'an incomplete report')
      response.json({ result: 1 })
    })
  },
}
