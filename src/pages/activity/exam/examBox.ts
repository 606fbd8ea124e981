import 'vant/es/dialog/style'
import { closeDialog, showDialog } from 'vant/es/dialog/function-call'
import { $t } from '@/commons/texts/i18n'
import type { richMessage } from '@/commons/texts/rich'
import { store } from '@/store'

/** Boxes and toasts come with the paper: they are needed most when the network is gone. */
void import('vant/es/toast/function-call').catch(() => {})

interface Box {
  message: string | ReturnType<typeof richMessage>
  title?: string
  confirm?: string
  cancel?: string
}

/** Answers the open box. */
let answerOpen: ((agreed: boolean) => void) | undefined

/** Answers the open box in the examinee's place and closes it. */
export function answerBox(agreed: boolean) {
  answerOpen?.(agreed)
  closeDialog()
  store.commit('SET_SHOW_VOID', true)
}

/** One message box at a time; a newer one answers the older one with "no". Native players lie above the page and hide meanwhile. */
export async function examBox({ message, title, confirm, cancel }: Box): Promise<boolean> {
  answerOpen?.(false)
  store.commit('SET_SHOW_VOID', false)
  let isAnswered = false
  const fromElsewhere = new Promise<boolean>(resolve => {
    answerOpen = agreed => {
      isAnswered = true
      resolve(agreed)
    }
  })
  const options = {
    message,
    title: title ?? $t('activityStrings.exam.point'),
    closeOnClickOverlay: false,
    closeOnPopstate: false,
    showCancelButton: Boolean(cancel),
    cancelButtonText: cancel,
    confirmButtonText: confirm ?? $t('activityStrings.exam.yesBtn'),
    // A step back or another page closes it without an answer.
    onClosed: () => answerBox(false),
  }
  const answer = showDialog(options).then(
    () => true,
    () => false,
  )
  const agreed = await Promise.race([answer, fromElsewhere])
  if (!isAnswered) store.commit('SET_SHOW_VOID', true)
  return agreed
}

export const text = (key: string, ...values: (string | number)[]): string =>
  $t(`activityStrings.exam.${key}`, Object.fromEntries(values.map((value, index) => [index, value])))
