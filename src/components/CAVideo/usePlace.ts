import {
  placeWithin,
  removeLocalCurrentTime,
  setLocalCurrentTime,
  takeLocalCurrentTime,
} from '@/commons/players/resumePosition'
import { rootVm } from '@/commons/root'
import { fileIdOf, type VideoOptions } from '@/components/playerParts/options'
import { store } from '@/store'

/** The second at which the video is. It outlives the elements of the player, and the page where that comes back. */
export function usePlace(options: () => VideoOptions) {
  let second = 0
  /** The next source goes on where the last one was. */
  let pending: { at: number; play: boolean } | undefined

  /** Where the last source was, where the learner left without a network, or where the host says. */
  function startOf(duration: number) {
    if (pending) return pending.at
    const { start } = options()
    return placeWithin(takeLocalCurrentTime(fileIdOf(options()), start) ?? Number(start), duration)
  }

  return {
    get second() {
      return second
    },
    /** The player is there by now. */
    follow(now: number) {
      second = now
    },
    begin: (duration: number) => (second = startOf(duration)),
    /** Another source, or the same one anew, takes over; `play`: it plays on by itself. */
    handOver(play: boolean) {
      pending = { at: second, play }
    },
    /** The next source has taken over: whether it plays on. Nothing where none was awaited. */
    takenOver() {
      const plays = pending?.play
      pending = undefined
      return plays
    },
    /** The view is left. Only where the server doesn't learn the place, or the learner comes back, is it kept for the next player. */
    keep() {
      const { $router, isConnectNetwork } = rootVm
      const away =
        !isConnectNetwork || $router.currentRoute.value.meta.leadsBack || store.state.study.clickAttachmentFlag
      if (away && second > 1) setLocalCurrentTime(fileIdOf(options()), second, options().start)
    },
    forget: () => removeLocalCurrentTime(fileIdOf(options())),
  }
}
