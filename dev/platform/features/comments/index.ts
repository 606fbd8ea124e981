import { commentAPI } from '../../../../src/api/comment'
import { memberOf, refuse, type Feature } from '../../platform'

interface Comment { memberId: string, businessType: number, businessId: string, content: string }

declare module '../../platform' {
  interface PlatformState { comments: Comment[] }
}

export const comments: Feature<'comments'> = {
  key: 'comments',
  seed: () => [],
  routes(api, { state }) {
    api.post(`/${commentAPI.comment}`, (request, response) => {
      const { businessType, businessId, content } = request.body
      if (!String(content ?? '').trim() || !businessId) refuse(400, 400, 'empty comment')
      state.comments.push({ memberId: memberOf(request), businessType, businessId, content })
      response.json({ result: 1 })
    })
  },
}
