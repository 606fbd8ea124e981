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
shell.on('VoicePlugin', 'startWakeup', (_args, success) => { isAwake = true; success() })
shell.on('VoicePlugin', 'stopWakeup', (_args, success) => { isAwake = false; success() })
shell.callName = () => { if (isAwake) shell.emit('voicewakeup') }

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
shell.onListen('AppPlugin', 'checkRecordPermission', (_args, success) => { success(0); success(shell.recordPermission) })

/** Frames of 40 ms at 16 kHz: a voice is a hum here. */
const hum = () => Int16Array.from({ length: 640 }, (_, index) => Math.sin(index / 11) * 4000).buffer
let recording: { timer: ReturnType<typeof setInterval>, hear: ShellAnswer } | undefined
function stopRecord() {
  if (!recording) return
  clearInterval(recording.timer)
  recording.hear(new ArrayBuffer(0))
  recording = undefined
  shell.microphone = false
}
shell.onListen('AppPlugin', 'startRecord', (_args, success) => {
  stopRecord()
  shell.microphone = true
  recording = { hear: success, timer: setInterval(() => success(hum()), 40) }
})
shell.on('AppPlugin', 'stopRecord', (_args, success) => { stopRecord(); success() })
