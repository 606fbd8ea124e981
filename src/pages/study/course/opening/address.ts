import type { Section } from '@/apis/course-study/types'
import { jumpToUrl } from '@/commons/instanceManager'
import { webAddress } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { getToken } from '@/commons/session/token'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'
import { studyInShell } from './native'

const outsidePlatform = 10
const isSpreadsheet = ({ fileType }: Section) => /^xlsx?$/i.test(fileType ?? '')

/** The address may hold the login: it travels in the history entry, never in the route's own address. */
export async function showInCourseUrl(
  section: Section,
  url: string,
  reports: boolean,
  query: Record<string, string | undefined> = {},
) {
  // The client's own page needs a login.
  if (!store.state.login.isLogin) return void jumpToUrl(url, undefined, section.name)
  const { id, resourceId, courseId, isCloud } = section
  return rootVm.$router.push({
    name: 'CourseUrl',
    params: { url },
    query: {
      name: section.name,
      id,
      resourceId,
      courseId,
      isCloud,
      needCommitProgress: reports ? 'true' : undefined,
      ...query,
    },
  })
}

/** A web-address section of an outside platform says where the login goes in. */
export const addressOf = ({ url = '' }: Section): string =>
  store.state.study.courseInfo.source === outsidePlatform
    ? url.replace('{token}', (store.state.login.isLogin && getToken(rootVm)) || '')
    : url

export async function gotoUrl(section: Section, address: string, reports: boolean) {
  if (isSpreadsheet(section)) return showInCourseUrl(section, address, reports, { needWaterMask: 'true' })
  const url = webAddress(address)
  if (!url) return toast($t('jux.202409'))
  if (!isBrowser) return studyInShell(section, reports, 'openWebView', { url, title: ' ' })
  if (await jumpToUrl(url, undefined, $t('jux.103395') as string, null, true))
    return showInCourseUrl(section, url, reports)
}
