/** Plays in the place of the newer vendor's web script: video, document, chat, questions and sign-in of one signed guest. */
import type { MuteState, Role, RoomLine, RoomQuestion } from '../platform/features/lives/vendorRooms'
import { enterRoom, play } from './room'

interface Entry {
  docContent: string
  videoContent: string
  plugins: string[]
  account: string
}
type Listener = (data?: any) => void

const { origin } = new URL((document.currentScript as HTMLScriptElement).src)

/**
 * Wall time in Shanghai whatever the zone of the computer: 0 gives 08:00:00.
 */
const clock = (ms: number) => new Date(ms).toLocaleTimeString('en-GB', { timeZone: 'Asia/Shanghai' })
/**
 * Escaping has to come first; the other way round, the inserted line breaks would be escaped and
 * show as text.
 */
const rich = (text: string) => text.replace(/[&<>]/g, letter => `&#${letter.charCodeAt(0)};`).replace(/\n/g, '<br>')
const messageOf = ({ sender, role, content, time, images, isNotice }: RoomLine) => ({
  msgType: isNotice ? 1 : 2,
  nick_name: sender,
  user_role: role,
  content: rich(content),
  date_time: clock(time),
  avatar: '/static/images/head.png',
  img_urls: images,
})
const questionOf = ({ asker, content, time, isCancelled, answers }: RoomQuestion) => ({
  nick_name: asker,
  user_role: '' as Role,
  content: rich(content),
  created_at: clock(time),
  is_cancelled: isCancelled ? 1 : 0,
  answer: answers.length ? answers : undefined,
  subs: answers.map(answer => ({
    nick_name: answer.by,
    role_name: answer.role,
    created_at: clock(answer.time),
    is_open: answer.isOpen ? 1 : 0,
    content: rich(answer.content),
  })),
})

/** The lecturer's slides. */
function drawDocument(parent: Element) {
  const box = document.createElement('div')
  box.className = 'vhall-doc'
  box.style.cssText = 'position:relative;height:100%;overflow:hidden;background:#fff'
  box.innerHTML =
    '<div style="display:grid;place-content:center;height:100%;text-align:center;font:600 20px sans-serif;color:#274060;transition:transform .2s"></div><button type="button" aria-label="全屏" class="vhall-doc-full" style="position:absolute;top:8px;right:8px;min-width:44px;height:44px;border:0;border-radius:6px;background:#0006;color:#fff">全屏</button>'
  parent.append(box)
  // Follows the order of the markup above: the slide first, then the button.
  const [slide, full] = [...box.children] as HTMLElement[]
  // Replaces the whole inline style, so nothing of the other layout stays behind. The button's
  // text also holds the state: the click handler reads it to decide which way to switch.
  const setFull = (on: boolean) => {
    box.style.cssText = on
      ? 'position:fixed;inset:0;z-index:3000;background:#fff'
      : 'position:relative;height:100%;overflow:hidden;background:#fff'
    full.textContent = on ? '‹' : '全屏'
  }
  full.onclick = () => setFull(full.textContent !== '‹')
  let zoom = 1
  // Keeps the new factor and applies it in one step. Zooming in twice gives 1.44, and zooming out
  // divides by the same 1.2, so equal steps lead back to about 1.
  const zoomTo = (value: number) => {
    slide.style.transform = `scale(${(zoom = value)})`
  }
  return {
    show(page: number) {
      // Pages count from 1 and the four titles repeat: page 4 takes the last one, page 5 the first
      // again.
      slide.innerHTML = `<div>课件 第 ${page} 页</div><small style="font-weight:400">${['目标与安排', '年货节陈列要点', '人员排班', '常见问题'][(page - 1) % 4]}</small>`
    },
    zoomIn: () => zoomTo(zoom * 1.2),
    zoomOut: () => zoomTo(zoom / 1.2),
    remove: () => box.remove(),
  }
}

class VhallSDK {
  doc: { zoomIn(): void; zoomOut(): void }
  #listeners = new Map<string, Listener>()
  #room
  /**
   * What destroy has to undo. It grows in two steps: the slides at construction, the video and its
   * overlay with the welcome.
   */
  #remove: (() => void)[] = []

  /**
   * Draws the empty slide box and opens the connection at once. The room's callbacks run in a
   * later turn, so listeners added with on() right after construction miss nothing.
   */
  constructor(entry: Entry) {
    const video = document.querySelector(entry.videoContent)
    const paper = document.querySelector(entry.docContent)
    if (!video || !paper) throw new Error('VhallSDK: no element to draw in')
    const slides = drawDocument(paper)
    this.doc = slides
    // The second value tells whom the ban concerns. A ban for all gives disableChat with 1, even
    // if the guest is banned too; a ban for this guest alone gives disableChat with 2; no ban
    // gives permitChat with 2.
    const mute = ({ all, own }: MuteState) =>
      this.#emit(all.chat ? 'disableChat' : own.chat ? 'disableChat' : 'permitChat', all.chat ? 1 : 2)
    this.#remove.push(slides.remove)
    this.#room = enterRoom(origin, entry, {
      refused: code => this.#emit('error', { code }),
      welcome: ({ source, lines, questions, online, page, announcement, takesQuestions, mute: muted }) => {
        const shadow = Object.assign(document.createElement('div'), { className: 'vhallPlayerh5-shadow hide' })
        video.append(shadow)
        // The player is made only here, since its source comes with the welcome. Its stop function
        // joins the list together with the removal of the overlay.
        this.#remove.push(play(video, origin + source, origin), () => shadow.remove())
        slides.show(page)
        // The history goes out in one piece with "ready", while later lines and questions come as
        // events of their own in the same form. The announcement and the mute state follow, so a
        // page can set itself up first.
        this.#emit('ready', {
          online,
          question: takesQuestions,
          chats: lines.map(messageOf),
          questions: questions.map(questionOf),
        })
        if (announcement) this.#emit('announcement', { content: announcement })
        mute(muted)
      },
      event: event => {
        if (event.type === 'line') this.#emit('chat', messageOf(event.data))
        else if (event.type === 'question') this.#emit('question', questionOf(event.data))
        else if (event.type === 'online') this.#emit('online', event.data)
        else if (event.type === 'page') slides.show(event.data)
        else if (event.type === 'announcement') this.#emit('announcement', { content: event.data })
        else if (event.type === 'sign')
          this.#emit('sign', { title: event.data.title, sign_show_time: event.data.seconds, sign_id: event.data.id })
        else if (event.type === 'mute') mute(event.data)
        else if (event.type === 'over') this.#emit('over')
      },
    })
  }

  /**
   * An event without a listener is lost; nothing is kept for a listener that comes later.
   */
  #emit(name: string, data?: unknown) {
    this.#listeners.get(name)?.(data)
  }
  /**
   * One listener for each name: a second call with the same name replaces the first.
   */
  on(name: string, listener: Listener) {
    this.#listeners.set(name, listener)
  }
  sendChat(text: string, answered: (error?: number) => void) {
    this.#room.send('chat', { content: text }, answered)
  }
  sendQuestion(text: string, answered: (error?: number) => void) {
    this.#room.send('question', { content: text }, answered)
  }
  sendSign(id: string) {
    // The result comes as an event, "signed" or "signFailed", not through a callback as with chat
    // and questions.
    this.#room.send('sign', { id }, error => this.#emit(error ? 'signFailed' : 'signed'))
  }
  /**
   * Before the welcome the list holds only the slides, so this also works on a room that never
   * opened.
   */
  destroy() {
    for (const remove of this.#remove) remove()
    this.#room.leave()
  }
}

Object.assign(window, { VhallSDK })
