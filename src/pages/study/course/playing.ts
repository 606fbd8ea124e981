import { inject, type InjectionKey } from 'vue'
import type { useSupervision } from '@/composables/study/useSupervision'
import type {
  Chapter,
  Course,
  Exercise,
  GatherPoint,
  Section,
  Segment,
  VideoRendition,
} from '@/apis/course-study/types'

export { courseBus } from '@/commons/bus'

export interface SubtitleVersion {
  id?: string | number
  name: string
  translateLanguageCode: string
  convertFileId?: string
  translateFileId?: string
  subtitlePath?: string
}

/** What the player of a section needs to know. Made anew for each section that opens. */
export interface PlayerOptions {
  /** Id of the section: the key of its study log. */
  id: string
  courseId: string
  name: string
  url: string
  /** "video/mp4", "audio/mp3" or what the file is. */
  type: string
  size: number
  /** Where to start, in seconds. */
  location: number
  changeDurationTime: number
  attachmentId?: string
  imgCover?: string
  /** The definitions of a video. */
  sourcesList?: VideoRendition[]
  subtitlePath?: string
  subtitleList?: SubtitleVersion[]
  /** The document that goes with an audio section. */
  subFileId?: string
  subfileName?: string
  aloneSpeed?: number | string
  /** Quizzes of a video, its named stretches, and the seconds at which faces are checked. */
  exercise?: Exercise[]
  segment?: Segment[]
  facePoints?: GatherPoint[]
  /** 1: what wasn't watched yet can't be skipped. */
  skipStatus?: 0 | 1
  showBarrageBtn: boolean
  hasBarrage: boolean
}

/**
 * A panel is mounted for one section and one medium, and unmounted before another opens: what it reads of these at its
 * start holds for its life. `./video/VideoPanel.vue` and `./audio/AudioPanel.vue` are loaded when first needed.
 */
export interface PanelProps {
  section: Section
  options: PlayerOptions
}

export interface PanelEvents {
  /** The medium can play. */
  playerLoadeddata: []
  /** The medium has played to its end, and the last commit has been answered or has failed. */
  playerEnded: []
  /** Whole second of the medium, on every time update. */
  timeUpdate: [second: number]
  /** Full screen begins or ends. */
  changeOrientation: [fullScreen: boolean]
  /** The learner wants to hear what is shown, or to see what is heard. */
  switchMedia: ['video' | 'audio']
  /** A section was picked in the player's own catalogue. */
  beginLearning: [event: Event, chapter: Chapter, section: Section]
}

/** What a panel exposes. */
export interface Panel {
  pause: () => void
  /** Goes on after a pause that the page asked for. */
  continuePlay: () => void
  currentTime: () => number
  seek: (second: number) => void
}

/** The page that shows the course: `member` is the everyday one. */
export type CoursePage = 'member' | 'outside' | 'guest' | 'preview'

/** Tells the pages that go on with a section's sound that nothing is recorded. */
export const previewQuery = (page: CoursePage) => (page === 'preview' ? { preview: 1 } : {})

/** What notes know of what plays. Reactive. */
export interface Playback {
  /** The section that is open. */
  readonly open?: Section
  /** Second of its medium, on every time update. */
  readonly second: number
  /** Plays from a second of a section, which opens first where another one is open. */
  readonly playFrom: (resourceId: string, second: number) => void
}

export const playbackKey: InjectionKey<Playback> = Symbol('playback')
export const usePlayback = () => inject(playbackKey)!

/** What the parts of a course page know of it. Reactive. */
export interface CourseHost extends Playback {
  readonly page: CoursePage
  readonly course: Course
  /** Study is registered, or isn't reported at all: media may start by themselves. */
  readonly registered: boolean
  /** Study of the open section is reported at all: not for visitors, in previews and in trial watching. */
  readonly reports: boolean
  /** Nobody is logged in. */
  readonly guest: boolean
  /** Nothing is to be paid, for certain. */
  readonly mayStudy: boolean
  /** A section is open for trial: the course isn't paid, or that isn't known. */
  readonly trial: boolean
  /** The course checks faces. */
  readonly courseFaceOpen: boolean
  /** Only for courses in supervised subjects. */
  readonly supervision?: ReturnType<typeof useSupervision>
  /** The audio icon of the player is on offer. */
  readonly isShowAudioIcon: boolean
  /** Study was taken over by another client. */
  readonly multipleClient: boolean
  /** Registers the learner; settles when study may be reported, and with false where it isn't. */
  readonly registerCourse: () => Promise<boolean>
  /** Ends study and goes back to where the learner came from. */
  readonly leaveCourse: () => void
}

export const courseHostKey: InjectionKey<CourseHost> = Symbol('course page')
export const useCourseHost = () => inject(courseHostKey)!
