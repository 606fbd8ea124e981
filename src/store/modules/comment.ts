import type { Module } from 'vuex'
import { commentAPI } from '@/api/comment'
import type { Praise, WrittenReply } from '@/apis/comment'
import { http } from '@/commons/network/http'
import { toast } from '@/commons/screen/toast'

export interface CommentContext {
  /** 6: goods of the points mall. */
  businessType: number
  businessId: string
  commentText: string
  /** Runs once the comment is stored. */
  cb?: () => unknown
}

export interface CommentState {
  /** Titles that the next list pages show, by the list's key. */
  headerTitle: Record<string, string | undefined>
}

declare module '@/commons/storeTypes' {
  interface Mutations { COMMENT_SET_HEADER_TITLE: { name: string, value: string } }
  interface Actions {
    judgeComment: (context: CommentContext) => void
    judgeReply: (reply: WrittenReply) => { id: string }
    /** Gives the new praise. */
    componentsCanPraise: (praise: Praise) => { id: string }
    delComment: (commentId: string) => void
    delReply: (replyId: string) => void
    /** What an entry opens that leads nowhere yet. */
    developing: () => void
  }
}

export const comment: Module<CommentState, unknown> = {
  state: () => ({ headerTitle: {} }),
  mutations: { COMMENT_SET_HEADER_TITLE(state, { name, value }: { name: string, value: string }) { state.headerTitle[name] = value } },
  actions: {
    developing() { toast('功能开发中') },
    async judgeComment(_, { businessType, businessId, commentText, cb }: CommentContext) {
      await http.post(commentAPI.comment, { businessType, businessId, content: commentText })
      await cb?.()
    },
    judgeReply: async (_, reply: WrittenReply) => (await import('@/apis/comment')).postReply(reply),
    componentsCanPraise: async (_, praise: Praise) => (await import('@/apis/comment')).praise(praise),
    delComment: async (_, commentId: string) => { await (await import('@/apis/comment')).deleteComment(commentId) },
    delReply: async (_, replyId: string) => { await (await import('@/apis/comment')).deleteReply(replyId) },
  },
}
