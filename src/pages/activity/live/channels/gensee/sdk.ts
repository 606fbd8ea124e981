import { escapeHtml } from 'xss'

/** What the vendor's room says, by its own names. Times are in seconds. */
export interface PublicChat {
  sender: string
  content: string
  senderUid: string
  utctime: string
}
export interface QuestionRecord {
  submitor: string
  question: string
  /** Rich text. */
  content: string
  submitTime: number
  /** Who has answered, once somebody has. */
  answerBy?: string
  answer?: string
  answerTime?: number
  isCanceled?: boolean
}
export interface RoomMutes {
  allChat: boolean
  allQa: boolean
  selfChat: boolean
  selfQa: boolean
}

export interface ChannelEvents {
  ready: void
  refused: { code: number }
  publicChat: PublicChat
  qa: QuestionRecord
  mute: RoomMutes
  over: void
}

export interface GenseeChannel {
  bind: <K extends keyof ChannelEvents>(event: K, listener: (data: ChannelEvents[K]) => void) => void
  send: {
    (
      name: 'submitChat',
      data: { content: string; richtext: string },
      answered: (answer: { code: number }) => void,
    ): void
    (name: 'submitQuestion', data: { content: string }, answered: (answer: { code: number }) => void): void
  }
  close: () => void
}

declare global {
  interface Window {
    /** Serves one room for each load of the page. */
    GS?: {
      open: (entry: {
        target: string
        pass: string
        uid: string
        nickname: string
        recording?: string
      }) => GenseeChannel
    }
  }
}

/** All clients of the room put this into their page as it comes. */
export const richChat = (text: string) =>
  `<SPAN style="FONT-SIZE: 10pt; FONT-WEIGHT: normal; FONT-STYLE: normal">${escapeHtml(text)}</SPAN>`
