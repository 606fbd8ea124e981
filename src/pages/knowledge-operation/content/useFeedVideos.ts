import { type Ref } from 'vue'
import { storage } from '@/commons/storage'
import { store } from '@/store'

/** A film that was left in the middle, in seconds: it goes on there. */
export const leftAtKey = 'currentTimeForKnowledgeOperation'

/** Real px that heads and tabs take. */
const top = 150

/** The first film that is wholly on the screen. */
export const videoInView = <T extends Pick<HTMLVideoElement, 'getBoundingClientRect'>>(videos: T[], bottom: number) =>
  videos.find(video => {
    const place = video.getBoundingClientRect()
    return place.top >= top && place.bottom <= bottom
  })

/** Only the film that is in view plays in a list. */
export function useFeedVideos(place: Ref<HTMLElement | undefined>) {
  let playedLast: HTMLVideoElement | undefined
  const videos = () => [...(place.value?.querySelectorAll<HTMLVideoElement>('video.vjs-tech') ?? [])]

  async function play(video: HTMLVideoElement) {
    if (!video.paused) return
    try {
      await video.play()
    } catch {
      return /* the phone doesn't allow it, or it has left the view */
    }
    const { content = '' } = video.dataset
    const left = storage.get(leftAtKey)
    if (left === null || !(content in store.state.knowledgeOperation.playTime)) return
    video.currentTime = Number(left) || 0
    storage.remove(leftAtKey)
  }

  return {
    follow() {
      const all = videos()
      const shown = videoInView(all, document.body.getBoundingClientRect().bottom)
      for (const video of all) if (video !== shown || video !== playedLast || video.paused) video.pause()
      playedLast = shown
      if (shown) void play(shown)
    },
    rest() {
      for (const video of videos()) video.pause()
    },
  }
}
