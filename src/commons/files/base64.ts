const keyStr = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/='

/** Each half of a surrogate pair is written by itself, in three bytes: other codecs read these texts differently. */
const utf8_encode = (text: string) =>
  Array.from({ length: text.length }, (_, index) => text.charCodeAt(index))
    .map(unit => {
      if (unit < 0x80) return String.fromCharCode(unit)
      const last = 0x80 | (unit & 0x3f)
      return unit < 0x800
        ? String.fromCharCode(0xc0 | (unit >> 6), last)
        : String.fromCharCode(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), last)
    })
    .join('')

function utf8_decode(bytes: string): string {
  const at = (index: number) => bytes.charCodeAt(index) & 0x3f
  let text = ''
  for (let index = 0; index < bytes.length;) {
    const byte = bytes.charCodeAt(index)
    const length = byte < 0x80 ? 1 : byte >= 0xc0 && byte < 0xe0 ? 2 : 3
    const unit = [
      byte,
      ((byte & 0x1f) << 6) | at(index + 1),
      ((byte & 0x0f) << 12) | (at(index + 1) << 6) | at(index + 2),
    ][length - 1]
    text += String.fromCharCode(unit)
    index += length
  }
  return text
}

/** The text codec of the login services. Line ends become single line feeds. */
export const Base64 = {
  keyStr,
  utf8_encode: (text: string) => utf8_encode(text.replaceAll('\r\n', '\n')),
  utf8_decode,
  encode: (text: string) => btoa(Base64.utf8_encode(text)),
  /** Ignores foreign characters; a text cut short counts as filled up. */
  decode(base64: string): string {
    const groups = base64.replace(/[^A-Za-z0-9+/=]/g, '').match(/.{1,4}/g) ?? []
    return utf8_decode(
      groups
        .map(group => {
          const [first, second, third, fourth] = [...group.padEnd(4, '=')].map(sign => keyStr.indexOf(sign))
          const bits = (first << 18) | (second << 12) | ((third & 63) << 6) | (fourth & 63)
          return String.fromCharCode((bits >> 16) & 255, (bits >> 8) & 255, bits & 255).slice(
            0,
            third === 64 ? 1 : fourth === 64 ? 2 : 3,
          )
        })
        .join(''),
    )
  },
}
