import type { CourseRule, VideoRendition } from '@/apis/course-study/types'
import { ifOpenPreview } from '@/commons/commonMethods'
import { getModuleCoverUrl } from '@/commons/files/covers'
import type { WebPlayerOptions } from '@/components/CAliVideo/index.vue'
import { store } from '@/store'

export interface SubtitleVersion {
  name: string
  translateLanguageCode: string
  translateFileId?: string
  subtitlePath?: string
}

/** What a host tells about the video. The native players get the whole record. */
export interface VideoOptions extends Omit<WebPlayerOptions, 'subtitleList'> {
  sourcesList?: VideoRendition[]
  /** "1": each definition needs a token of its own before its playlist plays. */
  needM3U8Token?: string
  /** Where to begin, in seconds. */
  start?: number | string
  totalTime?: number
  type?: string
  size?: number
  poster?: string
  showSetBtn?: boolean
  showBarrageBtn?: boolean
  subtitleList?: SubtitleVersion[]
  /** 1: what wasn't watched yet can't be skipped. */
  skipStatus?: number
  finishStatus?: number
  /** Watched intervals as JSON text. */
  completedLocation?: string
  /** Height of the player outside full screen; "56vw" without one. */
  customHeight?: string
  courseRule?: Partial<CourseRule> | typeof previewRule
  [field: string]: unknown
}

export interface VideoProps {
  /** The motion sensor is ignored. */
  noGravity?: boolean
  /** "h5": the web player also inside a shell. */
  playerType?: string
  entrance?: string | number
  watermarkOpen?: boolean
  playerOptions?: VideoOptions
  /** The user may choose the speed. */
  playbackRatesSwitch?: boolean
  isSupervise?: boolean
  needDisableProgressBar?: boolean
  needTriggerSupervise?: boolean
  /** The course is only shown: nothing is counted. */
  isPreview?: boolean
  /** Nobody keeps notes here. */
  noBookmarks?: boolean
  /** A quiz lies over the video. */
  showTestPage?: boolean
}

/** The rule under which previews play; nothing is counted there. */
const previewRule = {
  processRule: { playSpeedSwitch: '1', TIME_PLAY: '1', VIDEO_PALY_THRESHOLD: '80', VIDEO_PROCESS_THRESHOLD: '80' },
  courseTime: { courseCompletionRules: '10', maximumLengthAvailable: '100', maximumCumulativeLearningDuration: '44' },
}

const standard: VideoOptions = {
  start: 0,
  playsinline: true,
  height: 260,
  muted: false,
  autoplay: true,
  controls: true,
  language: 'zh-CN',
  type: 'video/mp4',
  orientionNum: 0,
}

export const isGuest = () => ifOpenPreview('course')

export function effectiveOptions(
  given: VideoOptions = {},
  { coverKind = 'video', isPreview = false } = {},
): VideoOptions {
  return {
    ...standard,
    cloudFileOpenFlag: store.getters.cloudFileOpenFlag,
    ...given,
    ...store.state.study.playerConfig,
    imgCover: given.poster || given.imgCover || getModuleCoverUrl('', coverKind),
    ...((isPreview || isGuest()) && { courseRule: previewRule, start: '0' }),
  }
}

/** Under which a position is kept for the next time. */
export const fileIdOf = ({ attachmentId, sources }: VideoOptions) => attachmentId || sources?.[0]?.src
