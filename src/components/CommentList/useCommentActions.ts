/*
 * Gives a screen its praising, reporting and deleting of comments as one reactive object.
 * `business` is a function that is called at each use, so the screen may turn to another subject
 * without a new set of actions. Reporting takes two steps that share `reported`: `toggleReport`
 * sets the item, which opens the popup and fills `tipoffOptions`, and `reportResult` sends the
 * form with the ids from there. Praises write into the row they are given, so it must be reactive
 * for the screen to follow.
 */
import { computed, reactive, ref } from 'vue'
import '@/locales/comments'
import { reportComment, type CommentedBusiness, type CommentKind, type Reply } from '@/apis/comment'
import { rootVm } from '@/commons/root'
import { confirmBox } from '@/commons/screen/confirmBox'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { Tipoff, TipoffOptions } from '@/components/TipoffComment/index.vue'
import { store } from '@/store'

const text = (key: string) => $t(`componentsStrings.comments.${key}`) as string

const onCompetitions = 9

/** Praises change a row in place. */
export const reactiveRows = <T extends object>(rows: T[]) => rows.map(row => reactive(row) as T)

/** Reports know other kinds of business than comments do: what isn't named here bears the same number. */
export const converTipoffBusinessType = (): Record<number, number | undefined> => ({ 21: 4, 22: 4 })

/** What members do with the comments and replies of a screen. */
export function useCommentActions(business: () => CommentedBusiness) {
  const reported = ref<{ item: Reply; kind: CommentKind }>()
  const isOwn = ({ memberId }: Pick<Reply, 'memberId'>) =>
    String(memberId) === String(rootVm.global.currentUser?.id ?? '')
  // One flag for all rows: a praise on its way holds back taps on other items too.
  let praising = false

  /** One praise at a time, and one per item. Among competitions, a second tap takes it back. */
  async function canPraise(item: Reply, objectType: CommentKind) {
    if (praising || (item.praiseId && business().businessType !== onCompetitions)) return
    if (!store.state.login.isLogin) return toast($t('studyStrings.loginFirst'))
    // Set before the first await, or a quick second tap would pass the check above.
    praising = true
    try {
      if (item.praiseId) {
        await store.dispatch('componentsCancelPraise', item.praiseId)
        // A missing count is taken as 0, and the floor keeps it from becoming -1.
        item.praiseCount = Math.max(0, Number(item.praiseCount || 0) - 1)
        item.praiseId = undefined
        return
      }
      const { id } = await store.dispatch('componentsCanPraise', {
        ...business(),
        toMemberId: item.memberId,
        objectId: item.id,
        objectType,
      })
      // The row changes only after the answer, so a failure leaves nothing to take back. The `id`
      // kept below is what a cancel has to send.
      item.praiseCount = Number(item.praiseCount || 0) + 1
      item.praiseId = id
    } catch (failure) {
      console.warn('praise:', failure)
    } finally {
      praising = false
    }
  }

  const tipoffOptions = computed((): TipoffOptions => {
    if (!reported.value) return {}
    const { item, kind } = reported.value
    const { businessId, businessType, title, ext } = business()
    return {
      businessId,
      businessName: title,
      businessType: converTipoffBusinessType()[businessType] ?? businessType,
      objectType: String(kind),
      commentId: item.id,
      commentUserId: item.memberId,
      commentContent: item.content,
      ext,
    }
  })
  // Called without an item it clears `reported`, which closes the popup.
  const toggleReport = (item?: Reply, kind: CommentKind = 1) => {
    reported.value = item && { item, kind }
  }

  async function reportResult({ Indicator, ...tipoff }: Tipoff) {
    // Read before the request, since `tipoffOptions` is empty as soon as `reported` is cleared.
    const { commentId: objectId, objectType } = tipoffOptions.value
    try {
      // The two ids come after the spread and so win over fields of the same name in the form.
      await reportComment({ ...tipoff, objectId, objectType })
      // Reached on success only: after a failure the popup stays open with its item, and the
      // report can be sent again.
      reported.value = undefined
      toast(text('reported'))
    } catch (failure) {
      toastError(failure, 2000, text('notReported'))
    } finally {
      Indicator.close()
    }
  }

  /** True once the item is gone. */
  async function delHandler({ id }: Reply, kind: CommentKind): Promise<boolean> {
    const agreed = await confirmBox({
      title: $t('componentsStrings.componentsDiscussTips1'),
      message: $t('componentsStrings.componentsDiscussTips2'),
      confirmText: $t('componentsStrings.componentsResult'),
    })
    if (!agreed) return false
    try {
      // Kind 1 is a comment; any other kind is deleted as a reply.
      await store.dispatch(kind === 1 ? 'delComment' : 'delReply', id)
      toast(text('deleted'))
      return true
    } catch (failure) {
      toastError(failure, 2000, text('notDeleted'))
      return false
    }
  }

  return reactive({
    isOwn,
    canPraise,
    popupReport: computed(() => Boolean(reported.value)),
    tipoffOptions,
    toggleReport,
    reportResult,
    delHandler,
  })
}
