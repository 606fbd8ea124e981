import '@/locales/liveTeaching'
import { getQueryStringByUrl } from '@/commons/network/query'
import { copyText } from '@/commons/screen/copyText'
import { $t } from '@/commons/texts/i18n'
import { isIOS } from '@/commons/utils/env'

const text = (key: string, params: Record<string, string>) => $t(`activityStrings.gensee.${key}`, params) as string

/** What is sent to members and to visitors. A shell gets "{subject}" as the name and fills it in itself. */
export const packageJoinShareTemplate = (insiderUrl: string, outsideUrl: string, key: string, subject: string) => ({
  innerJoinTemplate: text('inner', { url: insiderUrl, subject }),
  outterJoinTemplate: text('outer', { url: outsideUrl, key, subject }),
})

/** The visitors' address names the live class once it has an address for them: its id follows the first "_" of theirs. */
export function visitorAddress(outsideUrl: string, attendeeJoinUrl?: string) {
  if (!attendeeJoinUrl) return outsideUrl
  const [, ...rest] = String(getQueryStringByUrl('id', attendeeJoinUrl) ?? '').split('_')
  return `${outsideUrl}&joinId=${rest.join('_')}`
}

/** The iOS shell keeps pages from its clipboard: it copies itself. */
export const copyInvitation = (invitation: string) =>
  isIOS && window.Utils
    ? new Promise<boolean>(resolve => {
        window.Utils!.execNative(
          'pasteboardSet',
          [invitation],
          () => resolve(true),
          () => resolve(false),
        )
      })
    : copyText(invitation)
