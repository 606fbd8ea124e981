import { i18n } from '@/commons/texts/i18n'

type Words = Record<
  'equals' | 'plus' | 'minus' | 'times' | 'by' | 'about' | 'most' | 'least' | 'root' | 'squared',
  string
> & { power: (exponent: string) => string }

const zh: Words = {
  equals: '等于',
  plus: '加',
  minus: '减',
  times: '乘以',
  by: '除以',
  about: '约等于',
  most: '小于等于',
  least: '大于等于',
  root: '根号',
  squared: '的平方',
  power: exponent => `的${exponent}次方`,
}
const en: Words = {
  equals: ' equals ',
  plus: ' plus ',
  minus: ' minus ',
  times: ' times ',
  by: ' divided by ',
  about: ' is about ',
  most: ' is at most ',
  least: ' is at least ',
  root: ' the square root of ',
  squared: ' squared',
  power: exponent => ` to the power of ${exponent}`,
}

const signs: Record<string, keyof Omit<Words, 'power'> | undefined> = {
  '=': 'equals',
  '+': 'plus',
  '-': 'minus',
  '\\times': 'times',
  '\\cdot': 'times',
  '\\div': 'by',
  '\\approx': 'about',
  '\\le': 'most',
  '\\leq': 'most',
  '\\ge': 'least',
  '\\geq': 'least',
}

/** A formula as one would read it out. */
export function formulaWords(tex: string): string {
  const words = i18n.locale === 'zh' ? zh : en
  const parts = tex.match(/\\[a-zA-Z]+|\\.|[\s\S]/g) ?? []
  let at = 0
  /** What stands in braces, or the next sign alone. */
  function group(): string {
    while (parts[at] === ' ') at++
    if (parts[at] !== '{') return at < parts.length ? read(parts[at++]) : ''
    at++
    const inner = readUntil('}')
    at++
    return inner
  }
  function read(part: string): string {
    if (/^\\[dt]?frac$/.test(part)) return `${group()}${words.by}${group()}`
    if (part === '\\sqrt') return `${words.root}${group()}`
    if (part === '^') {
      const exponent = group().trim()
      return exponent === '2' ? words.squared : words.power(exponent)
    }
    if (signs[part]) return words[signs[part]]
    if (part === '{') {
      at--
      return group()
    }
    if (part === '\\%') return '%'
    // Letters and digits are said; what only places or spaces them isn't.
    return /^\\|^[_&}]$/.test(part) ? '' : part
  }
  function readUntil(end?: string): string {
    let text = ''
    while (at < parts.length && parts[at] !== end) text += read(parts[at++])
    return text
  }
  return readUntil().replace(/ {2,}/g, ' ').trim()
}

/** What can be read aloud of a Markdown text: formulas in words, no signs, tables or addresses. */
export const speakable = (text: string) =>
  text
    .replace(/\$\$([^$][\s\S]*?)\$\$|\$([^$\n]+)\$(?!\$)/g, (_all, block?: string, inline?: string) =>
      formulaWords(block ?? inline ?? ''),
    )
    .replace(/!?\[([^\]]*)\]\([^)]*\)/g, '$1')
    .replace(/https?:\/\/\S+/g, '')
    .replace(/[#*_`~>|$\\{}]|-{2,}| -(?= |$)/g, '')

/** The beginning of a formula, a link or an address whose end is still to come. */
const unfinished = /(?:\$\$(?:(?!\$\$)[\s\S])*|\$[^$\n]*|!?\[[^\]\n]*(?:\](?:\([^)\n]*)?)?|\bh(?:t(?:t(?:p\S*)?)?)?)$/

/** Reads a text that comes in pieces: what a piece cuts in two waits for the next one. */
export function createReader() {
  let waiting = ''
  return (piece: string, isLast: boolean): string => {
    const text = waiting + piece
    // Whole formulas don't begin another one.
    const closed = text.replace(/\$\$[^$][\s\S]*?\$\$|\$[^$\n]+\$(?!\$)/g, formula => ' '.repeat(formula.length))
    const end = isLast ? text.length : (unfinished.exec(closed)?.index ?? text.length)
    waiting = text.slice(end)
    return speakable(text.slice(0, end))
  }
}
