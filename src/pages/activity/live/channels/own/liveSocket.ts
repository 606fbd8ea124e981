import type { LiveJoinAnswer } from '@/apis/live/types'
import { liveAPI } from '@/api/live'
import { settings } from '@/commons/settings'

/** Events of the live server, by their names on the page. */
const relayed = {
  connect: 'socket-connect',
  join: 'socket-join',
  leave: 'socket-leave',
  statusChange: 'socket-status',
  globalChat: 'socket-global',
  singleChat: 'socket-single',
  camera: 'socket-camera',
  whiteRoom: 'socket-white',
  whiteControl: 'socket-white-control',
  event: 'socket-update',
  question: 'socket-question',
} as const
export type SocketEvent = (typeof relayed)[keyof typeof relayed]

export interface SocketReceiver {
  $emit: (event: SocketEvent, payload?: any) => void
}
interface LiveChatInfo {
  userId: LiveJoinAnswer['userId']
  chatRoomId: LiveJoinAnswer['liveId']
}
interface Connection {
  on: (event: string, listener: (payload?: any) => void) => void
  emit: (event: string, payload: object) => void
  close: () => void
}

let receiver: SocketReceiver | undefined
let chatInfo: LiveChatInfo | undefined
let connection: Connection | undefined
let openings = 0

/** Who hears what the live server says from now on. */
export function socketVmSet(page: SocketReceiver) {
  receiver = page
}

/** The own live rooms' channel to the live server: who comes and goes, whether the class runs, the presenter's camera. One at a time. */
export const socketIo = {
  async getChatInfo(info: LiveChatInfo) {
    chatInfo = info
    return info
  },

  connect() {
    socketIo.disconnect()
    const opening = openings
    if (chatInfo) open(chatInfo, opening).catch(failure => console.warn('live socket:', failure))
  },

  disconnect() {
    openings++
    connection?.close()
    connection = undefined
  },

  /** Sends a message; only while connected. */
  onMessage(message: object) {
    connection!.emit('message', message)
  },
}

async function open({ userId, chatRoomId }: LiveChatInfo, opening: number) {
  const { default: io } = await import('socket.io-client/dist/socket.io.slim.js')
  if (opening !== openings) return
  // The server's greeting says how often to ping. Without a connection of its own it would speak on the one of a course.
  const socket = io(
    `${settings().global.backendUrl}?userId=${encodeURIComponent(userId)}&chatRoomId=${encodeURIComponent(chatRoomId)}`,
    { path: liveAPI.socket, transports: ['websocket', 'polling'], forceNew: true },
  ) as unknown as Connection
  const own = receiver
  for (const [event, name] of Object.entries(relayed))
    socket.on(event, payload => {
      if (opening === openings) own?.$emit(name, payload)
    })
  socket.on('pong', () => socket.emit('heartbeat', { liveId: chatRoomId }))
  connection = socket
}
