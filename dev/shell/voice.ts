import { later, shell } from './host'
import './frame'

declare module './host' {
  interface Shell {
    /** Whether the shell is listening. */
    microphone: boolean
    /** Somebody speaks; with `final` that was the end of it. */
    say(text: string, options?: { final?: boolean }): void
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
