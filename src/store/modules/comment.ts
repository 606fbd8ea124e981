import type { Module } from 'vuex'
import { commentAPI } from '@/api/comment'
import { http } from '@/commons/network/http'

export interface CommentContext {
  /** 6: goods of the points mall. */
  businessType: number
  businessId: string
  commentText: string
  /** Runs once the comment is stored. */
  cb?: () => unknown
}

declare module '@/commons/storeTypes' {
  interface Actions { judgeComment: (context: CommentContext) => void }
}

export const comment: Module<object, unknown> = {
  actions: {
    async judgeComment(_, { businessType, businessId, commentText, cb }: CommentContext) {
      await http.post(commentAPI.comment, { businessType, businessId, content: commentText })
      await cb?.()
    },
  },
}
