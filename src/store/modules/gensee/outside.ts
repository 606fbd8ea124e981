import '@/locales/lives'
import { notePlay, type LiveDetail } from '@/apis/live'
import { openWebPage } from '@/commons/files/openWebPage'
import { jumpToUrl } from '@/commons/instanceManager/jumpToUrl'
import { webAddress } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'

/** A live class that runs on another site. The server is told that the member went there. */
export async function openOutside({ id, url = '', subject }: Pick<LiveDetail, 'id' | 'url' | 'subject'>) {
  const title = subject || $t('activityStrings.gensee.outside')
  notePlay(id).catch(() => {
    /* The visit counts, not its record. */
  })
  if (!isBrowser) return webAddress(url) ? openWebPage(url, title) : toast($t('activityStrings.gensee.noAddress'))
  if (await jumpToUrl(url, undefined, title, undefined, true))
    await rootVm.$router.push({ name: 'CourseUrl', params: { url }, query: { url, name: title } })
}
