/*
 * Runs a room whose picture is played by the native shell, so the page and the shell only exchange
 * numbered messages. Calls go out through `nativeFuncs`; everything that comes back enters through
 * `nativeConnectionHandler`, which picks a handler from `heard` by number. The handlers write into
 * the visit's room. A sent text is noted in `texts` until the shell's copy of it confirms it, and
 * on Android a waiting line stands in the chat meanwhile.
 */
import { readLive, type LiveDetail } from '@/apis/live'
import { readJson, withoutNulls } from '@/commons/network/json'
import { startPlugin } from '@/commons/plugin/plugins'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { serverNow } from '@/commons/utils/serverClock'
import { isIOS } from '@/commons/utils/env'
import { store } from '@/store'
import type { LiveChannel, LiveVisit, Mute } from '../../channel'
import { unconfirmedTexts } from '../unconfirmed'
import { isOn, questionNews, readQuestion, type QuestionData } from '../questions'
import { chatLine } from './messages'
import { startList } from './startList'

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** What the page tells the shell. Some numbers mean one thing on one platform and another, or nothing, on the other. */
const code = {
  start: 0,
  leaveAndroid: 1,
  chat: 2,
  question: 3,
  leaveIos: 6,
  favourite: 8,
  toastAndroid: 9,
  toastIos: 12,
  replay: 13,
}
/** On iOS the page has to ask for each kind of news. */
const iosListeners = [4, 5, 6, 7, 8, 10]

/** A room of the older vendor inside a shell, which plays it itself and tells the page what happens in it. */
export function openGenseeApp(visit: LiveVisit): LiveChannel {
  const { live, room } = visit
  // The later spread wins: a field in the root's current user overrides the one from the stored
  // settings.
  const user = { ...store.state.sys.settingData.currentUser, ...rootVm.global.currentUser } as NonNullable<
    typeof rootVm.global.currentUser
  >
  const nickName = user.fullName ?? ''
  /** Texts on their way, each with the line that stands for it meanwhile. */
  const texts = unconfirmedTexts<{ lineId: string }>(({ lineId }) => {
    const place = room.chats.findIndex(({ id }) => id === lineId)
    // On iOS no line is added ahead of the confirmation, so the search may give -1, and splicing
    // there would remove the chat's last line.
    if (place >= 0) room.chats.splice(place, 1)
  })
  let sent = 0
  let isListening = false

  function nativeFuncs(operation: number, args: unknown[] = []) {
    // The operation's number goes last: the chat text 'hi' from user '5' leaves as ['hi', '5', 2].
    const params = [...args, operation]
    startPlugin('genseeBusiness', {
      androidParams: params,
      iosParams: params,
      androidSuc: nativeConnectionHandler,
      iosSuc: nativeConnectionHandler,
    })
  }

  // A message without a sender has the id '', which must not match a person whose id is still
  // empty.
  const isOwnId = (id: string) => Boolean(id) && [user.id, visit.person.userId].map(String).includes(id)

  /** The shell's copy of an own message takes the place of the line that waits for it. */
  function newChatMsg(data: Parameters<typeof chatLine>[0]) {
    const line = chatLine(data, isIOS)
    // iOS marks the copy of a sent text with a flag; on Android the sender's id is the only sign.
    // An own message on iOS without the flag is still shown as own but confirms nothing.
    const isConfirmed = isIOS ? isOn(data.sendSuc) : isOwnId(line.senderId)
    const isOwn = isConfirmed || isOwnId(line.senderId)
    const waiting = isConfirmed ? texts.confirm('chat', line.text) : undefined
    visit.addChat({ ...line, isOwn, id: waiting?.lineId })
    if (waiting) toast(text('sendSucc'), 'middle', 2000)
  }

  function newQaMsg(data: QuestionData) {
    const news = questionNews(data, isIOS, nickName)
    // Confirmed by the flag on iOS and by the owner's name on Android. Answers never confirm a
    // text.
    if (news.isQuestion && (isIOS ? isOn(data.question?.sendSuc) : news.line.isOwn))
      texts.confirm('question', news.line.question)
    readQuestion(room.questions, news, visit.putQuestion)
  }

  function initGensee(detail: LiveDetail) {
    // Registers once for the visit, even if the class's details arrive again.
    if (isIOS && !isListening) iosListeners.forEach(listener => nativeFuncs(listener))
    isListening = true
    const { status, ...read } = readLive(detail)
    visit.update({ ...read, status, roomType: live.roomType })
    if (visit.replay) nativeFuncs(code.replay, [visit.replay.url, visit.replay.subject])
    // A recording plays whatever the class's status: with status 3 it is 'playing' while the chat
    // stays off.
    room.phase = visit.replay || status === 2 ? 'playing' : status === 3 ? 'ended' : 'idle'
    room.hasChat = status === 2
  }

  // Gives a handler for one of the four mutes. The copy keeps the other flag, so news 14 changes
  // `all` and leaves `own` as it was.
  const mute = (kind: 'chatMute' | 'questionMute', whom: keyof Mute) => (flag: unknown) => {
    room[kind] = { ...room[kind], [whom]: isOn(flag) }
  }
  // These numbers are what the shell says and are separate from those in `code`: 3 is a chat
  // message here, but sends a question there.
  const heard: Record<number, ((data: any) => void) | undefined> = {
    0: tip => visit.endWith(String(tip), text('mbPoint'), text('mbConfirmCloseBtn')),
    1: initGensee,
    3: newChatMsg,
    4: newQaMsg,
    5: () => visit.leave(),
    6: () => visit.toggleShare(),
    7: () => {
      void visit.toggleFavourite()
    },
    8: (data: QuestionData) => readQuestion(room.questions, questionNews(data, isIOS, nickName), visit.putQuestion),
    9: () => {
      if (isIOS) (document.activeElement as HTMLElement | null)?.blur()
    },
    10: said => toast(String(said), 'bottom', 2000),
    11: () => visit.clearReplays(),
    12: mute('chatMute', 'own'),
    13: mute('questionMute', 'own'),
    14: mute('chatMute', 'all'),
    15: mute('questionMute', 'all'),
  }

  /** What isn't understood changes nothing. */
  function nativeConnectionHandler(message: unknown) {
    // News that arrives after the visit is over must not touch the room any more.
    if (!visit.isOpen() || typeof message !== 'string') return
    try {
      const { code, data } = withoutNulls(readJson(message)) as { code: number; data?: unknown }
      heard[code]?.(data)
    } catch (failure) {
      console.info('live shell:', failure)
    }
  }

  async function send(kind: 'chat' | 'question', typed: string, operation: number, args: unknown[]) {
    // The id goes to the shell with each chat text and marks the waiting line as own, so nothing
    // is sent without it.
    if (!user.id) throw new Error('The member isn’t known yet.')
    // From here on only the checked text is used. Confirmation looks a text up by its content, so
    // noting the typed one could miss the shell's copy.
    const checked = await store.dispatch('minGanCi', { text: typed })
    const lineId = `sent-${++sent}`
    // Android shows it at once.
    if (kind === 'chat' && !isIOS)
      visit.addChat({
        id: lineId,
        kind: 'message',
        text: checked,
        sender: nickName,
        senderId: user.id,
        isOwn: true,
        isWaiting: true,
        time: Math.round(serverNow() / 1000) * 1000,
      })
    // Noted before the shell is called, so that even an immediate copy finds its text waiting.
    const shown = texts.sent(kind, checked, { lineId })
    nativeFuncs(operation, [checked, ...args])
    await shown
  }

  return {
    async start() {
      room.phase = 'joining'
      // The phase stays 'joining' until the shell answers with news 1, which `initGensee` handles.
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
