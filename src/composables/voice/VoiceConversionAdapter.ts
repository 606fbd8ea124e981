import type { VoiceWssData } from '@/apis/assistant'
import { MediaDevicesVoiceHandler, NativeVoiceHandler, type Frame, type VoiceHandler } from './capture'

export interface Recording {
  resultText: string
  pcmBuffer: ArrayBuffer | []
  fileId: number
}

/** "nativeError": the microphone; "socketError": the connection broke; "networkError": no answer; "serviceError": the service refused. */
export interface RecordFailure {
  type: 'nativeError' | 'socketError' | 'networkError' | 'serviceError'
  detail?: unknown
  /** What was understood until then. */
  recording: Recording
}

export interface VoiceConversionOptions {
  wsData: VoiceWssData
  /** Records in the web view instead of through the shell. */
  useMediaDevices?: boolean
  /** Keeps the recording. Off for what may last. */
  cacheAudioData?: boolean
  /** Parameters of the service's own. */
  startPayload?: Record<string, unknown>
  recordStart?: (kind: 'WSReady' | 'nativeReady') => void
  recordSentenceBegin?: () => void
  recordSentenceEnd?: (sentence: { resultText: string }) => void
  recordEnd?: (recording: Recording) => void
  recordError?: (failure: RecordFailure) => void
  authRefuse?: () => void
}

/** Longer, a service that should answer is given up. */
const patience = 10_000
/** Behind another app nothing stays open for long. */
const patienceAside = 800

const isRefusal = (reason: unknown) => !reason || ['NotAllowedError', 'SecurityError'].includes((reason as Error).name)

function join(frames: Frame[]): ArrayBuffer {
  const whole = new Uint8Array(frames.reduce((length, { byteLength }) => length + byteLength, 0))
  let at = 0
  for (const frame of frames) {
    whole.set(new Uint8Array(frame), at)
    at += frame.byteLength
  }
  return whole.buffer
}

/**
 * One recording that a speech service turns into text: microphone, connection, and the one end that it has. A vendor's
 * adapter adds the words that its service understands. This one serves sessions of no known vendor: it only fails.
 */
export class VoiceConversionAdapter {
  /** Names the recording; the shell keeps it under this key. */
  readonly fileId = Date.now()
  readonly audioData: Frame[] = []
  pcmBuffer: ArrayBuffer | [] = []
  readonly url: string
  readonly voiceHandler: VoiceHandler
  webSoket?: WebSocket
  wsClosed = false
  transcriptionCompleted = false

  /** What has been said, a sentence each. */
  private readonly sentences: string[] = []
  /** The sentence that is being said, as far as it was understood. */
  private unfinished = ''
  private isOver = false
  private isRecording = false
  private isStopping = false
  private patience = patience
  private wait?: ReturnType<typeof setTimeout>

  constructor(protected readonly options: VoiceConversionOptions) {
    this.url = options.wsData.url ?? ''
    this.voiceHandler = options.useMediaDevices ? new MediaDevicesVoiceHandler() : new NativeVoiceHandler()
  }

  async startTranscription(): Promise<void> {
    // Callers hold the adapter before they hear from it.
    await Promise.resolve()
    this.fail('serviceError')
  }

  /** The speaker has finished. The text comes through `recordEnd`. */
  stopTranscription({ isAside = false } = {}): void {
    if (isAside) this.patience = patienceAside
    if (this.isOver) return
    if (this.isStopping) return isAside ? this.expectAnswer() : undefined
    this.isStopping = true
    if (!this.isRecording) return this.complete()
    this.expectAnswer()
    this.stopVoiceRecord()
  }

  /** Ends everything at once, also in mid-start. Nobody hears of it. */
  release(): void {
    this.isOver = true
    clearTimeout(this.wait)
    this.voiceHandler.stopVoiceRecord()
    this.webSoket?.close()
  }

  checkRecordPermission() {
    return this.voiceHandler.checkRecordPermission()
  }

  startVoiceRecord({ successCb }: { successCb: (frame: Frame) => void }): void {
    this.isRecording = true
    this.voiceHandler.startVoiceRecord({
      fileId: this.fileId,
      successCb: frame => {
        if (this.options.cacheAudioData ?? true) {
          this.audioData.push(frame)
          if (!frame.byteLength) this.pcmBuffer = join(this.audioData)
        }
        successCb(frame)
      },
      errorCb: error => {
        if (!this.transcriptionCompleted) this.fail('nativeError', error)
      },
    })
  }

  stopVoiceRecord(): void {
    this.voiceHandler.stopVoiceRecord()
  }

  initWebScoket(): WebSocket {
    const socket = (this.webSoket = new WebSocket(this.url))
    socket.onclose = () => {
      this.wsClosed = true
      this.lineClosed()
    }
    socket.onerror = event => this.fail('socketError', event)
    return socket
  }

  /** Permission, then the connection. False when the recording has ended meanwhile. */
  protected async connect(): Promise<WebSocket | undefined> {
    await Promise.resolve()
    // An empty address would connect to the page's own host.
    if (!/^wss?:/i.test(this.url)) return void this.fail('socketError')
    try {
      await this.checkRecordPermission()
    } catch (reason) {
      if (this.isOver) return
      if (!isRefusal(reason)) return void this.fail('nativeError', reason)
      this.release()
      return void this.options.authRefuse?.()
    }
    // Allowed too late: the microphone is on by now.
    if (this.isOver) return void this.voiceHandler.stopVoiceRecord()
    this.expectAnswer()
    try {
      return this.initWebScoket()
    } catch (error) {
      this.fail('socketError', error)
    }
  }

  /** The service takes sound from now on. */
  protected serviceReady(send: (frame: Frame) => void, finish: () => void) {
    if (this.isOver || this.isRecording) return
    clearTimeout(this.wait)
    let isHeard = false
    this.startVoiceRecord({
      successCb: frame => {
        if (this.isOver) return
        if (!isHeard) this.options.recordStart?.('nativeReady')
        isHeard = true
        if (frame.byteLength) return send(frame)
        // The phone may end a recording, too.
        this.isStopping = true
        this.expectAnswer()
        finish()
      },
    })
    this.options.recordStart?.('WSReady')
  }

  protected send(data: string | Frame) {
    if (this.webSoket?.readyState === 1) this.webSoket.send(data)
  }

  protected sentenceBegins() {
    if (!this.isOver) this.options.recordSentenceBegin?.()
  }

  protected sentenceGrows(text: string) {
    this.unfinished = text
  }

  protected sentenceEnds(resultText: string) {
    if (this.isOver) return
    this.sentences.push(resultText)
    this.unfinished = ''
    this.options.recordSentenceEnd?.({ resultText })
  }

  protected get isFinishing() {
    return this.isStopping
  }

  /** The connection has closed; before the final result that is a failure. */
  protected lineClosed() {
    this.fail('socketError')
  }

  protected complete() {
    if (this.isOver) return
    this.transcriptionCompleted = true
    this.release()
    this.options.recordEnd?.(this.recording)
  }

  protected fail(type: RecordFailure['type'], detail?: unknown) {
    if (this.isOver) return
    this.release()
    this.options.recordError?.({ type, detail, recording: this.recording })
  }

  private get recording(): Recording {
    return { resultText: this.sentences.join('') + this.unfinished, pcmBuffer: this.pcmBuffer, fileId: this.fileId }
  }

  private expectAnswer() {
    clearTimeout(this.wait)
    this.wait = setTimeout(() => this.fail('networkError'), this.patience)
  }
}
