/*
 * Plays video in elements laid over the page, steered by shell actions, and reports to the page
 * through numbered codes. `startup` drops the former player, draws a new one, places it and loads
 * its source; the other actions work on the one player held in the module's variables and do
 * nothing when there is none. The full-screen button and the turning of the phone both end in
 * `setFull`, which tells the page first and moves the picture afterwards.
 */
import { VIDEO_CONST as code } from '../../src/commons/device/videoConst'
import { shell } from './host'

declare module './host' {
  interface Shell {
    /** How the phone is held. 1: on its side, 2: the other way round, 3: upright. */
    turn(way: 1 | 2 | 3): void
    /** The screen stays upright, as with the phone's own lock. */
    lockUpright(on: boolean): void
  }
}

interface LoadRequest {
  options: {
    sources?: { src: string }[]
    attachmentId?: string
    start?: number | string
    autoplay?: boolean
    m3u8tokenUrl: string
    muCompanyNameHeader: string
    showSetBtn?: boolean
  }
  hostUrl: string
}

/** Name of the video service on Android and HarmonyOS, and on iOS. */
type Service = 'VideoPlugin' | 'Videoplugin'

let view: HTMLElement | undefined
/** Holds the picture: over the page, and behind it on the whole screen. */
let canvas: HTMLElement | undefined
let video: HTMLVideoElement | undefined
/**
 * Set only for `.m3u8` sources; `release` must destroy it along with the elements.
 */
let playlist: { destroy(): void } | undefined
let isFull = false

/** Tells the page what happened, as the real player does. */
const tell = (number: number, more: object = {}) => {
  // Without a dispatcher on the page the message is dropped.
  window.taskCallbackDispatcher?.(JSON.stringify({ code: number, ...more }))
}
const second = () => Math.floor(video?.currentTime ?? 0)

/** The picture lies over the page, where the page has left room for it; on the whole screen behind it. */
function place() {
  const room = document.querySelector('.native-video')?.getBoundingClientRect()
  // Nothing moves while the page has no `.native-video` element, not even on the whole screen.
  if (!view || !room) return
  const [top, left, width, height] = isFull
    ? [0, 0, innerWidth, innerHeight]
    : [room.top, room.left, room.width, room.height]
  for (const { style } of [view, canvas!])
    Object.assign(style, { top: `${top}px`, left: `${left}px`, width: `${width}px`, height: `${height}px` })
  // At -1 the page's own layers can show above the picture, while the controls in `view` stay on
  // top at 90000.
  canvas!.style.zIndex = isFull ? '-1' : '89999'
}

function setFull(on: boolean) {
  // Turning from one side to the other keeps the whole screen, so the page hears nothing of it.
  if (!view || on === isFull) return
  isFull = on
  // The same code goes out on entering and on leaving; the message doesn't say which.
  tell(code.FULL_SCREEN_CB_CODE, { isPortraitVideo: Boolean(video && video.videoHeight > video.videoWidth) })
  // The page gets a moment to lay itself out after the message, as `place` measures its room anew.
  setTimeout(place, 50)
}

/**
 * Also runs when nothing is open: `startup` calls it first, and again when loading fails. Clearing
 * `video` is what makes an `open` that still waits give up.
 */
function release() {
  playlist?.destroy()
  playlist = undefined
  video?.pause()
  view?.remove()
  canvas?.remove()
  view = canvas = video = undefined
  isFull = false
}

/** Playlists need a token, which the shell makes by itself, with the login that it keeps for the page. */
async function open(target: HTMLVideoElement, { options, hostUrl }: LoadRequest) {
  const source = options.sources?.[0]?.src ?? ''
  // Any other source goes straight to the element, and `startup` succeeds without waiting for it
  // to load.
  if (!source.includes('.m3u8')) return void (target.src = source)
  if (options.attachmentId) {
    // Cuts all up to the first equals sign: `name=abc=1` gives `abc=1`.
    const authorization = localStorage.getItem('save_cookie')?.replace(/^[^=]*=/, '') ?? ''
    const answer = await fetch(`${hostUrl}/${options.m3u8tokenUrl}?attachmentId=${options.attachmentId}`, {
      headers: { muCompanyNameHeader: options.muCompanyNameHeader, Authorization: authorization },
    })
    // Only the status counts; the body of the answer stays unread.
    if (!answer.ok) throw new Error('no playback token')
  }
  const page = window as unknown as {
    Hls?: new () => { loadSource(url: string): void; attachMedia(element: HTMLVideoElement): void; destroy(): void }
  }
  // The script is loaded on first need; later playlists find the class on the window.
  if (!page.Hls)
    await new Promise((resolve, reject) => {
      document.head.append(
        Object.assign(document.createElement('script'), {
          src: `${hostUrl}/files/vendor/hls.js`,
          onload: resolve,
          onerror: reject,
        }),
      )
    })
  // During the waits above, a release or another `startup` may have replaced the element; a player
  // attached now would belong to nobody.
  if (video !== target) return
  const player = new page.Hls!()
  playlist = player
  player.loadSource(source)
  player.attachMedia(target)
}

const buttonStyle = 'min-width:44px;height:44px;padding:0 6px;border:0;background:none;color:#fff;font:14px sans-serif'

/**
 * Builds the controls and the picture as two separate layers, so that the picture alone can go
 * behind the page. `canvas` is set here directly; the caller stores the two returned elements.
 */
function draw({ options }: LoadRequest, service: Service) {
  const box = document.createElement('div')
  box.className = 'native-player'
  box.style.cssText = 'position:fixed;z-index:90000;overflow:hidden'
  canvas = Object.assign(document.createElement('div'), { className: 'native-picture' })
  canvas.style.cssText = 'position:fixed;z-index:89999;background:#000;overflow:hidden'
  const picture = document.createElement('video')
  picture.playsInline = true
  picture.style.cssText = 'width:100%;height:100%'
  const row = (edge: string) => {
    const element = document.createElement('div')
    element.style.cssText = `position:absolute;${edge}:0;left:0;right:0;display:flex;align-items:center;background:rgb(0 0 0/45%);color:#fff;font:12px sans-serif`
    return element
  }
  const [top, bottom] = [row('top'), row('bottom')]
  const button = (parent: HTMLElement, name: string, text: string, act: () => void) => {
    const element = Object.assign(document.createElement('button'), {
      type: 'button',
      className: `native-${name}`,
      textContent: text,
      onclick: act,
    })
    element.style.cssText = buttonStyle
    parent.append(element)
    return element
  }
  button(top, 'back', '‹', () => {
    // On the whole screen the first press only leaves it; the next one reaches the page.
    if (isFull) setFull(false)
    else tell(code.VIDEO_BACK)
  })
  top.append(Object.assign(document.createElement('span'), { style: 'flex:1' }))
  if (options.showSetBtn) {
    button(top, 'note', '笔记', () => tell(code.QUICK_NOTE, { data: String(second()), currentTime: second() }))
    button(top, 'catalog', '目录', () => tell(code.CLICK_COUESE_CATALOG))
    button(top, 'settings', '设置', () => tell(code.PLAYER_SETTING))
  }
  button(top, 'share', '分享', () => tell(code.SHOW_SHARE_MODAL))

  const toggle = button(bottom, 'toggle', '▶', () => {
    if (picture.paused) void picture.play()
    else picture.pause()
  })
  const time = Object.assign(document.createElement('span'), { className: 'native-time' })
  const range = Object.assign(document.createElement('input'), {
    type: 'range',
    min: '0',
    value: '0',
    className: 'native-range',
  })
  range.style.cssText = 'flex:1;min-width:0'
  // Seeks once the slider is let go, not at each step of the drag.
  range.onchange = () => {
    picture.currentTime = Number(range.value)
  }
  bottom.append(range, time)
  button(bottom, 'next', '下一节', () => tell(code.PLAYER_NEXT_SECTION))
  button(bottom, 'full', '⛶', () => setFull(!isFull))

  picture.onloadedmetadata = () => {
    // The limit must come before any time is shown: a range input ends at 100 by default and would
    // hold longer videos there.
    range.max = String(picture.duration)
    // A start that is missing or no number becomes 0; the text `12` becomes 12.
    picture.currentTime = Number(options.start) || 0
    tell(code.PREPARE_CB_CODE)
  }
  picture.onloadeddata = () => {
    // Duration and position travel in one text, as in `600&12`. This comes after the metadata
    // handler has set the start position.
    tell(code.PROGRESS_CB_CODE, { data: `${picture.duration}&${picture.currentTime}` })
    tell(code.START_CB_CODE)
    if (options.autoplay) void picture.play()
  }
  // Of a video that starts by itself only iOS tells so.
  let startsItself = Boolean(options.autoplay) && service === 'VideoPlugin'
  picture.onplay = () => {
    toggle.textContent = '❚❚'
    // On `VideoPlugin` an automatic start swallows one message, the first; each later play is
    // told.
    if (!startsItself) tell(code.PLAY_CB_CODE)
    startsItself = false
  }
  picture.onpause = () => {
    toggle.textContent = '▶'
    tell(code.PAUSE_CB_CODE)
  }
  picture.onended = () => tell(code.COMPLETE_CB_CODE)
  // One shell tells the time four times a second, the other once.
  let told = -1
  picture.ontimeupdate = () => {
    range.value = String(picture.currentTime)
    time.textContent = `${second()} s`
    // At 3.0, 3.25, 3.5 and 3.75 the whole second is 3, so only the first is told. The -1 at the
    // start lets second 0 through, and the controls above are refreshed in any case.
    if (service === 'VideoPlugin' && second() === told) return
    told = second()
    tell(code.PROGRESS_CB_CODE, { data: `${picture.duration}&${picture.currentTime}` })
    tell(code.PLAYING_CB_CODE)
  }
  canvas.append(picture)
  box.append(top, bottom)
  document.body.append(canvas, box)
  return [box, picture] as const
}

/** What hides behind switches and lists that iOS hands over one level deeper. */
const first = (args: any[]) => (Array.isArray(args[0]) ? args[0][0] : args[0])

/** What the page offers after the end, on the picture itself. The countdown is the page's. */
function showPrompt(texts: string) {
  // The page sends its three texts as one JSON string.
  const { playerEndText, playAgainText, playNextOrCloseText } = JSON.parse(texts)
  const prompt = Object.assign(document.createElement('div'), {
    className: 'native-prompt',
    textContent: playerEndText,
  })
  prompt.style.cssText =
    'position:absolute;inset:0;display:flex;flex-direction:column;align-items:center;justify-content:center;background:rgb(0 0 0/80%);color:#fff;font:15px sans-serif'
  for (const [text, number] of [
    [playAgainText, code.PLAYER_AGAIN],
    [playNextOrCloseText, code.PLAYER_NEXT_SECTION],
  ] as const) {
    const choice = Object.assign(document.createElement('button'), {
      type: 'button',
      textContent: text,
      // A choice only closes the prompt and tells the page; playing again takes a new action from
      // there.
      onclick: () => {
        prompt.remove()
        tell(number)
      },
    })
    choice.style.cssText = buttonStyle
    prompt.append(choice)
  }
  view?.append(prompt)
}

/** The shell's own video player: it plays what it is told to, and tells the page. */
export function offerNativePlayer(service: Service) {
  // Registers an action that answers success as soon as it has run, even when no player is open.
  const on = (action: string, run: (args: any[]) => void) =>
    shell.on(service, action, (args, success) => {
      run(args)
      success()
    })
  shell.on(service, 'startup', ([request], success, failure) => {
    // Comes before the check, so a request without options also closes the former player.
    release()
    if (!request?.options) return failure('nothing to play')
    ;[view, video] = draw(request, service)
    place()
    // Success waits for `open`, token and script included; a failure there takes the drawn player
    // away again.
    open(video, request).then(success, error => {
      release()
      failure(String(error))
    })
  })
  on('play', () => {
    void video?.play()
  })
  on('pause', () => video?.pause())
  on('seekTo', args => {
    // The position may come bare or one level deeper: `[30]` and `[[30]]` both seek to 30.
    if (video) video.currentTime = Number(first(args))
  })
  on('display', args => {
    // Zero hides both layers, as number or text; playback itself goes on.
    for (const element of [view, canvas]) if (element) element.style.display = Number(first(args)) ? '' : 'none'
  })
  on('release', release)
  on('setVideoRate', args => {
    // Reads the leading number, so a text such as `1.5X` gives 1.5.
    if (video) video.playbackRate = parseFloat(first(args))
  })
  // Accepted without effect, because an unregistered action would answer with a failure.
  for (const action of [
    'wifiTip',
    'courseTimeTip',
    'updateCompletedProgress',
    'bringVideoToFront',
    'allButtonClickStatus',
    'updateQuestionBarrageInfo',
    'showOrHideQuestionBarrage',
  ])
    on(action, () => {})
  on('showContinuePlayPrompt', args => showPrompt(String(first(args))))
  // One listener serves all players to come, as `place` does nothing while none is open.
  addEventListener('resize', place)
}

let upright = false
shell.lockUpright = on => {
  upright = on
}
// The lock shows only in this answer; `turn` moves the player regardless of it.
shell.on('AppPlugin', 'rotateView', (_args, success) => success(upright ? 'por' : 'land'))

const gravity = 9.8
/** Gravity points the other way on iOS. */
const sign = () => (/iphone/i.test(navigator.userAgent) ? -1 : 1)
shell.turn = way => {
  // Ways count from 1: way 1 picks `[9.8, 0]`, which goes out on iOS with x at -9.8.
  const [x, y] = [
    [gravity, 0],
    [-gravity, 0],
    [0, gravity],
  ][way - 1]
  dispatchEvent(
    Object.assign(new Event('devicemotion'), { accelerationIncludingGravity: { x: sign() * x, y: sign() * y } }),
  )
  // The shell's player turns by itself.
  if (view) setFull(way !== 3)
}
