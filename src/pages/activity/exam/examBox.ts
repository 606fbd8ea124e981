import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

interface Box { message: string, title?: string, confirm?: string, cancel?: string, isHtml?: boolean }

let replaced: (() => void) | undefined

/** One message box at a time; a newer one answers the older one with "no". Native players lie above the page and hide meanwhile. */
export async function examBox({ message, title, confirm, cancel, isHtml }: Box): Promise<boolean> {
  replaced?.()
  store.commit('SET_SHOW_VOID', false)
  let isReplaced = false
  const byAnother = new Promise<boolean>(resolve => {
    replaced = () => {
      isReplaced = true
      resolve(false)
    }
  })
  const { showDialog } = await loadDialog()
  if (isReplaced) return false
  const answer = showDialog({
    message, title: title ?? $t('activityStrings.exam.point'), allowHtml: isHtml, closeOnClickOverlay: false,
    showCancelButton: Boolean(cancel), cancelButtonText: cancel, confirmButtonText: confirm ?? $t('activityStrings.exam.yesBtn'),
  }).then(() => true, () => false)
  const agreed = await Promise.race([answer, byAnother])
  if (!isReplaced) store.commit('SET_SHOW_VOID', true)
  return agreed
}

export const text = (key: string, ...values: (string | number)[]): string =>
  $t(`activityStrings.exam.${key}`, Object.fromEntries(values.map((value, index) => [index, value])))
