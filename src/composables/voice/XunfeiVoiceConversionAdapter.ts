/*
 * Fits the shared recording session to a service that takes sound in pieces of a fixed size and
 * sends its results as JSON within JSON. Microphone frames are cut anew before sending, and
 * interim and final results become sentence steps. The closing of the line marks the end here,
 * where the base class sees a failure.
 */
import { tryJson } from '@/commons/network/json'
import type { Frame } from './capture'
import { VoiceConversionAdapter } from './VoiceConversionAdapter'

interface Message {
  action?: 'started' | 'result' | 'error'
  /**
   * Handed on as the detail of a "serviceError".
   */
  code?: string | number
  data?: string
}
interface Result {
  cn?: { st?: { type?: string | number; rt?: { ws?: { cw?: { w?: string }[] }[] }[] } }
}

/** 40 ms of sound, the only size that the service takes. */
const pieceLength = 1280

/**
 * Joins the first candidate of every word; missing levels count as empty.
 */
const wordsOf = ({ cn }: Result) =>
  (cn?.st?.rt ?? [])
    .flatMap(({ ws = [] }) => ws)
    .flatMap(({ cw = [] }) => cw[0]?.w ?? '')
    .join('')

export class XunfeiVoiceConversionAdapter extends VoiceConversionAdapter {
  /**
   * Sound left over from the last frame, shorter than one piece.
   */
  private rest = new Uint8Array(0)
  private inSentence = false

  override async startTranscription() {
    const socket = await this.connect()
    if (socket) socket.onmessage = ({ data }) => this.hear(tryJson<Message>(data, {}))
  }

  private hear({ action, code, data }: Message) {
    if (action === 'started')
      return this.serviceReady(
        frame => this.sendPieces(frame),
        () => this.finish(),
      )
    if (action === 'error') return this.fail('serviceError', code)
    if (action !== 'result') return
    const result = tryJson<Result>(data, {})
    const text = wordsOf(result)
    // Asked before the flag changes: a sentence begins with its first words, and a final result
    // without interim ones both begins and ends it.
    if (!this.inSentence && text) this.sentenceBegins()
    // Interim words are replaced by the next ones.
    this.inSentence = String(result.cn?.st?.type) !== '0'
    // Type 0 is final: the interim text is cleared first, or it would stand beside the finished
    // sentence in the recording.
    this.sentenceGrows(this.inSentence ? text : '')
    if (!this.inSentence && text) this.sentenceEnds(text)
  }

  private sendPieces(frame: Frame) {
    const sound = new Uint8Array(this.rest.length + frame.byteLength)
    sound.set(this.rest)
    sound.set(new Uint8Array(frame), this.rest.length)
    let at = 0
    // With 1000 bytes left over and a frame of 2000, two pieces go out, 2560 bytes, and 440 wait
    // for the next frame.
    for (; at + pieceLength <= sound.length; at += pieceLength) this.send(sound.slice(at, at + pieceLength))
    this.rest = sound.slice(at)
  }

  private finish() {
    // The remainder has to go before the end message.
    if (this.rest.length) this.send(this.rest)
    this.send('{"end": true}')
  }

  /** After the last results the service closes the line. */
  protected override lineClosed() {
    // True once the speaker or the phone has ended the recording; a close before that is a
    // "socketError".
    if (this.isFinishing) this.complete()
    else super.lineClosed()
  }
}
