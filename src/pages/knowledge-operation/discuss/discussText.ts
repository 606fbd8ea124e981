import { validators } from '@/commons/utils/validators'
import { $t } from '@/commons/texts/i18n'

const longest = 500
const faces = /&#xemoji\d+;/g

const textOf = (html: string) =>
  new DOMParser().parseFromString(html.replace(faces, '☺'), 'text/html').body.textContent!.replace(/[\r\n]/g, '')

/** Lines and blanks around the text don't count. */
const around = String.raw`(?:\s|&nbsp;|<br>|<p>(?:\s|&nbsp;|<br>)*</p>)+`
const edges = new RegExp(`^${around}|${around}$`, 'g')
export const cleaned = (html: string) => html.replace(edges, '')

/** Why a comment can't be sent; nothing when it can. A face counts as one character. */
export function problemOf(html: string): string | undefined {
  const text = textOf(cleaned(html))
  if (!text.trim()) return $t('community.empty')
  if (text.length > longest) return $t('community.tooLong')
  if (!validators.checkEmoji.fn(cleaned(html))) return validators.checkEmoji.message
}
