/**
 * Plays in the place of the older vendor's web script. One page load serves one room, as with the real one: who wants another
 * has to load the page again.
 */
import type { MuteState, RoomLine, RoomQuestion } from '../platform/features/lives/vendorRooms'
import { enterRoom, play } from './room'

interface Entry {
  target: string
  pass: string
  uid: string
  nickname: string
  /** A recording in place of the class. */ recording?: string
}
type Listener = (data: any) => void

const { origin } = new URL((document.currentScript as HTMLScriptElement).src)
/**
 * Set by the first open and not cleared by close, so a second open in the same page load throws. A
 * first call that finds no element for its target uses up the page as well.
 */
let isTaken = false

/**
 * Rounds to whole seconds and gives them as text: 1500 becomes "2".
 */
const seconds = (ms: number) => String(Math.round(ms / 1000))
/**
 * Turns markup characters into numeric references, so "<" becomes "&#60;" and shows as typed.
 */
const escaped = (text: string) => text.replace(/[&<>]/g, letter => `&#${letter.charCodeAt(0)};`)
const chatOf = ({ sender, content, richtext, senderId, time }: RoomLine) => ({
  sender,
  content: richtext ?? escaped(content),
  senderUid: senderId,
  utctime: seconds(time),
})

/** The question itself, and a record of its own for each answer. */
const questionsOf = ({ asker, content, time, isCancelled, answers }: RoomQuestion) => {
  const question = {
    submitor: asker,
    question: content,
    content: escaped(content),
    submitTime: Number(seconds(time)),
    isCanceled: Boolean(isCancelled),
  }
  // A question with two answers gives three records: the bare question first, then one for each
  // answer, repeating the question's fields.
  return [
    question,
    ...answers.map(answer => ({
      ...question,
      answerBy: answer.by,
      answer: answer.content,
      answerTime: Number(seconds(answer.time)),
    })),
  ]
}

function open({ target, pass, nickname, recording }: Entry) {
  if (isTaken) throw new Error('GS: this page has been in a room already')
  isTaken = true
  const stage = document.querySelector(target)
  if (!stage) throw new Error(`GS: no element ${target}`)
  const listeners = new Map<string, Listener>()
  // An event whose name has no listener yet is dropped, not stored. Bind in the same turn as open:
  // the welcome comes over the socket and cannot arrive before that turn ends.
  const emit = (name: string, data?: unknown) => listeners.get(name)?.(data)
  let stopPlaying = () => {}
  let ownId = ''
  // A recording starts at once, since its address is already known; a class has to wait for the
  // source in the welcome.
  if (recording) stopPlaying = play(stage, recording, origin)

  const tellMute = (mute: MuteState) =>
    emit('mute', { allChat: mute.all.chat, allQa: mute.all.qa, selfChat: mute.own.chat, selfQa: mute.own.qa })
  const room = enterRoom(
    origin,
    { pass, name: nickname },
    {
      refused: code => emit('refused', { code }),
      welcome({ source, lines, questions, mute, ownId: known }) {
        // Kept before any later line arrives, because event compares each sender with it.
        ownId = known
        if (!recording) stopPlaying = play(stage, origin + source, origin)
        // The history follows "ready" as single events, in the same form as later ones, so one
        // listener serves both.
        emit('ready')
        for (const line of lines) emit('publicChat', chatOf(line))
        for (const question of questions.flatMap(questionsOf)) emit('qa', question)
        tellMute(mute)
      },
      event(event) {
        // The sender hears by the acknowledgment that the others have it.
        if (event.type === 'line') {
          if (event.data.senderId !== ownId) emit('publicChat', chatOf(event.data))
        } else if (event.type === 'question') for (const question of questionsOf(event.data)) emit('qa', question)
        else if (event.type === 'mute') tellMute(event.data)
        else if (event.type === 'over') emit('over')
      },
    },
  )

  return {
    bind(name: string, listener: Listener) {
      listeners.set(name, listener)
    },
    send(
      name: 'submitChat' | 'submitQuestion',
      data: { content: string; richtext?: string },
      answered: (answer: { code: number }) => void,
    ) {
      // Success comes without an error and is reported as code 0.
      room.send(name === 'submitChat' ? 'chat' : 'question', data, error => answered({ code: error ?? 0 }))
    },
    close() {
      stopPlaying()
      room.leave()
    },
  }
}

Object.assign(window, { GS: { open } })
