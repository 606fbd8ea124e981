import type { Chapter, Section } from '@/apis/course-study/types'
import type { WebPlayer } from '@/components/CAliVideo/vendorPlayer'

/** What either kind of player answers. */
export type MediaPlayer = Pick<WebPlayer, 'currentTime' | 'duration' | 'play' | 'pause' | 'paused'>
export type BarrageTap = Record<string, unknown>

export interface VideoEvents {
  ready: [MediaPlayer]
  /** The medium's first data have come. */
  playerLoadeddata: []
  playerTimeupdate: [MediaPlayer]
  playerPlay: []
  /** True within the last 3 s. */
  pause: [nearEnd: boolean]
  playerEnded: []
  /** One more minute was watched. */
  commit: []
  resume: []
  superviseTriggerTimer: [second: number]
  timeoutReset: []
  timeoutCallback: []
  videoBack: []
  videoChangeAudio: []
  handleShowStudyBar: [shown: boolean]
  /** At the start of a turn, and when the layout has changed. */
  videoFullScreen: [on: boolean]
  changeOrientation: [on: boolean]
  /** The progress bar is held while the video played. */
  touchSeek: [held: boolean]
  /** A section was picked in the player's catalogue. */
  beginLearning: [event: Event, chapter: Chapter, section: Section]
  skip: []
  showSegmentModal: []
  clickBarrageAddOne: [BarrageTap]
  toggleBarrageShow: [on: boolean]
}
