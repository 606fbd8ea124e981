// @vitest-environment node
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { build, type Rolldown } from 'vite'
import { expect, it } from 'vitest'
import { licenceNotices } from './notices'

// A real Vite build of a small application in a temporary folder, so the bundler itself decides
// what remains. `idle` is imported but not called, and `used` names it as a dependency: it would
// show up if dropped modules counted, or if the needs of ordinary packages were followed.
it('names what went into the bundles, with what finished bundles hold, and nothing else', async () => {
  const root = mkdtempSync(join(tmpdir(), 'notices-'))
  const write = (path: string, content: string) => {
    mkdirSync(dirname(join(root, path)), { recursive: true })
    writeFileSync(join(root, path), content)
  }
  // `description` is spread last and so overrides the defaults. `sideEffects: false` lets the
  // bundler drop a package whose exports nobody calls.
  const add = (name: string, code: string, description = {}, main = 'index.js') => {
    write(
      `node_modules/${name}/package.json`,
      JSON.stringify({
        name,
        version: '1.0.0',
        license: 'MIT',
        type: 'module',
        sideEffects: false,
        main,
        ...description,
      }),
    )
    write(`node_modules/${name}/${main}`, code)
  }
  add('used', 'export const used = () => document.title', { dependencies: { idle: '1' } })
  write('node_modules/used/LICENCE', 'Copyright of the used one')
  add('idle', 'export const idle = () => document.title')
  // Its script lies in `dist/` and imports nothing, so `held` has to be found through
  // `dependencies` alone.
  add('finished', 'export const finished = () => document.body', { dependencies: { held: '1' } }, 'dist/all.js')
  // Without a licence file or readme its text is put together from `license` and `author`.
  add('held', '', { author: 'Who holds' })
  add('worked', 'export const worked = () => postMessage(1)')
  write('worker.js', 'import { worked } from "worked"; worked()')
  write(
    'main.js',
    'import { used } from "used"; import { idle } from "idle"; import { finished } from "finished"; import Beside from "./worker.js?worker"; console.log(used(), finished(), new Beside())',
  )
  try {
    const { notices, inWorkers } = licenceNotices()
    // `write: false` keeps the output in memory, where the notices are looked up.
    const { output } = (await build({
      root,
      configFile: false,
      logLevel: 'silent',
      plugins: [notices()],
      worker: { format: 'es', plugins: () => [inWorkers()] },
      build: { write: false, rolldownOptions: { input: join(root, 'main.js') } },
    })) as Rolldown.RolldownOutput
    const file = output.find(({ fileName }) => fileName === 'notices.txt') as Rolldown.OutputAsset
    const text = String(file.source)
    // The blocks are sorted, so the order of the names is fixed.
    expect(text.match(/^\w+ 1\.0\.0/gm)).toEqual(['finished 1.0.0', 'held 1.0.0', 'used 1.0.0', 'worked 1.0.0'])
    expect(text).toContain('Copyright of the used one')
    expect(text).toMatch(/Copyright \(c\) Who holds\s+Permission is hereby granted/)
  } finally {
    rmSync(root, { recursive: true })
  }
})
