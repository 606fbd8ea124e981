/*
 * Holds what the two room scripts share: a video player for an element and a connection to the
 * room's socket. Playing and the connection know nothing of each other; the caller takes the
 * source from the welcome and hands it to the player. Each returns its own way to stop, and the
 * caller has to use both.
 */
import type { RoomEvent, RoomWelcome } from '../platform/features/lives/vendorRooms'

interface Playlist {
  loadSource(url: string): void
  attachMedia(element: HTMLVideoElement): void
  destroy(): void
}

/**
 * Adds the script on first need and resolves with its constructor; once window.Hls is there, later
 * calls skip the loading.
 */
async function loadPlaylists(origin: string) {
  const page = window as unknown as { Hls?: new (options?: object) => Playlist }
  if (!page.Hls)
    await new Promise((resolve, reject) => {
      document.head.append(
        Object.assign(document.createElement('script'), {
          src: `${origin}/files/vendor/hls.js`,
          onload: resolve,
          onerror: reject,
        }),
      )
    })
  return page.Hls!
}

/** Shows a live or a recording in an element, with nothing but a button to start it where the browser wants a tap first. */
export function play(parent: Element, source: string, origin: string) {
  const video = Object.assign(document.createElement('video'), {
    playsInline: true,
    controls: true,
    className: 'vendor-video',
  })
  video.style.cssText = 'display:block;width:100%;height:100%;background:#000'
  parent.append(video)
  let playlist: Playlist | undefined
  // The playlist script may arrive after the caller has stopped; this flag then keeps a player
  // from being made for a removed video.
  let isOpen = true
  const start = () => {
    // Browsers may refuse to start sound without a tap. The second try is muted, and if that is
    // refused too, the controls remain.
    video.play().catch(() => {
      video.muted = true
      video.play().catch(() => {})
    })
  }
  if (source.includes('.m3u8')) {
    void loadPlaylists(origin).then(Hls => {
      if (!isOpen) return
      playlist = new Hls({ enableWorker: false })
      playlist.loadSource(source)
      playlist.attachMedia(video)
      start()
    })
  } else {
    video.src = source
    start()
  }
  return () => {
    isOpen = false
    playlist?.destroy()
    video.pause()
    video.removeAttribute('src')
    video.remove()
  }
}

/** A guest's connection with a vendor's room. What was sent is answered with an error, or with nothing. */
export function enterRoom(
  origin: string,
  guest: object,
  on: { welcome(room: RoomWelcome): void; event(event: RoomEvent): void; refused(code: number): void },
) {
  const socket = new WebSocket(`${origin.replace(/^http/, 'ws')}/vendor/room`)
  // Callbacks by message id, each removed once its answer has come.
  const waiting = new Map<number, (error?: number) => void>()
  let sent = 0
  // Ids count up from 1 and pair each answer with its callback. A message goes out only while the
  // socket is open, so callers send after the welcome.
  const send = (type: string, data: object, answered: (error?: number) => void = () => {}) => {
    waiting.set(++sent, answered)
    if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify({ type, id: sent, data }))
  }
  socket.onopen = () => send('enter', guest)
  socket.onmessage = ({ data }: MessageEvent<string>) => {
    const message = JSON.parse(data) as { type: string; id: number; error?: number; data: never }
    if (message.type === 'answer') {
      waiting.get(message.id)?.(message.error)
      waiting.delete(message.id)
    } else if (message.type === 'welcome') on.welcome(message.data)
    else if (message.type === 'refused') on.refused(message.data)
    else on.event(message as unknown as RoomEvent)
  }
  return { send, leave: () => socket.close() }
}
