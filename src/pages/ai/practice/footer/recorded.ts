import type { SpokenAnswer } from '@/composables/voice/useAnswerRecording'

/** What the footer hands over; with the seconds that the answer took, if it knows them. */
export interface RecordedAnswer extends SpokenAnswer {
  useTime?: number
}

export interface FooterControl {
  /** Ends a recording without an answer. */
  closeRecording: () => void
  /** Hands over what was said to its end. False when there is nothing. */
  finish: () => Promise<boolean>
}
