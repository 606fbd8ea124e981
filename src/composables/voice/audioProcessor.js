/** Runs on the audio thread: makes frames of 40 ms out of the microphone's sound, as the speech services want them (16 kHz, 16 bit, mono). Its output stays silent. */
const rate = 16000
const frameLength = 640

class AudioFrames extends AudioWorkletProcessor {
  constructor() {
    super()
    this.step = sampleRate / rate
    this.sum = 0
    this.count = 0
    this.position = 0
    this.frame = new DataView(new ArrayBuffer(frameLength * 2))
    this.filled = 0
  }

  /** Each sample is the mean of those of the device that fall into its time. */
  take(sample) {
    this.sum += sample
    this.count++
    this.position++
    if (this.position < this.step) return
    this.position -= this.step
    const value = Math.max(-1, Math.min(1, this.sum / this.count))
    this.sum = this.count = 0
    this.frame.setInt16(this.filled * 2, value * 32767, true)
    if (++this.filled < frameLength) return
    this.port.postMessage(this.frame.buffer, [this.frame.buffer])
    this.frame = new DataView(new ArrayBuffer(frameLength * 2))
    this.filled = 0
  }

  process([channels]) {
    if (channels[0]) for (const sample of channels[0]) this.take(sample)
    return true
  }
}

registerProcessor('audio-processor', AudioFrames)
