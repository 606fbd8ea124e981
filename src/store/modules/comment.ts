import type { Module } from 'vuex'
import { commentAPI } from '@/api/comment'
import type { Praise, WrittenReply } from '@/apis/comment'
import { http } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'

export interface CommentContext {
  /** 6: goods of the points mall. */
  businessType: number
  businessId: string
  commentText: string
  title?: string
  /** Whatever belongs to the comment, such as the side in a debate. */
  ext?: string
  classId?: string
  /** Runs once the comment is stored, also when others see it only after a review. */
  cb?: () => unknown
}

/** What became of a comment: 21 everybody sees it, 22 it waits for its review, 23 it was refused. */
export type CommentResult = 21 | 22 | 23

/** What is being written on a business is kept under this. */
export const commentDraft = ({ businessType, businessId }: Pick<CommentContext, 'businessType' | 'businessId'>) =>
  `comment-${rootVm.global.currentUser?.id ?? ''}-${businessType}-${businessId}`

export interface CommentState {
  /** Titles that the next list pages show, by the list's key. */
  headerTitle: Record<string, string | undefined>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    COMMENT_SET_HEADER_TITLE: { name: string; value: string }
  }
  interface Actions {
    /** Says itself when a comment has to wait or is refused. */
    judgeComment: (context: CommentContext) => Promise<CommentResult>
    /** Refuses a text that holds a blocked word. */
    testMinGanCi: (query: { text: string }) => Promise<unknown>
    /** Refuses blocked words. */
    judgeReply: (reply: WrittenReply) => { id: string }
    /** Gives the new praise. */
    componentsCanPraise: (praise: Praise) => { id: string }
    componentsCancelPraise: (praiseId: string) => void
    delComment: (commentId: string) => void
    delReply: (replyId: string) => void
    /** What an entry opens that leads nowhere yet. */
    developing: () => void
  }
}

export const comment: Module<CommentState, unknown> = {
  state: () => ({ headerTitle: {} }),
  mutations: {
    COMMENT_SET_HEADER_TITLE(state, { name, value }: { name: string; value: string }) {
      state.headerTitle[name] = value
    },
  },
  actions: {
    developing() {
      toast($t('componentsStrings.developing'))
    },
    async judgeComment(
      _,
      { businessType, businessId, commentText, title, ext, classId, cb }: CommentContext,
    ): Promise<CommentResult> {
      const [{ sendKey }, { removeCacheById }] = await Promise.all([
        import('@/composables/sendKey'),
        import('@/commons/askDraftCache'),
      ])
      const comment = { businessType, businessId, content: commentText, title, ext, classId }
      const draftId = commentDraft(comment)
      // An older server answers nothing: the comment stands.
      const { body } = await http.post<{ result?: CommentResult } | undefined>(commentAPI.comment, {
        ...comment,
        sendKey: await sendKey(draftId, comment),
      })
      const result = body?.result ?? 21
      // The same words said again are another comment.
      if (result !== 23) await removeCacheById(draftId)
      if (result === 22) toast($t('componentsStrings.commentWaits'))
      if (result === 23) toast($t('componentsStrings.commentRefused'))
      else await cb?.()
      return result
    },
    testMinGanCi: async (_, { text }: { text: string }) => (await import('@/apis/comment')).checkWords(text),
    componentsCancelPraise: async (_, praiseId: string) => {
      await (await import('@/apis/comment')).takePraiseBack(praiseId)
    },
    async judgeReply(_, { currentUser: _author, ...reply }: WrittenReply) {
      const [{ checkWords, postReply }, { sendKey }, { removeCacheById }, { plainText }] = await Promise.all([
        import('@/apis/comment'),
        import('@/composables/sendKey'),
        import('@/commons/askDraftCache'),
        import('@/commons/texts/plainText'),
      ])
      const draftId = `reply-${rootVm.global.currentUser?.id ?? ''}-${reply.commentId}-sent`
      await checkWords(plainText(reply.content))
      const stored = await postReply({ ...reply, sendKey: await sendKey(draftId, reply) })
      await removeCacheById(draftId)
      return stored
    },
    componentsCanPraise: async (_, praise: Praise) => (await import('@/apis/comment')).praise(praise),
    delComment: async (_, commentId: string) => {
      await (await import('@/apis/comment')).deleteComment(commentId)
    },
    delReply: async (_, replyId: string) => {
      await (await import('@/apis/comment')).deleteReply(replyId)
    },
  },
}
