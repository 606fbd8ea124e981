import type { Plugin } from 'vite'

/** Every browser of the build reads the first form of a font: the others would only swell what is deployed. */
export const formulaFonts = (): Plugin => ({
  name: 'formula-fonts',
  apply: 'build',
  enforce: 'pre',
  transform(code, id) {
    if (/katex\/dist\/.*\.css/.test(id)) return code.replace(/(src:url\([^)]+\.woff2\) format\("woff2"\)),[^}]+/g, '$1')
  },
})
