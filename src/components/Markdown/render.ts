import './olderBrowsers'
import { Marked, type TokenizerAndRendererExtension, type Tokens } from 'marked'
import { escapeHtml } from 'xss'
import { TextFilterXSS } from '@/commons/texts/textFilter'
import { drawFormula } from './formulas'

/** Marks the place of a formula until the text around it has passed the filter. Neither sign is a character of any script. */
const [open, close] = ['\uE000', '\uE001']
const marks = /[\uE000\uE001]/g

const entities = document.createElement('textarea')
const decodeEntities = (text: string) =>
  text.replace(/&(#\d+|#x[\da-f]+|[a-z][a-z\d]*);/gi, entity => {
    entities.innerHTML = entity
    return entities.value
  })

/** Formulas are a rule of the parser, so that a dollar in a piece of code stays one. */
const formulaRules = (place: (token: Tokens.Generic) => string): TokenizerAndRendererExtension[] => {
  const token = (type: string, match: RegExpExecArray | null) =>
    match ? { type, raw: match[0], text: match[1].trim() } : undefined
  return [
    {
      name: 'formulaBlock',
      level: 'block',
      start: source => /(?:^|\n) {0,3}\$\$/.exec(source)?.index,
      tokenizer: source => token('formulaBlock', /^\n? {0,3}\$\$([^$][\s\S]*?)\$\$ *(?:\n+|$)/.exec(source)),
      renderer: found => `<p>${place(found)}</p>`,
    },
    {
      name: 'formula',
      level: 'inline',
      start: source => source.indexOf('$'),
      tokenizer: source =>
        token('formula', /^\$\$([^$][\s\S]*?)\$\$/.exec(source) ?? /^\$([^$\n]+)\$(?!\$)/.exec(source)),
      renderer: place,
    },
  ]
}

/** The parser keeps line breaks only together with its other extensions. */
const lineBreaks: TokenizerAndRendererExtension = {
  name: 'lineBreak',
  level: 'inline',
  start: source => source.indexOf('\n'),
  tokenizer: source => (source.startsWith('\n') ? { type: 'lineBreak', raw: '\n' } : undefined),
  renderer: () => '<br>',
}

/** The HTML of a Markdown text, fit to be shown. */
export function renderMarkdown(text: string, { gfm = true } = {}): string {
  const formulas: string[] = []
  const place = ({ text: formula, raw }: Tokens.Generic) =>
    `${open}${formulas.push(drawFormula(formula) ?? escapeHtml(raw.trim())) - 1}${close}`
  const parser = new Marked(
    { gfm, breaks: gfm },
    { extensions: [...formulaRules(place), ...(gfm ? [] : [lineBreaks])] },
  )
  let html: string
  try {
    html = TextFilterXSS.process(parser.parse(decodeEntities(text.replace(marks, '')), { async: false }))
  } catch {
    // Thousands of nested quotes are too deep for the parser.
    return `<p>${escapeHtml(text).replace(/\n/g, '<br>')}</p>`
  }
  // Within a tag, as the name of a picture, a formula has no place.
  return html.replace(/<[^>]*>|\uE000(\d+)\uE001/g, (part, index?: string) =>
    index === undefined ? part.replace(/\uE000\d+\uE001/g, '') : formulas[Number(index)],
  )
}
