const endOfLine = /<(br|\/(p|div|li|h\d))\b[^>]*>/gi

/** What a notice says, with its lines; other clients write them with markup. */
export function noticeText(content = ''): string {
  if (!/<\w/.test(content)) return content
  const { body } = new DOMParser().parseFromString(content.replace(/\s+/g, ' ').replace(endOfLine, '$&\n'), 'text/html')
  body.querySelectorAll('style, script').forEach(element => element.remove())
  return body.textContent!.replace(/ *\n */g, '\n').trim()
}
