import { callHandler } from '@/commons/bridge'
import processorCode from './audioProcessor.js?raw'

/** Raw PCM sound. An empty one ends the recording. */
export type Frame = ArrayBuffer | Uint8Array<ArrayBuffer>

export interface RecordOptions {
  fileId: number
  successCb: (frame: Frame) => void
  errorCb: (error: unknown) => void
}

export interface VoiceHandler {
  /** Rejects when the microphone may not be used, or can't be. */
  checkRecordPermission(): Promise<unknown>
  startVoiceRecord(options: RecordOptions): void
  /** Also in mid-start. */
  stopVoiceRecord(): void
}

const emptyFrame = new ArrayBuffer(0)

/** Records in the web view. */
export class MediaDevicesVoiceHandler implements VoiceHandler {
  private stream?: MediaStream
  private context?: AudioContext
  private source?: MediaStreamAudioSourceNode
  private worklet?: AudioWorkletNode
  private successCb?: RecordOptions['successCb']

  async checkRecordPermission() {
    // Only secure pages have it.
    const devices = navigator.mediaDevices as MediaDevices | undefined
    if (!devices?.getUserMedia || !window.AudioWorkletNode) return Promise.reject()
    // Who listens while a voice plays would hear that voice.
    return (this.stream = await devices.getUserMedia({ audio: { echoCancellation: true, noiseSuppression: true } }))
  }

  startVoiceRecord({ successCb, errorCb }: RecordOptions) {
    this.successCb = successCb
    this.connect(this.stream!).catch(error => {
      if (this.successCb) errorCb(error)
    })
  }

  private async connect(stream: MediaStream) {
    // Some devices refuse to change their rate; the processor converts what comes.
    try {
      this.context = new AudioContext({ sampleRate: 16_000 })
      this.source = this.context.createMediaStreamSource(stream)
    } catch {
      void this.context?.close()
      this.context = new AudioContext()
      this.source = this.context.createMediaStreamSource(stream)
    }
    const { context, source } = this
    // Made after an answer of the server, not in a tap, it may be asleep.
    void context.resume()
    const address = URL.createObjectURL(new Blob([processorCode], { type: 'text/javascript' }))
    try {
      await context.audioWorklet.addModule(address)
    } finally {
      URL.revokeObjectURL(address)
    }
    if (!this.successCb) return
    this.worklet = new AudioWorkletNode(context, 'audio-processor')
    this.worklet.port.onmessage = ({ data }: MessageEvent<ArrayBuffer>) => this.successCb?.(data)
    source.connect(this.worklet)
    this.worklet.connect(context.destination)
  }

  stopVoiceRecord() {
    const { successCb } = this
    this.successCb = undefined
    this.worklet?.disconnect()
    this.source?.disconnect()
    this.stream?.getTracks().forEach(track => track.stop())
    void this.context?.close()
    this.worklet = this.source = this.stream = this.context = undefined
    successCb?.(emptyFrame)
  }
}

/** Records in the native shell, which keeps the recording under its id. */
export class NativeVoiceHandler implements VoiceHandler {
  private started = false

  checkRecordPermission() {
    return new Promise<void>((resolve, reject) => {
      const successCb = (code: unknown) => {
        // 0: the phone is still asking.
        if (Number(code) === 3) resolve()
        else if ([1, 2].includes(Number(code))) reject()
      }
      void callHandler('checkRecordPermission', { successCb, errorCb: reject })
    })
  }

  startVoiceRecord({ fileId: key, successCb, errorCb }: RecordOptions) {
    this.started = true
    void callHandler('startRecord', { key, successCb, errorCb })
  }

  stopVoiceRecord() {
    if (this.started) void callHandler('stopRecord')
    this.started = false
  }
}
