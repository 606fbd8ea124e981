/*
 * Carries out what a member does with an entry of the Q&A, such as praising, following, closing,
 * removing or reporting. The requests turn each deed into a store action and go to
 * `useEntryActions`, together with what changes the row, words a failure and follows up a success.
 * The `words` table joins these: it gives a deed its toasts and, where there is one, the edit for
 * the list of origin and the usage point. Some deeds are wrapped once more on return, to refuse
 * muted members or to ask before a removal.
 */
import { useRouter } from 'vue-router'
import '@/locales/ask'
import { AskItemType, FollowBusinessType, PraiseObjectType, type AskQuestion } from '@/apis/ask-bar'
import { errorCodeOf } from '@/commons/network/http'
import { confirmBox } from '@/commons/screen/confirmBox'
import { failureText, toast } from '@/commons/screen/toast'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { changeRow, partOf, questionOf, type ListChange } from '@/store/modules/ask/lists'
import { useEntryActions, type EntryDeed, type EntryReport } from '@packages/app/entries/useEntryActions'
import type { AskThing } from './things'

const { question, article, share, discussion } = AskItemType
/**
 * Answers and comments have no code here: `praiseCode` settles them by their kind before it looks
 * up the item's type.
 */
const praiseCodes: Record<number, number> = {
  [question]: PraiseObjectType.question,
  [article]: PraiseObjectType.article,
  [share]: PraiseObjectType.share,
}
/**
 * Unlike praise, a follow goes by the item's type alone, so an item of the discussion type needs a
 * code too: it takes that of a question.
 */
const followCodes: Record<number, number> = {
  [question]: FollowBusinessType.question,
  [article]: FollowBusinessType.article,
  [share]: FollowBusinessType.share,
  [discussion]: FollowBusinessType.question,
}
/**
 * The kind comes first because `itemType` belongs to the item above: an answer under an article
 * has the article's type, yet must be praised as a reply.
 */
const praiseCode = ({ kind, itemType }: AskThing) =>
  kind === 'comment' ? PraiseObjectType.comment : kind === 'reply' ? PraiseObjectType.reply : praiseCodes[itemType]
const essenceKind = ({ kind }: AskThing) => (kind === 'item' ? 'self' : 'reply')

interface Words {
  done: string
  /**
   * Key of the text for a failure that brings no words of its own; empty where there is no such
   * text.
   */
  failed: string
  /**
   * How long the toast of success stays, in milliseconds.
   */
  time: number
  /**
   * What the list of origin is told; a deed without it, such as `top`, leaves that list alone.
   */
  edit?: ListChange['edit']
  point?: string
}
const words: Record<EntryDeed, Words> = {
  praise: { done: 'askPraiseSuccee', failed: 'askPraiseError', time: 1000, edit: 'zan', point: 'like' },
  takePraiseBack: {
    done: 'askCancelPraiseSuccess',
    failed: 'askCancelPraiseError',
    time: 1000,
    edit: 'deleteZan',
    point: 'unlike',
  },
  follow: { done: 'askFollowSuccess', failed: 'askFollowError', time: 1000, edit: 'addFollow', point: 'follow' },
  unfollow: {
    done: 'askCancelfollowSuccess',
    failed: 'askCancelfollowError',
    time: 1000,
    edit: 'deleteFollow',
    point: 'unfollow',
  },
  close: { done: 'askCloseSuccess', failed: 'askCloseError', time: 2000, edit: 'close' },
  open: { done: 'askActivationSuccess', failed: 'askActivationError', time: 2000, edit: 'active' },
  addEssence: { done: 'askIndexAddEssence', failed: 'askIndexAddEssence', time: 2000, edit: 'addEssence' },
  removeEssence: { done: 'askIndexCancelEssence', failed: 'askIndexCancelEssence', time: 2000, edit: 'deleteEssence' },
  top: { done: 'askIndexFirstTips6', failed: 'askIndexFirstTips7', time: 2000 },
  untop: { done: 'askIndexFirstTips4', failed: 'askIndexFirstTips5', time: 2000 },
  remove: { done: 'askDeletedeSuccess', failed: 'askDeletedeError', time: 2000, edit: 'delete' },
  report: { done: 'askReportSuccess2', failed: '', time: 1000 },
}
const text = (key: string): string => $t(`askStrings.${key}`)

/** The list and place from which a page was opened, as its address tells them. */
export interface Origin {
  itemsName?: string
  index?: string | number
}

/**
 * Everything that a member does with a question, an article, a share, an answer or a comment. It shows at once where it was done, and in the list
 * from which the page was opened.
 */
export function useAskActions({ origin, isForbidden }: { origin?: () => Origin; isForbidden: () => boolean }) {
  const router = useRouter()

  function tellList(edit: ListChange['edit'], { id, praiseId, attentionId }: AskThing) {
    // Asked anew with each deed, so the address counts as it is then. Without a list name nothing
    // is sent.
    const from = origin?.()
    if (from?.itemsName)
      void store.dispatch('setAskStatus', {
        type: 'complete',
        edit,
        itemsName: from.itemsName,
        index: from.index,
        businessId: id,
        id: edit === 'zan' ? praiseId : attentionId,
      })
  }

  /** The server has said why it takes no report of this: another try would change nothing. */
  let isReportRefused = false

  const actions = useEntryActions({
    requests: {
      async praise(thing: AskThing) {
        // The count is passed on only if it is a number. Otherwise its key is left out altogether,
        // so that no undefined count gets into the change.
        const { id, praiseNum } = await store.dispatch('setPraise', {
          objectId: thing.id,
          objectType: praiseCode(thing),
        })
        return { praiseId: id, ...(typeof praiseNum === 'number' && { praiseNum }) }
      },
      async takePraiseBack(id) {
        await store.dispatch('deletePraise', { id })
      },
      // Follows the item, even when the thing is an answer: `itemId` is then what the answer
      // stands under.
      follow: async ({ itemId, itemType }) => ({
        attentionId: (
          await store.dispatch('addOrDeleteFollow', {
            businessId: itemId,
            type: 'add',
            businessType: followCodes[itemType],
          })
        ).id!,
      }),
      async unfollow(id) {
        await store.dispatch('addOrDeleteFollow', { id, type: 'delete' })
      },
      // Any status but 0 closes; 0 opens again, which is what `reopen` passes.
      setStatus: ({ id }, status) =>
        store.dispatch(status ? 'askCloseSomeOneMessageDatas' : 'askActionSomeOneMessageDatas', { id }),
      setEssence: (thing, essence) =>
        store.dispatch(essence ? 'addBoutiqueQuesetionSelfOrReply' : 'deleteBoutiqueQuesetionSelfOrReply', {
          id: thing.id,
          type: essenceKind(thing),
        }),
      setTop: ({ id }, top) => store.dispatch('topReply', { id, type: top ? 'top' : 'untop' }),
      remove: ({ kind, id }) =>
        store.dispatch(kind === 'item' ? 'deleteSomeOneMessageQuestion' : 'deleteSomeOneMessageDiscuss', { id }),
      // An answer or comment is reported as a discussion, since its `itemType` would name the kind
      // of the item above it.
      report: ({ id, kind, itemType }, report) =>
        store.dispatch('postReport', {
          businessId: id,
          businessType: kind === 'item' ? itemType : discussion,
          ...report,
        }),
    },
    show: ({ row }, change) => changeRow(row, change),
    tell(failure, deed) {
      // Set anew by each failure: true only for a report whose failure has both a code and a text.
      // A report that failed without them, as when no answer came, may be sent again.
      isReportRefused = deed === 'report' && Boolean(errorCodeOf(failure) && failureText(failure, ''))
      const { failed } = words[deed]
      // Both essence deeds use one key for success and failure, so a second text must be added to
      // tell the two apart; `done` does the same with the word for success.
      const isEssence = deed === 'addEssence' || deed === 'removeEssence'
      toast(failureText(failure, failed && text(failed) + (isEssence ? text('askError') : '')))
    },
    done(deed, thing) {
      const { done, time, edit, point } = words[deed]
      const isEssence = deed === 'addEssence' || deed === 'removeEssence'
      toast(isEssence ? `${text(done)} ${text('askSuccess')}` : text(done), 'bottom', time)
      if (edit) tellList(edit, thing)
      // Points count only for questions and articles: praise of an answer or a share shows its
      // toast but books nothing.
      if (point && thing.kind === 'item' && thing.itemType !== share)
        basePointNetRequest({ action_type: point, business_type: 'community', itemid: thing.id })
    },
  })

  /** Tells whoever may not write, and answers whether that is so. */
  function refuseMuted() {
    if (isForbidden()) toast(text('askForbidden'))
    return isForbidden()
  }

  return {
    ...actions,
    refuseMuted,
    /** False when it may be sent again. */
    report: async (thing: AskThing, report: EntryReport) => (await actions.report(thing, report)) || isReportRefused,
    // A muted member gets the toast and false, and no request is made.
    reopen: async (thing: AskThing) => !refuseMuted() && actions.setStatus(thing, 0),
    /** Asks first. True when it is gone. */
    async remove(thing: AskThing) {
      const isSure = await confirmBox({
        title: text('askTipsTitle'),
        message: text('askTipsText'),
        confirmText: text('askResult'),
        cancelText: text('askCancel'),
      })
      // Whoever declines gets the falsy answer of the box, and nothing is sent.
      return isSure && actions.remove(thing)
    },
    edit({ kind, id, itemId, itemType, topics, row }: AskThing) {
      if (refuseMuted()) return
      // A share has an editor of its own that is given just the id, so nothing is put into the
      // store for it.
      if (kind === 'item' && itemType === share) return router.push({ name: 'AskWriteArticl', params: { id } })
      // For an answer these two differ: the text and the media come from the answer itself, the
      // title from its question.
      const part = partOf(row) as Partial<AskQuestion>
      const item = questionOf(row) as Partial<AskQuestion>
      // This default covers only an undefined content; null passes through it and is caught by the
      // `??` below.
      const { content = '', img, auditStatus: status, videoId, videoPath, videoCoverPath } = part
      // The entry and its topics are committed before the route changes, so that they are in the
      // store when the editor opens.
      store.commit('SET_ARTICLE_ITEM', {
        id,
        title: item.title ?? '',
        content: content ?? '',
        text: part.contentTxt ?? part.contentText ?? '',
        img,
        status,
        videoId,
        videoPath,
        videoCoverPath,
        ...(kind !== 'item' && { questionId: itemId }),
      })
      // Emptied first, or topics of an entry edited earlier would mix with these.
      store.commit('CLEAR_TABEL_ITEMS')
      for (const topic of topics) store.commit('SET_TABEL_ITEMS', topic)
      // `questionId` joins the address only for an answer or comment whose item is known: an
      // unknown one has an empty `itemId`.
      return router.push({
        name: 'writeArticl',
        params: {
          handleFlag: 'edit',
          typeFlag: kind !== 'item' ? 'discuss' : itemType === article ? 'article' : 'question',
        },
        query: { id, ...(kind !== 'item' && itemId && { questionId: itemId }) },
      })
    },
  }
}

export type AskActions = ReturnType<typeof useAskActions>
