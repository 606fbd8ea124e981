import { isBrowser } from '../utils/env'
import { startPlugin } from '../plugin/plugins'

const isPage = (url: string) => {
  try {
    return /^(https?|file|blob):$/.test(new URL(url, location.href).protocol)
  } catch {
    return false
  }
}

/** Shows a web page beside the client: in the shell's web view, else in a tab of its own, else in this window. */
export function openWebPage(url: string, title = '') {
  // An address that holds a script would run it in the client.
  if (!isPage(url)) return
  if (!isBrowser) return void startPlugin('visitUrl', { androidParams: [url, title], iosParams: [url, title] })
  const tab = window.open('', '_blank')
  if (!tab) return location.assign(url)
  tab.opener = null
  tab.location.replace(url)
}
