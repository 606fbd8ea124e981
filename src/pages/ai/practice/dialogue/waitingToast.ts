import { $t } from '@/commons/texts/i18n'

/** Says what is being waited for, and keeps taps off meanwhile. The returned function ends it. */
export function waitingToast(key: string): () => void {
  let isOver = false
  let close = () => {}
  Promise.all([import('vant/es/toast/function-call'), import('vant/es/toast/style')]).then(
    ([{ showLoadingToast }]) => {
      if (!isOver) ({ close } = showLoadingToast({ message: $t(key), duration: 0, forbidClick: true }))
    },
    () => {},
  )
  return () => {
    isOver = true
    close()
  }
}
