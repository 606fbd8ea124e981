/*
 * Asks the member to agree, pays for one column and then renews the page, with `running` keeping a
 * second payment out until the first has ended. On opening it also asks `paying` for a find, and
 * tells of it like a fresh payment.
 */
import { getColumn, submitSubscribed } from '@/apis/knowledge-operation'
import '@/locales/community'
import { showLoader } from '@/commons/screen/behindLoader'
import { confirmBox } from '@/commons/screen/confirmBox'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { coinName } from '@/composables/coinName'
import { payment } from '@/composables/payment'
import { useStillHere } from '@/composables/useStillHere'

/**
 * Pays for a column. `renew` loads what the page shows and tells whether the member has subscribed now: an answer may have got lost,
 * and nobody should pay twice.
 */
export function useSubscription(renew: () => Promise<boolean>) {
  const { hereNow } = useStillHere()
  let running = false
  // The column as the server has it decides: `isSubscribed` of 1 or '1' gives one entry, anything
  // else an empty list.
  const paying = payment<{ id: string }, { id: string }>('column', async ({ id }) =>
    Number((await getColumn(id))?.isSubscribed) === 1 ? [{ id }] : [],
  )
  async function tellDone() {
    toast($t('community.subscribedNow'))
    // The payment is through by now; a failed renewal passed on from here would land in the catch
    // of `subscribe`.
    await renew().catch(() => {})
  }
  const hereAtFirst = hereNow()
  void paying
    .findOnOpening(() => hereAtFirst() && !running)
    .then(found => {
      if (found && hereAtFirst()) void tellDone()
    })

  return async function subscribe(columnId: string | undefined, price = 0) {
    if (running || !columnId) return
    running = true
    const here = hereNow()
    try {
      const agreed = await confirmBox({
        title: $t('community.subscribeTitle'),
        message: $t('community.subscribeHint'),
        confirmText: $t('community.open', { price: Number(price) / 100, coin: coinName() }),
      })
      // Whoever refuses, or leaves while the box is open, has paid nothing yet.
      if (!agreed || !here()) return
      const hideLoader = showLoader()
      try {
        await paying.pay({ id: columnId }, () => submitSubscribed(columnId))
        await tellDone()
      } catch (failure) {
        // A renewal that fails too counts as not subscribed, so the first error is the one shown.
        if (await renew().catch(() => false)) toast($t('community.subscribedNow'))
        else if (here()) toastError(failure)
      } finally {
        hideLoader()
      }
    } finally {
      running = false
    }
  }
}
