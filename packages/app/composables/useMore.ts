import { getCurrentInstance } from 'vue'
import { useRouter, type RouteLocationRaw } from 'vue-router'
import { useStore } from 'vuex'
import type { LayoutItem } from '@engine/common/layout'
import { configuredText } from '../../utils/text'
import { useOutsideLink } from '../../utils/useOutsideLink'

/** The title of a widget: that of its title bar, else its own name. */
export function moreTitle(translate: (key: string) => string, compAttr: Record<string, any> = {}) {
  const { titleAttr } = compAttr
  const settings = {
    name: titleAttr?.name || compAttr.name,
    i18n: titleAttr?.i18n?.name?.i18nKey ? titleAttr.i18n : compAttr.i18n,
  }
  return configuredText(translate, settings, 'name')
}

/** Opens what stands behind "more": the address that the editor set, else the widget's own list page. */
export function useMore(compData: () => LayoutItem) {
  const { $t } = getCurrentInstance()!.proxy!
  const router = useRouter()
  const store = useStore()
  const openOutside = useOutsideLink()

  return function openMore(page: RouteLocationRaw | ((title: string) => RouteLocationRaw | undefined)) {
    const { customUrlIsShow, customUrl } = compData().compAttr ?? {}
    const title = moreTitle($t, compData().compAttr)
    if (customUrlIsShow && customUrl) return openOutside(customUrl, title)
    const target = typeof page === 'function' ? page(title) : page
    if (!target) return
    void store.dispatch('setHomeMoreTitle', title)
    void router.push(target)
  }
}
