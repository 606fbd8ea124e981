import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { dirname, relative } from 'node:path'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import type { Plugin } from 'vite'

const at = (path: string) => fileURLToPath(new URL(`../../${path}`, import.meta.url))
const named = VantResolver()

/** A build takes each control from its own module: only so can it tell which screen needs which. */
export const controlsOneByOne = {
  ...named,
  resolve(name: string) {
    const control = named.resolve(name)
    return control && { ...control, from: String(control.sideEffects).replace(/\/style\/index$/, '') }
  },
}

/** Left to be found one by one, each new control would reload the page that a developer is trying. */
export const controlStyles = () =>
  readdirSync(at('node_modules/vant/es'))
    .filter(name => existsSync(at(`node_modules/vant/es/${name}/style/index.mjs`)))
    .map(name => `vant/es/${name}/style/index`)

/** The controls' icons stand as text in their style sheet, and hold up the first paint. As a file they come when one is shown. */
export function iconFont(): Plugin {
  const file = at('node_modules/.cache/control-icons.woff2')
  return {
    name: 'icon-font',
    apply: 'build',
    enforce: 'pre',
    transform(code, id) {
      if (!/vant\/es\/icon\/index\.css$/.test(id)) return
      const [sources, font] =
        /src:url\(data:font\/woff2[^,]*,([^)]+)\)[^}]*/.exec(code) ??
        this.error('the icon font of the controls stands elsewhere now')
      mkdirSync(dirname(file), { recursive: true })
      writeFileSync(file, Buffer.from(font, 'base64'))
      return code.replace(sources, `src:url(${relative(dirname(id), file)}) format("woff2")`)
    },
  }
}
