/*
 * Adds a WebSocket endpoint to a running HTTP server. A client's frame names its session and exam;
 * once both are known the socket goes into `joined`, shared by the whole module. `tellExaminees`
 * reads that map to reach everyone in one exam.
 */
import type { Server } from 'node:http'
import { WebSocketServer, type WebSocket } from 'ws'
import { activityAPI } from '../../../../src/api/activity'
import type { Platform } from '../../platform'

interface Frame {
  headers?: { Authorization?: string }
  id?: string
  data?: { examId?: string; PING?: string }
}

const path = `/${activityAPI.examSocket}`

/** Examinees who joined, by their socket. */
const joined = new Map<WebSocket, { examId: string; memberId: string }>()

/**
 * Works on a copied list, so `run` may close sockets. Returns how many were reached, 0 if nobody
 * joined.
 */
export function tellExaminees(examId: string, run: (socket: WebSocket) => void) {
  const sockets = [...joined].filter(([, examinee]) => examinee.examId === examId)
  for (const [socket] of sockets) run(socket)
  return sockets.length
}

/** The channel through which an invigilator acts on running exams. */
export function examSockets(server: Server, { state, requests }: Platform) {
  const sockets = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.split('?')[0] !== path) return
    sockets.handleUpgrade(request, socket, head, client => {
      client.on('message', data => {
        const frame = JSON.parse(String(data)) as Frame
        // Logged before the checks, so refused frames are recorded too.
        requests.push({ method: 'WS', path, query: {}, body: frame, headers: {} })
        // The session key is the part after the first "__": "x__abc" gives "abc".
        const memberId = state.members.sessions.get(frame.headers?.Authorization?.split('__')[1] ?? '')
        const examId = frame.data?.examId
        if (!memberId || !state.exam.exams.some(({ id }) => id === examId))
          return client.close(1008, 'unknown examinee')
        // A ping is answered without joining, so it never pushes out another client.
        if (frame.data?.PING) return client.send('PANG')
        // The one who came last answers; the other client has to leave.
        for (const [other, examinee] of joined)
          if (other !== client && examinee.examId === examId && examinee.memberId === memberId)
            other.send('mutipleClientLogin')
        joined.set(client, { examId: examId!, memberId })
      })
      // Without this, `tellExaminees` would go on counting closed sockets.
      client.on('close', () => joined.delete(client))
    })
  })
  server.on('close', () => sockets.close())
}
