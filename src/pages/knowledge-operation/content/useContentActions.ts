/*
 * Sends a reader's likes, collecting, lost interest and reports to the server and tells the
 * outcome in a toast. Likes and collecting share the `busy` lock and change the given content in
 * place once the server has agreed, so that other places holding the same object show it too. The
 * other two leave the content as it is.
 */
import { ref } from 'vue'
import {
  ActionBusiness,
  FollowBusiness,
  submitAccuse,
  submitAction,
  submitFollow,
  type ContentRecord,
} from '@/apis/knowledge-operation'
import '@/locales/ask'
import '@/locales/community'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import type { Tipoff } from '@/components/TipoffComment/index.vue'

const tell = (key: string) => toast($t(key), 'bottom', 1000)

/** What a reader does with a content. One thing at a time. */
export function useContentActions() {
  const busy = ref(false)
  async function alone(run: () => Promise<unknown>) {
    // A tap during another action is dropped, not queued; the flag is set before the first await,
    // so two quick taps can't both pass.
    if (busy.value) return
    busy.value = true
    try {
      await run()
    } finally {
      busy.value = false
    }
  }

  const zan = (content: ContentRecord) =>
    alone(async () => {
      // The state wanted next: 1 or '1' gives false, while 0 or a missing value gives true.
      const buryPointPraised = Number(content.isPraise) !== 1
      try {
        await submitAction({
          businessId: content.id,
          actionType: 0,
          businessType: ActionBusiness.content,
          buryPointPraised,
        })
      } catch {
        return tell('askStrings.askPraiseError')
      }
      content.isPraise = Number(buryPointPraised)
      // The count may be missing or a string: '3' becomes 4, and taking a like back at 0 stays at
      // 0.
      content.praise = Math.max(0, Number(content.praise ?? 0) + (buryPointPraised ? 1 : -1))
      tell(`askStrings.${buryPointPraised ? 'askPraiseSuccee' : 'askCancelPraiseSuccess'}`)
    })

  const handleCollect = (content: ContentRecord) =>
    alone(async () => {
      const attentionFlag = Number(content.isCollect) !== 1
      try {
        await submitFollow({ businessId: content.id, businessType: FollowBusiness.content, attentionFlag })
      } catch (failure) {
        return toastError(failure)
      }
      content.isCollect = Number(attentionFlag)
      tell(`community.${attentionFlag ? 'collected' : 'uncollected'}`)
    })

  /** True when it took effect. */
  async function loseInterested({ id }: ContentRecord) {
    // A failure becomes false here, so the caller has a result to go by and no rejection to catch.
    const isDone = await submitAction({
      businessId: id,
      actionType: 1,
      businessType: ActionBusiness.content,
      buryPointPraised: false,
    }).then(
      () => true,
      () => false,
    )
    tell(`community.${isDone ? 'submitted' : 'notSubmitted'}`)
    return isDone
  }

  async function report({ id }: ContentRecord, { type: accuseType, accuseNote }: Tipoff) {
    try {
      await submitAccuse({ businessId: id, accuseType, accuseNote, businessType: ActionBusiness.content })
      tell('askStrings.askReportSuccess2')
    } catch (failure) {
      toastError(failure, 5000)
    }
  }

  return { busy, zan, handleCollect, loseInterested, report }
}
