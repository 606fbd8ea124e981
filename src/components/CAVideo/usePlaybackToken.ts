/*
 * Listens for the page being hidden and shown again. On return it stores the player's position,
 * and asks for a new playlist token if the page was away for `oldAfter` or longer. The listener
 * goes at unmount, or earlier through the returned `stop`.
 */
import { onBeforeUnmount, onMounted } from 'vue'
import { storage } from '@/commons/storage'
import { runningTime } from '@/commons/utils/runningTime'
import { store } from '@/store'
import type { WebPlayer } from '../CAliVideo/vendorPlayer'

const oldAfter = 60_000

/** Tokens of playlists run out in the background. The player renews one that has; here an old one is renewed ahead. */
export function usePlaybackToken(
  player: () => WebPlayer | undefined,
  file: () => { attachmentId?: string; cloudFileOpenFlag?: boolean },
) {
  let hiddenAt = 0

  async function onVisibility() {
    if (document.visibilityState === 'hidden') return void (hiddenAt = runningTime())
    const current = player()
    const source = current?.getSourceUrl()
    // A disposed player answers with an empty address and position 0; leaving here keeps that 0
    // from overwriting the stored position.
    if (!current || !source) return
    storage.set('localCurrentTime', String(current.currentTime()))
    const { attachmentId, cloudFileOpenFlag } = file()
    // hiddenAt is 0 until the page was hidden once, so there is no absence to measure before that.
    if (!source.includes('.m3u8') || !attachmentId || !hiddenAt || runningTime() - hiddenAt < oldAfter) return
    await store
      .dispatch('createM3u8TokenForMedia', { params: { attachmentId }, useCloudFile: cloudFileOpenFlag })
      .catch(error => console.warn('playback token:', error))
  }

  const stop = () => document.removeEventListener('visibilitychange', onVisibility)
  onMounted(() => document.addEventListener('visibilitychange', onVisibility))
  onBeforeUnmount(stop)
  return stop
}
