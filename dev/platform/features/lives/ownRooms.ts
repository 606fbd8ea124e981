/*
 * Runs the rooms of live classes: who gets in, what they ask and say, who is muted, and what the
 * whiteboard shows. Joining over HTTP comes first: it stores a guest under a new token, and the
 * sockets then admit only guests found in that store. The channel finds them by live class and
 * user id, chat and whiteboard by the token. Routes and actions change `state.liveRooms` or the
 * live class and then tell the open connections. Those connections are kept in maps of the module,
 * outside the state, and `tellRoom` does nothing until `sockets` has set it.
 */
import { randomUUID } from 'node:crypto'
import type { Server as HttpServer } from 'node:http'
import { Server } from 'socket.io'
import { WebSocketServer, type WebSocket } from 'ws'
import { liveAPI } from '../../../../src/api/live'
import type { LiveJoinAnswer, LiveQuestion } from '../../../../src/apis/live/types'
import { holdsBlockedWord } from '../ask/reading'
import { refuse, type Feature, type Platform, type PlatformState, type Request } from '../../platform'
import { findLive, liveStatus } from './index'
import { comesOtherwise, liveUserOf, needAudience } from './reading'
import type { StoredLive } from './seed'

/** Whoever was let into an own room. Socket and chat service know them by what joining gave them. */
interface Guest {
  /**
   * Always the id of the live class, even if somebody joined by `webCastId`; it is also the name
   * of the room on the channel.
   */
  liveId: string
  /**
   * For a member the id made by `liveUserOf`, for a visitor the random one given out by the key
   * check.
   */
  userId: string
  name: string
  /** The login, or the visitor: a second one is another client. */ client: string
}
interface Visitor {
  liveId: string
  name: string
  /** Key with which they came: another one may count by now. */ key: string
}
interface Question {
  id: string
  askerId: string
  asker: string
  text: string
  /**
   * In milliseconds, as are the times of the answers; `toldQuestions` turns them into seconds.
   */
  time: number
  /**
   * A withdrawn question stays in the list with this mark, so those who come later are told of it
   * as cancelled.
   */
  isCancelled?: boolean
  answers: { by: string; text: string; time: number }[]
}
interface Room {
  /**
   * Those muted one by one. Kept apart from `isAllMuted`, so lifting the ban on everybody leaves
   * them muted.
   */
  muted: Set<string>
  isAllMuted: boolean
  isOpenCamera: 0 | 1
  /** Lines of the whiteboard: points in percent. */ strokes: number[][]
  questions: Question[]
}

declare module '../../platform' {
  interface PlatformState {
    liveRooms: {
      rooms: Map<string, Room>
      /** Guests by their chat token. */ guests: Map<string, Guest>
      /**
       * Visitors by the user id they were given. An entry alone doesn't let them in: `enter`
       * compares its key once more.
       */
      visitors: Map<string, Visitor>
      /** Wrong keys, by live class and address. */ wrongKeys: Map<string, number[]>
    }
  }
}

/**
 * Open channel connections for each guest. The key is the guest object itself, so connecting and
 * disconnecting have to use the same object.
 */
const present = new Map<Guest, number>()
const chats = new Map<WebSocket, Guest>()
/**
 * Whiteboard sockets with the id of their live class.
 */
const boards = new Map<WebSocket, string>()
let tellRoom: (liveId: string, event: string, payload?: object) => void = () => {}

/**
 * Five wrong keys within ten minutes (600,000 ms) block further tries until the oldest of them has
 * aged out.
 */
const tries = 5
const patience = 10 * 60_000

/**
 * Creates a room at its first use, so no caller has to check for one. The returned object is the
 * stored one, and callers change it in place. A stroke is a flat list with two numbers per point:
 * the first line has four points, the second has two.
 */
function roomOf({ liveRooms: { rooms } }: PlatformState, { id }: StoredLive): Room {
  const room: Room = rooms.get(id) ?? {
    muted: new Set(),
    isAllMuted: false,
    isOpenCamera: 1,
    strokes: [
      [10, 70, 30, 40, 50, 55, 90, 20],
      [10, 78, 90, 78],
    ],
    questions: [],
  }
  rooms.set(id, room)
  return room
}

/** Each question and each of its answers is an event of its own. */
function toldQuestions({
  id: questionId,
  asker: ownerName,
  text: qContent,
  time,
  isCancelled,
  answers,
}: Question): LiveQuestion[] {
  const question = { questionId, ownerName, qContent, isCanceled: isCancelled ? 1 : 0 } as const
  const seconds = (ms: number) => Math.round(ms / 1000)
  // The question comes first, then its answers in the order given: two answers make three events.
  // `tellQuestion` and the withdrawal rely on this order when they pick one of them.
  return [
    { ...question, isQuestion: 1, time: seconds(time) },
    ...answers.map(answer => ({
      ...question,
      isQuestion: 0 as const,
      time: seconds(answer.time),
      resName: answer.by,
      rContent: answer.text,
    })),
  ]
}

/** How the live server numbers the state of a room; of one that runs it may say 3 or 4. */
const roomStatus = (live: StoredLive) => [0, 2, comesOtherwise(live) ? 3 : 4, 5][liveStatus(live)]

/** What the chat service sends to everybody in a room. */
function say(liveId: string, senderUserId: string, content: object) {
  const message = JSON.stringify({ objectName: 's:person', senderUserId, sentTime: Date.now(), content })
  // The sender isn't left out: their own lines come back to them through the same socket.
  for (const [socket, guest] of chats) if (guest.liveId === liveId) socket.send(message)
}

function mute(state: PlatformState, live: StoredLive, isMuted: boolean, userId?: string) {
  const room = roomOf(state, live)
  // Without a user the switch for everybody is set and the list of single members stays as it is.
  // The message then has no `userId`, because JSON.stringify drops undefined.
  if (!userId) room.isAllMuted = isMuted
  else if (isMuted) room.muted.add(userId)
  else room.muted.delete(userId)
  say(live.id, 'system', {
    extra: isMuted ? 'ban' : 'remove',
    message: JSON.stringify({ userId, status: Number(isMuted) }),
  })
}

/**
 * Sends just what is new. A question without answers goes out itself (`slice(0)`); with answers
 * only the last one does (`slice(-1)`), as the room was told the rest before.
 */
const tellQuestion = (liveId: string, question: Question) =>
  toldQuestions(question)
    .slice(question.answers.length ? -1 : 0)
    .forEach(told => tellRoom(liveId, 'question', told))

function end(state: PlatformState, live: StoredLive) {
  // Moving the end to now is what ends the class: for one that has begun, `liveStatus` gives 3
  // from here on and `roomStatus` 5, the number sent to the room below.
  live.endTime = Date.now()
  tellRoom(live.id, 'statusChange', { status: 5 })
}

/**
 * Both ids have to fit, since the same member has the same user id in every live class. Gives
 * undefined if nobody joined with them.
 */
const guestIn = ({ liveRooms: { guests } }: PlatformState, liveId: unknown, userId: unknown) =>
  [...guests.values()].find(guest => guest.liveId === String(liveId) && guest.userId === String(userId))

/**
 * Rooms can be asked for by the id of the live class or by its `webCastId`. Classes without the
 * latter are matched by their id alone.
 */
const byRoom = ({ lives }: PlatformState, id: unknown) =>
  lives.find(live => live.id === String(id) || (live.webCastId && live.webCastId === String(id))) ??
  refuse(404, 40901, 'no such room')

/** A member as themselves; a visitor whose key is still that of this live class. */
function enter(state: PlatformState, request: Request, live: StoredLive): Omit<Guest, 'liveId'> {
  const { userId, nickname } = request.body as Record<string, string>
  if (request.memberId) {
    // A member may leave `userId` out, but may not name another one. The Authorization header
    // serves as the mark of the client, so a second login with another token counts as another
    // client.
    needAudience(state, live, request.memberId)
    if (userId && userId !== liveUserOf(request.memberId)) refuse(403, 40309, 'somebody else')
    return { userId: liveUserOf(request.memberId), name: nickname, client: request.get('Authorization')! }
  }
  const visitor = state.liveRooms.visitors.get(userId)
  // An unknown visitor fails at the second comparison, so `visitor.key` is read only if there is
  // one. Once the live class has a new key, those who came with the old one can't join again.
  if (!live.isPublic || visitor?.liveId !== live.id || visitor.key !== live.visitorKey)
    return refuse(403, 40331, 'not a visitor of this live class')
  return { userId, name: visitor.name, client: userId }
}

export const liveRooms: Feature<'liveRooms'> = {
  key: 'liveRooms',
  seed: () => ({ rooms: new Map(), guests: new Map(), visitors: new Map(), wrongKeys: new Map() }),
  routes(api, { state }) {
    const needHost = (request: Request, live: StoredLive) => {
      if (!live.lecturerIds.includes(request.memberId ?? '')) refuse(403, 40332, 'only its lecturers')
    }

    api.post(`/${liveAPI.joinGensee}`, (request, response) => {
      const live = byRoom(state, request.body.id)
      const guest: Guest = { liveId: live.id, ...enter(state, request, live) }
      // Refused only while the other client has an open channel connection. The same client may
      // join again, for example after a reload, and gets a further token.
      if (
        [...present].some(
          ([other, count]) =>
            count && other.liveId === live.id && other.userId === guest.userId && other.client !== guest.client,
        )
      )
        refuse(409, 100019, 'in the room on another client')
      // One token opens both chat and whiteboard: it is sent below as `rongcloudToken` and as
      // `whiteToken`.
      const token = randomUUID()
      state.liveRooms.guests.set(token, guest)
      const { muted, isAllMuted, isOpenCamera } = roomOf(state, live)
      response.json({
        userId: guest.userId,
        liveId: live.id,
        chatroomId: `chat-${live.id}`,
        rongcloudToken: token,
        hlsPlayUrl: `http://${request.get('host')}/files/live/${live.id}/index.m3u8`,
        uuid: live.id,
        whiteToken: token,
        userBanned: muted.has(guest.userId) ? 1 : 0,
        bannedTalk: isAllMuted ? 1 : 0,
        status: roomStatus(live),
        isOpenCamera,
      } satisfies LiveJoinAnswer)
    })

    api.get(`/${liveAPI.userList}`, (request, response) => {
      // Joining twice makes two guest objects for one user; the map by user id lists them once.
      const members = new Map(
        [...present]
          .filter(([guest, count]) => count && guest.liveId === String(request.query.liveId))
          .map(([{ userId, name }]) => [userId, name]),
      )
      response.json([...members].map(([userId, nickname]) => ({ userId, nickname })))
    })

    // What questions and chat lines have to pass before anything is stored or sent: a known token,
    // ids that belong to it, no mute, some text, no blocked word. The text is returned as written,
    // not trimmed.
    function written(request: Request) {
      const { liveId, userId, text, token } = request.body as Record<string, string>
      const guest = state.liveRooms.guests.get(token) ?? refuse(403, 40331, 'not in the room')
      // A valid token isn't enough: the live class and user named in the request have to be those
      // of its guest. `liveId` must be the own id here, as `webCastId` isn't resolved.
      if (guest.liveId !== liveId || guest.userId !== userId) refuse(403, 40331, 'somebody else')
      const room = roomOf(state, findLive(state, guest.liveId))
      if (room.isAllMuted || room.muted.has(guest.userId)) refuse(403, 40333, 'muted')
      if (!text?.trim()) refuse(400, 400, 'nothing to say')
      if (holdsBlockedWord(text)) refuse(422, 20302, 'blocked word')
      return { guest, room, text }
    }
    api.post(`/${liveAPI.sendQuestion}`, (request, response) => {
      const { guest, room, text } = written(request)
      const question: Question = {
        id: randomUUID(),
        askerId: guest.userId,
        asker: guest.name,
        text,
        time: Date.now(),
        answers: [],
      }
      // Stored before it is told, so whoever connects from now on gets it from the list.
      room.questions.push(question)
      tellQuestion(guest.liveId, question)
      response.json({ result: 1 })
    })
    api.post(`/${liveAPI.sendChat}`, (request, response) => {
      const { guest, text } = written(request)
      // Chat lines are sent but not stored; whoever connects later doesn't see them.
      say(guest.liveId, guest.userId, { contentText: text, name: guest.name })
      response.json({ result: 1 })
    })

    api.get(`/${liveAPI.liveStatus}`, (request, response) => {
      const live = byRoom(state, request.query.id)
      if (!live.isPublic && !request.memberId) refuse(403, 40331, 'not for visitors')
      const { subject, startTime: preStartTime } = live
      response.json({ subject, preStartTime, status: roomStatus(live) })
    })

    api.post(`/${liveAPI.banMember}`, (request, response) => {
      const live = byRoom(state, request.body.liveId)
      needHost(request, live)
      // The detour through Number matters for text: '0' has to lift the mute, but Boolean('0')
      // would be true.
      mute(state, live, Boolean(Number(request.body.status)), String(request.body.userId))
      response.json({ result: 1 })
    })
    api.post(`/${liveAPI.totalBan}`, (request, response) => {
      const live = byRoom(state, request.body.liveId)
      needHost(request, live)
      mute(state, live, Boolean(Number(request.body.status)))
      response.json({ result: 1 })
    })

    api.post(`/${liveAPI.attendeeCheck}`, (request, response) => {
      const { genseeId, name, attendeeToken } = request.body as Record<string, string>
      const live = byRoom(state, genseeId)
      const { wrongKeys, visitors } = state.liveRooms
      // Tries are counted by live class and address together, so wrong keys for one class don't
      // block another.
      const who = `${live.id}/${request.ip}`
      const wrong = (wrongKeys.get(who) ?? []).filter(time => time > Date.now() - patience)
      // Checked before the key, so even the right one is refused during the block. The fifth wrong
      // try still gets 403, the sixth 429.
      if (wrong.length >= tries) refuse(429, 40335, 'too many wrong keys')
      // A class that isn't public, a missing key and a wrong key all get the same answer and all
      // count as a try.
      if (!live.isPublic || !attendeeToken || attendeeToken !== live.visitorKey) {
        wrongKeys.set(who, [...wrong, Date.now()])
        refuse(403, 40334, 'wrong key')
      }
      // Comes after the key check, so a forgotten name doesn't count as a wrong key.
      if (!name?.trim()) refuse(400, 400, 'no name')
      const userId = randomUUID()
      // The key is stored with the visitor so that `enter` can tell later whether it still counts.
      visitors.set(userId, { liveId: live.id, name: name.trim().slice(0, 10), key: attendeeToken })
      response.json({ userId, nickeName: name.trim().slice(0, 10) })
    })

    for (const name of ['chat', 'whiteboard']) {
      api.get(`/files/vendor/${name}.js`, async (_request, response) => {
        const { shellScript } = await import('../../../shell/script')
        response.type('js').send(await shellScript(`../vendor/${name}`))
      })
    }
  },
  sockets,
  actions: {
    /** What happens in an own room. `member`: a live user's id; without one everybody. */
    inLiveRoom(
      { state },
      {
        live: id,
        does,
        member,
        isOpenCamera = 0,
        stroke = [],
        text = '',
      }: {
        live: string
        does: 'mute' | 'unmute' | 'end' | 'camera' | 'draw' | 'answer' | 'withdraw' | 'cutChat'
        /** The answer to the last question. */ text?: string
        member?: string
        isOpenCamera?: 0 | 1
        stroke?: number[]
      },
    ) {
      const live = findLive(state, id)
      const room = roomOf(state, live)
      if (does === 'mute' || does === 'unmute') mute(state, live, does === 'mute', member)
      if (does === 'end') end(state, live)
      // The assignment inside the payload stores the value and sends the same one.
      if (does === 'camera') tellRoom(id, 'camera', { isOpenCamera: (room.isOpenCamera = isOpenCamera) })
      // Answering and withdrawing concern the last question and need one to exist; without any
      // they fail with a TypeError.
      const question = room.questions.at(-1)
      if (does === 'answer') question!.answers.push({ by: '培训中心', text, time: Date.now() })
      if (does === 'withdraw') {
        question!.isCancelled = true
        // Element 0 is the question itself, now with `isCanceled` 1. `tellQuestion` would send the
        // last answer instead if there were one.
        tellRoom(id, 'question', toldQuestions(question!)[0])
      } else if (does === 'answer') tellQuestion(id, question!)
      // `terminate` drops the connection without a closing handshake. The close handler then takes
      // the socket out of `chats`.
      if (does === 'cutChat') for (const [socket, guest] of chats) if (guest.liveId === id) socket.terminate()
      if (does === 'draw') {
        room.strokes.push(stroke)
        tellRoom(id, 'whiteRoom', { uuid: id })
        // Boards get the whole drawing again, not just the new stroke, so one that missed a line
        // catches up.
        for (const [socket, uuid] of boards) if (uuid === id) socket.send(JSON.stringify(room.strokes))
      }
    },
  },
}

function sockets(server: HttpServer, { state, requests }: Platform) {
  // Shares the HTTP server with the vendor sockets below. Without `destroyUpgrade: false`
  // Engine.IO would cut upgraded connections on paths other than its own after a short time.
  // `allowEIO3` also admits clients that speak version 3 of its protocol.
  const channel = new Server(server, {
    path: liveAPI.socket,
    allowEIO3: true,
    destroyUpgrade: false,
    serveClient: false,
    pingInterval: 30_000,
    pingTimeout: 60_000,
  })
  tellRoom = (liveId, event, payload) => {
    channel.to(liveId).emit(event, payload)
  }
  channel.use((socket, next) => {
    const { userId, chatRoomId } = socket.handshake.query
    // `chatRoomId` has to be the id of the live class here, not the `chatroomId` with its `chat-`
    // prefix from the join answer.
    const guest = guestIn(state, chatRoomId, userId)
    if (!guest) return next(new Error('not let in'))
    socket.data = guest
    next()
  })
  channel.on('connection', socket => {
    const guest = socket.data as Guest
    void socket.join(guest.liveId)
    // Counted, not just marked: with two tabs open a guest is still present after one of them
    // closes.
    present.set(guest, (present.get(guest) ?? 0) + 1)
    channel.to(guest.liveId).emit('join')
    // Who comes later reads what was asked before.
    for (const told of roomOf(state, findLive(state, guest.liveId)).questions.flatMap(toldQuestions))
      socket.emit('question', told)
    socket.on('heartbeat', (payload: object) => {
      // Heartbeats are logged among the requests of the platform, with `WS` as their method.
      requests.push({ method: 'WS', path: `${liveAPI.socket}/heartbeat`, query: {}, body: payload, headers: {} })
    })
    socket.on('disconnect', () => {
      present.set(guest, (present.get(guest) ?? 1) - 1)
      // Guests at zero are removed, so the map doesn't keep those who have left.
      if (!present.get(guest)) present.delete(guest)
      channel.to(guest.liveId).emit('leave')
    })
  })

  const services = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://here')
    const isBoard = pathname === '/vendor/whiteboard'
    // Other paths are left untouched, because the channel listens for upgrades on the same server
    // and handles its own.
    if (pathname !== '/vendor/chat' && !isBoard) return
    services.handleUpgrade(request, socket, head, client => {
      const guest = state.liveRooms.guests.get(searchParams.get('token') ?? '')
      // The handshake is completed first so that the refusal can reach the client as close code
      // 4001, from the range left to applications.
      if (!guest) return client.close(4001, 'unknown token')
      if (isBoard) {
        boards.set(client, guest.liveId)
        // A new board starts with everything drawn so far.
        client.send(JSON.stringify(roomOf(state, findLive(state, guest.liveId)).strokes))
      } else chats.set(client, guest)
      client.on('close', () => {
        // A socket is in just one of the two maps; deleting it from the other does nothing.
        chats.delete(client)
        boards.delete(client)
      })
    })
  })
  server.on('close', () => {
    services.close()
    // The channel's own end would close the server once more, for ever.
    channel.engine.close()
  })
}
