/*
 * Plays the part of a vendor's live room plugin, on Android as `LivePlugin` and on iOS as
 * `Gensee`. `offerVendorLive` registers the actions; a start draws a view over the page, fetches
 * the class, joins the room and turns its events into numbered messages for the page. The one room
 * in `open` and the page's `callbacks` are shared between them. `leave` clears both, and a start
 * begins with it, so steps that wait must check afterwards that their room is still the open one.
 */
import type { RoomEvent, RoomQuestion } from '../platform/features/lives/vendorRooms'
import { enterRoom, play } from '../vendor/room'
import { shell } from './host'

declare module './host' {
  interface Shell {
    /** The vendor's live room tells the page something: {code, data}, as the real one does. */
    tellLive(code: number, data?: unknown): void
  }
}

let isIos = false
/**
 * Whole seconds as text: 1499 ms gives "1", 1500 gives "2".
 */
const seconds = (ms: number) => String(Math.round(ms / 1000))

interface Room {
  view: HTMLElement
  list: any[]
  origin: string
  stopPlaying(): void
  room?: ReturnType<typeof enterRoom>
  heart: HTMLElement
}
let open: Room | undefined
/** The page hears of each code through the callback that it gave for it, or else through that of the start. */
const callbacks = new Map<number, ShellAnswer>()
/**
 * A key apart from the event codes, which are 0 and up here, for the callback of the start.
 */
const started = -1
/**
 * The message is itself a string, and `text` goes in as ready JSON: code 1 with `{"status":2}`
 * becomes `{"code":1,"data":{"status":2}}`. With no callback for the code or the start it is
 * dropped.
 */
const sendText = (code: number, text: string) =>
  (callbacks.get(code) ?? callbacks.get(started))?.(`{"code":${code},"data":${text}}`)
const tell = (code: number, data: unknown = null) => sendText(code, JSON.stringify(data))
shell.tellLive = tell

function leave() {
  open?.stopPlaying()
  open?.room?.leave()
  open?.view.remove()
  open = undefined
  // A start comes through here too, so codes the page listened for before it go to the start's
  // callback until the page registers them again.
  callbacks.clear()
}

/** The picture lies over the page, where the page has left room for it. */
function place() {
  // Viewport coordinates fit the view's `position:fixed`. If the page has no `.native-live`, the
  // view keeps the place it had.
  const room = document.querySelector('.native-live')?.getBoundingClientRect()
  if (open && room)
    Object.assign(open.view.style, {
      top: `${room.top}px`,
      left: `${room.left}px`,
      width: `${room.width}px`,
      height: `${room.height}px`,
    })
}
addEventListener('resize', place)

function draw(title: string) {
  const view = document.createElement('div')
  view.className = 'native-live-view'
  view.style.cssText = 'position:fixed;z-index:90000;overflow:hidden;background:#000'
  const bar = document.createElement('div')
  bar.style.cssText =
    'position:absolute;z-index:1;top:0;left:0;right:0;display:flex;align-items:center;background:rgb(0 0 0/45%);color:#fff;font:13px sans-serif'
  const button = (name: string, text: string, code: number) => {
    const element = Object.assign(document.createElement('button'), {
      type: 'button',
      className: `native-live-${name}`,
      textContent: text,
      onclick: () => tell(code),
    })
    element.style.cssText = 'min-width:44px;height:44px;border:0;background:none;color:#fff;font-size:18px'
    return element
  }
  const heart = button('heart', '♡', 7)
  const name = Object.assign(document.createElement('span'), { textContent: title })
  name.style.cssText = 'flex:1;overflow:hidden;white-space:nowrap;text-overflow:ellipsis'
  bar.append(button('back', '‹', 5), name, heart, button('share', '⤴', 6))
  view.append(bar)
  document.body.append(view)
  return { view, heart }
}

/**
 * Sends the question by itself, then once more with each answer: two answers make three messages.
 * iOS marks a cancelled one with `isCanceled` 1 under code 4, Android gets code 8.
 */
function tellQuestion({ id, asker, content, time, isCancelled, answers }: RoomQuestion, own = false) {
  const rows = [undefined, ...answers]
  for (const answer of rows) {
    if (isIos) {
      tell(4, {
        question: {
          questionId: id,
          isCanceled: isCancelled ? 1 : 0,
          isQuestion: answer ? 0 : 1,
          time: seconds(answer?.time ?? time),
          ownerName: asker,
          resName: answer?.by ?? '',
          qContent: content,
          rContent: answer?.content ?? '',
          sendSuc: own ? '1' : '0',
        },
      })
    } else {
      tell(isCancelled ? 8 : 4, {
        strQuestionId: id,
        strQuestionOwnerName: asker,
        strQuestionContent: content,
        dwQuestionTime: seconds(time),
        isCanceled: Boolean(isCancelled),
        dwAnswerTime: answer ? seconds(answer.time) : '0',
        strAnswerOwnerName: answer?.by ?? '',
        strAnswerContent: answer?.content ?? '',
      })
    }
  }
}

/**
 * A line of the person's own carries the room's id for them, which is exchanged for the page's
 * `userId` so that the page can match it. On Android an id of up to 15 digits becomes a number, as
 * a double still holds it exactly; a longer one stays text.
 */
function hear(event: RoomEvent, ownId: string, userId: string) {
  if (event.type === 'line') {
    const { senderId, sender, content, time } = event.data
    const id = senderId === ownId ? userId : senderId
    tell(
      3,
      isIos
        ? {
            senderName: sender,
            content,
            senderUserID: id,
            sendTime: seconds(time),
            sendSuc: senderId === ownId ? '1' : '0',
          }
        : {
            userInfo: { id: /^\d{1,15}$/.test(id) ? Number(id) : id, name: sender },
            chatMsg: content,
            sendTime: seconds(time),
          },
    )
  } else if (event.type === 'question')
    tellQuestion(event.data, event.data.askerId === ownId && !event.data.answers.length)
  else if (event.type === 'mute') {
    const { own, all } = event.data
    for (const [code, flag] of [
      [12, own.chat],
      [13, own.qa],
      [14, all.chat],
      [15, all.qa],
    ] as const)
      tell(code, flag)
  } else if (event.type === 'over') tell(0, '直播已结束')
}

/** The shell does it all with what the page has put into its list: it asks for the class, joins and plays. */
async function start(list: any[], success: ShellAnswer) {
  leave()
  callbacks.set(started, success)
  // The list goes by position; the gaps are entries not read here.
  const [access, detailUrl, favouriteUrl, id, cookie, fullName, , , , , , , userId, , , enter] = list as string[]
  if (!URL.canParse(detailUrl)) return console.warn('The live room got no address:', detailUrl)
  const { origin } = new URL(detailUrl)
  const ask = async (url: string) => {
    // Drops the cookie's name: `authorization=abc` is sent as `abc`.
    const answer = await fetch(url, { headers: { Authorization: cookie.replace(/^[^=]*=/, '') } })
    if (!answer.ok) throw new Error(`${answer.status}`)
    return answer.text()
  }
  const drawn = draw('')
  // `leave` may come before anything plays, hence the empty `stopPlaying`. `own` is kept to
  // compare with `open` after waiting.
  const own = (open = { ...drawn, list, origin, stopPlaying() {} } as Room)
  place()
  try {
    await ask(`${access}?genseeId=${id}`)
    const detail = await ask(detailUrl)
    if (own !== open) return
    // Not awaited, so a slow or failed answer doesn't hold up the room; an empty body is read as
    // `null` and leaves the heart hollow.
    void ask(favouriteUrl + id).then(
      found => {
        if (own === open) showHeart((JSON.parse(found || 'null') as { id?: string } | null)?.id)
      },
      () => {},
    )
    // As it came: long ids don't survive in a script's numbers.
    sendText(1, detail)
    const { status, subject } = JSON.parse(detail) as { status: number; subject: string }
    own.view.querySelector('span')!.textContent = subject
    // Any status but 2 hides the view without joining. The room stays in `open`, so `replay` can
    // show it again.
    if (Number(status) !== 2) return void (own.view.style.display = 'none')
    const { pass } = JSON.parse(await ask(`${enter}/${id}`)) as { pass: string }
    if (own !== open) return
    let ownId = ''
    own.room = enterRoom(
      origin,
      { pass, name: fullName },
      {
        refused: () => tell(0, '无法进入直播间'),
        welcome(room) {
          ownId = room.ownId
          own.stopPlaying = play(own.view, origin + room.source, origin)
          for (const line of room.lines) hear({ type: 'line', data: line }, '', userId)
          for (const question of room.questions) tellQuestion(question)
          hear({ type: 'mute', data: room.mute }, ownId, userId)
        },
        event: event => hear(event, ownId, userId),
      },
    )
  } catch (error) {
    if (own === open) tell(0, `直播打开失败（${(error as Error).message}）`)
  }
}

function replay([url, subject]: string[]) {
  if (!open) return
  open.stopPlaying()
  open.view.style.display = ''
  open.view.querySelector('span')!.textContent = subject
  place()
  // A relative address is resolved against the room's origin, an absolute one is taken as it is.
  open.stopPlaying = play(open.view, new URL(url, open.origin).href, open.origin)
}

/**
 * `success` says that the action was taken, not that the room got the text: a failed send is told
 * separately as code 10.
 */
const say =
  (type: 'chat' | 'question') =>
  ([content]: string[], success: ShellAnswer) => {
    open?.room?.send(type, { content }, error => {
      if (error) tell(10, '发送失败')
    })
    success()
  }
const showHeart = (isFavourite: unknown) => {
  if (open) open.heart.textContent = isFavourite ? '♥' : '♡'
}

export function offerVendorLive(platform: 'android' | 'ios') {
  isIos = platform === 'ios'
  if (!isIos) {
    shell.onListen('LivePlugin', 'startLive', (list, success) => {
      void start(list, success)
    })
    shell.on('LivePlugin', 'leaveLive', (_list, success) => {
      leave()
      success()
    })
    shell.on('LivePlugin', 'chatLive', say('chat'))
    shell.on('LivePlugin', 'qaLive', say('question'))
    shell.on('LivePlugin', 'getCollect', ([isFavourite], success) => {
      showHeart(isFavourite)
      success()
    })
    shell.on('LivePlugin', 'vod', (list, success) => {
      replay(list)
      success()
    })
    return
  }
  shell.onListen('Gensee', 'openGensee', (list, success) => {
    // iOS has one action for both: a long list starts a live room, while two entries are the
    // address and title of a recording.
    if (list.length > 2) void start(list, success)
    else replay(list)
  })
  shell.on('Gensee', 'sendMessageForAll', say('chat'))
  shell.on('Gensee', 'sendQA', say('question'))
  // Without an argument the page wants to hear of it from now on.
  const listen = (action: string, code: number, run?: (argument: unknown) => void) =>
    shell.onListen('Gensee', action, (list, success) => {
      if (list.length) run?.(list[0])
      else callbacks.set(code, success)
    })
  listen('receivceMessage', 3)
  listen('receivceQA', 4)
  listen('backwardAction', 5, argument => {
    if (argument === 'leave') leave()
  })
  listen('shareAction', 6)
  listen('collectionAction', 7, showHeart)
  listen('listenHandup', 10)
}
