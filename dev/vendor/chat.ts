/**
 * Stands in for the script of the chat service: a thin skin over one WebSocket, with the calls and fields that the client uses.
 * A message reaches everybody in the room, the sender too.
 */
interface Callbacks<T = void> {
  onSuccess(value: T): void
  onError(code: number): void
}

const { origin } = new URL((document.currentScript as HTMLScriptElement).src)
let heard: (message: object) => void = () => {}
let socket: WebSocket | undefined
let tellStatus: (status: number) => void = () => {}

const client = {
  joinChatRoom: (_id: string, _count: number, { onSuccess }: Callbacks) => {
    setTimeout(onSuccess)
  },
  quitChatRoom(_id: string, { onSuccess }: Callbacks) {
    client.disconnect()
    onSuccess()
  },
  disconnect() {
    socket?.close()
    socket = undefined
  },
}

Object.assign(window, {
  RongIMLib: {
    RongIMClient: {
      init(appKey: string) {
        if (!appKey) throw new Error('no app key')
      },
      setConnectionStatusListener({ onChanged }: { onChanged: typeof tellStatus }) {
        tellStatus = onChanged
      },
      setOnReceiveMessageListener({ onReceived }: { onReceived: typeof heard }) {
        heard = onReceived
      },
      connect(token: string, { onSuccess, onError }: Callbacks<string>) {
        const own = (socket = new WebSocket(
          `${origin.replace(/^http/, 'ws')}/vendor/chat?token=${encodeURIComponent(token)}`,
        ))
        own.onopen = () => onSuccess('')
        own.onclose = ({ code }) => {
          if (code === 4001) onError(31004)
          else if (own === socket) tellStatus(2)
        }
        own.onmessage = ({ data }: MessageEvent<string>) => {
          if (own === socket) heard(JSON.parse(data))
        }
      },
      getInstance: () => client,
    },
  },
})

export {}
