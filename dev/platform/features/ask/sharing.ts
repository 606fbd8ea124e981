/*
 * Hands out fixed sharing texts and appends reported shares to the list in the platform's state.
 * Both routes call memberOf, so each needs a request that it can tie to a member.
 */
import { askAPI } from '../../../../src/api/ask'
import type { ShareTemplate } from '../../../../src/apis/ask-bar'
import { memberOf, refuse, type Platform, type Router } from '../../platform'

export interface Share {
  memberId: string
  businessId: string
  businessType: number
  shareType: number
}

const templates: ShareTemplate[] = [
  { code: 'weibo', content: '我在奥瑞学习平台发现了一个好内容，一起来学。' },
  { code: 'bar', content: '推荐给大家，学完来聊聊。' },
]

/** What the company says when something is shared, and how often that happens. */
export function sharingRoutes(api: Router, { state }: Platform) {
  api.get(`/${askAPI.shareTemplates}`, (request, response) => {
    memberOf(request)
    response.json(templates)
  })
  api.post(`/${askAPI.shareCount}`, (request, response) => {
    const { businessId, businessType, shareType } = request.body
    // The comparison is strict: type 2 and the string "1" are both turned down. This runs before
    // memberOf, so a bad body is refused first and nothing is pushed.
    if (!businessId || ![0, 1, 3, 4].includes(shareType)) refuse(400, 400, 'a share of nothing')
    state.ask.shares.push({ memberId: memberOf(request), businessId, businessType, shareType })
    response.json({ result: 1 })
  })
}
