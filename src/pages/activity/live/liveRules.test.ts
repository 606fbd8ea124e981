/*
 * Exercises the rules of the live pages without a server: the socket, chat lines and mutes, the
 * limits of a visit, retries of the chat script, duration texts, the form of a class and its
 * invitations. The socket library and the script loader are replaced by fakes. Sockets that get
 * made are collected in `sockets`, which is emptied before each test, so a test can fire their
 * listeners by hand.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { flushPromises } from '@vue/test-utils'
import '@/locales/lives'
import '@/locales/liveTeaching'
import { zh } from '@/locales/zh'
import { i18n } from '@/commons/texts/i18n'
import type { LiveDetail } from '@/apis/live/types'
import { enterChat } from './channels/own/chatRoom'
import { socketIo, socketVmSet } from './channels/own/liveSocket'
import { readMessage } from './channels/own/messages'
import { durationText } from './status'
import { packageJoinShareTemplate, visitorAddress } from './teaching/invitations'
import { emptyForm, problemOf, sentForm, type FormData } from './teaching/liveForm'
import { createVisit, mostLines } from './visit'

// The tests compare Chinese texts, so these have to be merged before the first one runs.
i18n.mergeMessages('zh', zh)

interface FakeSocket {
  address: string
  options: Record<string, unknown>
  listeners: Record<string, (payload?: unknown) => void>
  emit: ReturnType<typeof vi.fn>
  close: ReturnType<typeof vi.fn>
}
const sockets: FakeSocket[] = []
vi.mock('socket.io-client/dist/socket.io.slim.js', () => ({
  default(address: string, options: Record<string, unknown>) {
    const socket: FakeSocket & { on: (event: string, run: (payload?: unknown) => void) => void } = {
      address,
      options,
      listeners: {},
      emit: vi.fn(),
      close: vi.fn(),
      on(event, run) {
        // Holds one listener for an event; a second `on` would replace the first.
        socket.listeners[event] = run
      },
    }
    sockets.push(socket)
    return socket
  },
}))
/**
 * `vi.mock` is moved above the declarations, so the function its factory uses has to be hoisted as
 * well.
 */
const loadScript = vi.hoisted(() => vi.fn())
vi.mock('@/commons/network/loadScript', () => ({ loadScript, loadLink: vi.fn() }))

const live: LiveDetail = { id: '7', subject: '公开课', status: 2, startTime: 1, endTime: 2 }
const none = { endWith() {}, leave() {}, toggleShare() {}, async toggleFavourite() {}, showTab() {}, clearReplays() {} }
const visitOf = () => createVisit(live, { userId: '88', name: '李娜', isVisitor: false }, none)

beforeEach(() => {
  sockets.length = 0
})

test('the live socket speaks for one room at a time and keeps it alive', async () => {
  // The socket object is shared by the whole module, so the test begins by disconnecting it.
  socketIo.disconnect()
  const heard = vi.fn()
  socketVmSet({ $emit: heard })
  const connect = async (userId: string, chatRoomId: string) => {
    await socketIo.getChatInfo({ userId, chatRoomId })
    socketIo.connect()
    // Connecting goes on in promises; they have to run out before `sockets` is looked at.
    await flushPromises()
  }
  await connect('88', '7')
  const [first] = sockets
  expect(first.address).toMatch(/\?userId=88&chatRoomId=7$/)
  expect(first.options).toMatchObject({
    path: '/ws/live/socket.io',
    forceNew: true,
    transports: ['websocket', 'polling'],
  })
  // A pong fired by hand must bring out a heartbeat that names the room.
  first.listeners.pong()
  expect(first.emit).toHaveBeenCalledWith('heartbeat', { liveId: '7' })
  first.listeners.statusChange({ status: 5 })
  expect(heard).toHaveBeenCalledWith('socket-status', { status: 5 })

  // Entering room 9 closes the socket of room 7, and what the old one still hears is no longer
  // passed on.
  await connect('88', '9')
  expect(first.close).toHaveBeenCalledOnce()
  heard.mockClear()
  first.listeners.statusChange({ status: 5 })
  expect(heard).not.toHaveBeenCalled()

  // Left before its script had come.
  socketIo.disconnect()
  socketIo.connect()
  socketIo.disconnect()
  await flushPromises()
  // Still the two from before: the connection that was left at once made no third.
  expect(sockets).toHaveLength(2)
})

test('messages of the chat service become lines and mutes', () => {
  const visit = visitOf()
  const { room } = visit
  const members = [{ userId: '90', nickname: '王强' }]
  const say = (content: object, objectName = 's:person') =>
    readMessage(visit, () => members, { objectName, senderUserId: '90', sentTime: 5, content })
  // The target travels as JSON inside the content. `JSON.stringify` drops an undefined `userId`,
  // which makes the mute one for everybody.
  const mute = (extra: string, userId?: string | number) =>
    say({ extra, message: JSON.stringify({ userId, status: 1 }) })

  // The visit's own id is '88', and a number matches it, too. '90' is found among the members and
  // gets a notice, while 'nobody' gives no line at all.
  mute('ban', 88)
  mute('ban', '90')
  mute('ban', 'nobody')
  mute('ban')
  expect(room.chatMute).toEqual({ own: true, all: true })
  mute('remove', '88')
  // Lifting one's own mute leaves the one for everybody in force.
  expect(room.chatMute).toEqual({ own: false, all: true })
  say({ message: { content: { contentText: '<b>好</b>', name: '王强' } } })
  say({ contentText: '别的' }, 's:other')
  // The mute for everybody is gone after these messages, although no command has lifted it.
  expect(room.chatMute.all).toBe(false)
  expect(room.chats.map(({ kind, text }) => `${kind} ${text}`)).toEqual([
    'notice 您已被禁言',
    'notice 王强被禁言',
    'notice 全员禁言',
    'notice 您已解除禁言',
    'message <b>好</b>',
  ])
})

test('a visit keeps the last lines, and nothing any more once it is left', () => {
  const visit = visitOf()
  // Three lines more than are kept: 0, 1 and 2 drop out, so the line with id 10 ends up at index
  // 7.
  for (let index = 0; index < mostLines + 3; index++)
    visit.addChat({ kind: 'message', text: String(index), id: String(index) })
  // A known id changes its line in place, and the number of lines stays the same.
  visit.addChat({ kind: 'message', text: 'changed', id: '10' })
  expect(visit.room.chats).toHaveLength(mostLines)
  expect(visit.room.chats[7].text).toBe('changed')
  visit.close()
  visit.addChat({ kind: 'message', text: 'late' })
  visit.update({ status: 3 })
  // The visit was given the `live` object itself, whose status must still be 2 after the late
  // update.
  expect([visit.room.chats.length, live.status]).toEqual([mostLines, 2])
})

test('a chat script that fails is tried again in growing steps, until one leaves', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // Fails straight away, so that the only time that passes is the pause between two tries.
  loadScript.mockImplementation(({ onload }: { onload: (loaded: boolean) => void }) => onload(false))
  const onTrouble = vi.fn()
  const leave = enterChat({ token: 't', chatRoomId: 'c' }, { onMessage() {}, onReady() {}, onTrouble })
  // One try at once and one after each pause of 1, 2 and 4 seconds make four.
  await vi.advanceTimersByTimeAsync(1000 + 2000 + 4000)
  expect(loadScript).toHaveBeenCalledTimes(4)
  leave()
  // Ten minutes would bring further tries if leaving didn't cancel the pending one.
  await vi.advanceTimersByTimeAsync(600_000)
  expect([loadScript.mock.calls.length, onTrouble.mock.calls.length]).toEqual([4, 4])
  vi.useRealTimers()
})

// Whole hours drop the minutes, and zero gives an empty text instead of `0min`.
test.each([
  [90, '1h30min'],
  [60, '1h'],
  [45, '45min'],
  [59, '59min'],
  [120, '2h'],
  [0, ''],
])('%i minutes are "%s"', (minutes, text) => {
  expect(durationText(minutes)).toBe(text)
})

const filled: FormData = { ...emptyForm(), subject: '新店_1', startTime: '2026-12-25 20:00', estimateDuration: '45' }
// Each row changes at most one field of a valid form, so the problem named can only come from that
// field. An empty text means that there is none.
test.each<[Partial<FormData>, string]>([
  [{}, ''],
  [{ subject: '_' }, ''],
  [{ subject: '' }, '请输入直播名称'],
  [{ subject: 'a b' }, '直播名称只能输入中文字母数字下划线'],
  [{ subject: 'a-b' }, '直播名称只能输入中文字母数字下划线'],
  [{ startTime: '' }, '请选择开始时间'],
  [{ estimateDuration: '' }, '请输入正确的预计时长'],
  [{ estimateDuration: '0' }, '预计时长须大于0'],
  [{ estimateDuration: 'abc' }, '请输入正确的预计时长'],
  [{ viewPerson: false }, '请至少选择一类观众'],
])('a form with %o says "%s"', (change, problem) => {
  expect(problemOf({ ...filled, ...change })).toBe(problem)
})

test('whoever edits a live class leaves its lecturers and audience as they are', () => {
  const lecturers = [{ lecturerId: '1', lecturerName: '赵明', lecturerType: '1' }]
  const audienceItems = [{ joinId: 'org', joinType: '2', joinName: '培训中心' }]
  const sent = sentForm(filled, true, { ...live, lecturers, audienceItems, releaseUserId: '1', releaseOrgId: 'org' })
  // The lists go out as JSON texts and the choices of audience as 1 or 0.
  expect(sent).toMatchObject({
    id: '7',
    lecturers: JSON.stringify(lecturers),
    audienceItems: JSON.stringify(audienceItems),
    releaseUserId: '1',
    releaseOrgId: 'org',
    viewPerson: 1,
    viewPersonExternal: 0,
  })
})

test('invitations hold address and key; an odd address of the server breaks nothing', () => {
  const outside = 'https://a.example.com/#/activity/gensee-share/acme?shareFrom=outside'
  // Only what is added to the address is compared. `acme_7` gives the 7 after the underscore, an
  // id without an underscore gives an empty one, and a missing address adds nothing.
  expect(
    [undefined, 'https://a.example.com/?id=acme_7', 'https://a.example.com/?id=acme', 'odd'].map(address =>
      visitorAddress(outside, address).slice(outside.length),
    ),
  ).toEqual(['', '&joinId=7', '&joinId=', '&joinId='])
  const { innerJoinTemplate, outterJoinTemplate } = packageJoinShareTemplate(
    'https://in',
    'https://out',
    '4711',
    '{subject}',
  )
  // `[^]*` matches line breaks, too, so the parts may stand on different lines as long as their
  // order holds.
  expect(innerJoinTemplate).toMatch(/\{subject\}[^]*https:\/\/in/)
  expect(outterJoinTemplate).toMatch(/\{subject\}[^]*https:\/\/out[^]*4711/)
})
