import { rootVm } from '../root'
import { getToken } from '../session/token'
import { getLocalBackendUrl } from '../settings'

export interface StudyMessages {
  /** 1002: study of this course runs on several clients; this one must stop. */
  multipleClientStudy: () => void
  /** 1003: the learner studies on another client. */
  otherClientStudy: () => void
  /** 1004: as many learners as may study the course at once do so already. */
  studyCountOver: () => void
}

const callbacks: Record<number, keyof StudyMessages | undefined> = {
  1002: 'multipleClientStudy',
  1003: 'otherClientStudy',
  1004: 'studyCountOver',
}

let connection: { close: () => void } | undefined
let visits = 0

/** Ends the connection, if there is one. */
export function disconnect() {
  visits++
  try {
    connection?.close()
  } catch {
    /* Nothing to end. */
  }
  connection = undefined
}

/** One connection for the whole client: the former one ends. Gives back what ends this one, and only this one. */
export function connect(messages: StudyMessages): () => void {
  disconnect()
  const visit = visits
  open(messages, visit).catch(failure => console.warn('study socket:', failure))
  return () => {
    if (visit === visits) disconnect()
  }
}

async function open(messages: StudyMessages, visit: number) {
  const { default: io } = await import('socket.io-client/dist/socket.io.slim.js')
  const token = getToken(rootVm)
  if (visit !== visits || !token) return
  const socket = io(
    `${new URL(getLocalBackendUrl(), location.href).origin}/course-study?token=${encodeURIComponent(token)}`,
    { path: '/api/v1/ws', transports: ['websocket'], forceNew: true },
  )
  socket.on('message', ({ type }: { type: number }) => {
    const callback = callbacks[type]
    if (callback && visit === visits) messages[callback]()
  })
  connection = socket
}
