const endOfLine = /<(br|\/(p|div|li|h\d|td))\b[^>]*>/gi

/** What a reader sees of a rich text, in one line: for places that show no markup. */
export function plainText(html?: string | null): string {
  const { body } = new DOMParser().parseFromString((html ?? '').replace(endOfLine, '$& '), 'text/html')
  body.querySelectorAll('style, script').forEach(element => element.remove())
  return body.textContent!.replace(/\s+/g, ' ').trim()
}
