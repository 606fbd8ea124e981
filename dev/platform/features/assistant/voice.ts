/*
 * Plays the speech services without recognising anything. A GET request opens a session and hands
 * out a WebSocket address; the upgrade handler looks that session up and picks one of three
 * protocols, two that transcribe and one that speaks. For transcription the incoming sound is
 * merely counted, and prepared sentences come back once enough of it has arrived. `say` supplies
 * those sentences, and texts sent to be spoken are collected in `spoken`.
 */
import type { Server } from 'node:http'
import { WebSocketServer, type RawData, type WebSocket } from 'ws'
import { assistantAPI } from '../../../../src/api/assistant'
import { memberOf, refuse, type Platform, type Router } from '../../platform'

interface VoiceSession {
  id: string
  memberId: string
  serviceType: number
}
/**
 * One running recording: `bytes` counts the sound since the last sentence, `queue` holds what is
 * still to be heard.
 */
interface Talk {
  bytes: number
  queue: string[]
  speak: () => void
}

export interface VoiceWorld {
  /** Which of the two services recognises speech. */
  vendor: 1 | 4
  sessions: VoiceSession[]
  /** What is "said" in the next recordings, a sentence each, once there is sound. */
  said: string[]
  /** Texts that were spoken back, in order. */
  spoken: string[]
  /** Code with which the next session is refused. */
  refusal?: number
  /** Connections that are open, by what they do. */
  open: Set<WebSocket>
}

declare module '../../platform' {
  interface PlatformState {
    voice: VoiceWorld
  }
}

export const seedVoice = (): VoiceWorld => ({ vendor: 4, sessions: [], said: [], spoken: [], open: new Set() })

const path = '/speech-service/'
/**
 * Shared by the whole process, not kept per platform. A talk has to leave when its socket closes,
 * or `say` would go on feeding a dead recording instead of saving the text for the next one.
 */
const talks = new Set<Talk>()
/** What is heard as long as nobody has set anything: who tries the client has a microphone, but this is no speech service. */
const usual = ['门店盘点有差异怎么办', '客单价怎么计算', '打烊前要检查什么']
/** Half a second of sound makes a sentence. */
const sentenceBytes = 16_000

/** Somebody speaks: into the recordings that run, else into the next one. */
export function say({ state }: Platform, { text }: { text: string }) {
  if (!talks.size) state.voice.said.push(text)
  for (const talk of talks) talk.queue.push(text)
}

export function voiceRoutes(api: Router, platform: Platform) {
  const { state } = platform
  api.get(`/${assistantAPI.voiceSession}`, (request, response) => {
    const memberId = memberOf(request)
    const { refusal } = state.voice
    // Cleared before it is used, so that a refusal hits one request and the next one goes through.
    state.voice.refusal = undefined
    if (refusal) refuse(422, refusal, 'no voice session')
    const serviceType = Number(request.query.serviceType)
    // The number of sessions keeps two ids apart that are made within the same millisecond.
    const session = { id: `v${Date.now().toString(36)}${state.voice.sessions.length}`, memberId, serviceType }
    state.voice.sessions.push(session)
    // Replacing the first `http` is enough for both schemes, as `https` becomes `wss`. The
    // vendor's digit ends the path, and voiceSockets reads the protocol from it.
    response.json({
      type: state.voice.vendor,
      url: `${platform.origin.replace('http', 'ws')}${path}${state.voice.vendor}?session=${session.id}`,
      appkey: 'stand-in',
    })
  })
}

/** Sentence by sentence, as sound comes in. */
function listen(queue: string[], hear: (text: string, isFinal: boolean) => void) {
  const talk: Talk = {
    bytes: 0,
    queue,
    // With an empty queue the count stays as it is, so a sentence that `say` adds later comes out
    // with the very next piece of sound. Otherwise the first half is heard as an interim result, 3
    // of 5 characters, and then the whole as the final one.
    speak() {
      const text = talk.queue.shift()
      if (!text) return
      talk.bytes = 0
      hear(text.slice(0, Math.ceil(text.length / 2)), false)
      hear(text, true)
    },
  }
  talks.add(talk)
  return {
    talk,
    sound(data: RawData) {
      talk.bytes += (data as Buffer).length
      // One piece brings out one sentence at most, and the surplus is dropped: two pieces of
      // 10,000 bytes make a sentence, and the count is back at 0.
      if (talk.bytes >= sentenceBytes) talk.speak()
    },
  }
}

function answerWithText(socket: WebSocket, queue: string[]) {
  let taskId = ''
  const send = (name: string, payload = {}) =>
    socket.send(
      JSON.stringify({ header: { namespace: 'SpeechTranscriber', name, task_id: taskId, status: 20000000 }, payload }),
    )
  const { talk, sound } = listen(queue, (result, isFinal) => {
    // Each sentence is heard twice, interim first, so its beginning is announced just once.
    if (!isFinal) send('SentenceBegin')
    send(isFinal ? 'SentenceEnd' : 'TranscriptionResultChanged', { result })
  })
  socket.on('message', (data, isBinary) => {
    // Before the first command there is no task id to answer under, so early sound ends the
    // connection.
    if (isBinary) return taskId ? sound(data) : socket.close(1008, 'not started')
    const { header } = JSON.parse(String(data))
    // The client chooses the id with its first command, and later commands have to repeat it.
    if (!/^[\da-f]{32}$/.test(header.task_id) || (taskId && header.task_id !== taskId))
      return socket.close(1008, 'no such task')
    taskId = header.task_id
    if (header.name === 'StartTranscription') return send('TranscriptionStarted')
    // Whatever command is not a start ends the transcription. Sound below the limit, say 9,000
    // bytes, still yields its sentence before the completion is sent.
    if (talk.bytes) talk.speak()
    send('TranscriptionCompleted')
  })
  socket.on('close', () => talks.delete(talk))
}

/**
 * Here `data` is itself a JSON string inside the JSON message, so the client parses twice. Each
 * character goes out as a word of its own, with type 1 for interim and 0 for final.
 */
function answerWithResults(socket: WebSocket, queue: string[]) {
  const send = (action: string, data = '') => socket.send(JSON.stringify({ action, code: '0', data, desc: 'success' }))
  const { talk, sound } = listen(queue, (text, isFinal) =>
    send(
      'result',
      JSON.stringify({
        cn: { st: { type: isFinal ? '0' : '1', rt: [{ ws: [...text].map(w => ({ cw: [{ w }] })) }] } },
      }),
    ),
  )
  socket.on('message', (data, isBinary) => {
    // Pieces may have up to 1280 bytes, so a sentence takes at least 13 of them: 12 come to
    // 15,360, still below the limit.
    if (isBinary) return (data as Buffer).length > 1280 ? socket.close(1008, 'too long a piece') : sound(data)
    if (talk.bytes) talk.speak()
    setTimeout(() => socket.close(), 50)
  })
  socket.on('close', () => talks.delete(talk))
  send('started')
}

const rate = 16_000
/** A soft tone for each character, as raw sound. */
export function tones(text: string, seconds = 0.06): Buffer {
  // With the default length a character takes 960 samples of two bytes. Text past 60 characters
  // stays silent, which caps the sound at 3.6 seconds.
  const length = Math.floor(rate * seconds)
  const sound = Buffer.alloc(Math.min(text.length, 60) * length * 2)
  for (let index = 0; index < sound.length / 2; index++) {
    const within = (index % length) / length
    // The character code picks one of twelve pitches from 220 to 418 Hz: `a` is 97, 97 % 12 is 1,
    // so 238 Hz. The second sine fades each tone in and out, so that they join without clicks.
    sound.writeInt16LE(
      Math.round(
        Math.sin((2 * Math.PI * (220 + (text.charCodeAt(Math.floor(index / length)) % 12) * 18) * index) / rate) *
          Math.sin(Math.PI * within) *
          5000,
      ),
      index * 2,
    )
  }
  return sound
}

function speak(socket: WebSocket, voice: VoiceWorld) {
  const send = (name: string) =>
    socket.send(JSON.stringify({ header: { namespace: 'FlowingSpeechSynthesizer', name, status: 20000000 } }))
  socket.on('message', data => {
    const { header, payload } = JSON.parse(String(data))
    if (header.name === 'StartSynthesis') return send('SynthesisStarted')
    if (header.name === 'StopSynthesis') return send('SynthesisCompleted')
    voice.spoken.push(payload.text)
    socket.send(tones(payload.text))
  })
}

/** The speech services, each with its own language. They know only sessions that the platform has opened. */
export function voiceSockets(server: Server, { state }: Platform) {
  const sockets = new WebSocketServer({ noServer: true })
  server.on('upgrade', (request, socket, head) => {
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://localhost')
    if (!pathname.startsWith(path)) return
    sockets.handleUpgrade(request, socket, head, client => {
      const { voice } = state
      const session = voice.sessions.find(({ id }) => id === searchParams.get('session'))
      if (!session) return client.close(1008, 'no such session')
      voice.open.add(client)
      client.on('close', () => voice.open.delete(client))
      if (session.serviceType === 121) return speak(client, voice)
      // `splice` hands over all that was prepared and empties the list, so the next recording does
      // not hear it again. Otherwise the number of sessions picks a usual sentence: with one
      // session, 1 % 3 takes the second.
      const queue = voice.said.length ? voice.said.splice(0) : [usual[voice.sessions.length % usual.length]]
      if (pathname.endsWith('4')) answerWithText(client, queue)
      else answerWithResults(client, queue)
    })
  })
  server.on('close', () => sockets.close())
}
