import { onBeforeUnmount } from 'vue'
import { getSpeechToken, synthesise } from '@/apis/search'
import { store } from '@/store'

/** What the speech service answers to a token that is no longer valid. */
const outdated = '502'

/** Speaks texts, one at a time. */
export function useSpeech(failed: () => void) {
  const { search } = store.state
  let latest = 0
  let audio: HTMLAudioElement | undefined

  function silence() {
    latest++
    audio?.pause()
    if (audio) URL.revokeObjectURL(audio.src)
    audio = undefined
  }

  function play(clip: Blob) {
    audio = new Audio(URL.createObjectURL(clip))
    audio.volume = 0.3
    audio.onended = silence
    // A page that nobody has touched yet may not make a sound.
    audio.play().catch(() => {})
  }

  async function tipsMsg(text: string, isRenewed = false): Promise<void> {
    const own = latest
    try {
      const clip = await synthesise({ tex: text, tok: search.getAccessTokenData, spd: 5, pit: 5, vol: 15, per: 4 })
      if (own === latest) play(clip)
    } catch (failure) {
      if (own !== latest) return
      if (String((failure as { err_no?: unknown }).err_no) !== outdated || isRenewed) return failed()
      store.commit('SEARCH_ACCESS_TOKEN', '')
      return getToken(text, true)
    }
  }

  async function getToken(text: string, isRenewed = false): Promise<void> {
    silence()
    if (!text) return
    const own = latest
    try {
      if (!search.getAccessTokenData) store.commit('SEARCH_ACCESS_TOKEN', await getSpeechToken())
    } catch {
      if (own === latest) failed()
      return
    }
    if (own === latest) await tipsMsg(text, isRenewed)
  }

  onBeforeUnmount(silence)
  return { getToken, silence }
}
