/*
 * Turns the shell's recognition on and off through the store and passes on what it hears. Each
 * begin() first ends the round before it, and end() also runs when the app is put aside or the
 * component unmounts. The round number ties the shell's answers to the begin() that asked for
 * them.
 */
import { onBeforeUnmount, ref } from 'vue'
import type { HeardSpeech } from '@/store/modules/search'
import { store } from '@/store'
import { usePutAside } from './usePutAside'

/** Who is greeted first isn't overheard meanwhile. */
const greetingTime = 1200
const silence = 10_000

interface Listener {
  heard: (text: string, isFinal: boolean) => void
  /** Nothing was said for too long. */
  timedOut: () => void
  /** The host has no speech recognition. */
  missing: () => void
}

/** The shell's speech recognition. What a former round still answers is dropped. */
export function useRecognition({ heard, timedOut, missing }: Listener) {
  const recognition = ref(false)
  let round = 0
  let isOn = false
  let start: ReturnType<typeof setTimeout> | undefined
  let patience: ReturnType<typeof setTimeout> | undefined

  function end() {
    round++
    clearTimeout(start)
    clearTimeout(patience)
    recognition.value = false
    // Put aside during the greeting, startAsr hasn't gone out yet, so no stopAsr does either.
    if (isOn) void store.dispatch('voiceAsBusiness', { params: 'stopAsr' })
    isOn = false
  }

  function begin(atOnce: boolean) {
    end()
    // Must be read after end(), which has just raised the number.
    const own = round
    const current =
      <Args extends unknown[]>(run: (...args: Args) => void) =>
      (...args: Args) => {
        if (own === round) run(...args)
      }
    const take = current(({ data }: HeardSpeech) => {
      // Any result, even an unfinished one, ends the wait for speech.
      clearTimeout(patience)
      heard(data.content ?? '', String(data.code) === '0')
    })
    const listen = () => {
      isOn = true
      patience = setTimeout(() => {
        // Ended first, so timedOut may call begin() again.
        end()
        timedOut()
      }, silence)
      void store.dispatch('voiceAsBusiness', {
        params: 'startAsr',
        resolve: take,
        reject: current(() => {
          end()
          missing()
        }),
      })
    }
    recognition.value = true
    if (atOnce) listen()
    else start = setTimeout(listen, greetingTime)
  }

  usePutAside(end)
  onBeforeUnmount(end)
  return { recognition, begin, end }
}
