import { xssFilter } from './richText'

/** Editors keep a face as "&#xemoji7;", which only rich texts show. */
export const withoutFaces = (text: string) => text.replace(/&#xemoji\d+;/g, '')

/** Without an end it is no tag. */
const unclosed = /<(?=[^>]*$)/g
const endOfLine = /<(br|\/(p|div|li|h\d|td))\b[^>]*>/gi

/** What a reader sees of a rich text, in one line: for places that show no markup. Some were typed without an editor: "a<b" is text. */
export function plainText(html?: string | null): string {
  const markup = withoutFaces(html ?? '')
    .replace(unclosed, '&lt;')
    .replace(endOfLine, '$& ')
  const { body } = new DOMParser().parseFromString(xssFilter(markup, 'content'), 'text/html')
  return body.textContent!.replace(/\s+/g, ' ').trim()
}
