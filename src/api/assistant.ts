/** Addresses of the AI service's assistant, and of what the coach shares with it. */
export const assistantAPI = {
  voiceSession: 'api/v1/aigc/voice/session',
  pdfContent: 'api/v1/aigc/source/pdf-content',
}

/** What a voice session is for. */
export const voiceServices = { voiceInput: 100, dialoguePractice: 101, sparring: 110, voiceCall: 120, speech: 121 }
