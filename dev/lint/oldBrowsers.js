/**
 * Holds the code to what the oldest browsers of the build have (Chrome 87, Safari 14). The build lowers syntax;
 * functions and styles that are missing there only fail on the phones of those who have them.
 */

const methods = {
  at: 'list[list.length - 1] or text.slice(-1)',
  findLast: 'a loop or [...list].reverse().find()',
  findLastIndex: 'a loop',
  toSorted: '[...list].sort()',
  toReversed: '[...list].reverse()',
  toSpliced: '[...list] and splice()',
  withResolvers: 'new Promise()',
}

/**
 * The keys are compared with the text that nameOf builds from a call, so a method of a global
 * needs its object in front, as in 'Object.groupBy'. A leading `window.` is dropped there:
 * `window.structuredClone()` is found under 'structuredClone'.
 */
const functions = {
  structuredClone: 'JSON or a spread copy',
  BroadcastChannel: 'the "storage" event',
  'Object.hasOwn': 'Object.prototype.hasOwnProperty.call()',
  'Object.groupBy': 'a loop',
  'Map.groupBy': 'a loop',
  'Array.fromAsync': 'a loop',
  'URL.canParse': 'new URL() in a try',
  'crypto.randomUUID': 'crypto.getRandomValues()',
  'AbortSignal.timeout': 'setTimeout() and abort()',
  'AbortSignal.any': 'one controller',
}

/**
 * Pairs of a pattern and the advice to report. The g flag has to stay, as matchAll() throws
 * without it. The lookbehinds keep longer names out: `min-aspect-ratio:` and `--scale:` don't
 * match.
 */
const styles = [
  [/(?<![\w-])aspect-ratio\s*:/g, 'aspect-ratio: use the class "ratio-16-9" or fixed sizes'],
  [/\b\d+[dsl]v[hw]\b/g, 'dvh, svh, lvh: use vh or a height of 100%'],
  [/:has\(/g, ':has(): set a class, or put it into @supports selector(:has(*))'],
  [/@(?:container|layer)\b/g, '@container, @layer: use @media or a class'],
  [/\bcolor-mix\(/g, 'color-mix(): use a variable of its own'],
  [/(?<![\w-])(?:translate|rotate|scale)\s*:/g, 'single transform properties: use transform'],
]

/**
 * Line breaks stay and other characters become spaces, so the text keeps its length and an index
 * into it still points to the same place in the file.
 */
const blank = text => text.replace(/[^\n]/g, ' ')

/** The styles of a file with their places. What asks the browser first may use anything. */
function stylesOf(text, filename) {
  // A .css file is one part that starts at 0. Elsewhere each style block is a part, and `at` is
  // where its content begins: `<style scoped>` at index 100 has 14 characters, so its styles start
  // at 114.
  const parts = filename.endsWith('.css')
    ? [{ at: 0, css: text }]
    : [...text.matchAll(/(<style[^>]*>)([\s\S]*?)<\/style>/g)].map(({ index, 1: tag, 2: css }) => ({
        at: index + tag.length,
        css,
      }))
  return parts.map(({ at, css }) => ({
    at,
    css: css.replace(/\/\*[\s\S]*?\*\/|@supports[^{]+\{(?:[^{}]*\{[^{}]*\})*[^{}]*\}/g, blank),
  }))
}

const oldBrowsers = {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      missing: '{{name}} is missing in Chrome 87 or Safari 14. Instead: {{instead}}.',
      style: 'Missing in Chrome 87 or Safari 14. {{instead}}.',
      regex: 'Safari 14 can’t read this regular expression, and the whole script fails.',
    },
  },
  create(context) {
    const { sourceCode, filename } = context
    // `structuredClone` and `Object.hasOwn` come back as they are written. Callees such as `a.b.c`
    // or `a[b]` get no name, and of these `a.b.c()` can still be found by its last part in
    // checkCall.
    const nameOf = ({ type, object, property, name, computed }) =>
      type === 'Identifier'
        ? name
        : type === 'MemberExpression' && !computed && object.type === 'Identifier'
          ? `${object.name === 'window' ? '' : `${object.name}.`}${property.name}`
          : ''
    // Serves calls and `new` alike. The full name goes first, then the method name alone:
    // `Object.groupBy()` is found in functions, `list.at(-1)` in methods. The type of the object
    // isn't known here, so `.at()` counts on whatever it is called.
    const checkCall = ({ callee }) => {
      const name = nameOf(callee)
      const own = !callee.computed && callee.property?.name
      // Looking for own keys only matters: `list.toString()` would otherwise find the toString
      // that every plain object inherits.
      if (Object.hasOwn(functions, name))
        context.report({ node: callee, messageId: 'missing', data: { name, instead: functions[name] } })
      else if (own && Object.hasOwn(methods, own))
        context.report({
          node: callee.property,
          messageId: 'missing',
          data: { name: `${own}()`, instead: methods[own] },
        })
    }
    const visitor = {
      CallExpression: checkCall,
      NewExpression: checkCall,
      // Reports lookbehinds, `(?<=` and `(?<!`, and the flags d and v. A named group such as
      // `(?<year>` passes. Patterns given to RegExp as text aren't looked at.
      Literal(node) {
        if (node.regex && (/\(\?<[=!]/.test(node.regex.pattern) || /[dv]/.test(node.regex.flags)))
          context.report({ node, messageId: 'regex' })
      },
    }
    const styleVisitor = {
      Program() {
        if (!/\.(vue|css)$/.test(filename)) return
        for (const { at, css } of stylesOf(sourceCode.text, filename)) {
          for (const [pattern, instead] of styles) {
            for (const { index, 0: text } of css.matchAll(pattern)) {
              // The index counts from the start of the part, so `at` is added: a match of 13
              // characters at 20, in a part that starts at 114, runs from 134 to 147 in the file.
              const [start, end] = [at + index, at + index + text.length].map(place =>
                sourceCode.getLocFromIndex(place),
              )
              context.report({ loc: { start, end }, messageId: 'style', data: { instead } })
            }
          }
        }
      },
    }
    // The Vue parser brings this function along. Its first argument visits the template, its
    // second the script, so calls in template expressions are checked too, while the styles are
    // read once, with the script's Program.
    const { defineTemplateBodyVisitor } = sourceCode.parserServices
    return defineTemplateBodyVisitor
      ? defineTemplateBodyVisitor(visitor, { ...visitor, ...styleVisitor })
      : { ...visitor, ...styleVisitor }
  },
}

/** Style sheets have no script to read: the rule looks at their text. */
export const styleSheet = {
  parseForESLint(text) {
    const lines = text.split('\n')
    return {
      ast: {
        type: 'Program',
        sourceType: 'module',
        body: [],
        tokens: [],
        comments: [],
        range: [0, text.length],
        loc: { start: { line: 1, column: 0 }, end: { line: lines.length, column: lines[lines.length - 1].length } },
      },
    }
  },
}

export default { rules: { 'old-browsers': oldBrowsers } }
