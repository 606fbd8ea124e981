/*
 * Opens the platform's own room and ties its parts to one reactive channel. `start` joins, then
 * brings up the player, the socket and the chat in that order; a recording needs the player alone.
 * Socket events go through `heard`, chat messages through `readMessage`, and both change the
 * visit's room. What has to be undone is collected in `endings`, which `stop` runs. Since the page
 * can be left during each wait, `isOpen` is asked again after it.
 */
import { runningTime } from '@/commons/utils/runningTime'
import { markRaw, reactive, type Reactive } from 'vue'
import {
  fetchRoomMembers,
  fetchRoomStatus,
  joinRoom,
  type JoinRequest,
  type LiveJoinAnswer,
  type LiveQuestion,
  type RoomMember,
} from '@/apis/live'
import { getLocalBackendUrl } from '@/commons/settings'
import { isHttpUrl } from '@/commons/network/url'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { loadVendorPlayer, type VendorPlayer } from '@/components/CAliVideo/vendorPlayer'
import { store } from '@/store'
import type { LiveChannel, LiveVisit } from '../../channel'
import { questionNews, readQuestion } from '../questions'
import { enterChat } from './chatRoom'
import { socketIo, socketVmSet, type SocketEvent } from './liveSocket'
import { readMessage } from './messages'
import { writer } from './writing'

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string
/** The live server's own word for a room that goes on whatever the player says. */
const steady = 4
/** A thousand viewers come within a minute: the list of members is asked for this often at most. */
const memberPause = 5000

export interface OwnRoom extends LiveChannel {
  roomParams?: LiveJoinAnswer
  /** The cover lies over the player. */
  image_bg_show: boolean
  /** The picture can't be loaded. */
  isBroken: boolean
  play: () => void
}

/** A stream comes over https, unless the backend itself does not. */
const secured = (url: string) =>
  isHttpUrl(url) && !isHttpUrl(getLocalBackendUrl()) ? url.replace(/^http:/i, 'https:') : url

/** The platform's own room in a web view: its stream in the web player, the chat service, and the live server's socket beside them. */
export function openOwnRoom(visit: LiveVisit): Reactive<OwnRoom> {
  const { live, room, person, isOpen } = visit
  // Filled as parts are started, and emptied by `stop`.
  const endings: (() => void)[] = []
  let userList: RoomMember[] = []
  let player: VendorPlayer | undefined
  let source = ''
  // Passed as a function because `channel` is created further down and its `roomParams` come only
  // with the answer to joining.
  const chat = writer(() => channel.roomParams, person)
  const questions = writer(() => channel.roomParams, person, true)

  let asked = -Infinity
  let waiting: ReturnType<typeof setTimeout> | undefined
  function loadMembers() {
    // A request already scheduled will also cover whoever comes or goes until it runs.
    if (waiting) return
    // With the last request at 10,000 and news at 12,000, this waits 3,000 milliseconds. The first
    // request has -Infinity behind it and waits for nothing.
    waiting = setTimeout(
      async () => {
        // Cleared before the request, so that someone who joins while it runs causes another one.
        waiting = undefined
        asked = runningTime()
        const members = await fetchRoomMembers(channel.roomParams!.liveId, person.isVisitor).catch(() => undefined)
        if (!members || !isOpen()) return
        userList = members
        room.online = members.length
      },
      Math.max(0, asked + memberPause - runningTime()),
    )
  }

  const heard: Partial<Record<SocketEvent, (payload: any) => void>> = {
    /** What happened before the channel stood, or while it was cut, was told to nobody here. */
    async 'socket-connect'() {
      const now = await fetchRoomStatus(live.id, person.isVisitor).catch(() => undefined)
      // The fetched status takes the same way as one that the server sends by itself.
      if (now && isOpen()) heard['socket-status']!(now)
    },
    'socket-join': loadMembers,
    'socket-leave': loadMembers,
    'socket-status'(state: { status: number }) {
      const status = Number(state.status)
      // Kept for the player's handlers: 4 stops them from moving the cover, and 3 lets them do so
      // again.
      if (status === 3 || status === steady) channel.roomParams!.status = status
      // The socket's 5 is the end of the class, which the visit knows as status 3.
      if (status === 5) {
        room.phase = 'ended'
        room.hasChat = false
        visit.update({ status: 3 })
      }
    },
    'socket-question'(question: LiveQuestion) {
      // These questions are read in the form that the iOS shell uses, hence `true`.
      const news = questionNews({ question }, true, person.name)
      if (news.isQuestion && news.line.isOwn) questions.shown(news.line.question)
      readQuestion(room.questions, news, visit.putQuestion)
    },
    'socket-camera'({ isOpenCamera }: { isOpenCamera: number }) {
      channel.roomParams!.isOpenCamera = isOpenCamera
      if (Number(isOpenCamera) === 0) player?.play()
    },
  }

  /** The picture comes first: on a slow phone the socket's script would hold it up. */
  async function sendChatInfo({ userId, liveId }: LiveJoinAnswer, showPicture: () => Promise<void>) {
    // The socket takes its receiver when it opens, so this has to be set before `connect`.
    socketVmSet({
      $emit: (event, payload) => {
        if (isOpen()) heard[event]?.(payload)
      },
    })
    await socketIo.getChatInfo({ userId, chatRoomId: liveId })
    await showPicture()
    // Connecting now would add endings after `stop` has run them, and the socket would stay open.
    if (!isOpen()) return
    socketIo.connect()
    endings.push(
      () => socketIo.disconnect(),
      () => clearTimeout(waiting),
    )
    loadMembers()
  }

  function dispose() {
    const former = player
    // Cleared first, so that whatever the old player still reports while it is taken down fails
    // the comparison with `player`.
    player = undefined
    former?.dispose()
  }
  async function initChannel(isLive: boolean, autoplay = false) {
    // Each new player adds this again; a repeated call finds no player and does nothing.
    endings.push(dispose)
    const cover = document.querySelector<HTMLElement>('.gensee-cover')
    try {
      await loadVendorPlayer()
      if (!isOpen() || !cover) return
      dispose()
      const { offsetWidth, offsetHeight } = cover
      const created = (player = markRaw(
        new window.Aliplayer!({
          id: 'demo-video',
          isLive,
          source,
          width: `${offsetWidth}px`,
          height: `${offsetHeight}px`,
          autoplay,
          playsinline: true,
          format: source.includes('.m3u8') ? 'm3u8' : undefined,
          // Else the player tells its maker what it plays.
          trackLog: false,
        }),
      ))
      // Makes a handler for one state of the cover. It ignores a replaced player, and in a steady
      // room a 'pause' leaves the cover where it is.
      const showCover = (shown: boolean) => () => {
        if (created === player && Number(channel.roomParams?.status) !== steady) channel.image_bg_show = shown
      }
      for (const event of ['pause', 'onM3u8Retry']) created.on(event, showCover(true))
      for (const event of ['play', 'playing']) created.on(event, showCover(false))
      created.on('error', () => {
        if (created !== player) return
        showCover(true)()
        // Makes the next `play` build a new player instead of resuming this one.
        channel.isBroken = true
      })
      created.on('ended', () => {
        if (created !== player) return
        channel.image_bg_show = true
        // Only a live stream ends the visit with a message; a finished recording just gets its
        // cover back.
        if (isLive) visit.endWith(text('genseeTips'), text('mbPoint'), text('mbConfirmCloseBtn'))
      })
      channel.isBroken = false
    } catch (failure) {
      console.warn('live player:', failure)
      if (isOpen()) channel.isBroken = true
    }
  }

  function startChat({ rongcloudToken: token, chatroomId: chatRoomId }: LiveJoinAnswer) {
    endings.push(
      enterChat(
        { token, chatRoomId },
        {
          onMessage(message) {
            readMessage(visit, () => userList, message)
            // `readMessage` returns nothing, so the line is looked up at the end of the chat. An
            // own one tells the writer that its text has arrived.
            const line = room.chats[room.chats.length - 1]
            if (line?.isOwn) chat.shown(line.text)
          },
          onReady() {
            // Runs after each successful return too, and so clears the notice that `onTrouble`
            // left.
            Object.assign(room, { hasChat: true, chatTrouble: '' })
          },
          onTrouble() {
            Object.assign(room, { hasChat: false, chatTrouble: text('chatAway') })
          },
        },
      ),
    )
  }

  const channel: Reactive<OwnRoom> = reactive({
    roomParams: undefined,
    image_bg_show: true,
    isBroken: false,

    async play() {
      // A steady room's player says nothing of the cover.
      channel.image_bg_show = false
      // Builds a player if there is none or the last one failed, with the `source` that `start`
      // has set.
      if (channel.isBroken || !player) await initChannel(!visit.replay, true)
      else player.play()
    },

    async start() {
      if (visit.replay) {
        // A full address stays as it is, while a path such as '/a/b.m3u8' is completed with the
        // backend's.
        source = new URL(visit.replay.url ?? '', getLocalBackendUrl()).href
        room.phase = 'playing'
        return initChannel(false, true)
      }
      room.phase = 'joining'
      const request: JoinRequest = {
        id: live.webCastId || live.id,
        userId: person.userId,
        nickname: person.name,
        joinType: 2,
        portraitUri: 'null',
      }
      const answer = await (person.isVisitor ? joinRoom(request, true) : store.dispatch('joinGensee', request))
      if (!isOpen()) return
      // The socket's handlers and the writers read this, so it is set before any of them can be
      // called.
      channel.roomParams = answer
      // Someone without an id takes the one from the answer; otherwise their own chat messages
      // wouldn't be recognised as own.
      person.userId ||= String(answer.userId)
      room.chatMute = { own: Number(answer.userBanned) === 1, all: Number(answer.bannedTalk) === 1 }
      room.phase = live.status === 3 ? 'ended' : 'idle'
      // A class that isn't running gets no player, socket or chat.
      if (live.status !== 2) return
      toast(text('loadingLive'), 'bottom', 1000)
      room.phase = 'playing'
      // `initChannel` reads `source` when it creates the player, so it must be set by then.
      source = secured(answer.hlsPlayUrl)
      await sendChatInfo(answer, () => initChannel(true))
      if (!isOpen()) return
      startChat(answer)
    },

    stop() {
      // Emptying the list makes a second `stop` harmless, and catching each failure by itself lets
      // the remaining endings run.
      for (const end of endings.splice(0)) {
        try {
          end()
        } catch (failure) {
          console.warn('live room:', failure)
        }
      }
    },

    sendChat: chat.send,
    sendQuestion: questions.send,
  })
  return channel
}
