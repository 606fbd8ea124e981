import { readdirSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'
import type { Plugin } from 'vite'

/** Edited on the server: a copy beside it would keep the former settings. */
const edited = /^static\/sso\/settings\.js$/
/** Smaller files fit into a packet or two as they are. */
const worthwhile = 1024

const forms = [
  [
    'br',
    (content: Buffer) =>
      promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_SIZE_HINT]: content.length } }),
  ],
  ['gz', (content: Buffer) => promisify(gzip)(content, { level: 9 })],
] as const

/** Writes what a browser takes compressed once more as `.br` and `.gz`: a web server hands these out, and packs nothing itself. */
export const compressed = (): Plugin => ({
  name: 'compressed',
  apply: 'build',
  writeBundle: {
    // The files of `static/` lie there by now.
    order: 'post',
    sequential: true,
    async handler({ dir }) {
      const files = readdirSync(dir!, { recursive: true, encoding: 'utf8' })
        .map(file => file.replace(/\\/g, '/'))
        .filter(file => /\.(js|mjs|css|svg|json)$/.test(file) && !edited.test(file))
      await Promise.all(
        files.map(async file => {
          const content = await readFile(`${dir}/${file}`)
          if (content.length < worthwhile) return
          await Promise.all(
            forms.map(async ([ending, compress]) => writeFile(`${dir}/${file}.${ending}`, await compress(content))),
          )
        }),
      )
    },
  },
})
