import type { Component } from 'vue'
import type { LiveDetail, LiveReplay } from '@/apis/live/types'

/**
 * What the one live page and the services behind it say to each other. A channel joins a room, plays it into its `Stage`, and writes
 * what happens there into the visit; the page shows the visit and knows nothing of the service.
 */

/** One line of the chat. `text` is shown as it is; only a channel whose service sends rich text sets `isRich`, and then it passes `xssFilter`. */
export interface ChatLine {
  /** `notice`: a line of the room itself ("… was muted"). */
  kind: 'message' | 'notice'
  text: string
  isRich?: boolean
  senderId?: string
  sender?: string
  isOwn?: boolean
  avatar?: string
  /** Moment in ms. */
  time?: number
  /** Told apart by it: the same id again replaces the line, as the server's copy does with the one that still waits. */
  id?: string
  isWaiting?: boolean
}

export interface QuestionLine {
  /** Id of the question; answers have ids of their own. */
  id: string
  asker: string
  isOwn?: boolean
  question: string
  isRich?: boolean
  time?: number
  /** The answer, once somebody has given one. */
  answer?: string
  answerer?: string
  answerTime?: number
  isCanceled?: boolean
}

/** `all`: everybody is muted; `own`: this member is. */
export interface Mute {
  all: boolean
  own: boolean
}

/** What is on show of a room; reactive, written by the channel. */
export interface RoomState {
  /** `playing`: joined, the stage shows the class. `ended`: it was on and is over. */
  phase: 'idle' | 'joining' | 'playing' | 'ended'
  chats: ChatLine[]
  questions: QuestionLine[]
  chatMute: Mute
  questionMute: Mute
  /** Whether one can write at the moment. */
  hasChat: boolean
  /** The chat is away while the picture goes on: what to say of it. */
  chatTrouble: string
  online?: number
  announcement: string
}

export interface LivePerson {
  /** Under which the live service knows the member or visitor. */
  userId: string
  name: string
  isVisitor: boolean
}

/** One stay in one live class. Each has its own; what comes late writes into a visit that nobody shows any more. */
export interface LiveVisit {
  readonly live: LiveDetail
  readonly person: LivePerson
  readonly room: RoomState
  /** What is played in place of the class itself. */
  readonly replay?: LiveReplay
  /** False from the moment of leaving: asked before each late step. */
  isOpen: () => boolean
  /** Adds a line, or replaces the one with the same id; keeps the last 500. */
  addChat: (line: ChatLine) => void
  /** Adds a question or its answer, or changes the one that is there. */
  putQuestion: (line: QuestionLine) => void
  /** What the service knows newer of the live class itself. */
  update: (changes: Partial<LiveDetail>) => void
  /** Says something that ends the visit: its one button leads a page back, or home. */
  endWith: (message: string, title?: string, button?: string) => void
  leave: () => void
  /** Buttons that a shell draws over its picture. */
  toggleShare: () => void
  toggleFavourite: () => Promise<void>
  /** Opens one of the page's tabs by its key. */
  showTab: (key: string) => void
  /** A shell says that there are no recordings (any more). */
  clearReplays: () => void
}

export interface LiveChannel {
  /** Joins and plays. A failure is told by the page, with the words of its code. */
  start: () => Promise<void>
  /** Ends everything: sound, camera, sockets, timers. Called once, also in mid-start; each step on its own, so that one error leaves nothing alive. */
  stop: () => void
  /** Settles when the service has taken the text; the field is emptied only then. A refusal rejects with its answer. */
  sendChat?: (text: string) => Promise<void>
  sendQuestion?: (text: string) => Promise<void>
  /** A shell draws the heart on its own picture. */
  favouriteChanged?: (isFavourite: boolean, said: string) => void
}

/**
 * A tab that only rooms of this kind have, such as a document. It gets the props `visit` and `channel`. One with the key of a tab that the page
 * has itself ("chat", "questions", "info") stands in its place. A panel emits `news` when something has come: its tab gets a dot until it is opened.
 */
export interface LivePanel {
  key: string
  title: () => string
  panel: Component
  /** Shown only while this holds. */ when?: (visit: LiveVisit, channel: LiveChannel) => boolean
}

export interface ChannelKind {
  /** Entered whatever the state of the class: the service, or the shell, has something to say before it begins as well. Others are entered when it runs, or for a recording. */
  always?: boolean
  /** What stands in the place of the cover while the room is on; gets the props `visit` and `channel`. It is mounted before `start`. */
  Stage: Component
  /** All of them are mounted with the stage, hidden or not: services draw into them. */
  panels?: LivePanel[]
  /** Asks nothing yet: `start` does. */
  open: (visit: LiveVisit) => LiveChannel
}
