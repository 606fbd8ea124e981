/*
 * Tells course pages over Socket.IO when a course is full or the same member is learning
 * elsewhere. The handshake ties a connection to its member and course; on connecting, the limit is
 * tested first, and only a client that gets past it can overtake the member's other pages. Rules
 * are read anew for each connection.
 */
import type { Server as HttpServer } from 'node:http'
import { Server } from 'socket.io'
import type { Platform, PlatformState } from '../../platform'

interface Client {
  token: string
  memberId: string
  courseId: string
  /**
   * A refused client may stay connected, but no longer counts as a learner or as another page.
   */
  isRefused?: boolean
}

const say = { takenOver: 1002, elsewhere: 1003, full: 1004 }

function ruleOf({ rules }: PlatformState, key: string): Record<string, unknown> {
  try {
    // A missing rule, the text 'null' and broken JSON all give an empty object. Its fields then
    // turn into NaN, which fails both tests below, so the rule is off.
    return JSON.parse(rules[key]?.value || '{}') ?? {}
  } catch {
    return {}
  }
}

/** Logs of a client that was overtaken take nothing more. */
function overtake({ courseStudy: { logs } }: PlatformState, { memberId, token }: Client) {
  const justNow = Date.now() - 3000
  for (const log of logs.values()) {
    // A log under the same token is spared if opened within the last 3 seconds, as it belongs to
    // the page now connecting; one opened 10 seconds ago is overtaken.
    const isOther = log.token !== token || log.openedAt < justNow
    if (log.memberId === memberId && log.state === 'open' && isOther) log.state = 'overtaken'
  }
}

/** Each course page that must know of other clients holds one connection. */
export function studySockets(server: HttpServer, { state }: Platform) {
  const channel = new Server(server, {
    path: '/api/v1/ws',
    allowEIO3: true,
    destroyUpgrade: false,
    serveClient: false,
  }).of('/course-study')

  channel.use((socket, next) => {
    const token = String(socket.handshake.auth.token ?? '')
    const memberId = state.members.sessions.get(token)
    if (!memberId) return next(new Error('not signed in'))
    // The course is read once, here, so it must have been opened under this token before the page
    // connects.
    socket.data = { token, memberId, courseId: state.courseStudy.opened.get(token) ?? '' } satisfies Client
    next()
  })

  channel.on('connection', socket => {
    const own = socket.data as Client
    const others = [...channel.sockets.values()].filter(other => other !== socket && !(other.data as Client).isRefused)
    const isElsewhere = others.filter(other => (other.data as Client).memberId === own.memberId)

    const limit = Number(ruleOf(state, 'ONLINE_USER_NUMBER_CONTROL').courseDetailMaxNumber)
    // Counts members, not pages, and leaves out the member's own. With a limit of 2, two other
    // learners are enough to refuse this one.
    const learners = new Set(
      others
        .map(other => other.data as Client)
        .filter(({ courseId, memberId }) => courseId === own.courseId && memberId !== own.memberId)
        .map(({ memberId }) => memberId),
    )
    if (limit > 0 && learners.size >= limit) {
      own.isRefused = true
      return void socket.emit('message', { type: say.full })
    }
    if (!isElsewhere.length || Number(ruleOf(state, 'ANTI_BRUSH_COURSE_MECHANISM').enableUnique) !== 1) return
    overtake(state, own)
    for (const other of isElsewhere) {
      ;(other.data as Client).isRefused = true
      other.emit('message', { type: say.takenOver })
    }
    socket.emit('message', { type: say.elsewhere })
  })
}
