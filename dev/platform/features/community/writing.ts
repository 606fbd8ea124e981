import { communityWritingAPI } from '../../../../src/api/communityWriting'
import { sendIds } from '../courseStudy/sendIds'
import { holdsBlockedWord, refuseMuted } from '../ask/reading'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type Platform, type Router } from '../../platform'

const longestTitle = 60
const longestIntroduction = 200

/** Who writes for which account, and what is published there. */
export function communityWritingRoutes(api: Router, { state }: Platform) {
  const ownAccounts = (memberId: string) =>
    state.community.accounts.filter((_, index) => (index + Number(memberId.slice(-1))) % 2 === 1)
  const columnsOf = (shareId: string) =>
    state.community.columns
      .filter(column => column.shareId === shareId)
      .map(({ id, title, subscriptionPrice }) => ({ id, title, subscriptionPrice }))

  api.get(`/${communityWritingAPI.accounts}`, (request, response) => {
    response.json(sendIds(pageOf(request, ownAccounts(memberOf(request)))))
  })
  api.get(`/${communityWritingAPI.columns}`, (request, response) => {
    response.json(sendIds(pageOf(request, columnsOf(String(request.query.shareId)))))
  })
  api.get(`/${communityWritingAPI.shareConfig}`, (_request, response) => {
    response.json({ data: { value: JSON.stringify({ knowledgeCircleShowSwitch: 1 }) } })
  })
  api.get(`/${communityWritingAPI.reviewUsage}`, (request, response) => {
    memberOf(request)
    response.json({ rest: 20 })
  })
  api.post(`/${communityWritingAPI.publish}`, (request, response) => {
    const memberId = memberOf(request)
    const {
      articleType,
      title,
      introduction,
      content,
      coverPath,
      shareId,
      columnId,
      isFree,
      topicIds,
      attachmentPath,
      attachmentName,
      sendKey,
    } = request.body
    refuseMuted(state, memberId)
    const account =
      ownAccounts(memberId).find(({ id }) => id === String(shareId)) ?? refuse(403, 403, 'not your account')
    if (
      !title?.trim() ||
      title.length > longestTitle ||
      introduction.length > longestIntroduction ||
      (articleType === 1 ? !attachmentPath : !content)
    )
      refuse(400, 400, 'incomplete')
    if (JSON.stringify(request.body).includes('access_token')) refuse(400, 400, 'the text holds a login')
    if (holdsBlockedWord(JSON.stringify(request.body))) refuse(422, 20302, 'blocked word')
    const { articles } = state.community
    let article = articles.find(one => one.memberId === memberId && one.sendKey === sendKey)
    if (!article) {
      const auditStatus = state.ask.reviewed.has(memberId) ? 0 : 1
      article = {
        id: longId('community', 5000 + articles.length),
        title,
        introduction,
        content,
        coverPath,
        shareName: account.name,
        headPortrait: account.headPortraitPath,
        enjoyType: account.enjoyType,
        readNum: 0,
        discuss: 0,
        at: Date.now(),
        memberId,
        shareId: account.id,
        columnId: columnId && String(columnId),
        isFree,
        topicIds: String(topicIds).split(',').filter(Boolean),
        attachmentPath,
        attachmentName,
        auditStatus,
        sendKey,
      }
      articles.push(article)
      if (auditStatus) account.contentNum = (account.contentNum ?? 0) + 1
    }
    response.json(sendIds({ id: article.id, auditStatus: article.auditStatus }))
  })
}
