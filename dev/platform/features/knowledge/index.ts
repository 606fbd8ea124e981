/*
 * Runs the simulated knowledge library: lists and categories, opening, downloading, collecting and
 * rating items, and handing in new ones. Items, ratings and downloads live in `state.knowledge`,
 * while the files behind the items lie in `state.files`, joined by `resourceId`. A new item starts
 * unreviewed and joins the lists only after `approveKnowledge`. Downloads may cost points, which
 * are booked with the points feature.
 */
import { knowledgeApi, knowledgeCollected, knowledgePlaylist } from '../../../../src/api/knowledge'
import type { KnowledgeRecord } from '../../../../src/apis/knowledge'
import { longId } from '../../ids'
import { sendIds } from '../courseStudy/sendIds'
import { findMember } from '../members'
import { balanceOf, bookPoints } from '../points'
import { memberOf, pageOf, refuse, type Feature, type Platform, type PlatformState } from '../../platform'
import { categories, lineOf } from './categories'
import { knowledgeFiles, packagePages } from './files'
import { makeKnowledge, type StoredKnowledge } from './seed'

declare module '../../platform' {
  /** `scores`: ratings from 0 to 10, and `downloaded`: who has an item, both as "member/item". */
  interface PlatformState {
    knowledge: { items: StoredKnowledge[]; scores: Map<string, number>; downloaded: Set<string> }
  }
}

/**
 * Does not look at the review, so an item that is still waiting can be opened by its id although
 * the lists leave it out.
 */
export const findKnowledge = ({ knowledge }: PlatformState, id: unknown) =>
  knowledge.items.find(item => item.id === String(id)) ?? refuse(404, 40301, 'no such item')
/** What has passed its review. */
export const listedKnowledge = ({ knowledge }: PlatformState) =>
  knowledge.items.filter(({ auditStatus }) => auditStatus === 1)

/**
 * Everything underneath, not just the next level, and without the category itself. The line of
 * 8704 is 8704, 8703, 8702, 8701, so 8704 counts as below 8701. A missing id gives an empty list.
 */
const below = (id: unknown) => categories.filter(({ id: own }) => own !== id && lineOf(own).includes(String(id)))

/** Points are taken for an item once, and never from whoever handed it in. */
function download({ state }: Platform, memberId: string, item: StoredKnowledge) {
  // Marks the item as owned by this member; a repeated download ends here, without a charge and
  // without raising the count.
  const key = `${memberId}/${item.id}`
  if (state.knowledge.downloaded.has(key)) return
  if (item.integral && item.uploadMemberId !== memberId) {
    // A balance equal to the price is enough. The check comes before anything is changed, so a
    // refused download leaves no trace.
    if (balanceOf(state, memberId) < item.integral) refuse(422, 40303, 'too few points')
    bookPoints(state, {
      memberId,
      points: -item.integral,
      kind: 'knowledge',
      name: `下载知识：${item.name}`,
      businessId: item.id,
    })
  }
  // Only after the payment, or a failed one would make the next download free.
  state.knowledge.downloaded.add(key)
  item.downloadMemberCount++
}

/**
 * Some kinds are 0, so a fallback must use `??` and not `||`, which would turn videos into the
 * unknown kind 8.
 */
const types: Record<string, number | undefined> = {
  mp4: 0,
  mov: 0,
  mp3: 1,
  doc: 2,
  docx: 2,
  pdf: 3,
  xls: 4,
  xlsx: 4,
  ppt: 5,
  pptx: 5,
  epub: 6,
  txt: 7,
  zip: 9,
  png: 10,
  jpg: 10,
  jpeg: 10,
}

/** Whatever the company knows, as files and pages. */
export const knowledge: Feature<'knowledge'> = {
  key: 'knowledge',
  seed(state) {
    // Cloned so that later changes to the state do not reach the constants. The files feature must
    // have been seeded before.
    state.files.items.push(...structuredClone(knowledgeFiles))
    return { items: makeKnowledge(state, Date.now()), scores: new Map(), downloaded: new Set() }
  },
  routes(api, platform) {
    const { state } = platform
    // Adds the uploader's name for display; the stored item is not changed.
    const shown = ({ uploadMemberId, ...item }: StoredKnowledge): KnowledgeRecord => ({
      ...item,
      uploadMemberId,
      uploadMember: uploadMemberId ? { fullName: findMember(platform, uploadMemberId)?.name } : undefined,
    })

    api.get(`/${knowledgeApi.knowledgeFrontList}`, (request, response) => {
      const { type, orderBy, categoryId, name } = request.query as Record<string, string | undefined>
      // `orderBy` is a position: 0 for time, 1 for views, 2 for rating. A missing or unknown value
      // falls back to time.
      const measure = ({ createTime, browseCount, avgScore }: StoredKnowledge) =>
        [createTime, browseCount, avgScore][Number(orderBy)] ?? createTime
      // An absent filter lets everything through. Type 0 can still be asked for, because the query
      // holds the text "0", which is truthy. A category also finds the items of all categories
      // below it.
      const rows = listedKnowledge(state).filter(
        item =>
          (!type || String(item.type) === type) &&
          (!categoryId || lineOf(item.categoryId).includes(categoryId)) &&
          (!name || item.name.includes(name)),
      )
      // Sorted before the page is cut out. The filter has made a new array, so the stored order
      // survives.
      response.json(sendIds(pageOf(request, rows.sort((one, other) => measure(other) - measure(one)).map(shown))))
    })
    api.get(`/${knowledgeApi.knowledgefirst}`, (_request, response) => {
      response.json(categories.filter(({ parentId }) => !parentId))
    })
    api.get(`/${knowledgeApi.knowledgechildren}`, ({ query }, response) => {
      response.json(below(query.parentId))
    })
    api.get(`/${knowledgeApi.knowledgeCategory}`, (request, response) => {
      memberOf(request)
      response.json(categories)
    })

    api.get(`/${knowledgeApi.judegKnowledgeDownload}`, (request, response) => {
      // Success means that the member already has the item and will not be charged again.
      response.json({ success: state.knowledge.downloaded.has(`${memberOf(request)}/${String(request.query.id)}`) })
    })
    api.post(`/${knowledgeApi.knowledgeDownloadUrl}`, (request, response) => {
      // Only books the download; the reply carries no address.
      download(platform, memberOf(request), findKnowledge(state, request.body.id))
      response.json({ result: 1 })
    })
    api.post(`/${knowledgeCollected}`, (request, response) => {
      memberOf(request)
      const item = findKnowledge(state, request.body.id)
      // 1 takes a collection back, any other value adds one. Just the number is kept here, not who
      // collected, and it does not fall below 0.
      item.collectionMemberCount = Math.max(0, item.collectionMemberCount + (request.body.updateType === 1 ? -1 : 1))
      response.json({ result: 1 })
    })
    api.get(`/${knowledgePlaylist}:id`, (request, response) => {
      memberOf(request)
      const file = state.files.items.find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such file')
      // Built from the host the request came in on, so the address works wherever the client
      // reached the platform.
      response.json({
        path: `${request.protocol}://${request.get('host')}/files/media/${file.id}/sd/index.m3u8`,
        size: file.size,
      })
    })
    // Sounds that lie there, too, are answered by their own feature.
    api.get(`${new URL(knowledgeApi.askfile('http://platform')).pathname}/:id`, (request, response, next) => {
      const file = state.files.items.find(({ id }) => id === request.params.id)
      // Passes on to later handlers instead of refusing, so that they can answer for these ids.
      if (!file || file.extention === 'mp3') return next()
      memberOf(request)
      // A PDF is shown itself, any other file through the one its `translateId` names: 8832 leads
      // to 8811. A file not converted yet, such as 8842, has no `url` in the reply.
      const pdf = file.extention === 'pdf' ? file : state.files.items.find(({ id }) => id === file.translateId)
      response.json({ configId: 'default', url: pdf?.url })
    })
    api.get('/files/scorm-file/packages/display.training/:page', ({ params: { page } }, response, next) => {
      if (page in packagePages) response.type('html').send(packagePages[page])
      else next()
    })

    api.get(`/${knowledgeApi.scoreUrl}`, (request, response) => {
      const score = state.knowledge.scores.get(`${memberOf(request)}/${String(request.query.businessId)}`)
      // Null tells the client that the member has not rated yet.
      response.json(score === undefined ? null : { score })
    })
    api.post(`/${knowledgeApi.knowledgeScoreUrl}`, (request, response) => {
      const { scores } = state.knowledge
      const item = findKnowledge(state, request.body.id)
      const key = `${memberOf(request)}/${item.id}`
      const score = Number(request.body.score)
      // Each member rates an item once, above 0 and up to 10. The range is written as a negation
      // so that NaN, which fails both comparisons, is refused too.
      if (scores.has(key) || !(score > 0 && score <= 10)) refuse(422, 40302, 'rated already, or no score')
      scores.set(key, score)
      // The slash keeps item 12 from collecting the ratings of item 112.
      const given = [...scores].filter(([rated]) => rated.endsWith(`/${item.id}`)).map(([, value]) => value)
      // Counts only the ratings in the map, so the first one replaces whatever average the item
      // began with. Ratings of 8 and 9 give 8.5; rounding happens only in the reply.
      item.avgScore = given.reduce((sum, value) => sum + value, 0) / given.length
      response.json({ avg: item.avgScore.toFixed(1) })
    })

    api.post(`/${knowledgeApi.knowledgeAdd}`, (request, response) => {
      const memberId = memberOf(request)
      const { name, categoryId, description = '', topicIds = '', integral, resource, sendKey } = request.body
      // The same `sendKey` from the same member returns the item already made, so a repeated
      // request creates no second one. Without a key nothing matches.
      const known = state.knowledge.items.find(
        item => sendKey && item.uploadMemberId === memberId && item.sendKey === sendKey,
      )
      if (known) return void response.json(sendIds({ id: known.id, auditStatus: known.auditStatus }))
      if (!String(name ?? '').trim() || !resource?.path) refuse(422, 40304, 'no name or no file')
      // The path is compared without its query, and the file must have been uploaded before.
      const stored =
        state.uploads.files.find(({ path }) => path === String(resource.path).split('?')[0]) ??
        refuse(404, 404, 'no such upload')
      // Lower case, so that "Plan.DOCX" finds its entry in `types`.
      const extention = stored.filename.split('.').pop()!.toLowerCase()
      // Registered under the upload's id, which becomes the item's `resourceId`; the file routes
      // above look it up here.
      state.files.items.push({
        id: stored.id,
        filename: stored.filename,
        url: stored.path,
        extention,
        contentType: stored.contentType,
        size: stored.size,
      })
      // A price that is not a number becomes 0, which makes the item free. Status 0 keeps it out
      // of the lists until it is approved.
      const item: StoredKnowledge = {
        id: longId('knowledge', state.knowledge.items.length),
        name,
        categoryId,
        description,
        topicIds,
        integral: Number(integral) || 0,
        sendKey,
        type: types[extention] ?? 8,
        fileType: extention,
        resourceId: stored.id,
        cover: '',
        uploadMemberId: memberId,
        collectionMemberCount: 0,
        avgScore: 0,
        browseCount: 0,
        downloadMemberCount: 0,
        createTime: Date.now(),
        auditStatus: 0,
      }
      state.knowledge.items.push(item)
      response.json(sendIds({ id: item.id, auditStatus: item.auditStatus }))
    })
    // Last: all else below this address is an item's id.
    api.get(`/${knowledgeApi.knowledgeDetailInfo}/:id`, (request, response) => {
      memberOf(request)
      const item = findKnowledge(state, request.params.id)
      // Each opening counts, also a repeated one or the uploader's own.
      item.browseCount++
      const {
        id,
        name,
        type,
        fileType,
        resourceId,
        description,
        cover,
        uploadMemberId,
        collectionMemberCount,
        integral,
      } = item
      response.json(
        sendIds({
          id,
          name,
          type,
          fileType,
          resourceId,
          description,
          cover,
          uploadMemberId,
          collectionMemberCount,
          integral,
        }),
      )
    })
  },
  actions: {
    /** Lets through what waits for its review. */
    approveKnowledge: ({ state }) => {
      // Touches only items whose status is 0 or missing; other results stay as they are.
      for (const item of state.knowledge.items) if (!item.auditStatus) item.auditStatus = 1
    },
  },
}
