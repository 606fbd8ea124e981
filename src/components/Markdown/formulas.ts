import { shallowRef } from 'vue'

type Draw = (formula: string) => string

/** Draws a formula; set once the renderer has come. */
const draw = shallowRef<Draw>()
let loading: Promise<void> | undefined

/** The renderer and its fonts weigh more than a screen: they come with the first formula. */
async function load() {
  const [{ default: katex }] = await Promise.all([import('katex'), import('katex/dist/katex.min.css')])
  const drawn = new Map<string, string>()
  draw.value = formula => {
    let html = drawn.get(formula)
    // An answer that is still growing shows its formulas again with every piece.
    if (html === undefined)
      drawn.set(
        formula,
        (html = katex.renderToString(formula, {
          output: 'html',
          throwOnError: false,
          strict: 'ignore',
          maxSize: 20,
          maxExpand: 500,
        })),
      )
    return html
  }
}

/** The HTML of a formula, or nothing as long as (or because) it can't be drawn. */
export function drawFormula(formula: string): string | undefined {
  if (!draw.value) {
    loading ??= load().catch(() => {
      loading = undefined
    })
    return
  }
  try {
    return draw.value(formula)
  } catch {
    /* Its source stays. */
  }
}
