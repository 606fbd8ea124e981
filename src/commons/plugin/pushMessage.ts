/*
 * Shows an opened notification in a confirm dialog and, if the user agrees, goes to the address it
 * carries. The platform's record is first brought into one shape, and nothing is shown until the
 * home is ready.
 */
import { loadDialog } from '../screen/confirmBox'
import { isAndroid } from '../utils/env'
import { $t } from '../texts/i18n'
import { homeReady } from '../instanceManager/homeReady'
import { jumpToUrl } from '../instanceManager/jumpToUrl'
import { richMessage } from '../texts/rich'
import { rootVm } from '../root'

/** An opened notification, as Android or iOS hands it over. */
export interface PushRecord {
  alert?: string
  title?: string
  extras?: { url?: string }
  aps?: { alert?: string }
  url?: string
}

/**
 * On iOS the `url` counts only when `aps` is there, and the title is always empty: { url: 'x' }
 * alone gives no address, so confirming merely closes the box.
 */
const read = ({ alert = '', title = '', extras, aps, url = '' }: PushRecord) =>
  isAndroid
    ? { text: alert, url: extras?.url ?? '', title }
    : { text: aps?.alert ?? '', url: aps ? url : '', title: '' }

export async function showPushMessage(vm: unknown, message: PushRecord) {
  const { text, url, title } = read(message)
  await homeReady()
  const { showConfirmDialog } = await loadDialog()
  // Before the answer: a tap beside the box closes it without one.
  rootVm.$store.commit('system/PUSH_CACAHE_MSG', '')
  const confirmed = await showConfirmDialog({
    title: $t('jux.1074054'),
    message: text ? richMessage(text) : $t('jux.1074055'),
    closeOnClickOverlay: true,
  }).then(
    () => true,
    () => false,
  )
  if (confirmed && url) await jumpToUrl(url, vm, title)
}
