/*
 * Downloads two course files one after the other inside an emulated Android or iOS shell and
 * checks that an interrupted download continues instead of starting again. The test acts through
 * the client's own store: it dispatches download actions, switches the network away mid-transfer,
 * reloads the page, and resumes the first task. The byte ranges asked from the platform and the
 * digests of the stored files are the proof. The order matters, because the progress read before
 * the reload is the offset expected afterwards.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { contentOf, digestOf } from '../../dev/platform/features/downloads'
import { dl } from '../../src/commons/settings'
import { storageKeys } from '../../src/commons/storage'
import { useClient } from '../client'

const client = useClient()
const lina = '7301958264017381201'
const first = '门店服务标准（第一节）.mp4'
const second = '门店服务标准（第二节）.mp4'

/**
 * The index makes the child id, so the files become s1 and s2 under one parent. The total comes
 * from the platform's own record, which keeps the 40 percent mark in step with the served file.
 */
const taskOf = (name: string, index: number) => ({
  userId: lina,
  parentId: `${lina}c1`,
  parentName: '门店服务标准',
  childId: `s${index}`,
  childName: name,
  index,
  url: `${client.platform.origin}/files/study/${name}?from=/course/detail`,
  extention: 'mp4',
  total: client.platform.state.downloads[name].size,
})

/** Course pages dispatch to the same store. */
const dispatch = (page: Page, action: string, payload: object) =>
  page.evaluate(
    ([action, payload]) => {
      // The promise is dropped so that evaluate returns at once; the test has to go on while the
      // download is still running.
      void window.clientStore().dispatch(action, { ...payload, vm: {} })
    },
    [action, payload] as const,
  )

const tasks = (page: Page) => page.evaluate(() => Object.values(window.clientStore().state.download.downloadListInfo))

async function openHome(shell: string) {
  const page = await client.open('/home', { as: 'lina', shell })
  // Waits for the member in the store and in localStorage, since after the reload the settings
  // request fails and the stored copy has to do.
  await page.waitForFunction(
    key => window.clientStore().state.sys.settingData.currentUser && localStorage.getItem(key),
    storageKeys.userData,
  )
  return page
}

test.each(['android', 'ios'])(
  'a download on %s stops without Wi-Fi, goes on behind what is there after a restart, and lets the next one follow',
  async shell => {
    const page = await openHome(shell)
    await page.evaluate(
      ({ total }) => {
        // The subscriber lives in the page and goes with the reload, so it can't interrupt the
        // resumed download.
        const store = window.clientStore()
        store.subscribe(({ type, payload }) => {
          if (type === 'UPDATE_DOWNLOAD_PROGRESS' && payload.progress >= total * 0.4) window.shell.network('4g')
        })
      },
      { total: taskOf(first, 1).total },
    )
    for (const [index, name] of [first, second].entries()) {
      await dispatch(page, 'startDownload', { downSection: taskOf(name, index + 1), type: dl.dlcourse })
    }
    await page.waitForFunction(() => {
      const { downLoadingStatus, downloadListInfo } = window.clientStore().state.download
      const [running, next] = Object.values(downloadListInfo)
      return running?.progress > 0 && next && !downLoadingStatus
    })
    const [stopped, behind] = await tasks(page)
    expect([stopped.status, behind.status]).toEqual([dl.waiting, dl.waiting])
    expect(stopped.progress / stopped.total).toBeGreaterThanOrEqual(0.4)
    expect(stopped.progress).toBeLessThan(stopped.total)

    // The next one follows for its member only, who is known without the server, too.
    for (const path of ['system/setting', 'first-data']) client.platform.disturb({ path, status: 503, times: 99 })
    await page.reload()
    await page.waitForFunction(() => Object.keys(window.clientStore().state.download.downloadListInfo).length === 2)
    // Empties the log so that the ranges below come from the resumed run alone.
    client.platform.requests.length = 0
    // Only the first task is resumed; the second has to start by itself when the first is
    // finished.
    await dispatch(page, 'resumeDownload', { key: `${dl.dlcourse}${stopped.parentId}${stopped.childId}` })
    await page.waitForFunction(
      finish =>
        Object.values(window.clientStore().state.download.downloadListInfo).every(({ status }) => status === finish),
      dl.finish,
    )

    const ranges = client.platform.requests
      .filter(({ path }) => path.startsWith('/files/study/'))
      .map(({ headers }) => headers.range)
    // If the first stopped at byte 500, this expects 500- for it, then 0- for the untouched
    // second.
    expect(ranges).toEqual([`bytes=${stopped.progress}-`, 'bytes=0-'])
    const digests = await page.evaluate(
      async ([folder, ...names]) =>
        Promise.all(
          names.map(async name => {
            const content = await (await window.shell.readFile(folder + name))!.arrayBuffer()
            return [...new Uint8Array(await crypto.subtle.digest('SHA-256', content))]
              .map(byte => byte.toString(16).padStart(2, '0'))
              .join('')
          }),
        ),
      [
        shell === 'ios'
          ? `file:///var/mobile/Containers/Data/Application/learning/Documents/learning-downloads_${lina}/`
          : `file:///storage/emulated/0/Android/data/learning/files/learning-downloads/${lina}/`,
        first,
        second,
      ],
    )
    const { downloads } = client.platform.state
    expect(digests).toEqual([first, second].map(name => digestOf(contentOf(downloads[name]))))
  },
)
