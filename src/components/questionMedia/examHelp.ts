import { callHandler } from '@/commons/bridge'
import { webAddress } from '@/commons/network/url'
import { isBrowser } from '@/commons/utils/env'

function showBeside(url: string, title: string) {
  if (isBrowser) window.open(url, '_blank', 'noopener')
  else void callHandler('openWebView', { url, title })
}

/** Links in questions open beside the client: following one in place would leave the paper. */
export function clickATag(event: Event, show = showBeside) {
  const link = (event.target as Element).closest?.('a')
  if (!link) return
  event.preventDefault()
  event.stopPropagation()
  const url = webAddress(link.getAttribute('href'))
  if (url) show(url, link.textContent?.trim() ?? '')
}
