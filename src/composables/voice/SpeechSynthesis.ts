/*
 * Turns text into speech over a WebSocket and plays the sound while it arrives. A caller waits for
 * `ready`, sends text pieces, then says that there are no more; binary messages go to the sound
 * queue and text messages carry the state of the task. The timer, a failed task, a closed line and
 * normal completion all go through `end`, which reports once and releases everything.
 */
import type { VoiceWssData } from '@/apis/assistant'
import { tryJson } from '@/commons/network/json'
import { createHexRandomString } from './createHexRandomString'

const rate = 16_000
const patience = 10_000

/** Plays raw sound pieces one after the other. */
class SoundQueue {
  private context = new AudioContext()
  /**
   * Where the queued sound ends, on the clock of the audio context, in seconds.
   */
  private until = 0
  private playing = 0
  private whenSilent?: () => void

  constructor() {
    // A context may begin suspended under the browser's autoplay rules.
    void this.context.resume()
  }

  add(data: ArrayBuffer) {
    // The view needs whole 16-bit samples, and an odd byte count would throw: 5 bytes give 2
    // samples.
    const samples = new Int16Array(data, 0, Math.floor(data.byteLength / 2))
    if (!samples.length) return
    const buffer = this.context.createBuffer(1, samples.length, rate)
    const channel = buffer.getChannelData(0)
    samples.forEach((sample, index) => {
      // Scales to the range of Web Audio: -32768 becomes -1 and 16384 becomes 0.5.
      channel[index] = sample / 32768
    })
    const source = this.context.createBufferSource()
    source.buffer = buffer
    source.connect(this.context.destination)
    // After a gap the queue's end lies in the past; counting on from there would make later pieces
    // overlap. With the end at 2.0 and the clock at 2.5, the piece starts at 2.5, and 1600 samples
    // move the end to 2.6.
    this.until = Math.max(this.until, this.context.currentTime)
    source.start(this.until)
    this.until += buffer.duration
    this.playing++
    source.onended = () => {
      if (!--this.playing) this.whenSilent?.()
    }
  }

  afterLast(done: () => void) {
    this.whenSilent = done
    // With nothing left to play no `onended` would come, so the callback runs now.
    if (!this.playing) done()
  }

  close() {
    this.whenSilent = undefined
    if (this.context.state !== 'closed') void this.context.close()
  }
}

/** A voice that takes a text piece by piece. `ended` runs once: when all has been spoken, or with "true" when it broke off. */
export class SpeechSynthesis {
  private readonly sound = new SoundQueue()
  private readonly taskId = createHexRandomString()
  private readonly socket: WebSocket
  private isOver = false
  private readonly wait: ReturnType<typeof setTimeout>
  /** Settles when the voice can take text. */
  readonly ready: Promise<void>

  constructor(
    { url = '', appkey }: VoiceWssData,
    private readonly ended: (broken: boolean) => void,
  ) {
    // An empty address would connect to the page's own host.
    if (!/^wss?:/i.test(url)) throw new Error('no address')
    this.socket = new WebSocket(url)
    this.socket.binaryType = 'arraybuffer'
    this.appkey = appkey
    // Covers the time until "SynthesisStarted"; from then on no timer runs.
    this.wait = setTimeout(() => this.end(true), patience)
    this.ready = new Promise((resolve, reject) => {
      this.socket.onopen = () => this.command('StartSynthesis', { format: 'pcm', sample_rate: rate })
      this.socket.onmessage = ({ data }) => {
        if (typeof data !== 'string') return this.sound.add(data)
        const name = tryJson<{ header?: { name?: string } }>(data, {}).header?.name
        if (name === 'SynthesisStarted') {
          clearTimeout(this.wait)
          resolve()
        } else if (name === 'SynthesisCompleted') this.sound.afterLast(() => this.end(false))
        else if (name === 'TaskFailed') this.end(true)
      }
      this.socket.onclose = () => {
        // Has no effect once `ready` has resolved. After a timeout or an early failure, closing
        // the socket leads here, so whoever waits is still released.
        reject(new Error('closed'))
        this.end(true)
      }
    })
    // Keeps a rejection that nobody awaits from being reported as unhandled.
    this.ready.catch(() => {
      /* Whoever waits hears of it. */
    })
  }
  private readonly appkey?: string

  private command(name: string, payload?: object) {
    // State 1 is an open socket. In any other state the command is dropped, not queued, so text
    // has to wait for `ready`.
    if (this.socket.readyState === 1)
      this.socket.send(
        JSON.stringify({
          header: {
            namespace: 'FlowingSpeechSynthesizer',
            name,
            task_id: this.taskId,
            message_id: createHexRandomString(),
            appkey: this.appkey,
          },
          payload,
        }),
      )
  }

  sendRunSynthesis(text: string) {
    this.command('RunSynthesis', { text })
  }

  /** There is no more text: what was sent is still spoken. */
  stopTranscription() {
    this.command('StopSynthesis')
  }

  /** Silence at once. */
  release() {
    // Set before the socket closes, so that the close event finds the voice over and `ended` is
    // not called.
    this.isOver = true
    clearTimeout(this.wait)
    this.sound.close()
    this.socket.close()
  }

  private end(broken: boolean) {
    if (this.isOver) return
    this.release()
    this.ended(broken)
  }
}
