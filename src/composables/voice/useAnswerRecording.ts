import { computed, onBeforeUnmount, onDeactivated, ref, watch } from 'vue'
import type { VoiceWssData } from '@/apis/assistant'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import '@/locales/voice'
import createVoiceConversion, { type Recording, type VoiceConversionAdapter } from './createVoiceConversion'
import { tellOfVoice, useMediaDevices } from './session'
import { usePutAside } from './usePutAside'
import { voicePlayer } from './voicePlayer'

/** In seconds. */
export const answerTimes = { shortest: 2, warning: 270, longest: 300 }

/** A spoken answer: its words, its sound and its length in seconds. */
export interface SpokenAnswer {
  resultText: string
  pcmBuffer?: ArrayBuffer
  fileId: number
  recordTime: number
  shellKey?: number
}

/** "full": the recording has ended by itself and waits to be sent. "finishing": its last words are still being recognised. */
export type RecordingState = 'idle' | 'starting' | 'recording' | 'full' | 'finishing'

interface Options {
  /** The voice session of the practice. */
  wsData: () => VoiceWssData | undefined
  /** What was sent. It never comes without words. */
  recorded: (answer: SpokenAnswer) => void
}

/**
 * Records one spoken answer at a time and turns it into text. Voices fall silent meanwhile, or the microphone would hear them.
 * Behind another app nobody is recorded: what was said until then waits to be sent.
 */
export function useAnswerRecording({ wsData, recorded }: Options) {
  const state = ref<RecordingState>('idle')
  const recordTime = ref(0)
  let adapter: VoiceConversionAdapter | undefined
  let clock: ReturnType<typeof setInterval> | undefined
  let startedAt = 0
  let isWarned = false
  /** The text of a recording that ended by itself. */
  let result: Recording | undefined
  /** Counts the recordings: a former one says nothing more. */
  let round = 0

  function close() {
    round++
    clearInterval(clock)
    adapter?.release()
    adapter = result = undefined
    state.value = 'idle'
    recordTime.value = 0
  }

  function deliver({ resultText, pcmBuffer, fileId }: Recording) {
    const duration = recordTime.value
    close()
    if (!resultText.trim()) return toast($t('voiceStrings.nothingHeard'), 'middle')
    const sound = pcmBuffer instanceof ArrayBuffer && pcmBuffer.byteLength ? pcmBuffer : undefined
    recorded({
      resultText,
      pcmBuffer: sound,
      fileId,
      recordTime: duration,
      shellKey: useMediaDevices ? undefined : fileId,
    })
  }

  /** No more sound; the text still comes. */
  function end(isAside = false) {
    clearInterval(clock)
    state.value = 'full'
    adapter?.stopTranscription({ isAside })
  }

  function tick() {
    // Timers of a page that is put aside run late.
    const seconds = Math.min(answerTimes.longest, Math.floor((performance.now() - startedAt) / 1000))
    recordTime.value = seconds
    if (seconds >= answerTimes.warning && !isWarned) {
      isWarned = true
      toast($t('jux.527639032423911424'), 'middle')
    }
    if (seconds < answerTimes.longest) return
    toast($t('jux.527639032423911424'), 'middle')
    end()
  }

  function start() {
    const session = wsData()
    if (!session || state.value !== 'idle') return
    voicePlayer.stop()
    const mine = ++round
    const current =
      <Args extends unknown[]>(run: (...args: Args) => void) =>
      (...args: Args) => {
        if (mine === round) run(...args)
      }
    state.value = 'starting'
    isWarned = false
    adapter = createVoiceConversion({
      wsData: session,
      useMediaDevices,
      recordStart: current(kind => {
        if (kind !== 'nativeReady' || state.value !== 'starting') return
        state.value = 'recording'
        startedAt = performance.now()
        clock = setInterval(tick, 1000)
      }),
      recordEnd: current(recording => {
        // The phone may end a recording, too.
        if (state.value === 'finishing') return deliver(recording)
        clearInterval(clock)
        result = recording
        state.value = 'full'
      }),
      recordError: current(({ recording }) => {
        // What was understood stays.
        if (!recording.resultText.trim()) {
          close()
          return toast($t('voiceStrings.broken'), 'middle')
        }
        if (state.value === 'finishing') return deliver(recording)
        if (state.value === 'recording') toast($t('voiceStrings.cutOff'), 'middle')
        clearInterval(clock)
        result = recording
        state.value = 'full'
      }),
      authRefuse: current(() => {
        close()
        void tellOfVoice('voiceStrings.allow', 'voiceStrings.refused')
      }),
    })
  }

  /** The speaker has finished. Too short an answer goes on. */
  function send() {
    if (!['recording', 'full'].includes(state.value)) return
    if (state.value === 'recording') {
      tick()
      if (recordTime.value < answerTimes.shortest) return toast($t('jux.527638409225834496'), 'middle')
    }
    clearInterval(clock)
    if (result) return deliver(result)
    state.value = 'finishing'
    adapter?.stopTranscription()
  }

  function reset() {
    close()
    start()
  }

  /** For a clock that has run out: sends what was said to its end in time. Settles when that is known; nothing where there is nothing. */
  function finish(): Promise<void> | undefined {
    if (state.value === 'full') send()
    else if (state.value !== 'finishing') return
    if (state.value !== 'finishing') return Promise.resolve()
    return new Promise(resolve => {
      const stop = watch(
        state,
        () => {
          stop()
          resolve()
        },
        { flush: 'sync' },
      )
    })
  }

  usePutAside(() => {
    if (state.value === 'starting') close()
    else if (state.value === 'recording') end(true)
    else if (state.value !== 'idle') adapter?.stopTranscription({ isAside: true })
  })
  onDeactivated(close)
  onBeforeUnmount(close)

  return {
    state,
    recordTime,
    start,
    send,
    finish,
    reset,
    close,
    /** The bars stand still. */
    stopAnimation: computed(() => state.value !== 'recording'),
  }
}
