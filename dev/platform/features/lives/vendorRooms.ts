/*
 * Simulates the live rooms of both outside vendors over one WebSocket endpoint. A client first
 * sends `enter`, with a signed record for the newer vendor or a pass from the HTTP route for the
 * older one, and gets a welcome holding the whole room. After that its messages go through `act`,
 * while the lecturer's side comes in through the `inVendorRoom` action and `deeds`. Both change
 * the same `Room` in the platform state and then tell the sockets listed in `guests`.
 */
import { createHash, randomUUID } from 'node:crypto'
import type { Server } from 'node:http'
import { WebSocketServer, type WebSocket } from 'ws'
import { liveAPI } from '../../../../src/api/live'
import { memberOf, type Feature, type Platform, type PlatformState } from '../../platform'
import { findLive, liveStatus } from './index'
import { liveUserOf } from './reading'
import { LiveKind, type StoredLive } from './seed'

/**
 * The empty role is an ordinary viewer. Entering gives only 'host' or ''; the other two occur in
 * the talk a room opens with.
 */
export type Role = 'host' | 'assistant' | 'guest' | ''
/** What may be forbidden to one or to all. */
export type Speech = 'chat' | 'qa'

export interface RoomLine {
  id: string
  senderId: string
  sender: string
  role: Role
  content: string
  /** `content` as markup, from clients that send both. */ richtext?: string
  time: number
  images?: string[]
  isNotice?: boolean
}
export interface RoomAnswer {
  by: string
  role: Role
  content: string
  time: number
  isOpen: boolean
}
/**
 * After an answer or a cancellation the whole question is sent again under the same id, so clients
 * must replace the one they have rather than add another.
 */
export interface RoomQuestion {
  id: string
  askerId: string
  asker: string
  content: string
  time: number
  isCancelled?: boolean
  answers: RoomAnswer[]
}
export interface Sign {
  id: string
  title: string
  seconds: number
}

export interface RoomWelcome {
  ownId: string
  source: string
  lines: RoomLine[]
  questions: RoomQuestion[]
  online: number
  /** Which page of the document is on show. */
  page: number
  announcement: string
  takesQuestions: boolean
  mute: MuteState
}
/**
 * The two are kept apart because either is enough to silence a guest: `all` is for the room, `own`
 * for the guest who receives it.
 */
export type MuteState = Record<'all' | 'own', Record<Speech, boolean>>

export type RoomEvent =
  | { type: 'line'; data: RoomLine }
  | { type: 'question'; data: RoomQuestion }
  | { type: 'online' | 'page'; data: number }
  | { type: 'mute'; data: MuteState }
  | { type: 'announcement'; data: string }
  | { type: 'sign'; data: Sign }
  | { type: 'over' | 'handUp' }

/**
 * `muted` holds guest ids, or `everybody` for the whole room. `signs` leads from the id of a
 * sign-in to the ids of those who have signed.
 */
interface Room {
  lines: RoomLine[]
  questions: RoomQuestion[]
  page: number
  announcement: string
  takesQuestions: boolean
  muted: Record<Speech, Set<string>>
  signs: Map<string, Set<string>>
}
interface Guest {
  liveId: string
  id: string
  name: string
  role: Role
}

declare module '../../platform' {
  interface PlatformState {
    vendorRooms: {
      rooms: Map<string, Room>
      /** With these the older vendor lets people in. */ passes: Map<string, { liveId: string; memberId: string }>
    }
  }
}

/**
 * Stands among the guest ids in `muted`, so one set holds both the general ban and the single
 * ones.
 */
const everybody = '*'
/**
 * Holds only sockets that have entered. It is keyed by connection, so a member with two open
 * windows counts twice in the online number.
 */
const guests = new Map<WebSocket, Guest>()
/**
 * Needs to run before the new entry is pushed if the count is to start at the present length: a
 * fresh room has 4 lines and 2 questions, so the next id begins with "6-". The random part tells
 * apart ids with the same count.
 */
const idOf = (room: Room) => `${room.lines.length + room.questions.length}-${Math.random().toString(36).slice(2, 8)}`

/** A room opens with what was said before one came. */
export function roomOf({ vendorRooms: { rooms } }: PlatformState, live: StoredLive): Room {
  // The opening talk is written once; later callers get the same object and may change it in
  // place.
  const known = rooms.get(live.id)
  if (known) return known
  const room: Room = {
    lines: [],
    questions: [],
    page: 1,
    announcement: '',
    takesQuestions: true,
    muted: { chat: new Set(), qa: new Set() },
    signs: new Map(),
  }
  // Times count back from the first opening of the room, not from the start of the class: the four
  // lines fall 12, 10.5, 9 and 7.5 minutes ago.
  const before = Date.now() - 12 * 60_000
  const said: [string, string, Role, string][] = [
    ['host-1', '培训中心', 'host', '大家好，直播已经开始，有问题可以随时在“问答”里提出。'],
    ['guest-7', '林晓燕', '', '画面很清楚，声音也正常。'],
    ['guest-9', '周立', '', '年末排班那一页能再停一会儿吗？'],
    ['help-2', '小赵', 'assistant', '课件会在直播后发到学习群。'],
  ]
  for (const [index, [senderId, sender, role, content]] of said.entries())
    room.lines.push({ id: `first-${index}`, senderId, sender, role, content, time: before + index * 90_000 })
  room.questions.push(
    {
      id: 'asked-1',
      askerId: 'guest-7',
      asker: '林晓燕',
      content: '夜班交接时，系统里的两张表都要填吗？',
      time: before + 60_000,
      answers: [
        {
          by: '培训中心',
          role: 'host',
          content: '只填交接表，盘点表由早班填写。',
          time: before + 120_000,
          isOpen: true,
        },
        {
          by: '小赵',
          role: 'assistant',
          content: '模板在资料库的“门店表单”里。',
          time: before + 150_000,
          isOpen: true,
        },
        {
          by: '陈店长',
          role: 'guest',
          content: '我们店把两张表放在同一个文件夹，交接更快。',
          time: before + 200_000,
          isOpen: true,
        },
      ],
    },
    {
      id: 'asked-2',
      askerId: 'guest-9',
      asker: '周立',
      content: '临时工可以参加排班吗？',
      time: before + 240_000,
      answers: [
        { by: '培训中心', role: 'host', content: '可以，签好协议就行。', time: before + 300_000, isOpen: true },
      ],
    },
  )
  rooms.set(live.id, room)
  return room
}

/**
 * Worked out for one guest, so the result must not be sent to the whole room.
 */
const muteOf = (room: Room, guest: Guest): MuteState => {
  const state = (who: string) => ({ chat: room.muted.chat.has(who), qa: room.muted.qa.has(who) })
  return { all: state(everybody), own: state(guest.id) }
}

const tell = (socket: WebSocket, message: object) => {
  socket.send(JSON.stringify(message))
}
const inRoom = (liveId: string) => [...guests].filter(([, guest]) => guest.liveId === liveId)
const tellRoom = (liveId: string, event: RoomEvent, except?: WebSocket) => {
  for (const [socket] of inRoom(liveId)) if (socket !== except) tell(socket, event)
}

/** The newer vendor signs its guests: everything but the secret travels, in this order. */
const signed = ['account', 'app_key', 'email', 'roomid', 'signedat', 'username']
/**
 * In milliseconds, and allowed in both directions, so a client's clock may run ahead as well as
 * behind.
 */
const signaturePatience = 5 * 60_000

interface KeySet {
  appKey: string
  secretKey: string
}

/**
 * Gives the guest, or the number of the refusal. The checks run in order: known app key,
 * signature, age, then a class of the newer kind.
 */
function newerGuest({ state, env }: Platform, record: Record<string, unknown>): Guest | number {
  const keys = Object.values(JSON.parse(env.VITE_VHALL_KEYS ?? '{}') as Record<string, KeySet>).find(
    ({ appKey }) => appKey === record.app_key,
  )
  if (!keys) return 10001
  // Names and values are joined without separators between two copies of the secret, as in secret
  // + "account" + value + "app_key" + value. A missing field counts as empty text, so the signer
  // must use the same order and the same rule.
  const text = keys.secretKey + signed.map(name => `${name}${String(record[name] ?? '')}`).join('') + keys.secretKey
  if (createHash('md5').update(text).digest('hex') !== record.sign) return 10002
  if (Math.abs(Date.now() - Number(record.signedat)) > signaturePatience) return 10003
  const live = state.lives.find(({ id, kind }) => kind === LiveKind.newer && id === String(record.roomid))
  if (!live) return 10004
  const memberId = String(record.account)
  return {
    liveId: live.id,
    id: memberId,
    name: String(record.username),
    role: live.lecturerIds.includes(memberId) ? 'host' : '',
  }
}

/**
 * The pass decides which member and class this is; only the name comes from the client. Entering
 * does not use the pass up, so a dropped connection can come back with it.
 */
function olderGuest({ state }: Platform, { pass, name }: Record<string, unknown>): Guest | number {
  const known = state.vendorRooms.passes.get(String(pass))
  const live = known && state.lives.find(({ id }) => id === known.liveId)
  return live
    ? {
        liveId: live.id,
        id: liveUserOf(known.memberId),
        name: String(name),
        role: live.lecturerIds.includes(known.memberId) ? 'host' : '',
      }
    : 10005
}

/** Rooms of both vendors: the scripts in dev/vendor and the simulated shells speak to them. */
function sockets(server: Server, platform: Platform) {
  const { state } = platform
  // The HTTP server is shared, so the hub does not listen by itself. Upgrades for other addresses
  // are left untouched for whoever else handles them.
  const hub = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    if (request.url === '/vendor/room')
      hub.handleUpgrade(request, socket, head, client => hub.emit('connection', client))
  })
  server.on('close', () => hub.close())

  hub.on('connection', (socket: WebSocket) => {
    const enter = (record: Record<string, unknown>) => {
      // Only records of the newer vendor carry `sign`, so its presence chooses the check.
      const guest = 'sign' in record ? newerGuest(platform, record) : olderGuest(platform, record)
      if (typeof guest === 'number') {
        tell(socket, { type: 'refused', data: guest })
        return socket.close()
      }
      // Comes before the count, so that `online` includes the newcomer.
      guests.set(socket, guest)
      const live = findLive(state, guest.liveId)
      const room = roomOf(state, live)
      const online = inRoom(live.id).length
      const { lines, questions, page, announcement, takesQuestions } = room
      // A class that is over plays from a whole file; any other gets the rolling playlist.
      const source = liveStatus(live) === 3 ? `/files/media/${live.id}/sd.mp4` : `/files/live/${live.id}/index.m3u8`
      tell(socket, {
        type: 'welcome',
        data: {
          ownId: guest.id,
          source,
          lines,
          questions,
          page,
          announcement,
          takesQuestions,
          online,
          mute: muteOf(room, guest),
        } satisfies RoomWelcome,
      })
      // The newcomer is left out, having just read the same number in the welcome.
      tellRoom(live.id, { type: 'online', data: online }, socket)
    }

    /** Gives back the code of a refusal. */
    const act = (type: string, data: Record<string, unknown>): number | undefined => {
      // Without a successful `enter` on this socket there is no guest, and everything is refused
      // with 401.
      const guest = guests.get(socket)
      if (!guest) return 401
      const room = roomOf(state, findLive(state, guest.liveId))
      // Whatever is not chat falls under the ban on questions, except signing in, which stays open
      // to muted guests.
      const speech: Speech = type === 'chat' ? 'chat' : 'qa'
      if (type !== 'sign' && (room.muted[speech].has(everybody) || room.muted[speech].has(guest.id))) return 403
      if (type === 'chat') {
        const line: RoomLine = {
          id: idOf(room),
          senderId: guest.id,
          sender: guest.name,
          role: guest.role,
          content: String(data.content),
          richtext: data.richtext as string | undefined,
          time: Date.now(),
        }
        room.lines.push(line)
        // The sender gets the line back too, and before the answer to the message itself.
        tellRoom(guest.liveId, { type: 'line', data: line })
      } else if (type === 'question') {
        const question: RoomQuestion = {
          id: idOf(room),
          askerId: guest.id,
          asker: guest.name,
          content: String(data.content),
          time: Date.now(),
          answers: [],
        }
        room.questions.push(question)
        tellRoom(guest.liveId, { type: 'question', data: question })
      } else {
        // A sign-in has to be opened by the `sign` deed first; an unknown id gives 404. The set
        // makes signing twice count once.
        const signs = room.signs.get(String(data.id))
        if (!signs) return 404
        signs.add(guest.id)
      }
    }

    socket.on('message', text => {
      const { type, id, data } = JSON.parse(String(text)) as { type: string; id: number; data: Record<string, unknown> }
      if (type === 'enter') return enter(data)
      // `id` comes back unchanged so the client can match answer and request. On success `error`
      // is undefined, which JSON leaves out. `enter` gets no such answer, only a welcome or a
      // refusal.
      tell(socket, { type: 'answer', id, error: act(type, data) })
    })
    socket.on('close', () => {
      // The guest is read before the entry goes, as the live's id is needed afterwards, and the
      // count is taken after it, so 5 online becomes 4. A socket that never entered tells nobody.
      const guest = guests.get(socket)
      guests.delete(socket)
      if (guest) tellRoom(guest.liveId, { type: 'online', data: inRoom(guest.liveId).length })
    })
  })
}

interface Deed {
  live: string
  does: 'say' | 'answer' | 'cancel' | 'mute' | 'unmute' | 'sign' | 'announce' | 'turnPage' | 'handUp' | 'end'
  text?: string
  /** Id of a question. */
  question?: string
  /** Id of a member; everybody without one. */
  member?: string
  speech?: Speech
  seconds?: number
  images?: string[]
}

/**
 * The record type demands a handler for every value of `does`, so a new deed does not compile
 * until it is added here.
 */
const deeds: Record<Deed['does'], (room: Room, deed: Deed, state: PlatformState) => void> = {
  // Speaks as the same host who opens the seeded talk. Bans are not looked at here, so the host
  // can talk in a muted room.
  say(room, { live, text = '', images }) {
    const line: RoomLine = {
      id: idOf(room),
      senderId: 'host-1',
      sender: '培训中心',
      role: 'host',
      content: text,
      time: Date.now(),
      images,
    }
    room.lines.push(line)
    tellRoom(live, { type: 'line', data: line })
  },
  answer(room, { live, question: id, text = '' }) {
    // Without a known id the latest question is meant. There is one to fall back on, since a room
    // opens with two and questions are never removed.
    const question = room.questions.find(question => question.id === id) ?? room.questions.at(-1)!
    question.answers.push({ by: '培训中心', role: 'host', content: text, time: Date.now(), isOpen: true })
    tellRoom(live, { type: 'question', data: question })
  },
  cancel(room, { live, question: id }) {
    const question = room.questions.find(question => question.id === id) ?? room.questions.at(-1)!
    // The question stays in the list with its flag, so those who enter later receive it as
    // cancelled.
    question.isCancelled = true
    tellRoom(live, { type: 'question', data: question })
  },
  mute: (room, deed) => silence(room, deed, true),
  unmute: (room, deed) => silence(room, deed, false),
  sign(room, { live, text = '课堂签到', seconds = 45 }) {
    // Sign-ins are never removed, so the size gives sign-1, sign-2 and so on without repeats.
    const id = `sign-${room.signs.size + 1}`
    room.signs.set(id, new Set())
    // `seconds` only travels to the clients; the room itself does not close the sign-in when they
    // have passed.
    tellRoom(live, { type: 'sign', data: { id, title: text, seconds } })
  },
  announce(room, { live, text = '' }) {
    // Kept for the welcome of later guests; an empty text clears it.
    room.announcement = text
    tellRoom(live, { type: 'announcement', data: text })
  },
  turnPage(room, { live }) {
    // Raised before it is sent: from page 1 the guests are told 2.
    tellRoom(live, { type: 'page', data: ++room.page })
  },
  handUp: (_room, { live }) => tellRoom(live, { type: 'handUp' }),
  end(_room, { live }, state) {
    // Set before the guests are told, so a client that reloads the playlist on `over` finds its
    // window stopped. The sockets stay open.
    findLive(state, live).endTime = Date.now()
    tellRoom(live, { type: 'over' })
  },
}

/**
 * Lifting the general ban leaves single ones in place: after muting all and then one member,
 * unmuting all still leaves that member silent. `member` must equal the guest's id in the room,
 * which for the older vendor is what `liveUserOf` gives.
 */
function silence(room: Room, { live, member = everybody, speech = 'chat' }: Deed, isMuted: boolean) {
  if (isMuted) room.muted[speech].add(member)
  else room.muted[speech].delete(member)
  // Each socket gets its own message because `own` differs from guest to guest.
  for (const [socket, guest] of inRoom(live))
    tell(socket, { type: 'mute', data: muteOf(room, guest) } satisfies RoomEvent)
}

export const vendorRooms: Feature<'vendorRooms'> = {
  key: 'vendorRooms',
  // Starts empty; `roomOf` adds a room when it is first needed.
  seed: () => ({ rooms: new Map(), passes: new Map() }),
  routes(api, { state }) {
    /** Lets a member into the older vendor's room. */
    api.get(`/${liveAPI.genseeEnter}/:id`, (request, response) => {
      const memberId = memberOf(request)
      const live = findLive(state, request.params.id)
      const pass = randomUUID()
      // Stored before the reply goes out, so the client can enter the room with it straight away.
      state.vendorRooms.passes.set(pass, { liveId: live.id, memberId })
      response.json({ pass, status: liveStatus(live) })
    })
    for (const name of ['gensee', 'vhall']) {
      api.get(`/files/vendor/${name}.js`, async (_request, response) => {
        // Loaded on request, so the script builder is not needed to start the platform.
        const { shellScript } = await import('../../../shell/script')
        response.type('js').send(await shellScript(`../vendor/${name}`))
      })
    }
  },
  sockets,
  actions: {
    /** What a lecturer does in a vendor's room. */
    inVendorRoom: ({ state }, deed: Deed) => {
      // `roomOf` opens the room if nobody has entered yet, so a lecturer may act first. The deeds
      // tell guests by `deed.live`, which must therefore be exactly the stored id.
      deeds[deed.does](roomOf(state, findLive(state, deed.live)), deed, state)
    },
  },
}
