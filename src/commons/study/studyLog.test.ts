import { beforeEach, expect, test, vi } from 'vitest'
import { rootBus } from '../bus'
import { makeAnswer } from '../network/http'
import { rootVm, setVm } from '../root'
import type { OffcsRow } from '../utils/dbUtils/offcs'
import { createStudyLog } from './studyLog'

const rows = vi.hoisted(() => new Map<string, OffcsRow>())
const engine = vi.hoisted(() => ({ isMissing: false }))
vi.mock('../utils/dbUtils/offcs', () => ({
  prepareOffcs: async () => {},
  findOffcs: async (id: string) => rows.get(id),
  listOffcs: async () => [...rows.values()],
  saveOffcs: async (row: OffcsRow) => {
    if (engine.isMissing) throw new Error('no engine')
    rows.set(row.id, { ...row })
  },
  removeOffcs: async ({ id }: OffcsRow) => { rows.delete(id) },
}))

interface Commit { logId: string, studyTime?: number, createTime?: number }
type Reply = 'taken' | 'cut off' | 'no network' | number

/** A server that knows when study began that it has counted: a report of the same time replaces the former one. */
let server: { replies: Reply[], logs: string[], lastAt: number, counted: { section: string, from: number, seconds: number }[], successor?: string }
const seconds = (section: string) => server.counted.filter(entry => entry.section === section).reduce((sum, entry) => sum + entry.seconds, 0)
const logIds: Record<string, string> = {}
const login = { authorization: '' }

async function commit({ logId, studyTime = 0, createTime }: Commit) {
  const reply = server.replies.shift() ?? 'taken'
  const section = logId.split('-')[0]
  if (typeof reply === 'number') throw makeAnswer(422, { errorCode: reply })
  if (reply === 'no network') throw makeAnswer(0, '')
  const from = createTime ?? server.lastAt
  server.counted = server.counted.filter(entry => !createTime || entry.section !== section || entry.from !== from)
  server.counted.push({ section, from, seconds: studyTime })
  server.lastAt = Date.now()
  if (reply === 'cut off') throw makeAnswer(0, '')
  return { studyTempLogId: server.successor ?? logId }
}

beforeEach(() => {
  rows.clear()
  for (const id of Object.keys(logIds)) delete logIds[id]
  vi.useFakeTimers({ toFake: ['Date'] })
  server = { replies: [], logs: [], lastAt: 0, counted: [] }
  let localCreateTime = 0
  const mutations: Record<string, (payload: any) => void> = {
    SET_STUDY_LOG_ID: ({ key, val }) => { if (val) logIds[key] = val; else delete logIds[key] },
    SET_LOCAL_CREATE_TIME: time => { localCreateTime = time },
  }
  const take = () => { const time = localCreateTime || undefined; localCreateTime = 0; return time }
  const actions: Record<string, (payload: any) => Promise<unknown>> = {
    startProgress: async id => { server.lastAt = Date.now(); server.logs.push(logIds[id] = `${id}-${server.logs.length}`); return logIds[id] },
    commitVideoProgress: payload => commit({ ...payload, createTime: take() }),
    commitDocProgress: payload => commit({ ...payload, createTime: take() }),
  }
  setVm({ $store: { state: { login, study: { logIds, currentSection: '', useNativeOpenFlag: false, courseChapters: [] }, persistence: { courseRule: {} } }, commit: (name: string, payload: unknown) => mutations[name]?.(payload), dispatch: (name: string, payload: unknown) => actions[name](payload) } as any })
  rootVm.global.currentUser = { id: 'u' }
})

/** A medium of which `studied` seconds wait to be reported. */
function open(id: string) {
  const medium = { studied: 0 }
  const log = createStudyLog({ id, resourceId: id, courseId: 'c' }, () => {
    const studyTime = medium.studied
    medium.studied = 0
    return { studyTime, lessonLocation: 7, resourceTotalTime: 100 }
  })
  const study = (seconds: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000)
    medium.studied += seconds
    return log.commit()
  }
  return { ...log, medium, study }
}

test.each<[string, Reply[]]>([
  ['no network', ['no network', 'no network']],
  ['an answer that got lost', ['cut off', 'no network']],
  ['a server error', ['no network', 'cut off']],
])('study counts once after %s, also when its section closes meanwhile', async (_, replies) => {
  const log = open('a')
  await log.start()
  await log.study(30)
  server.replies = [...replies, 'no network']
  await log.study(20)
  await log.study(10)
  log.medium.studied = 5
  await log.close()
  expect(rows.get('a')).toMatchObject({ studyTime: 35, lessonLocation: 7 })

  server.replies = ['cut off']
  const again = open('a')
  await again.start()
  expect(rows.get('a')?.studyTime, 'still there after the lost answer').toBe(35)
  await again.study(4)
  await open('a').start()
  expect(rows.size).toBe(0)
  expect(seconds('a')).toBe(69)
})

test('study counts once, though the offline records could not be written when the network went', async () => {
  engine.isMissing = true
  const log = open('a')
  await log.start()
  server.replies = ['no network', 'no network']
  await log.study(20)
  log.medium.studied = 5
  await log.close()

  // The next visit has a network, but not the engine yet.
  const next = open('a')
  await next.start()
  await next.study(10)
  server.replies = ['no network']
  next.medium.studied = 3
  await next.close()
  engine.isMissing = false
  await open('a').start()
  expect(seconds('a')).toBe(38)
  expect(rows.size).toBe(0)
})

test('a refusal is told and not repeated; study that was taken over ends silently and for good', async () => {
  const overtaken = vi.fn()
  const stop = rootBus.on('antiBrushingCourse', overtaken)
  const log = open('a')
  await log.start()
  server.replies = [40922]
  await expect(log.study(20)).rejects.toMatchObject({ body: { errorCode: 40922 } })
  await log.study(3)
  expect(seconds('a')).toBe(3)
  server.replies = [40920]
  await log.study(5)
  await log.close()
  expect(overtaken).toHaveBeenCalledTimes(1)
  expect(seconds('a')).toBe(3)
  stop()
})

test('a session that ends in the middle of a section leaves its study to the next one', async () => {
  login.authorization = 'old'
  const log = open('a')
  await log.start()
  await log.study(10)
  log.medium.studied = 6
  login.authorization = 'new'
  await log.close()
  expect(seconds('a')).toBe(10)
  await open('a').start()
  expect(seconds('a')).toBe(16)
})

test('each section keeps its own log: a late successor of one doesn’t reach the next', async () => {
  const first = open('a')
  await first.start()
  server.successor = 'a-next'
  first.medium.studied = 40
  const last = first.close()
  const second = open('b')
  await second.start()
  await last
  expect(logIds).toEqual({ a: 'a-next', b: 'b-1' })
  expect([seconds('a'), seconds('b')]).toEqual([40, 0])
})

test('a document’s log ends with the page in the background and begins anew in front', async () => {
  const visibility = vi.spyOn(document, 'visibilityState', 'get')
  const turn = async (state: DocumentVisibilityState) => {
    visibility.mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
    await new Promise(resolve => setTimeout(resolve, 10))
  }
  const log = createStudyLog({ id: 'd', resourceId: 'd', courseId: 'c' })
  await log.start()
  await turn('hidden')
  expect(logIds.d).toBeUndefined()
  await turn('visible')
  expect(server.logs).toEqual(['d-0', 'd-1'])
  await log.close()
  expect(logIds.d).toBeUndefined()
  visibility.mockRestore()
})
