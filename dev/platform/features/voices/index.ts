/*
 * Keeps the sounds of the practices in memory and plays them as WAV. Spoken texts and members'
 * recordings both pass through `store`, which gives out the file id that the address, the lookup
 * and the playing route share. A recording is accepted after `expectRecording` has noted whose
 * answer it belongs to, and `recordingOf` finds it again by that answer.
 */
import { raw } from 'express'
import { voicesAPI } from '../../../../src/api/voices'
import { wavOf } from '../../../../src/composables/voice/wav'
import { memberOf, refuse, type Feature, type PlatformState } from '../../platform'
import { tones } from '../assistant/voice'
import { fileOf } from '../uploads'

interface StoredVoice {
  sound: ArrayBuffer
  /** Length in ms. */ duration: number
  /**
   * Set for recordings; a spoken text has none.
   */
  answerId?: string
}

interface VoiceFiles {
  files: Map<string, StoredVoice>
  /** Who gave an answer: only they can send its recording. */
  answers: Map<string, string>
}

declare module '../../platform' {
  interface PlatformState {
    voices: VoiceFiles
  }
}

/**
 * Turns size into length: 64,000 bytes count as 2000 ms.
 */
const bytesPerMs = 32

function store({ voices }: PlatformState, sound: Buffer, answerId?: string) {
  // Ids follow the number of stored voices, from `voice-1` on, so removing one would make a later
  // id overwrite another.
  const fileId = `voice-${voices.files.size + 1}`
  const duration = Math.round(sound.length / bytesPerMs)
  // The copy matters: a Buffer can be a window onto a larger shared block, and its own `buffer`
  // would then bring foreign bytes along.
  voices.files.set(fileId, { sound: wavOf(new Uint8Array(sound).buffer), duration, answerId })
  return { fileId, duration }
}

/** Speaks a text: 2 to 6 seconds of soft tones. */
export const speakText = (state: PlatformState, text: string) => store(state, tones(text.padEnd(17).slice(0, 50), 0.12))

/** The practice has taken an answer, whose recording may follow. */
export const expectRecording = ({ voices }: PlatformState, answerId: string, memberId: string) => {
  voices.answers.set(answerId, memberId)
}

/** The recording of an answer, once it has come. */
export function recordingOf({ voices }: PlatformState, answerId: string) {
  // Searches all voices, since they are keyed by file and not by answer. Gives undefined while no
  // recording has come.
  const found = [...voices.files].find(([, voice]) => voice.answerId === answerId)
  return found && { fileId: found[0], duration: found[1].duration }
}

/**
 * Has to match the playing route below, which cuts `.wav` off again to get the id.
 */
export const voiceAddress = (origin: string, fileId: string) => `${origin}/files/voices/${fileId}.wav`

/** The sounds of all practices. */
export const voices: Feature<'voices'> = {
  key: 'voices',
  seed: () => ({ files: new Map(), answers: new Map() }),
  routes(api, platform) {
    const { state } = platform
    api.get(`/${voicesAPI.file}`, (request, response) => {
      memberOf(request)
      const fileId = String(request.query.fileId)
      const { duration } = state.voices.files.get(fileId) ?? refuse(404, 404, 'no such voice')
      response.json({ previewUrl: voiceAddress(platform.origin, fileId), duration })
    })
    api.post(
      `/${voicesAPI.recording}`,
      raw({ type: 'multipart/form-data', limit: '20mb' }),
      async (request, response) => {
        const answerId = String(request.query.answerId)
        // Checked before the form is read. An answer nobody has announced has no member on record
        // and is refused the same way.
        if (state.voices.answers.get(answerId) !== memberOf(request)) refuse(403, 403, 'not their answer')
        const sound = Buffer.from(await (await fileOf(request)).arrayBuffer())
        // The first recording stays: sending again returns it and stores nothing. The reply
        // carries it while the number of stored voices is odd, and is empty otherwise.
        const recording = recordingOf(state, answerId) ?? store(state, sound, answerId)
        // Not every server says where it can be heard.
        response.json(state.voices.files.size % 2 ? recording : {})
      },
    )
    api.get('/files/voices/:file', ({ params: { file } }, response) => {
      const { sound } = state.voices.files.get(file.replace('.wav', '')) ?? refuse(404, 404, 'no such voice')
      response.type('audio/wav').send(Buffer.from(sound))
    })
  },
}
