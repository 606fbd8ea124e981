import { startPlugin } from '@/commons/plugin/plugins'
import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { tipsMap } from '@/mapper/study'

/** A section has ended that isn't finished yet: true plays it again, nothing is an answer that never came. A shell asks over its own player. */
export async function askWhatFollows(): Promise<boolean | undefined> {
  const [message, next, again] = [tipsMap.msg10, tipsMap.nextSection, tipsMap.playAgain].map(key => $t(key) as string)
  if (!isBrowser) {
    const params = [message, next, again]
    return new Promise(resolve => {
      const answer = (choice?: string) => resolve(choice === 'confirm')
      startPlugin('appTip', {
        androidParams: params,
        iosParams: params,
        androidSuc: answer,
        iosSuc: answer,
        androidFailed: () => answer(),
        iosFailed: () => answer(),
      })
    })
  }
  const { showConfirmDialog } = await loadDialog()
  return showConfirmDialog({ message, confirmButtonText: next, cancelButtonText: again }).then(
    () => false,
    answer => (answer ? true : undefined),
  )
}
