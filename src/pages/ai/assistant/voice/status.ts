/**
 * Numbers for call states; `as const` keeps each value's literal type.
 */
export const VoiceCallStatus = { LISTENING: 1, SPEAKING_INTERRUPT: 2, MUTED: 3 } as const
