import type { NavigationGuard } from 'vue-router'
import { $t } from '@/commons/texts/i18n'
import { openWebPage } from '@/commons/files/openWebPage'
import { toast } from '@/commons/screen/toast'
import { webAddress } from '@/commons/network/url'

/** The calling page stays: the address shows beside the client, or a toast says why not. */
export const openOutsideLink: NavigationGuard = ({ params, query }) => {
  const url = webAddress(params.address)
  if (url && new URL(url).hostname.includes('.')) openWebPage(url, String(query.titleName ?? ''))
  else toast($t('homeStrings.homeDiscoveryTips'))
  return false
}
