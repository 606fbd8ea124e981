/*
 * Drives the download manager through a fake iOS shell and checks the store, the saved list and
 * the transfers asked for. `present` plays the phone's disk as sizes by path, `started` records
 * each transfer, and `end` lets a test finish or break the latest one by hand. The user agent and
 * the shell are set up before the modules are imported dynamically, so that those find them on
 * loading. Store, disk and saved list are emptied before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { eventually } from '../../../tests/eventually'
import type { DownloadTask } from './task'

// Starting a task also fetches the database engine for offline study; the tests do without it.
vi.mock('../utils/dbUtils/engine', () => ({ loadEngine: async () => {} }))

const documents = 'file:///Documents/'
const present = new Map<string, number>()
const started: { source: { source: string; startPos: number }; target: string }[] = []
/**
 * Replaced by each transfer that starts, so it speaks for the latest one only.
 */
let end: { done: () => void; failed: () => void }
let broken = false

const entryOf = (path: string) => ({
  name: path,
  isFile: true,
  file: (found: (file: object) => void) => found({ name: path, size: present.get(path), localURL: `blob:${path}` }),
  remove: (done: () => void) => {
    present.delete(path)
    done()
  },
})

// Decides the folder names, too: on iOS the user id follows an underscore, as in
// `learning-downloads_u1`.
Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' })
Object.assign(window, {
  nativeShell: {
    ready: (done: () => void) => done(),
    request: () => {},
    files: {
      documentsDirectory: documents,
      resolve: (path: string, found: (entry: object) => void, failed: () => void) =>
        present.has(path) ? found(entryOf(path)) : failed(),
    },
    createTransfer: () => ({
      // An aborted transfer ends as a failed one. The manager therefore tells a pause from a real
      // failure by the task's status, not by the error.
      abort: () => end.failed(),
      download(source: string, target: string, done: (entry: object) => void, failed: (error: object) => void) {
        // Thrown before `started` and `end` are touched: a transfer that can't even begin.
        if (broken) throw new Error('no disk')
        // The manager passes address and start position as one JSON text in place of a plain
        // address.
        started.push({ source: JSON.parse(source), target })
        end = { done: () => done(entryOf(target)), failed: () => failed({ code: 3 }) }
      },
    }),
  },
})

const { store } = await import('@/store')
const { rootVm, setVm } = await import('../root')
const { getDownloadPath, removeDownloads, simpleDownload, startDownload } = await import('.')
const { dl, getLocalBackendUrl } = await import('../settings')

setVm({ $store: store })
const root = getLocalBackendUrl()
/**
 * A section of 1000 bytes belonging to the signed-in member. Its key in the list is `coursec1s1`,
 * made of type, parent and child; tests change single fields to get other keys or other files.
 */
const task = (more: Partial<DownloadTask> = {}): DownloadTask => ({
  userId: 'u1',
  parentId: 'c1',
  childId: 's1',
  type: dl.dlcourse,
  url: `${root}/x/b.mp4?from=/a`,
  total: 1000,
  progress: 0,
  start: 0,
  status: dl.doing,
  ...more,
})
const path = `${documents}learning-downloads_u1/b.mp4`
const tasks = () => Object.values(store.state.download.downloadListInfo)

beforeEach(async () => {
  localStorage.clear()
  present.clear()
  started.length = 0
  broken = false
  rootVm.global.currentUser = { id: 'u1' }
  Object.assign(store.state.download, {
    downloadListInfo: {},
    downLoadingStatus: false,
    networkWatch: undefined,
    failedkey: {},
    curTaskID: '',
  })
})

test('the query never reaches the path', () => {
  // The last slash of the address stands in its query, `from=/a`. Without cutting the query off
  // first, the file would be called `a`.
  expect(getDownloadPath(task())).toBe(path)
})

test.each([
  { size: 400, start: 400 },
  { size: 1500, start: 0, why: 'what is larger than the source is no part of it' },
  { size: 1000, start: undefined, why: 'a complete file needs no request, which the server would refuse' },
])('of 1000 bytes the phone has $size: the transfer begins at $start', async ({ size, start }) => {
  present.set(path, size)
  await startDownload(task())
  // 400 of 1000 bytes go on at 400, 1500 begin again at 0, and 1000 start nothing, since the task
  // is finished straight away.
  expect(started.map(({ source }) => source.startPos)).toEqual(start === undefined ? [] : [start])
  expect(tasks()[0]).toMatchObject(
    start === undefined ? { status: dl.finish, progress: 1000 } : { status: dl.doing, progress: start, start },
  )
})

test('media come from the CDN when there is one, with codes of the address kept', async () => {
  rootVm.global.cdnPreviewAddress = 'https://cdn.example.com/'
  await startDownload(task({ url: `${root}/课程/a%20b.mp3` }))
  // The Chinese characters get encoded while `%20` stays: encoding it once more would make it
  // `%2520`, another address.
  expect(started[0].source.source).toBe(`https://cdn.example.com/${encodeURI('课程')}/a%20b.mp3`)
  rootVm.global.cdnPreviewAddress = ''
})

test('one transfer at a time: the next waits, and starts when the first has ended well', async () => {
  await startDownload(task())
  await startDownload(task({ childId: 's2', url: `${root}/x/c.mp4` }))
  // Waits like the second task but belongs to `u2`, so it must be passed over while `u1` is signed
  // in.
  await startDownload(task({ childId: 's3', userId: 'u2', url: `${root}/x/d.mp4` }))
  expect(tasks().map(({ status }) => status)).toEqual([dl.doing, dl.waiting, dl.waiting])
  present.set(path, 1000)
  end.done()
  await eventually(() => expect(tasks().map(({ status }) => status)).toEqual([dl.finish, dl.doing, dl.waiting]))
  expect(store.state.download.curTaskID).toBe('coursec1s1')
  end.done()
  await eventually(() => expect(store.state.download.downLoadingStatus).toBe(false))
  expect(started, 'another member’s task stays where it is').toHaveLength(2)
})

test('sections of one file name, asked for together, lie apart, and each is found by its address', async () => {
  const tasks = ['c1', 'c2'].map(parentId => task({ parentId, url: `${root}/${parentId}/index.mp4` }))
  // Both calls look for their file before either transfer starts. They stay apart because each
  // enters its task in the list before its first wait: the second sees the first and takes the
  // name `coursec2s1-index.mp4`.
  await Promise.all(tasks.map(section => startDownload(section)))
  present.set(started[0].target, 1000)
  end.done()
  await eventually(() => expect(started).toHaveLength(2))
  expect(started[0].target).toBe(`${documents}learning-downloads_u1/index.mp4`)
  expect(started[1].target).not.toBe(started[0].target)
  expect(started[1].source.startPos, 'not behind the other file').toBe(0)
  // These task objects carry no `fileName`. The path has to come from the listed task with the
  // same user and address.
  expect(tasks.map(getDownloadPath)).toEqual(started.map(({ target }) => target))
})

test('asking again changes nothing while a transfer runs, and one that was just paused goes on once it has ended', async () => {
  await startDownload(task())
  await startDownload(task())
  expect(tasks()[0].status).toBe(dl.doing)
  // The pause aborts the transfer, but the line may still count as busy when the next call comes.
  // That call then lets the task wait and resumes it once the line is free, which makes two
  // transfers in all.
  await store.dispatch('pauseDownload', { key: 'coursec1s1' })
  await startDownload(task())
  await eventually(() => expect(tasks()[0].status).toBe(dl.doing))
  expect(started).toHaveLength(2)
})

test('a transfer that ends after the sign-out leaves the saved list as it is', async () => {
  await startDownload(task())
  const saved = localStorage.getItem(dl.dbTag)
  expect(saved).toContain('coursec1s1')
  // Stands for the sign-out. The transfer that ends next no longer finds its task, and saving at
  // that point would replace the kept list with an empty one.
  store.state.download.downloadListInfo = {}
  end.done()
  await eventually(() => expect(store.state.download.downLoadingStatus).toBe(false))
  expect(localStorage.getItem(dl.dbTag)).toBe(saved)
  // Starting a task reads the saved list first, so the old entry comes back and is saved together
  // with the new one.
  await startDownload(task({ childId: 's2', url: `${root}/x/c.mp4` }))
  expect(Object.keys(JSON.parse(localStorage.getItem(dl.dbTag)!))).toEqual(['coursec1s1', 'coursec1s2'])
})

test.each([{ how: 'fails on the way' }, { how: 'can not begin' }])(
  'a transfer that $how is paused and told, and leaves the way free',
  async ({ how }) => {
    broken = how === 'can not begin'
    const vm = { start: true }
    await startDownload(task(), vm)
    // With a broken shell there is no transfer whose end could be called.
    if (!broken) end.failed()
    await eventually(() => expect(store.state.download.failedkey).toEqual({ key: 'coursec1s1' }))
    // The network watch has to stop on failure as well, or it would outlive its transfer.
    expect(store.state.download).toMatchObject({ downLoadingStatus: false, networkWatch: undefined })
    expect(tasks()[0].status).toBe(dl.waiting)
    // The caller's object is told through its `start` field.
    expect(vm.start).toBe(false)
  },
)

test('a single file that finds the line busy doesn’t keep the loader up', async () => {
  await startDownload(task())
  const done = vi.fn()
  await simpleDownload(`${root}/x/book.epub`, 'simple', done, undefined, false, '', 10)
  expect(rootVm.loaded).toBe(false)
  expect(done).not.toHaveBeenCalled()
  expect(started).toHaveLength(1)
})

test('a single file that the phone has is handed over at once, a picture whatever its size', async () => {
  const simple = `${documents}learning-downloads_simple/book.epub`
  const picture = `${documents}start-images_simple/ad.png`
  // The book has exactly the 10 bytes passed below; the picture is asked for without a size, so
  // its 3 bytes will do.
  present.set(simple, 10)
  present.set(picture, 3)
  const done = vi.fn()
  await simpleDownload(`${root}/x/book.epub`, 'simple', done, undefined, false, '', 10)
  await simpleDownload(`${root}/x/ad.png`, 'simple', done, undefined, false, 'img')
  expect(done.mock.calls).toEqual([[simple], [picture]])
  expect(started).toEqual([])
})

test('a file goes with its last task, and not before its transfer has ended', async () => {
  // Another course with the same user and address, hence the same path: two tasks share one file.
  const shared = task({ parentId: 'c2', status: dl.finish })
  await startDownload(task())
  store.commit('ADD_DOWNLOAD_INFO', { section: shared })
  const abort = end.failed
  // Holds the abort back. The fake shell looks up `end.failed` when it is called, so the removal
  // now waits for a transfer that hasn't ended.
  end.failed = () => {}
  const removing = removeDownloads([task()])
  // Gives the removal a turn to run as far as it can; both tasks must still be listed.
  await new Promise(resolve => setTimeout(resolve))
  expect(tasks()).toHaveLength(2)
  // Bytes that arrived before the abort took effect.
  present.set(path, 400)
  abort()
  await removing
  // The first task is gone, but the file stays because `c2` still needs it. Removing that task
  // below takes the file along.
  expect([tasks().map(({ parentId }) => parentId), present.has(path)]).toEqual([['c2'], true])
  expect(Object.keys(JSON.parse(localStorage.getItem(dl.dbTag)!))).toEqual(['coursec2s1'])
  await removeDownloads([shared])
  expect([tasks(), present.has(path)]).toEqual([[], false])
})
