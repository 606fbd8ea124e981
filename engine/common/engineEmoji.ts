/** Codes of the emoji, and their pictures. */
export const emojis = Array.from({ length: 21 }, (_, index) => ({
  code: `emoji${index + 1}`,
  image: `static/emoji/${index + 1}.svg`,
}))
const imageOf = new Map(emojis.map(({ code, image }) => [code, image]))

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const escape = (text: string) => text.replace(/[&<>"]/g, character => entities[character])

export const engineEmoji = {
  /** Plain text as markup, with its codes as pictures; a code that nobody knows stays as it is. */
  parse: (text: string) =>
    text
      .split(/(&#x\S+?;)/)
      .map(part => {
        const code = /^&#x(\S+?);$/.exec(part)?.[1] ?? ''
        const image = imageOf.get(code)
        return image
          ? `<img class="emoji" style="width: 23px;height: 23px;" src="${image}" unicode="${code}">`
          : escape(part)
      })
      .join(''),

  /** Markup with its emoji pictures turned back into codes. */
  filter: (markup: string) =>
    markup.replace(/<img\b[^>]*>/gi, tag => {
      const { classList, attributes } = new DOMParser().parseFromString(tag, 'text/html').querySelector('img')!
      const code = attributes.getNamedItem('unicode')?.value
      return classList.contains('emoji') && code ? `&#x${code};` : tag
    }),
}
