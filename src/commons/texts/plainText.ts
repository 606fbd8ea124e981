/** Editors keep a face as "&#xemoji7;", which only rich texts show. */
export const withoutFaces = (text: string) => text.replace(/&#xemoji\d+;/g, '')

const endOfLine = /<(br|\/(p|div|li|h\d|td))\b[^>]*>/gi

/** What a reader sees of a rich text, in one line: for places that show no markup. */
export function plainText(html?: string | null): string {
  const { body } = new DOMParser().parseFromString(withoutFaces(html ?? '').replace(endOfLine, '$& '), 'text/html')
  body.querySelectorAll('style, script').forEach(element => element.remove())
  return body.textContent!.replace(/\s+/g, ' ').trim()
}
