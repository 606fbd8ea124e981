/*
 * Bundles the app's offline database helpers and its root view model into one script, injects it
 * into browser pages and drives the helpers there. The small functions in the middle carry single
 * steps into a page: setting the current user, inserting a row of study, reading the rows back by
 * id. A page needs the script before any of them can work, and needs it again after a reload,
 * because a navigation drops `window.offline` while the stored rows stay. The tests check that
 * rows are kept apart by member, and what remains once a place or a download is dropped.
 */
import { readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { build } from 'esbuild'
import { beforeAll, expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import { useClient } from '../client'

const client = useClient()

/**
 * Has to match the export list that `beforeAll` hands to esbuild as a string; the compiler doesn't
 * compare the two, so a change to one needs the same change in the other.
 */
type Offline = typeof import('../../src/commons/utils/dbUtils') &
  typeof import('../../src/commons/utils/dbUtils/offcs') &
  typeof import('../../src/commons/utils/dbUtils/offks') &
  typeof import('../../src/commons/root')
declare global {
  interface Window {
    offline: Offline
  }
}

let script: string

/** Screens that study offline come with their own features; until then the records are used as those will. */
beforeAll(async () => {
  // `write: false` keeps the result in memory, where `outputFiles[0].text` picks it up. As an
  // `iife` with a global name, the bundle declares `offline` at the top level of a classic script,
  // which makes it `window.offline` once a script tag has run it.
  const { outputFiles } = await build({
    stdin: {
      contents:
        'export * from "@/commons/utils/dbUtils"; export * from "@/commons/utils/dbUtils/offcs"; export * from "@/commons/utils/dbUtils/offks"; export { rootVm } from "@/commons/root"',
      resolveDir: fileURLToPath(new URL('../..', import.meta.url)),
    },
    bundle: true,
    write: false,
    format: 'iife',
    globalName: 'offline',
    target: 'chrome87',
    external: ['fs', 'path', 'crypto'],
    define: { 'import.meta.env': '{}' },
    resolveExtensions: ['.ts', '.mjs', '.js'],
    loader: { '.css': 'empty' },
    plugins: [
      {
        name: 'file-addresses',
        // esbuild doesn't know the `?url` suffix on imports of wasm files. The first hook strips
        // it, finds the real file by Node's resolution and puts it in the `address` namespace; the
        // second picks up that namespace and inlines the bytes as a data URL, so the page has no
        // separate file to fetch.
        setup({ onResolve, onLoad }) {
          onResolve({ filter: /\.wasm\?url$/ }, ({ path }) => ({
            path: fileURLToPath(import.meta.resolve(path.replace('?url', ''))),
            namespace: 'address',
          }))
          onLoad({ filter: /./, namespace: 'address' }, async ({ path }) => ({
            contents: await readFile(path),
            loader: 'dataurl',
          }))
        },
      },
    ],
  })
  script = outputFiles[0].text
})

/**
 * Called without an id it clears the current user, which is how the tests log out. The name falls
 * back to the id.
 */
const signIn = (page: Page, id?: string, name = id) =>
  page.evaluate(
    ([id, name]) => {
      window.offline.rootVm.global.currentUser = id ? { id, name } : undefined
    },
    [id, name],
  )

/**
 * Turns the two callbacks into a promise, so that a violated constraint reaches the test as a
 * rejection. The column `userId` is 'me' whoever is signed in, so it can't be what keeps members
 * apart.
 */
const study = (page: Page, section: string, seconds: number) =>
  page.evaluate(
    ([section, seconds]) =>
      new Promise<void>((resolve, reject) => {
        const { executeSql, tables } = window.offline
        executeSql(
          `insert into ${tables().offcs} (id, userId, studyTime) values (?, ?, ?)`,
          [section, 'me', seconds],
          () => resolve(),
          (_database, error) => reject(error),
        )
      }),
    [section, seconds] as const,
  )

/**
 * Selects without a condition on the member: rows of somebody else would show up in the result if
 * they lay in the same table.
 */
const records = (page: Page) =>
  page.evaluate(
    () =>
      new Promise((resolve, reject) => {
        const { executeSql, tables } = window.offline
        executeSql(
          `select id, studyTime from ${tables().offcs} order by id`,
          [],
          (_database, { rows }) => resolve(rows),
          (_database, error) => reject(error),
        )
      }),
  )

test('each member finds exactly their own offline study after a change of login and a restart, also under a new name', async () => {
  const page = await client.open('about:blank')
  // Any small page of the client's origin.
  await page.goto(`${client.platform.origin}/static/shell/bridge.js`)
  await page.addScriptTag({ content: script })
  await page.evaluate(() => window.offline.createTables())
  await signIn(page, 'u1', '李娜')
  // Runs a second time, now with a member signed in, and has to cope with what the first call
  // left. The second member's rows are inserted later without another call.
  await page.evaluate(() => window.offline.createTables())
  await study(page, 'section-1', 60)
  await study(page, 'section-2', 30)
  await signIn(page)
  await signIn(page, 'u2', '王强')
  // A second page of the same context shares the origin's storage. Both pages then write at the
  // same moment for the same member, and neither row may be lost.
  const other = await page.context().newPage()
  await other.goto(page.url())
  await other.addScriptTag({ content: script })
  await signIn(other, 'u2', '王强')
  await Promise.all([study(page, 'section-1', 999), study(other, 'section-2', 5)])
  await study(page, 'section-3', 7)

  await page.reload()
  await page.addScriptTag({ content: script })
  // The same id comes back under a longer name and must still find 60 and 30, not the 999 that the
  // other member stored under 'section-1'.
  await signIn(page, 'u1', '李娜娜')
  expect(await records(page)).toEqual([
    { id: 'section-1', studyTime: 60 },
    { id: 'section-2', studyTime: 30 },
  ])
  await signIn(page, 'u2', '王强')
  expect(await records(page), 'from both pages').toEqual([
    { id: 'section-1', studyTime: 999 },
    { id: 'section-2', studyTime: 5 },
    { id: 'section-3', studyTime: 7 },
  ])
  await expect(study(page, 'section-1', 1), 'an id counts once').rejects.toThrow(/unique/i)
})

test('places are kept beside study that waits; a deleted download takes its place along, but no time', async () => {
  const page = await client.open('about:blank')
  await page.goto(`${client.platform.origin}/static/shell/bridge.js`)
  await page.addScriptTag({ content: script })
  await signIn(page, 'me', '李娜')
  await study(page, 'unsent', 60)
  const left = await page.evaluate(async () => {
    const { keepOffcsPlace, forgetOffcsPlace, findOffcs } = window.offline
    const ids = ['unsent', 'watched']
    // Each id gets place 5 and then 9, so the later one must win. Only 'unsent' has a row with
    // study time, hence [9, 60] against [9, 0]. After forgetting, that row stays for its 60
    // seconds, while 'watched' held nothing but a place and disappears: [true, false].
    for (const lessonLocation of [5, 9])
      for (const id of ids) await keepOffcsPlace({ id, userId: 'me', lessonLocation, resourceTotalTime: 100 })
    const kept = await Promise.all(ids.map(id => findOffcs(id, 'me')))
    for (const id of ids) await forgetOffcsPlace({ id, userId: 'me' })
    return [
      kept.map(row => [row!.lessonLocation, row!.studyTime]),
      (await Promise.all(ids.map(id => findOffcs(id, 'me')))).map(Boolean),
    ]
  })
  expect(left).toEqual([
    [
      [9, 60],
      [9, 0],
    ],
    [true, false],
  ])

  const file = () =>
    page.evaluate(
      () =>
        new Promise(resolve =>
          window.offline.selectOffksInfo({ id: 'file' }, 'me', (_database, { rows }) => resolve(rows)),
        ),
    )
  const isPlace = (lessonLocation: string | number) => expect.poll(file).toMatchObject([{ lessonLocation }])
  await page.evaluate(() => window.offline.insertOffksInfo({ id: 'file', lessonLocation: 7 }, 'me'))
  await isPlace(7)
  await page.evaluate(() => window.offline.insertOffksInfo({ id: 'file', lessonLocation: 1 }, 'me'))
  // An empty `studyTime` must not end up in the row as such: it reads '0' afterwards, as does
  // `resourceTotalTime`, which none of these calls set.
  await page.evaluate(() => window.offline.updateOffksInfo({ id: 'file', lessonLocation: 8, studyTime: '' }, 'me'))
  await isPlace(8)
  expect(await file()).toMatchObject([{ studyTime: '0', resourceTotalTime: '0' }])
  await page.evaluate(() => window.offline.deleteOffksInfo({ id: 'file' }, 'me'))
  await expect.poll(file).toEqual([])
})
