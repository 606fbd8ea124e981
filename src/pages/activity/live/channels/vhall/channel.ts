import { computed, reactive, shallowRef, type Ref } from 'vue'
import '@/locales/vhall'
import { config } from '@/commons/config'
import { rootVm } from '@/commons/root'
import { $t } from '@/commons/texts/i18n'
import { checkServerTime, serverNow } from '@/commons/utils/serverClock'
import { store } from '@/store'
import { canBeSeen } from '@/store/modules/gensee/replayRule'
import type { LiveChannel, LiveVisit } from '../../channel'
import { plainFailure } from '../../plainFailure'
import { loadVendorScript } from '../../vendorScript'
import { VHSDKInstance, type SignNotice, type VhallInstance, type VhallMessage } from './sdk'

const mostLines = 500
const patience = 10_000

/** A sending that gets no answer must not lock the field for good. */
const answered = (send: (done: (error?: number) => void) => void) =>
  new Promise<void>((resolve, reject) => {
    const refuse = (text: string) => reject(plainFailure(text))
    const timer = setTimeout(() => refuse($t('vhallStrings.noAnswer')), patience)
    send(error => {
      clearTimeout(timer)
      if (error) refuse($t(`vhallStrings.${error === 403 ? 'muted' : 'notSent'}`))
      else resolve()
    })
  })

export interface VhallRoom extends LiveChannel {
  readonly instance: Readonly<Ref<VhallInstance | undefined>>
  /** Which messages are the member's own. */
  isOwn: (message: VhallMessage) => boolean
  messages: VhallMessage[]
  questions: { data: VhallMessage }[]
  /** What was said before hasn't come yet. */
  state: {
    msgLoading: boolean
    showQuestion: boolean
    /** 1: everybody is muted, 2: this member is. */ disabled: number
    sign?: SignNotice
    /** How often the vendor has confirmed or refused it. */ signedTimes: number
    signFailures: number
  }
  /** The notice has been answered, closed or has run out. */
  endSign: () => void
}

/** A room of the newer vendor: its script plays, draws the document and carries chat, questions and sign-in. */
export function openVhall(visit: LiveVisit): VhallRoom {
  const { room } = visit
  const account = String(rootVm.global.currentUser?.id ?? visit.person.userId)
  const instance = shallowRef<VhallInstance>()
  const messages = reactive<VhallMessage[]>([])
  const questions = reactive<{ data: VhallMessage }[]>([])
  const state: VhallRoom['state'] = reactive({
    msgLoading: true,
    showQuestion: false,
    disabled: 0,
    signedTimes: 0,
    signFailures: 0,
  })

  let count = 0
  const numbered = (message: VhallMessage) => ({ ...message, id: message.id ?? `line-${++count}` })
  const addMessage = (message: VhallMessage) => {
    messages.push(numbered(message))
    if (messages.length > mostLines) messages.splice(0, messages.length - mostLines)
  }
  /** A question comes again with each of its answers. A long list of answers is folded first. */
  function putQuestion(question: VhallMessage) {
    const data = {
      ...question,
      id: question.id ?? [question.nick_name, question.created_at ?? question.date_time, question.content].join(),
    }
    const place = questions.findIndex(({ data: { id } }) => id === data.id)
    if (data.is_cancelled) return void (place >= 0 && questions.splice(place, 1))
    const viewAll = questions[place]?.data.viewAll ?? true
    if (place < 0) questions.push({ data: { ...data, viewAll } })
    else questions[place] = { data: { ...data, viewAll } }
  }

  function follow(vendor: VhallInstance) {
    const on: VhallInstance['on'] = (event, listener) =>
      vendor.on(event, data => {
        if (visit.isOpen()) listener(data)
      })
    const joined = new Promise<void>((resolve, reject) => {
      on('ready', ({ online, question, chats, questions: asked }) => {
        messages.splice(0, messages.length, ...chats.slice(-mostLines).map(numbered))
        questions.splice(0)
        asked.forEach(putQuestion)
        Object.assign(state, { msgLoading: false, showQuestion: question })
        Object.assign(room, { phase: 'playing', hasChat: true, online })
        resolve()
      })
      on('error', ({ code }) => reject(new Error(`The live room refuses with ${code}.`)))
    })
    on('chat', addMessage)
    on('question', putQuestion)
    on('online', online => {
      room.online = online
    })
    on('announcement', ({ content }) => {
      room.announcement = content
    })
    on('sign', sign => {
      state.sign = sign
    })
    on('signed', () => {
      state.signedTimes++
    })
    on('signFailed', () => {
      state.signFailures++
    })
    on('disableChat', kind => {
      state.disabled = kind === 1 ? 1 : 2
    })
    on('permitChat', () => {
      state.disabled = 0
    })
    on('over', () => {
      room.phase = 'ended'
      visit.update({ status: 3 })
      store.commit('vhall/SET_VHALL_LIVE_DATA', { ...store.state.gensee.vhall.liveData, status: 3 })
    })
    return joined
  }

  return {
    instance: computed(() => instance.value),
    isOwn: ({ account_id: sender, nick_name: name }) =>
      sender === undefined ? name === visit.person.name : String(sender) === account,
    messages,
    questions,
    state,
    endSign() {
      state.sign = undefined
    },
    async start() {
      const heard = checkServerTime()
      // Until when a recording may be seen is decided here, once.
      if (visit.live.status === 3) await heard
      // Before it begins, and once nothing may be seen any more, there is no room.
      if (!canBeSeen(visit.live, serverNow())) return
      room.phase = 'joining'
      // The vendor refuses who signs with a wrong time.
      await Promise.all([loadVendorScript(config.vhallScript), heard])
      if (!visit.isOpen()) return
      const { roomId = visit.live.id } = visit.live as { roomId?: string }
      const vendor = VHSDKInstance({ roomid: roomId, account, username: visit.person.name })
      instance.value = vendor
      await follow(vendor)
    },
    stop() {
      instance.value?.destroy()
      instance.value = undefined
    },
    sendChat: text => answered(done => instance.value!.sendChat(text, done)),
    sendQuestion: text => answered(done => instance.value!.sendQuestion(text, done)),
  }
}
