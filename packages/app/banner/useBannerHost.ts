/*
 * Builds the `BannerHost` for the routing from Vue's router, the store, the root instance and the
 * system service, and ties it to a widget's taps. Both functions must be called during a
 * component's setup, because they use the current instance and injections. What they return can be
 * called later, at a tap.
 */
import { getCurrentInstance } from 'vue'
import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style/index'
import { useRoute, useRouter } from 'vue-router'
import { useStore } from 'vuex'
import { getAPPBanner, getHarvard, verifyLoginState } from '../../service/system'
import { hostOfTap, useOneTap } from '../../utils/useOneTap'
import { useOutsideLink } from '../../utils/useOutsideLink'
import { useSaasData } from '../../utils/useSaasData'
import { openBanner, type BannerHost, type BannerItem } from './routing'

/** The page and the host around a widget, as the routing of links wants them. */
export function useBannerHost(): BannerHost {
  const { $root, $t } = getCurrentInstance()!.proxy!
  const store = useStore()
  const router = useRouter()
  const route = useRoute()
  // This object is held from setup on, while its `authorization` is read anew at each call.
  const { login } = store.state
  return {
    route: route as unknown as BannerHost['route'],
    push: target => router.push(target),
    dispatch: (action, payload) => store.dispatch(action, payload),
    saasData: useSaasData(),
    openOutside: useOutsideLink(),
    setLoaded: loaded => {
      $root.loaded = loaded
    },
    accessToken: () => {
      const token = String(login.authorization ?? '')
      // Cuts at the first `__` only: `kind__ab__c` gives `ab__c`. A value without `__` counts as a
      // guest.
      return token.includes('__') ? token.slice(token.indexOf('__') + 2) : ''
    },
    inAndroidShell: () => Boolean(window.appPlugin?.isAndroid && !window.appPlugin.h5),
    // No answer gives `undefined`, at which `openBanner` opens nothing.
    courseSiteAddress: async url => (await getHarvard({ url }))?.targetUrl,
    bookSiteAddress: async () => (await getAPPBanner())?.url,
    validateToken: token => verifyLoginState({ token }),
    gone: () => {
      showToast($t('componentsStrings.noResources'))
    },
  }
}

export function useBannerRouting(kind: 'large' | 'small') {
  const host = useBannerHost()
  const oneTap = useOneTap()
  // The host is built once per widget; `hostOfTap` joins it with what `useOneTap` hands over for
  // the single tap.
  return (banner: BannerItem) => oneTap(here => openBanner(hostOfTap(host, here), kind, banner))
}
