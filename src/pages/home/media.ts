import { rootVm } from '@/commons/root'

/** Players hang on their media elements, and on covers whose film hasn't been fetched. */
type Media = HTMLMediaElement & { player?: { play: () => unknown; pause: () => unknown } }

/** On mobile data a film is fetched only when somebody taps it. */
const mediaOnPage = () =>
  [...document.querySelectorAll<Media>(rootVm.isWifiNetwork ? 'video, audio, .clip-cover' : 'video, audio')].filter(
    ({ player }) => player,
  )

/** The head of the home lies over this much of the screen. */
const headHeight = 100

function isInView({ parentElement }: Media) {
  if (!parentElement) return false
  const { top, bottom, height } = parentElement.getBoundingClientRect()
  return height > 0 && top >= headHeight && bottom < document.body.clientHeight
}

/** When the page has come to rest the first clip that is wholly in view plays, and no other. */
export function playInView() {
  const media = mediaOnPage()
  const target = media.find(isInView)
  for (const one of media) {
    try {
      if (one !== target) one.player!.pause()
      else if (one.paused) void one.player!.play()
    } catch {
      /* a player that is going away */
    }
  }
}

export const pauseMedia = () => {
  for (const { player } of mediaOnPage())
    try {
      player!.pause()
    } catch {
      /* likewise */
    }
}
