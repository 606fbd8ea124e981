import { callHandler } from '@/commons/bridge'
import { jumpToUrl } from '@/commons/instanceManager/jumpToUrl'
import { webAddress } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'

/** The address travels in the history entry, never in the route's own. */
const showHere = (url: string, name: string) =>
  rootVm.$router.push({ name: 'CourseUrl', params: { url }, query: { name } })

/** Opens the web address of an item or an attachment: spreadsheets in the client's own page, all else as the host can. */
export async function gotoUrl(address: string, name: string) {
  const url = webAddress(address)
  if (!url) return toast($t('jux.202409'))
  // The client's own page needs a login.
  if (!store.state.login.isLogin) return void jumpToUrl(url, undefined, name)
  if (/.+xls/i.test(name)) return showHere(url, name)
  // The handler settles only when the shell's view closes.
  if (!isBrowser) return void callHandler('openWebView', { url, title: name })
  if (await jumpToUrl(url, undefined, name, null, true)) return showHere(url, name)
}
