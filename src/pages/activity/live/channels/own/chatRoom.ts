/*
 * Wraps the script of the chat service and keeps a page in one chat room. `enterChat` loads the
 * script, sets the listeners, connects and joins; a failure on the way or a later break leads to
 * `again`, which schedules the next attempt. The flags `isOpen` and `isIn` decide whether late
 * callbacks still count. The caller must call the returned function to leave.
 */
import { config } from '@/commons/config'
import { loadScript } from '@/commons/network/loadScript'

/** A message of the chat service, as far as rooms read it. */
export interface RoomMessage {
  objectName: string
  senderUserId: string
  sentTime: number
  /** Services differ in how deep they put the text. */
  content: {
    extra?: string
    message?: string | { content?: { contentText?: string; name?: string } }
    contentText?: string
    name?: string
  }
}

interface Callbacks<T = unknown> {
  onSuccess: (value: T) => void
  onError: (code?: number) => void
  onTokenIncorrect?: () => void
}
interface Service {
  init: (key: string) => void
  setConnectionStatusListener: (listener: { onChanged: (status: number) => void }) => void
  setOnReceiveMessageListener: (listener: { onReceived: (message: RoomMessage) => void }) => void
  connect: (token: string, callbacks: Callbacks<string>) => void
  getInstance: () => {
    joinChatRoom: (id: string, lastMessages: number, callbacks: Callbacks) => void
    quitChatRoom: (id: string, callbacks: Callbacks) => void
    disconnect: () => void
  }
}
declare global {
  interface Window {
    RongIMLib?: { RongIMClient: Service }
  }
}

const service = () => window.RongIMLib?.RongIMClient
const connected = 0
const connecting = 1
const nothing: Callbacks = { onSuccess() {}, onError() {} }

/** The chat service behind three calls: nobody else knows its script. */
export const chatService = {
  // Needs the script to be loaded, and comes before `connect`, so that no status or message is
  // missed.
  init(onMessage: (message: RoomMessage) => void, onCut: () => void) {
    service()!.init(config.liveChatKey)
    service()!.setConnectionStatusListener({
      onChanged(status) {
        if (status !== connected && status !== connecting) onCut()
      },
    })
    service()!.setOnReceiveMessageListener({ onReceived: onMessage })
  },
  connect: (token: string, chatRoomId: string) =>
    new Promise<void>((resolve, reject) => {
      // Settles the promise for a refused token, connection or room alike, so `join` has a single
      // way to fail.
      const failed = (code?: number) => reject(new Error(`The chat service refuses with ${code}.`))
      service()!.connect(token, {
        onSuccess: () =>
          service()!
            .getInstance()
            .joinChatRoom(chatRoomId, 50, { onSuccess: () => resolve(), onError: failed }),
        onError: failed,
        onTokenIncorrect: failed,
      })
    }),
  exitRoom(chatRoomId: string) {
    // The script may not have loaded yet, or may have failed to; then there is nothing to leave.
    const client = service()?.getInstance()
    client?.quitChatRoom(chatRoomId, nothing)
    client?.disconnect()
  },
}

const longestPause = 30_000

interface Listener {
  onMessage: (message: RoomMessage) => void
  onReady: () => void
  /** The room is away, and is being tried again. */ onTrouble: () => void
}

/** Joins the chat of a room and tries again, in growing steps, until it is there or the returned function ends it. */
export function enterChat(
  { token, chatRoomId }: { token: string; chatRoomId: string },
  { onMessage, onReady, onTrouble }: Listener,
) {
  let isOpen = true
  let timer: ReturnType<typeof setTimeout> | undefined
  let pause = 1000
  let isIn = false

  const load = () =>
    new Promise<void>((resolve, reject) => {
      // Later attempts find the service on the window and don't load the script again.
      if (service()) return resolve()
      loadScript({
        id: 'rongyu',
        src: config.liveChatScript,
        onload: loaded =>
          loaded && service() ? resolve() : reject(new Error('The script of the chat service can’t be loaded.')),
      })
    })
  async function join() {
    try {
      await load()
      if (!isOpen) return
      chatService.init(
        message => {
          if (isOpen) onMessage(message)
        },
        () => {
          // A break while joining is left to the failing promise. As `again` clears `isIn`,
          // several statuses for one break schedule only one attempt.
          if (isOpen && isIn) again(new Error('The connection broke.'))
        },
      )
      await chatService.connect(token, chatRoomId)
      // The room was left while the connection was being made, so the leaving function ran too
      // early to end it.
      if (!isOpen) return chatService.exitRoom(chatRoomId)
      isIn = true
      // A success starts the steps afresh: the next break is retried after one second.
      pause = 1000
      onReady()
    } catch (failure) {
      if (isOpen) again(failure)
    }
  }
  function again(failure: unknown) {
    isIn = false
    console.warn('live chat:', failure)
    onTrouble()
    clearTimeout(timer)
    timer = setTimeout(() => {
      // Gives up the former connection before a new one is made.
      chatService.exitRoom(chatRoomId)
      void join()
    }, pause)
    // The waits are 1, 2, 4, 8 and 16 seconds, then 30 each time, since 32 is over the limit.
    pause = Math.min(2 * pause, longestPause)
  }
  void join()

  return () => {
    isOpen = false
    clearTimeout(timer)
    chatService.exitRoom(chatRoomId)
  }
}
