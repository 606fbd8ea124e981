/*
 * Runs a live room on the shell's side: it fetches the class, joins it, draws the player over the
 * page and passes questions, chat and status on through the page's one listener. The room in
 * `open` is the state that all share: `start` replaces it and `leave` clears it. After each
 * request `start` compares its own room with `open`, so an overtaken attempt stops without
 * touching its successor. `offerOwnLive` binds all this to the service names of either platform.
 */
import io from 'socket.io-client/dist/socket.io.slim.js'
import { liveAPI } from '../../src/api/live'
import type { LiveJoinAnswer, LiveQuestion } from '../../src/apis/live/types'
import { play } from '../vendor/room'
import { shell } from './host'

/** What the page hands over, as far as this shell uses it. */
interface UrlSet {
  genseeId: string
  detailUrl: string
  joinUrl: string
  /**
   * Holds the marks `{1}` for the person's id and `{2}` for the id of the live room, which
   * `follow` fills in.
   */
  socketUrl: string
  uid: string
  nickName: string
}
interface Room {
  urls: UrlSet
  view?: HTMLElement
  /**
   * What must be closed on leaving; whoever opens a connection or a player adds its ending here.
   */
  endings: (() => void)[]
  joined?: LiveJoinAnswer
}

let open: Room | undefined
let answer: ShellAnswer = () => {}
let isIos = false
/**
 * `data` must be JSON already, as it is pasted in unchanged: a plain text needs its own quotation
 * marks, as in `"直播已结束"` below.
 */
const tell = (code: number, data: string) => answer(`{"code":${code},"data":${data}}`)

const login = () => localStorage.getItem('save_cookie')?.replace(/^[^=]*=/, '') ?? ''
/**
 * A body makes it a POST. The answer stays text, so that `start` can pass it on as it came.
 */
async function ask(url: string, body?: object) {
  const response = await fetch(url, {
    method: body ? 'POST' : 'GET',
    headers: { Authorization: login(), 'Content-Type': 'application/json' },
    body: body && JSON.stringify(body),
  })
  const text = await response.text()
  if (!response.ok)
    throw new Error(
      (JSON.parse(text) as { errorCode: number }).errorCode === 100019
        ? '您已在其他终端进入该直播'
        : `直播打开失败（${response.status}）`,
    )
  return text
}

/**
 * Clearing `open` makes a `start` that still waits for an answer give up at its next check.
 */
function leave() {
  const former = open
  open = undefined
  former?.endings.forEach(end => end())
  former?.view?.remove()
}

/** The picture lies over the page, where the page has left room for it. */
function draw() {
  // Measured once, on joining. Without room on the page, the picture lies 44 pixels from the top
  // and is 211 high.
  const room = document.querySelector('.native-live')?.getBoundingClientRect()
  const view = Object.assign(document.createElement('div'), { className: 'native-live-view' })
  view.style.cssText = `position:fixed;z-index:90000;background:#000;top:${room?.top ?? 44}px;left:0;width:100%;height:${room?.height ?? 211}px`
  document.body.append(view)
  return view
}

function follow(own: Room, { liveId, userId, uuid, whiteToken, rongcloudToken }: LiveJoinAnswer) {
  // A connection of its own for each room: the library would otherwise share one among rooms, and
  // closing could reach the wrong one.
  const socket = io(own.urls.socketUrl.replace('{1}', userId).replace('{2}', liveId), {
    path: liveAPI.socket,
    transports: ['websocket'],
    forceNew: true,
  })
  socket.on('statusChange', ({ status }: { status: number }) => {
    if (status === 5) tell(0, '"直播已结束"')
  })
  socket.on('question', (question: LiveQuestion) => {
    // iOS gets the question whole, Android a flat record of texts in which `isQuestion` sets the
    // answer time to `0`.
    const { questionId, isQuestion, isCanceled, time, ownerName, qContent, resName = '', rContent = '' } = question
    // Android knows no withdrawn questions.
    if (isIos) tell(7, JSON.stringify({ question }))
    else if (!isCanceled)
      tell(
        7,
        JSON.stringify({
          strQuestionId: questionId,
          strQuestionOwnerName: ownerName,
          strQuestionContent: qContent,
          dwQuestionTime: String(time),
          dwAnswerTime: isQuestion ? '0' : String(time),
          strAnswerOwnerName: resName,
          strAnswerContent: rContent,
        }),
      )
  })
  socket.on('whiteRoom', () => tell(6, JSON.stringify({ uuid, whiteToken })))
  // Only the leading `http` is replaced, so `https` turns into `wss` and stays encrypted.
  const chat = new WebSocket(
    `${new URL(own.urls.joinUrl).origin.replace(/^http/, 'ws')}/vendor/chat?token=${rongcloudToken}`,
  )
  // Begins with the state at joining, because the chat reports only changes.
  const mute = { isGlobal: Boolean(own.joined!.bannedTalk), isBanned: Boolean(own.joined!.userBanned) }
  chat.onmessage = ({ data }: MessageEvent<string>) => {
    tell(3, data)
    const {
      content: { extra, message },
    } = JSON.parse(data) as { content: { extra?: string; message?: string } }
    // Each message has gone to the page above; just these two kinds also change who may speak.
    if (extra !== 'ban' && extra !== 'remove') return
    const muted = JSON.parse(message!) as { userId?: string }
    // Without a `userId` it concerns the whole room. One about another person changes nothing
    // here, yet the unchanged state is still told.
    if (!muted.userId) mute.isGlobal = extra === 'ban'
    else if (muted.userId === userId) mute.isBanned = extra === 'ban'
    tell(5, JSON.stringify(mute))
  }
  own.endings.push(
    () => socket.close(),
    () => chat.close(),
  )
}

/** The shell does it all with the page's addresses: it asks for the class, joins, plays and listens. */
async function start([text]: string[], success: ShellAnswer) {
  leave()
  // Must follow `leave` and come before the first `tell`, which goes to whoever `answer` holds.
  answer = success
  let urls: UrlSet
  try {
    urls = JSON.parse(text) as UrlSet
  } catch {
    return console.warn('The live room got no addresses:', text)
  }
  // The same object stands in `own` and `open`, so a comparison by identity tells two attempts
  // apart, even at the same class.
  const own: Room = (open = { urls, endings: [] })
  try {
    // As it came: long ids don't survive in a script's numbers.
    const detail = await ask(`${urls.detailUrl}/${urls.genseeId}`)
    if (own !== open) return
    tell(1, detail)
    const { status, webCastId } = JSON.parse(detail) as { status: number; webCastId: string }
    // In any other state the page gets the details and nothing more; the room stays open but isn't
    // joined.
    if (Number(status) !== 2) return
    // Kept on the room too, since `follow` reads the mute state there and `say` the ids and the
    // token.
    const joined = (own.joined = JSON.parse(
      await ask(urls.joinUrl, { id: webCastId, userId: urls.uid, nickname: urls.nickName, joinType: 2 }),
    ) as LiveJoinAnswer)
    if (own !== open) return
    tell(4, JSON.stringify(joined))
    own.view = draw()
    own.endings.push(play(own.view, joined.hlsPlayUrl, new URL(joined.hlsPlayUrl).origin))
    follow(own, joined)
  } catch (error) {
    // A failure in a room that was left meanwhile stays silent.
    if (own === open) tell(0, JSON.stringify((error as Error).message))
  }
}

function say([text]: string[]) {
  const { urls, joined } = open ?? {}
  // Before joining, or after leaving, the text is dropped.
  if (urls && joined)
    void ask(`${new URL(urls.joinUrl).origin}/${liveAPI.sendChat}`, {
      liveId: joined.liveId,
      userId: joined.userId,
      text,
      token: joined.rongcloudToken,
    }).catch(() => {
      /* The page waits for its copy in vain. */
    })
}

/** The platform's own live rooms, as the shells play them. */
export function offerOwnLive(platform: 'android' | 'ios') {
  isIos = platform === 'ios'
  if (platform === 'android') {
    // `start` keeps this `success` for every later message, so it must be registered as a
    // listener; a plain action answers just once.
    shell.onListen('QNrtcPlugin', 'start', (list, success) => {
      void start(list, success)
    })
    shell.on('QNrtcPlugin', 'leave', (_list, success) => {
      leave()
      success()
    })
    shell.on('QNrtcPlugin', 'sendChatmsg', (list, success) => {
      say(list)
      success()
    })
    return
  }
  shell.onListen('Utils', 'openLive', (list, success) => {
    void start(list, success)
  })
  shell.on('Utils', 'closeLive', (_list, success) => {
    leave()
    success()
  })
  shell.on('Utils', 'execLiveFunctions', (list, success) => {
    // The name of the function comes last and the text first, as in `['hi', 'sendMessage:']`.
    // Other functions succeed without effect.
    if (list.at(-1) === 'sendMessage:') say(list)
    success()
  })
}
