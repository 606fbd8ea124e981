import { voiceServices } from '@/api/assistant'
import { getVoiceWss } from '@/apis/assistant'
import { SpeechSynthesis } from '@/composables/voice/SpeechSynthesis'
import { createReader } from './speakable'

/**
 * Speaks an answer while it comes. Pieces that arrive before the voice is ready are spoken as one, in their order; the
 * end of the text is said to the voice after its last piece. `quiet` runs when the answer has been spoken.
 */
export function createSpeaker(quiet: () => void) {
  let voice: SpeechSynthesis | undefined
  let isTextToVoiceReady = false
  let isStarting = false
  let waiting: string[] = []
  let isFinished = false
  let isClosed = false
  let read = createReader()
  /** Counts the answers: an interrupted one says nothing more. */
  let answer = 0

  function silence() {
    answer++
    voice?.release()
    voice = undefined
    isTextToVoiceReady = isStarting = isFinished = false
    waiting = []
    read = createReader()
  }

  function flush() {
    if (waiting.length) voice!.sendRunSynthesis(waiting.join(''))
    waiting = []
    if (isFinished) voice!.stopTranscription()
  }

  async function start() {
    const mine = answer
    isStarting = true
    try {
      const session = await getVoiceWss({ serviceType: voiceServices.speech, ignorePoint: 1 })
      if (mine !== answer) return
      voice = new SpeechSynthesis(session, () => {
        if (mine !== answer) return
        silence()
        quiet()
      })
      await voice.ready
      if (mine !== answer) return
      isTextToVoiceReady = true
      flush()
    } catch {
      // The next piece tries again; without one the answer stays to be read.
      if (mine === answer && isFinished) {
        silence()
        quiet()
      }
    } finally {
      if (mine === answer) isStarting = false
    }
  }

  return {
    silence,
    /** Ends the reading for good: the answer may still be on its way. */
    close() {
      isClosed = true
      silence()
    },
    speak({ finished, deltaText }: { finished: boolean; deltaText: string }) {
      if (isClosed) return
      const text = read(deltaText, finished)
      if (text) waiting.push(text)
      isFinished ||= finished
      if (isTextToVoiceReady) flush()
      else if (!isStarting && waiting.length) void start()
      else if (!isStarting && finished) quiet()
    },
  }
}
