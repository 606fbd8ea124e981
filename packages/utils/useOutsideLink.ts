import { getCurrentInstance } from 'vue'
import { useRouter } from 'vue-router'
import { useSaasData } from './useSaasData'

/** Opens an address outside the client: in a web view of the shell, or through the client's own outside-link page. */
export function useOutsideLink() {
  const router = useRouter()
  const saasData = useSaasData()
  const root = getCurrentInstance()!.proxy!.$root
  return (url: string, title: string) => {
    if (root.isWechat || !window.nativeShell)
      void router.push({ path: `/jumpOut/${encodeURIComponent(url)}`, query: { titleName: title } })
    else void saasData().callHandler('openWebView', { url, title })
  }
}
