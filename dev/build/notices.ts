/*
 * Collects the folders of packages whose modules end up in a bundle, and turns them into one text
 * of licences. While a bundle is generated, `note` leads each module back to its package, and
 * `add` puts the folder into a set that both plugins of one `licenceNotices` call share. The
 * plugin for workers only fills this set; the one for the page fills it, too, then looks up each
 * package's text and emits the file. Both must therefore come from the same call, and workers must
 * be noted before the page's bundle is.
 */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { Plugin, Rolldown } from 'vite'

interface Description {
  name: string
  version?: string
  license?: string
  author?: string | { name: string }
  dependencies?: Record<string, string>
}

const mit = `Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`

/**
 * After the word a dot, a hyphen or the end must follow: `LICENSE-MIT` and `licence.txt` count,
 * `noticeboard.js` doesn't.
 */
const noticeFile = /^(licen[cs]es?|notices?|copying|copyright(notice)?|authors?)([.-]|$)/i

const describe = (folder: string) => JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8')) as Description

/** The folder of the package that a module comes from; nothing for our own modules and those that the build makes up. */
function packageOf(id: string) {
  // Ids may start with a null character and end in a query, and neither belongs to a path on disk:
  // `/p/node_modules/a/i.js?x` becomes `/p/node_modules/a/i.js`.
  const file = id.replace(/^\0/, '').replace(/\?.*$/, '')
  if (!file.includes('node_modules')) return
  for (let folder = dirname(file); folder !== dirname(folder); folder = dirname(folder)) {
    // Some folders within a package have a description, too, which only says how to read their modules.
    if (existsSync(join(folder, 'package.json')) && describe(folder).version) return folder
  }
}

/** Where a package finds another one that it needs. */
function neededBy(folder: string, name: string): string | undefined {
  // Searches as Node does, from the inside out: for `b` needed by `/p/node_modules/a`, first the
  // `node_modules` within `a`, at last `/p/node_modules/b`. A package that isn't installed gives
  // undefined, and `add` passes over it.
  const found = join(folder, 'node_modules', name)
  if (existsSync(join(found, 'package.json'))) return found
  if (folder !== dirname(folder)) return neededBy(dirname(folder), name)
}

/**
 * Takes the first that exists: notice files, the licence section of the readme, the MIT text under
 * the author's name. Else undefined.
 */
function textOf(folder: string) {
  // A match may be a folder of licences, hence the recursion. Without carriage returns, texts that
  // differ in line ends alone are equal and share a block.
  const read = (path: string): string[] =>
    statSync(path).isDirectory()
      ? readdirSync(path)
          .sort()
          .flatMap(name => read(join(path, name)))
      : [readFileSync(path, 'utf8').replace(/\r/g, '').trim()]
  const names = readdirSync(folder)
  const texts = names
    .filter(name => noticeFile.test(name))
    .sort()
    .flatMap(name => read(join(folder, name)))
  if (texts.length) return texts.join('\n\n')
  const readme = names
    .filter(name => /^readme/i.test(name))
    .flatMap(name => read(join(folder, name)))
    .join('\n')
  // Cuts before each line with the word licence and keeps that line. `sublicense` in the MIT text
  // is no word of its own here, so the text isn't cut apart.
  const section = readme.split(/^(?=.*\blicen[cs]e\b)/im).find(part => part.includes('Permission is hereby granted'))
  if (section) return section
  const { name, author, license } = describe(folder)
  if (license === 'MIT' || /licen[cs]e\W+MIT\b/i.test(readme))
    return `Copyright (c) ${(typeof author === 'object' ? author.name : author) ?? `the authors of ${name}`}\n\n${mit}`
}

/**
 * Writes the licences and notices of all packages that went into the bundles to `notices.txt` beside them.
 * Scripts that run beside the page are bundled for themselves: `inWorkers` notes what went into those.
 */
export function licenceNotices() {
  const folders = new Set<string>()

  function add(folder: string, withNeeded: boolean) {
    // Also ends the recursion where packages need each other.
    if (folders.has(folder)) return
    folders.add(folder)
    if (!withNeeded) return
    for (const name of Object.keys(describe(folder).dependencies ?? {})) {
      const needed = neededBy(folder, name)
      if (needed) add(needed, true)
    }
  }

  const note = (bundle: Rolldown.OutputBundle, { getModuleInfo }: Rolldown.PluginContext) => {
    for (const file of Object.values(bundle)) {
      if (file.type !== 'chunk') continue
      // A script of which nothing was kept has a rendered length of 0 and is passed over; a style
      // sheet counts even with 0.
      for (const [id, { renderedLength }] of Object.entries(file.modules)) {
        // Styles and files leave no script behind.
        const folder = (renderedLength || !/\.[cm]?js$/.test(id)) && packageOf(id)
        if (!folder) continue
        // A finished bundle that imports nothing holds what its package needs.
        const isFinished = /\/dist\/.*\.js$/.test(id) && !getModuleInfo(id)?.importedIds.some(packageOf)
        add(folder, isFinished)
      }
    }
  }

  const inWorkers = (): Plugin => ({
    name: 'notices-in-workers',
    generateBundle(_options, bundle) {
      note(bundle, this)
    },
  })
  const notices = (): Plugin => ({
    name: 'notices',
    apply: 'build',
    generateBundle(_options, bundle) {
      note(bundle, this)
      const owners = new Map<string, string[]>()
      for (const folder of folders) {
        const { name, version, license } = describe(folder)
        const text = textOf(folder) ?? 'The package brings no text of its licence.'
        // Keyed by the text: packages with the very same one are listed together above a single
        // copy.
        owners.set(text, [...(owners.get(text) ?? []), `${name} ${version}${license ? ` (${license})` : ''}`])
      }
      // Sorted twice, names within a block and then the blocks, so that the order of modules
      // doesn't change the file.
      const parts = [...owners].map(([text, names]) => `${names.sort().join('\n')}\n\n${text}\n`).sort()
      this.emitFile({ type: 'asset', fileName: 'notices.txt', source: parts.join(`\n${'-'.repeat(80)}\n\n`) })
    },
  })
  return { notices, inWorkers }
}
