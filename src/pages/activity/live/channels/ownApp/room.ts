/*
 * Runs a live room that the shell plays. `start` hands the shell one JSON text, and from then on
 * the shell calls back with JSON events whose code picks a handler in `heard`. The handlers write
 * into the visit's `room` and into `channel.roomParams`, which the question writer reads when it
 * sends. Chat goes out through the shell and counts as sent once the shell shows it; a question
 * goes to the server and settles on its answer or its appearance, whichever comes first.
 */
import { reactive, type Reactive } from 'vue'
import { readLive, type LiveDetail, type LiveJoinAnswer } from '@/apis/live'
import { readJson, withoutNulls } from '@/commons/network/json'
import { startPlugin } from '@/commons/plugin/plugins'
import { isIOS } from '@/commons/utils/env'
import { rootVm, type CurrentUser } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import type { LiveChannel, LiveVisit } from '../../channel'
import { visitorAddress } from '../../teaching/invitations'
import type { RoomMessage } from '../own/chatRoom'
import { readMessage } from '../own/messages'
import { writer } from '../own/writing'
import { plainFailure } from '../../plainFailure'
import { isOn, questionNews, readQuestion, type QuestionData } from '../questions'
import { unconfirmedTexts } from '../unconfirmed'
import { liveRoomUrlSet, type Invitation } from './urlSet'

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** What the page tells the shell's room. */
const code = { start: 0, leave: 1, chat: 2 }

export interface AppRoom extends LiveChannel {
  roomParams?: Partial<LiveJoinAnswer>
}

/** The platform's own room inside a shell, which plays and broadcasts it itself and tells the page what happens in it. */
export function openAppRoom(visit: LiveVisit): Reactive<AppRoom> {
  const { live, room, person } = visit
  const user = { ...store.state.sys.settingData.currentUser, ...rootVm.global.currentUser } as CurrentUser
  const texts = unconfirmedTexts()
  // The writer gets a function, not a value: `channel` is declared further down, and its
  // `roomParams` are replaced by later events.
  const questions = writer(() => channel.roomParams, person, true)

  function nativeFuncs(operation: number, args: unknown[] = []) {
    // The operation comes last, after its arguments: leaving sends `[1]`, a chat text `[text, 2]`.
    const params = [...args, operation]
    startPlugin('qnrtcBusiness', {
      androidParams: params,
      iosParams: params,
      androidSuc: nativeConnectionHandler,
      iosSuc: nativeConnectionHandler,
    })
  }

  function initGensee(record: LiveDetail) {
    const read = readLive(record)
    visit.update({ ...read, roomType: live.roomType })
    // Status 2 leaves the phase alone, as event 4 is what turns it to playing; 3 means ended,
    // anything else idle.
    if (read.status !== 2) room.phase = read.status === 3 ? 'ended' : 'idle'
  }
  function newChatMsg(message: RoomMessage) {
    const { length } = room.chats
    readMessage(visit, () => [], message)
    const line = room.chats[room.chats.length - 1]
    if (room.chats.length !== length && line?.isOwn) texts.confirm('chat', line.text)
  }

  // Keyed by the event's code. A code without an entry is passed over by the optional call.
  const heard: Record<number, ((data: any) => void) | undefined> = {
    0: tip => visit.endWith(String(tip), text('mbPoint'), text('mbConfirmCloseBtn')),
    1: initGensee,
    3: newChatMsg,
    4(joined: LiveJoinAnswer) {
      channel.roomParams = joined
      // An id that is already known wins; only an empty one is filled from the join answer.
      person.userId ||= String(joined.userId)
      room.chatMute = { own: Number(joined.userBanned) === 1, all: Number(joined.bannedTalk) === 1 }
      room.phase = 'playing'
      room.hasChat = true
    },
    5({ isGlobal, isBanned }: { isGlobal?: unknown; isBanned?: unknown }) {
      room.chatMute = { all: isOn(isGlobal), own: isOn(isBanned) }
    },
    6(board: Pick<LiveJoinAnswer, 'uuid' | 'whiteToken'>) {
      visit.showTab('tab-doc')
      // Merged, not replaced: `sendQuestion` still needs the `liveId` of the join answer.
      channel.roomParams = { ...channel.roomParams, ...board }
    },
    7: newQaMsg,
  }
  function newQaMsg(data: QuestionData) {
    const news = questionNews(data, isIOS, person.name)
    // An own question that turns up here settles the pending `send`, even when the server's answer
    // to it got lost.
    if (news.isQuestion && news.line.isOwn) questions.shown(news.line.question)
    readQuestion(room.questions, news, visit.putQuestion)
  }

  /** What isn't understood changes nothing. */
  function nativeConnectionHandler(message: unknown) {
    if (!visit.isOpen() || typeof message !== 'string') return
    try {
      const event = withoutNulls(readJson(message)) as { code: number; data?: unknown }
      heard[event.code]?.(event.data)
    } catch (failure) {
      console.info('直播原生请求异常', failure)
    }
  }

  /** Only who teaches the class invites to it: nobody else gets the visitors' key. */
  async function access(): Promise<Invitation> {
    // A refusal or a failure ends in these empty texts, so `start` still opens the room, just
    // without an invitation.
    const none = { insiderUrl: '', outsideUrl: '', attendeeToken: '' }
    try {
      if (!(await store.dispatch('validateLecturer', { id: live.id }))) return none
      const [urls, { attendeeToken, attendeeJoinUrl }] = await Promise.all([
        store.dispatch('getGenseeJoinUrl', { genseeId: live.id }),
        store.dispatch('attendeeJoinUrl', { genseeId: live.id }),
      ])
      return {
        insiderUrl: urls.insiderUrl,
        outsideUrl: visitorAddress(urls.outsideUrl, attendeeJoinUrl),
        attendeeToken,
      }
    } catch {
      return none
    }
  }

  const channel: Reactive<AppRoom> = reactive({
    roomParams: undefined,
    async start() {
      room.phase = 'joining'
      const invitation = await access()
      // Fetching the invitation takes time; a visit closed meanwhile must not start the shell's
      // room.
      if (!visit.isOpen()) return
      const { query } = rootVm.$router.currentRoute.value
      nativeFuncs(code.start, [
        liveRoomUrlSet({
          id: live.id,
          user,
          uid: person.userId,
          isMobilePublish: store.state.gensee.needMobilePublish,
          query,
          invitation,
        }),
      ])
    },
    stop: () => nativeFuncs(code.leave),
    async sendChat(typed: string) {
      const checked = await store.dispatch('minGanCi', { text: typed })
      // Waiting begins before the shell gets the text, so that a quick echo finds it noted. It is
      // noted as checked, since those are the words the shell receives.
      const shown = texts.sent('chat', checked, {})
      nativeFuncs(code.chat, [checked])
      await shown
    },
    /** The shell has no such operation: the page asks by itself, and hears of it from the shell. */
    async sendQuestion(typed: string) {
      // Before the join answer there is no `liveId`, and the question fails at once instead of
      // going to the server.
      if (!channel.roomParams?.liveId) throw plainFailure(text('noAnswer'))
      await questions.send(typed)
    },
  })
  return channel
}
