import { later, shell } from './host'
import './frame'

declare module './host' {
  interface Shell {
    /** Whether the shell is listening. */
    microphone: boolean
    /** Somebody speaks; with `final` that was the end of it. */
    say(text: string, options?: { final?: boolean }): void
    /** What the phone's owner answers when the microphone is asked for: 3 yes, 1 or 2 no, 0 not yet. */
    recordPermission: number
    /** Somebody calls the client by its name. */
    callName(): void
  }
}

let isAwake = false
shell.on('VoicePlugin', 'startWakeup', (_args, success) => {
  isAwake = true
  success()
})
shell.on('VoicePlugin', 'stopWakeup', (_args, success) => {
  isAwake = false
  success()
})
shell.callName = () => {
  if (isAwake) shell.emit('voicewakeup')
}

let hear: ShellAnswer | undefined
shell.microphone = false
shell.onListen('VoicePlugin', 'startAsr', (_args, success) => {
  shell.microphone = true
  hear = success
})
shell.on('VoicePlugin', 'stopAsr', (_args, success) => {
  shell.microphone = false
  success()
})
/** What was being recognised still arrives after the microphone is off. */
shell.say = (text, { final = false } = {}) => {
  const answer = hear
  later(() => answer?.({ data: { code: final ? '0' : '1', content: text } }))
}

shell.recordPermission = 3
shell.onListen('AppPlugin', 'checkRecordPermission', (_args, success) => {
  success(0)
  success(shell.recordPermission)
})

/** Frames of 40 ms at 16 kHz: a voice is a hum here. */
const hum = () => Int16Array.from({ length: 640 }, (_, index) => Math.sin(index / 11) * 4000).buffer
/** Bytes, bare or as a view of them. */
const frame = () => (/iphone/i.test(navigator.userAgent) ? new Uint8Array(hum()) : hum())
let recording: { timer: ReturnType<typeof setInterval>; hear: ShellAnswer; key: unknown; begun: number } | undefined
/** Length of each kept recording in ms. */
const kept = new Map<unknown, number>()
function stopRecord() {
  if (!recording) return
  clearInterval(recording.timer)
  kept.set(recording.key, performance.now() - recording.begun)
  recording.hear(new ArrayBuffer(0))
  recording = undefined
  shell.microphone = false
}
shell.onListen('AppPlugin', 'startRecord', ([key], success) => {
  stopRecord()
  shell.microphone = true
  recording = { hear: success, key, begun: performance.now(), timer: setInterval(() => success(frame()), 40) }
})
shell.on('AppPlugin', 'stopRecord', (_args, success) => {
  stopRecord()
  success()
})

/** Says 0 when it plays and 1 when it has ended. */
const plays = new Map<unknown, ReturnType<typeof setTimeout>>()
shell.onListen('AppPlugin', 'playRecord', ([key], success, failure) => {
  const length = kept.get(key)
  if (length === undefined) return failure('no such recording')
  success(0)
  plays.set(
    key,
    setTimeout(() => success(1), length),
  )
})
shell.on('AppPlugin', 'stopPlayRecord', ([key], success) => {
  clearTimeout(plays.get(key))
  success()
})
shell.on('AppPlugin', 'deletePcms', (_args, success) => {
  kept.clear()
  success()
})
