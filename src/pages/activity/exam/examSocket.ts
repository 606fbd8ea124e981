import { joinUrl } from '@/commons/network/url'
import { getLocalBackendUrl, settings } from '@/commons/settings'
import { runningTime } from '@/commons/utils/runningTime'

interface Examinee {
  id: string
  auth?: string
}

/** What an invigilator may do to a running exam. The texts carry numbers and the server's time. */
export interface ExamOrders {
  submitPaper: () => void
  resume: (text: string) => void
  timeExpand: (text: string) => void
  mutipleClientLogin: () => void
}

const heartbeatMs = 10_000
const quietMs = 5000
const restart = 1013

let examinee: Examinee = { id: '' }
let orders: ExamOrders | undefined
let socket: WebSocket | undefined
let lastSent = 0
let heartbeat: ReturnType<typeof setInterval> | undefined
let retry: ReturnType<typeof setTimeout> | undefined
let pause = 1000

/** Secure, unless the backend itself is plain http, as on a developer's machine. */
function address() {
  const backend = getLocalBackendUrl()
  const host = backend.split('://')[1] || window._domain_.split('/')[2]
  return joinUrl(
    `${/^http:\/\//i.test(backend) ? 'ws' : 'wss'}://${host}`,
    joinUrl(settings().global.urlRoot, 'exam/ws/exam'),
  )
}

function send(more: { PING?: 'PING' } = {}) {
  const { id, auth } = examinee
  lastSent = runningTime()
  socket?.send(
    JSON.stringify({
      headers: auth ? { Authorization: auth } : {},
      url: '',
      id: String(Date.now()),
      data: { examId: id, ...more },
    }),
  )
}

function beat() {
  if (socket?.readyState !== WebSocket.OPEN) return clearInterval(heartbeat)
  if (runningTime() - lastSent > quietMs) send({ PING: 'PING' })
}

function receive(message: string) {
  if (message === 'PANG') return
  if (message.includes('timeExpand_')) orders?.timeExpand(message)
  if (message === 'submitPaper') orders?.submitPaper()
  if (message === 'mutipleClientLogin') orders?.mutipleClientLogin()
  if (message.includes('resume_')) orders?.resume(message)
}

function open() {
  const own = new WebSocket(address())
  socket = own
  own.onopen = () => {
    send()
    clearInterval(heartbeat)
    heartbeat = setInterval(beat, heartbeatMs)
  }
  own.onmessage = ({ data }) => {
    if (own !== socket) return
    pause = 1000
    receive(String(data))
  }
  own.onclose = ({ code }) => {
    if (own !== socket) return
    clearInterval(heartbeat)
    socket = undefined
    if (code !== restart) return
    retry = setTimeout(open, pause)
    pause = Math.min(pause * 2, 30_000)
  }
}

/** Ends the channel for good. */
export function disconnect() {
  clearInterval(heartbeat)
  clearTimeout(retry)
  const former = socket
  socket = orders = undefined
  former?.close()
}

/** Joins a running exam. A channel that is there already stays, unless it belongs to another exam or login. */
export function connect(options: Examinee, callbacks: ExamOrders) {
  const isSame =
    options.id === examinee.id && options.auth === examinee.auth && socket && socket.readyState <= WebSocket.OPEN
  if (!isSame) disconnect()
  examinee = options
  orders = callbacks
  if (isSame) return
  pause = 1000
  open()
}

/** The number and the server's time in "timeExpand_10#1700000000000" or "resume_90#…"; no time when it is missing. */
export function readOrder(message: string): { amount: number; serverTime?: number } {
  const [order, time] = message.split('#')
  const serverTime = Number(time)
  return {
    amount: Number(order.slice(order.indexOf('_') + 1)) || 0,
    serverTime: serverTime > 0 ? serverTime : undefined,
  }
}
