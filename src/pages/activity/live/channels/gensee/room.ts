/*
 * Joins a room through the vendor's script and turns its events into chat lines, questions, mutes
 * and the phase of the visit. Starting fetches the pass and the script, opens the channel, binds
 * the listeners and waits for the room to be ready before it counts as playing. Sending goes the
 * other way: the text passes a store action first, then waits for the vendor's acknowledgement.
 * Vendor times are in seconds, those of the visit in milliseconds.
 */
import { enterVendorRoom } from '@/apis/live'
import { config } from '@/commons/config'
import { getLocalBackendUrl } from '@/commons/settings'
import { $t } from '@/commons/texts/i18n'
import { serverNow } from '@/commons/utils/serverClock'
import { store } from '@/store'
import type { LiveChannel, LiveVisit } from '../../channel'
import { plainFailure } from '../../plainFailure'
import { loadVendorScript } from '../../vendorScript'
import { isOn, readQuestion } from '../questions'
import { richChat, type GenseeChannel, type QuestionRecord } from './sdk'

const text = (key: string) => $t(`activityStrings.gensee.${key}`) as string

/** The vendor says when it has the message. */
const acknowledged = (send: (answered: (answer: { code: number }) => void) => void) =>
  new Promise<void>((resolve, reject) => {
    send(({ code }) => {
      if (code) reject(plainFailure(text(code === 403 ? 'mutedOwn' : 'noAnswer')))
      else resolve()
    })
  })

/** A room of the older vendor in a web view: its script plays the class, or a recording of it, and carries chat and questions. */
export function openGensee(visit: LiveVisit): LiveChannel {
  const { live, room, person } = visit
  let channel: GenseeChannel | undefined

  /** Records have no ids: who asked what, and when, tells them apart. */
  function putQuestion({
    submitor,
    question,
    content,
    submitTime,
    answerBy,
    answer,
    answerTime = 0,
    isCanceled,
  }: QuestionRecord) {
    // A question by Ann at 1700 reading "Why?" gets "Ann,1700,Why?"; Bo's answer at 1760 carries
    // the same key and gets the line id "Ann,1700,Why?/1760/Bo", so several answers to one
    // question stay apart.
    const questionId = [submitor, submitTime, question].join()
    readQuestion(
      room.questions,
      {
        questionId,
        isQuestion: !answerBy,
        isCanceled: isOn(isCanceled),
        line: {
          id: answerBy ? `${questionId}/${answerTime}/${answerBy}` : questionId,
          asker: submitor,
          isOwn: submitor === person.name,
          question: answerBy ? question : content,
          isRich: !answerBy,
          time: submitTime * 1000,
          answer,
          answerer: answerBy,
          answerTime: answerTime * 1000,
        },
      },
      visit.putQuestion,
    )
  }

  function follow(vendor: GenseeChannel) {
    const on: GenseeChannel['bind'] = (event, listener) =>
      vendor.bind(event, data => {
        // Guards "ready" and "refused" too: once the visit is left, a promise still waiting for
        // them stays pending and start goes no further.
        if (visit.isOpen()) listener(data)
      })
    on('publicChat', ({ sender, content, senderUid, utctime }) =>
      visit.addChat({
        kind: 'message',
        text: content,
        isRich: true,
        sender,
        senderId: senderUid,
        isOwn: String(senderUid) === String(person.userId),
        time: Number(utctime) * 1000,
      }),
    )
    on('qa', putQuestion)
    on('mute', ({ allChat, allQa, selfChat, selfQa }) => {
      room.chatMute = { all: allChat, own: selfChat }
      room.questionMute = { all: allQa, own: selfQa }
    })
    on('over', () => {
      room.phase = 'ended'
      room.hasChat = false
      visit.update({ status: 3 })
    })
    return new Promise<void>((resolve, reject) => {
      on('ready', resolve)
      on('refused', ({ code }) => reject(new Error(`The live room refuses with ${code}.`)))
    })
  }

  return {
    async start() {
      // The vendor's script can't leave its room again.
      if (window.GS) {
        // The promise never settles, so nothing after start runs while the page reloads.
        location.reload()
        return new Promise(() => {})
      }
      room.phase = 'joining'
      const [{ pass }] = await Promise.all([enterVendorRoom(live.id), loadVendorScript(config.genseeScript)])
      // Leaving during the wait finds no channel to close yet; opening one now would leave a room
      // that stop has already missed.
      if (!visit.isOpen()) return
      const recording = visit.replay && new URL(visit.replay.url ?? '', getLocalBackendUrl()).href
      channel = window.GS!.open({ target: '#genseePlayer', pass, uid: person.userId, nickname: person.name, recording })
      await follow(channel)
      if (!visit.isOpen()) return
      room.phase = 'playing'
      room.hasChat = !visit.replay
    },
    stop() {
      channel?.close()
      channel = undefined
    },
    async sendChat(message) {
      const content = await store.dispatch('minGanCi', { text: message })
      // A refusal rejects here, so the line below is added only for a message the vendor has
      // taken.
      await acknowledged(done => channel!.send('submitChat', { content, richtext: richChat(content) }, done))
      // Shown as plain text, unlike incoming chat. The time is rounded to full seconds as the
      // vendor's are: 1700400 becomes 1700000.
      visit.addChat({
        kind: 'message',
        text: content,
        sender: person.name,
        senderId: person.userId,
        isOwn: true,
        time: Math.round(serverNow() / 1000) * 1000,
      })
    },
    // Adds no line itself; questions enter the list through the "qa" event.
    async sendQuestion(message) {
      const content = await store.dispatch('minGanCi', { text: message })
      await acknowledged(done => channel!.send('submitQuestion', { content }, done))
    },
  }
}
