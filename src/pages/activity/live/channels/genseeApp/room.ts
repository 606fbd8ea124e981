import type { LiveDetail } from '@/apis/live/types'
import { readJson, withoutNulls } from '@/commons/network/json'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { serverNow } from '@/commons/utils/serverClock'
import { isIOS } from '@/commons/utils/env'
import { store } from '@/store'
import type { LiveChannel, LiveVisit, Mute } from '../../channel'
import { plainFailure } from '../../plainFailure'
import { chatLine, isOn, questionNews, readQuestion, type QuestionData } from './messages'
import { startList } from './startList'

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** What the page tells the shell. Some numbers mean one thing on one platform and another, or nothing, on the other. */
const code = { start: 0, leaveAndroid: 1, chat: 2, question: 3, leaveIos: 6, favourite: 8, toastAndroid: 9, toastIos: 12, replay: 13 }
/** On iOS the page has to ask for each kind of news. */
const iosListeners = [4, 5, 6, 7, 8, 10]

const patience = 9000
function forget<Item>(list: Item[], which: (item: Item) => boolean) {
  const place = list.findIndex(which)
  if (place >= 0) list.splice(place, 1)
}

/** A text that the shell hasn't confirmed yet. */
interface Pending { kind: 'chat' | 'question', text: string, lineId: string, settle: () => void }

/** A room of the older vendor inside a shell, which plays it itself and tells the page what happens in it. */
export function openGenseeApp(visit: LiveVisit): LiveChannel {
  const { live, room } = visit
  const user = { ...store.state.sys.settingData.currentUser, ...rootVm.global.currentUser } as NonNullable<typeof rootVm.global.currentUser>
  const nickName = user.fullName ?? ''
  const pending: Pending[] = []
  let sent = 0
  let isListening = false

  function nativeFuncs(operation: number, args: unknown[] = []) {
    const params = [...args, operation]
    startPlugin('genseeBusiness', { androidParams: params, iosParams: params, androidSuc: nativeConnectionHandler, iosSuc: nativeConnectionHandler })
  }

  const isOwnId = (id: string) => [String(user.id), visit.person.userId].includes(id)
  function confirm(kind: Pending['kind'], said: string) {
    const place = pending.findIndex(waiting => waiting.kind === kind && waiting.text === said)
    const [found] = place < 0 ? [] : pending.splice(place, 1)
    found?.settle()
    return found
  }

  /** The shell's copy of an own message takes the place of the line that waits for it. */
  function newChatMsg(data: Parameters<typeof chatLine>[0]) {
    const line = chatLine(data, isIOS)
    const isOwn = isOwnId(line.senderId)
    const waiting = isOwn && (!isIOS || isOn(data.sendSuc)) ? confirm('chat', line.text) : undefined
    visit.addChat({ ...line, isOwn, id: waiting?.lineId })
    if (waiting) toast(text('sendSucc'), 'middle', 2000)
  }

  function newQaMsg(data: QuestionData) {
    const news = questionNews(data, isIOS, nickName)
    if (news.isQuestion && news.line.isOwn && (!isIOS || isOn(data.question?.sendSuc))) confirm('question', news.line.question)
    readQuestion(room.questions, news, visit.putQuestion)
  }

  function initGensee(detail: LiveDetail) {
    if (isIOS && !isListening) iosListeners.forEach(listener => nativeFuncs(listener))
    isListening = true
    const { courseHour, credit } = detail
    visit.update({ ...detail, ...(courseHour === undefined ? {} : { courseHour: Number(courseHour) }), ...(credit === undefined ? {} : { credit: Number(credit) }) })
    if (visit.replay) nativeFuncs(code.replay, [visit.replay.url, visit.replay.subject])
    room.phase = visit.replay || detail.status === 2 ? 'playing' : detail.status === 3 ? 'ended' : 'idle'
    room.hasChat = detail.status === 2
  }

  const mute = (kind: 'chatMute' | 'questionMute', whom: keyof Mute) => (flag: unknown) => { room[kind] = { ...room[kind], [whom]: isOn(flag) } }
  const heard: Record<number, ((data: any) => void) | undefined> = {
    0: tip => visit.endWith(String(tip), text('mbPoint'), text('mbConfirmCloseBtn')),
    1: initGensee,
    3: newChatMsg,
    4: newQaMsg,
    5: () => visit.leave(),
    6: () => visit.toggleShare(),
    7: () => { void visit.toggleFavourite() },
    8: (data: QuestionData) => readQuestion(room.questions, questionNews(data, isIOS, nickName), visit.putQuestion),
    9: () => { if (isIOS) (document.activeElement as HTMLElement | null)?.blur() },
    10: said => toast(String(said), 'bottom', 2000),
    11: () => visit.clearReplays(),
    12: mute('chatMute', 'own'),
    13: mute('questionMute', 'own'),
    14: mute('chatMute', 'all'),
    15: mute('questionMute', 'all'),
  }

  /** What isn't understood changes nothing. */
  function nativeConnectionHandler(message: unknown) {
    if (!visit.isOpen() || typeof message !== 'string') return
    try {
      const { code, data } = withoutNulls(readJson(message)) as { code: number, data?: unknown }
      heard[code]?.(data)
    } catch (failure) { console.info('live shell:', failure) }
  }

  async function send(kind: Pending['kind'], typed: string, operation: number, args: unknown[]) {
    if (!user.id) throw new Error('The member isn’t known yet.')
    const checked = await store.dispatch('minGanCi', { text: typed })
    const lineId = `sent-${++sent}`
    // Android shows it at once.
    if (kind === 'chat' && !isIOS) visit.addChat({ id: lineId, kind: 'message', text: checked, sender: nickName, senderId: user.id, isOwn: true, isWaiting: true, time: Math.round(serverNow() / 1000) * 1000 })
    await new Promise<void>((resolve, reject) => {
      const timer = setTimeout(() => {
        forget(pending, waiting => waiting.lineId === lineId)
        forget(room.chats, ({ id }) => id === lineId)
        reject(plainFailure(text('noAnswer')))
      }, patience)
      pending.push({ kind, text: checked, lineId, settle() { clearTimeout(timer); resolve() } })
      nativeFuncs(operation, [checked, ...args])
    })
  }

  return {
    async start() {
      room.phase = 'joining'
      nativeFuncs(code.start, startList(live.id, user, rootVm.$router.currentRoute.value.query))
    },
    stop() {
      if (isIOS) nativeFuncs(code.leaveIos, ['leave'])
      else nativeFuncs(code.leaveAndroid)
    },
    sendChat: typed => send('chat', typed, code.chat, [user.id]),
    sendQuestion: typed => send('question', typed, code.question, []),
    favouriteChanged(isFavourite, said) {
      nativeFuncs(code.favourite, [isFavourite])
      nativeFuncs(code.toastAndroid, [said])
      nativeFuncs(code.toastIos, [said])
    },
  }
}
