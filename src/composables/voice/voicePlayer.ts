import { toRaw } from 'vue'
import { getMp3Path } from '@/apis/voices'
import { callHandler } from '@/commons/bridge'
import { wavOf } from './wav'

/** Whatever can be heard: a question, an answer, what a partner or coach says. Its record is reactive: the screen shows `playing`. */
export interface Voice {
  fileId?: string | number
  /** Where it plays; looked up by `fileId` when it is no web address yet. */
  filePath?: string
  playing?: boolean
  /** The recording itself, as long as the page holds it. */
  pcmBuffer?: ArrayBuffer
  /** The shell keeps the recording under this key. */
  shellKey?: number
}

let audio: HTMLAudioElement | undefined
/** Counts the plays: the address of a former one may come late. */
let latest = 0
let current: { voice: Voice; end: (isWhole: boolean) => void; inShell: boolean } | undefined
let ownAddress = ''
let rate = 1

function element(): HTMLAudioElement {
  if (audio) return audio
  audio = document.createElement('audio')
  audio.className = 'audio-player'
  audio.hidden = true
  // Only of a voice that sounds: the next one may still be looked up.
  const ended = (isWhole: boolean) => () => {
    if (current?.voice.playing && !current.inShell) finish(isWhole)
  }
  audio.onended = ended(true)
  audio.onerror = ended(false)
  // Each new source starts at the usual speed.
  audio.onplay = () => {
    audio!.playbackRate = rate
  }
  document.body.append(audio)
  return audio
}

function finish(isWhole: boolean) {
  const ended = current
  current = undefined
  if (!ended) return
  ended.voice.playing = false
  ended.end(isWhole)
}

function stop() {
  latest++
  audio?.pause()
  if (ownAddress) URL.revokeObjectURL(ownAddress)
  ownAddress = ''
  if (current?.inShell) void callHandler('stopPlayRecord', { key: current.voice.shellKey })
  finish(false)
}

async function addressOf(voice: Voice): Promise<string> {
  if (voice.pcmBuffer)
    return (ownAddress = URL.createObjectURL(new Blob([wavOf(voice.pcmBuffer)], { type: 'audio/wav' })))
  if (/^(https?|blob):/i.test(voice.filePath ?? '')) return voice.filePath!
  if (!voice.fileId) throw new Error('no voice')
  return (voice.filePath = (await getMp3Path(voice.fileId)).previewUrl)
}

/** True when the voice was heard to its end; false when it was stopped, or can't be played. */
function play(voice: Voice): Promise<boolean> {
  stop()
  const own = latest
  return new Promise(resolve => {
    const inShell = voice.shellKey !== undefined && !voice.filePath
    current = { voice, end: resolve, inShell }
    const failed = () => {
      if (own === latest) finish(false)
    }
    if (inShell) {
      voice.playing = true
      // 0: it plays; anything else: it has ended.
      const successCb = (code: unknown) => {
        if (own === latest && Number(code) !== 0) finish(true)
      }
      void callHandler('playRecord', { key: voice.shellKey, successCb, errorCb: failed })
      return
    }
    addressOf(voice)
      .then(async address => {
        if (own !== latest) return
        const player = element()
        player.src = address
        player.playbackRate = rate
        await player.play()
        if (own === latest && current) voice.playing = true
      })
      .catch(failed)
  })
}

/** A moment without sound. */
const silence = () => URL.createObjectURL(new Blob([wavOf(new ArrayBuffer(320))], { type: 'audio/wav' }))

/** One voice at a time for all practices. */
export const voicePlayer = {
  play,
  /** Silence at once. */
  stop,
  /** What a tap on a voice does. */
  toggle(voice: Voice) {
    if (toRaw(current?.voice) === toRaw(voice)) stop()
    else void play(voice)
  },
  /** For all voices from now on; the one that plays changes at once. */
  setRate(value: number) {
    rate = value
    if (audio) audio.playbackRate = value
  },
  /** Some phones play only what a tap has started. Called in the tap that begins a practice, later voices may speak by themselves. */
  unlock() {
    if (current) return
    const player = element()
    const address = (player.src = silence())
    player
      .play()
      .catch(() => {})
      .finally(() => URL.revokeObjectURL(address))
  },
}
